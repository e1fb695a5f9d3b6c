import QtQuick
import Norvane

// A level, what it brings, and how far it is.
Item {
    id: root

    required property int level
    required property int tier
    required property string chips
    required property string skippies
    required property string booster
    property int playersLevel: 0
    property real progress: 0

    readonly property bool isReached: level <= playersLevel
    readonly property bool isCurrent: level === playersLevel
    readonly property bool isNext: level === playersLevel + 1

    height: 190

    Art {
        anchors.fill: parent
        kind: "panel"
        opacity: root.isReached || root.isNext ? 1 : 0.75
    }

    Rectangle {
        anchors.fill: parent
        anchors.margins: 8
        radius: 28
        visible: root.isCurrent
        color: "transparent"
        border.width: 6
        border.color: Theme.brass
    }

    Picture {
        id: badge

        x: 28
        y: (parent.height - height) / 2
        width: 150
        height: 150
        name: "bonuses/level-" + root.tier
        opacity: root.isReached || root.isNext ? 1 : 0.6
    }

    PlainText {
        anchors.fill: badge
        anchors.bottomMargin: 12
        text: root.level
        isTitle: true
        size: 60
        outline: "#a0000000"
    }

    Row {
        x: 210
        y: 34
        spacing: 36

        Repeater {
            model: [["ui/coin", root.chips], ["ui/skippy", root.skippies], ["ui/xp-booster", root.booster]]

            Row {
                spacing: 8
                visible: modelData[1] !== ""

                Picture {
                    width: 64
                    height: 64
                    name: modelData[0]
                }

                PlainText {
                    height: 64
                    text: modelData[1]
                    isTitle: true
                    size: Theme.bodyText
                    color: "#ffe9b0"
                }
            }
        }
    }

    Art {
        id: groove

        x: 210
        y: 122
        width: parent.width - x - 130
        height: 40
        kind: "groove"
    }

    Art {
        x: groove.x + 6
        y: groove.y + 6
        width: (groove.width - 12) * (root.isReached ? 1 : root.isNext ? root.progress : 0)
        height: groove.height - 12
        visible: width > 20
        kind: "groove/fill/" + (root.isReached ? "green" : "blue")
    }

    Picture {
        x: parent.width - 108
        y: (parent.height - height) / 2
        width: 76
        height: 76
        name: root.isReached ? "icons/check" : "icons/lock"
        opacity: root.isReached || root.isNext ? 1 : 0.6
    }
}
