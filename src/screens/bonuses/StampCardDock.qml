import QtQuick
import Norvane

// It fills the store: the card lies at its foot, and comes up over everything else.
StampCardStorePopupView {
    id: root

    // What it covers of the store while it lies there.
    readonly property real room: isShown ? 250 : 0

    timer: countDown
    stampsContainer: stamps
    onIsTutorialShownChanged: tutorial.active = true

    PopupGround {
        visible: opacity > 0
        opacity: root.isMaximized ? 1 : 0
        onClicked: root.Minimize()

        Behavior on opacity { NumberAnimation { duration: 300 } }
    }

    BackCatcher {
        visible: root.isMaximized && !root.isCollecting
        onBack: root.Minimize()
    }

    Item {
        id: card

        // How far it has come up from the store's foot.
        property real rise: !root.isShown ? -100 : root.isMaximized ? (root.height + height) / 2 : root.room - 84

        x: (parent.width - width) / 2
        y: root.height - rise
        width: 1000
        height: content.y + content.height + 90

        Behavior on rise { NumberAnimation { duration: 500; easing.type: Easing.OutCubic } }

        Art {
            anchors.fill: parent
            kind: "sheet"
        }

        Art {
            x: -20
            y: -50
            width: parent.width + 40
            height: 110
            kind: "roll"
        }

        Art {
            x: -20
            y: parent.height - 60
            width: parent.width + 40
            height: 110
            kind: "roll"
        }

        MouseArea {
            anchors.fill: parent
            onClicked: root.Maximize()
        }

        IconButton {
            anchors.horizontalCenter: parent.horizontalCenter
            y: -62
            icon: "up"
            rotation: root.isMaximized ? 180 : 0
            onClicked: root.isMaximized ? root.Minimize() : root.Maximize()

            Behavior on rotation { NumberAnimation { duration: 500 } }
        }

        GameText {
            id: title

            x: isRightToLeft ? parent.width - width - 70 : 70
            y: 70
            width: parent.width - reward.width - 260
            height: 70
            key: "PURCHASE_STAMPS/TITLE"
            isTitle: true
            size: Theme.headText
            color: Theme.ink
            align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
        }

        // The most that the chests can hold.
        Row {
            id: reward

            x: title.isRightToLeft ? 170 : parent.width - width - 170
            y: 70
            layoutDirection: title.isRightToLeft ? Qt.RightToLeft : Qt.LeftToRight
            spacing: 12

            GameText {
                width: Math.min(implicitWidth, 160)
                height: 70
                key: "PURCHASE_STAMPS/REWARD"
                size: Theme.smallText
                color: Theme.fadedInk
            }

            Picture {
                width: 70
                height: 70
                name: "ui/coin"
            }

            PlainText {
                height: 70
                text: root.rewardAmount
                isTitle: true
                size: Theme.headText
                color: Theme.ink
            }
        }

        IconButton {
            x: title.isRightToLeft ? 50 : parent.width - width - 50
            y: 56
            width: 100
            height: 100
            icon: "info"
            onClicked: root.ShowTutorial()
        }

        Column {
            id: content

            x: 70
            y: 166
            width: parent.width - 140
            spacing: 26

            StampsContainer {
                id: stamps

                width: parent.width
            }

            CountDown {
                id: countDown

                anchors.horizontalCenter: parent.horizontalCenter
                visible: false
            }

            GameText {
                width: parent.width
                height: 90
                visible: !root.isFull
                key: "PURCHASE_STAMPS/DESCRIPTION"
                wraps: true
                color: Theme.fadedInk
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 480
                visible: root.isFull
                isOn: !root.isCollecting
                label: "BUTTON/COLLECT"
                onClicked: root.Collect()
            }
        }
    }

    Loader {
        id: tutorial

        anchors.fill: parent
        active: false
        sourceComponent: HowItWorks {
            isOpen: root.isTutorialShown
            steps: [1, 2, 3, 4].map(step => "PURCHASE_STAMPS/TUTORIAL_" + step)
            onFinished: root.FinishTutorial()
        }
    }
}
