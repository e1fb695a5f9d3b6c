import QtQuick
import Norvane

ProfileWidgetView {
    id: root

    property alias purse: purse
    property alias experience: experience

    width: 840
    height: 210

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    PlayerAvatar {
        x: 30
        y: 22
        width: 166
        hasName: false
        hasStatus: false
    }

    Item {
        id: experience

        x: 230
        y: 34
        width: parent.width - 300
        height: 54

        Rectangle {
            anchors.fill: parent
            radius: height / 2
            color: "#a0140a04"
            border.width: 3
            border.color: Theme.brass

            Rectangle {
                x: 6
                y: 6
                width: Math.max(height, (parent.width - 12) * root.xpFill)
                height: parent.height - 12
                radius: height / 2
                visible: root.xpFill > 0
                color: root.isBoosted ? "#e05ad0" : "#57b6f2"
            }

            Rectangle {
                x: (parent.width - 12) * root.xpFill - width / 2
                anchors.verticalCenter: parent.verticalCenter
                width: 70
                height: 70
                radius: 35
                color: "#90fff3c9"
                visible: root.hasParticles

                SequentialAnimation on scale {
                    running: root.hasParticles
                    loops: Animation.Infinite

                    NumberAnimation { to: 1.15; duration: 120 }
                    NumberAnimation { to: 0.75; duration: 120 }
                }
            }
        }

        Picture {
            x: parent.width - 32
            y: -8
            width: 70
            height: 70
            name: "ui/level-badge"

            PlainText {
                anchors.fill: parent
                anchors.margins: 10
                text: root.currentLevel + 1
                size: 32
            }
        }
    }

    Row {
        id: purse

        x: 230
        y: 108
        spacing: 16
        scale: root.balanceScale
        transformOrigin: Item.Left

        Picture {
            width: 72
            height: 72
            name: "ui/coin"
        }

        PlainText {
            height: 72
            text: root.balance
            isTitle: true
            size: Theme.headText
        }
    }

    Picture {
        x: parent.width - 110
        y: 112
        width: 72
        height: 72
        name: "icons/check"
        visible: root.acceptsRematch
    }
}
