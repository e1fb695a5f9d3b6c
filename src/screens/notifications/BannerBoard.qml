import QtQuick
import Norvane

// The wooden board of a banner: who or what it is about on the left, what it says beside that, and its buttons below.
// It hangs at the upper edge of the screen, and a strip at its foot burns down with its time. At a table all of that
// stands in one low row.
Item {
    id: root

    property TopBarNotification banner
    property alias figure: figurePlace.data
    property alias buttons: buttonRow.data
    property bool hasWords: true
    default property alias content: board.data

    readonly property bool isLow: banner.isLow
    readonly property real figureSize: isLow ? 120 : 170
    readonly property real wordsStart: 40 + figureSize + 26
    readonly property real wordsEnd: (isLow && buttonRow.width > 0 ? buttonRow.x : closing.x) - 20

    x: 20
    y: 16 - (1 - banner.position) * (height + 40)
    width: canvas.width - 40
    height: isLow ? 184 : buttonRow.visibleChildren.length > 0 ? 380 : 250

    MouseArea {
        anchors.fill: parent
    }

    Art {
        id: board

        anchors.fill: parent
        kind: "panel"
    }

    Item {
        id: figurePlace

        x: 40
        y: root.isLow ? 28 : 38
        width: root.figureSize
        height: root.figureSize
    }

    GameText {
        x: root.wordsStart
        y: root.isLow ? 26 : 36
        width: root.wordsEnd - x
        height: root.figureSize + 6
        visible: root.hasWords && root.banner.words !== ""
        key: root.banner.words
        values: root.banner.wordsValues
        wraps: true
        size: 46
    }

    PlainText {
        x: root.wordsStart
        y: root.isLow ? 26 : 36
        width: root.wordsEnd - x
        height: root.figureSize + 6
        visible: root.hasWords && root.banner.words === ""
        text: root.banner.sender
        size: 46
    }

    Row {
        id: buttonRow

        x: root.isLow ? closing.x - width - 16 : (parent.width - width) / 2
        y: root.isLow ? 33 : 226
        spacing: root.isLow ? 12 : Theme.gap
    }

    IconButton {
        id: closing

        x: parent.width - width - 34
        y: root.isLow ? 40 : 36
        width: 96
        height: 96
        color: "red"
        icon: "close"
        isOn: root.banner.areButtonsOn
        onClicked: root.banner.Close()
    }

    Item {
        x: 60
        y: parent.height - 26
        width: parent.width - 120
        height: 10
        visible: root.banner.hasTimer

        Rectangle {
            anchors.fill: parent
            radius: height / 2
            color: "#80000000"
        }

        Rectangle {
            width: parent.width * root.banner.timeLeft
            height: parent.height
            radius: height / 2
            color: Qt.rgba(Theme.danger.r + (Theme.brass.r - Theme.danger.r) * root.banner.timeLeft,
                           Theme.danger.g + (Theme.brass.g - Theme.danger.g) * root.banner.timeLeft,
                           Theme.danger.b + (Theme.brass.b - Theme.danger.b) * root.banner.timeLeft, 1)
        }
    }
}
