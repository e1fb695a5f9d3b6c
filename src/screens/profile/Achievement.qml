import QtQuick
import Norvane

AchievementItem {
    id: root

    property string icon
    property string title     // key paths
    property string goalText  // with a place for the goal

    opacity: isFilled ? 1 : 0.4
    coinsItem: coins
    xpItem: stars

    onTierReached: celebration.restart()

    // How much of something the next goal is worth.
    component Prize: Row {
        property alias picture: sign.name
        property alias amount: number.text
        property alias color: number.color

        visible: amount !== ""
        spacing: 6

        Picture {
            id: sign

            width: 42
            height: 44
        }

        PlainText {
            id: number

            height: 44
            size: Theme.smallText
        }
    }

    component Level: PlainText {
        width: 40
        height: 40
        size: Theme.smallText
    }

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    Item {
        id: badge

        x: root.isMine ? 18 : (parent.width - width) / 2
        y: root.isMine ? (parent.height - height) / 2 : 18
        width: root.isMine ? parent.height - 24 : parent.height - 96
        height: width

        SequentialAnimation {
            id: celebration

            NumberAnimation { target: badge; property: "scale"; to: 1.5; duration: 250; easing.type: Easing.OutBack }
            NumberAnimation { target: badge; property: "scale"; to: 1; duration: 350; easing.type: Easing.OutBounce }
        }

        Picture {
            anchors.fill: parent
            name: "ui/tier-" + Math.min(root.tier, 4)
        }

        Picture {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -parent.height * 0.06
            width: parent.width * 0.5
            height: width
            name: root.icon
        }
    }

    GameText {
        visible: !root.isMine
        x: 16
        y: parent.height - 72
        width: parent.width - 32
        height: 56
        key: root.title
        size: Theme.smallText
    }

    Item {
        visible: root.isMine
        x: badge.x + badge.width + 20
        width: parent.width - x - 24
        height: parent.height

        GameText {
            y: 2
            width: parent.width - end.width - 16
            height: root.isCollectable ? parent.height - 2 * y : parent.height * 0.42
            key: root.isCompleted ? root.title : root.goalText
            values: root.isCompleted ? [] : [root.goal]
            align: Text.AlignLeft
            size: Theme.smallText
        }

        // The way from one level to the next.
        Item {
            visible: !root.isCompleted && !root.isCollectable
            y: parent.height * 0.5
            width: parent.width - end.width - 16
            height: 40

            Level { text: root.tier + 1 }

            Art {
                x: 48
                width: parent.width - 2 * x
                height: parent.height
                kind: "groove"

                Rectangle {
                    readonly property real share: root.goal > 0 ? Math.min(1, root.progress / root.goal) : 0

                    x: 7
                    y: 7
                    width: Math.max(height, (parent.width - 14) * share)
                    height: parent.height - 14
                    visible: root.progress > 0
                    radius: height / 2
                    color: Theme.calm

                    Behavior on width { NumberAnimation { duration: 100 } }
                }

                PlainText {
                    anchors.fill: parent
                    text: root.progress + " / " + root.goal
                    size: 30
                    outline: "#a0000000"
                }
            }

            Level {
                x: parent.width - width
                text: root.tier + 2
            }
        }

        Row {
            id: end

            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            spacing: 16

            // One above the other where the button needs the room.
            Grid {
                anchors.verticalCenter: parent.verticalCenter
                visible: !root.isCompleted
                columns: root.isCollectable ? 1 : 2
                columnSpacing: 16

                Prize {
                    id: coins

                    picture: "ui/coin"
                    amount: root.coins
                    color: "#ffe9b0"
                }

                Prize {
                    id: stars

                    picture: "ui/xp-star"
                    amount: root.xp
                    color: root.isXpBoosted ? "#b9e08c" : Theme.chalk
                }
            }

            WoodButton {
                anchors.verticalCenter: parent.verticalCenter
                visible: root.isCollectable
                isOn: root.canCollect
                width: 210
                height: 74
                label: "BUTTON/COLLECT"
                size: Theme.smallText
                onClicked: root.Collect()
            }

            GameText {
                width: 250
                visible: root.isCompleted
                key: "PROFILE/COMPLETED"
                size: Theme.smallText
                color: "#b9e08c"
            }
        }
    }
}
