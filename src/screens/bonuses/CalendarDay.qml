import QtQuick
import Norvane

// A day of the calendar with its gifts.
ButtonExt {
    id: root

    property var day: ({})
    property bool isNew: false
    readonly property bool isReady: day.state === "ready"
    readonly property bool isCollected: day.state === "collected"

    scale: isPressed ? 0.96 : 1

    Rectangle {
        anchors.fill: parent
        anchors.topMargin: 8
        radius: 30
        color: "#60000000"
    }

    Rectangle {
        anchors.fill: parent
        anchors.bottomMargin: 8
        radius: 30
        border.width: root.isReady ? 8 : 4
        border.color: root.isReady ? Theme.brass : Theme.wood
        gradient: Gradient {
            GradientStop { position: 0; color: root.day.isHighlighted ? "#ffe9a8" : "#fbf0d2" }
            GradientStop { position: 1; color: root.day.isHighlighted ? "#f0b64a" : Theme.parchment }
        }
    }

    PlainText {
        y: 12
        width: parent.width
        height: 48
        text: root.day.day ?? ""
        isTitle: true
        size: 38
        color: Theme.fadedInk
    }

    Row {
        id: gifts

        readonly property int count: (root.day.gifts ?? []).length

        anchors.horizontalCenter: parent.horizontalCenter
        y: 62
        spacing: 8
        opacity: root.isCollected ? 0.4 : 1

        Repeater {
            model: root.day.gifts ?? []

            GiftPicture {
                width: Math.min(190, (root.width - 30) / gifts.count - 8)
                height: root.isReady ? 170 : 230
                gift: modelData
            }
        }
    }

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - 20
        width: Math.min(parent.width - 28, 330)
        height: 72
        radius: 24
        visible: root.isReady
        color: Theme.good
        border.width: 4
        border.color: Theme.brass

        GameText {
            anchors.fill: parent
            anchors.margins: 8
            key: "DAILY_BONUS/CLAIM_BUTTON"
            isTitle: true
            outline: "#80000000"
        }

        SequentialAnimation on scale {
            running: root.isReady && Graphics.isLively
            loops: Animation.Infinite
            alwaysRunToEnd: true

            PauseAnimation { duration: 1400 }
            NumberAnimation { to: 1.07; duration: 120 }
            NumberAnimation { to: 1; duration: 160 }
        }
    }

    Picture {
        id: check

        anchors.centerIn: parent
        width: 130
        height: 130
        visible: root.isCollected
        name: "icons/check"

        NumberAnimation on scale {
            running: root.isNew
            alwaysRunToEnd: true
            from: 0.3
            to: 1
            duration: 600
            easing.type: Easing.OutBack
        }
    }
}
