import QtQuick
import Norvane

// What the house says to the player while he learns.
Item {
    id: root

    required property GuideView guide

    width: 920
    height: words.height + 172
    opacity: guide.isSpeaking ? 1 : 0
    scale: guide.isSpeaking ? 1 : 0.9
    visible: opacity > 0
    enabled: guide.isSpeaking  // while it fades, the next tap is meant for the table

    Behavior on opacity { NumberAnimation { duration: 200 } }
    Behavior on scale { NumberAnimation { duration: 250; easing.type: Easing.OutBack } }

    Rectangle {
        y: 8
        width: parent.width
        height: parent.height
        radius: 40
        color: "#60000000"
    }

    Rectangle {
        anchors.fill: parent
        radius: 40
        color: Theme.parchment
        border.width: 6
        border.color: Theme.brass
    }

    MouseArea {
        anchors.fill: parent
    }

    Picture {
        x: words.isRightToLeft ? parent.width - width - 34 : 34
        y: 24
        width: 170
        height: 170
        name: "ui/parrot"
    }

    GameText {
        id: words

        x: isRightToLeft ? 40 : 230
        y: 34
        width: parent.width - 270
        height: Math.max(160, implicitHeight)
        key: root.guide.text
        wraps: true
        size: 44
        color: Theme.ink
    }

    WoodButton {
        x: 40
        y: parent.height - height - 26
        width: 280
        height: 104
        size: 40
        color: "red"
        label: "BUTTON/SKIP"
        visible: root.guide.canSkip
        onClicked: root.guide.Skip()
    }

    WoodButton {
        x: parent.width - width - 40
        y: parent.height - height - 26
        width: 340
        height: 104
        size: 44
        label: "BUTTON/NEXT"
        onClicked: root.guide.Next()
    }
}
