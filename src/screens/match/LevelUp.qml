import QtQuick
import Norvane

LevelUpAnimation {
    id: root

    anchors.fill: parent
    opacity: isOpen ? 1 : 0

    Behavior on opacity { NumberAnimation { duration: 250 } }

    MouseArea {
        anchors.fill: parent
    }

    BackCatcher {
        onBack: {
            if (root.canContinue)
                root.Close()
        }
    }

    Rectangle {
        anchors.fill: parent
        color: "#e8120803"
    }

    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.3 - height / 2
        width: 1000
        height: 1000
        name: "ui/rays"
        opacity: 0.55

        RotationAnimation on rotation {
            running: root.isOpen
            loops: Animation.Infinite
            from: 0
            to: 360
            duration: 24000
        }
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.12
        width: 920
        spacing: 10

        GameText {
            width: parent.width
            height: 130
            key: "DOMINO/LEVEL_UP/CONGRATULATIONS"
            isTitle: true
            size: Theme.hugeText
            color: Theme.brass
            outline: Theme.darkWood
        }

        GameText {
            width: parent.width
            height: 70
            key: "DOMINO/LEVEL_UP/YOU_HAVE_REACHED"
            size: Theme.headText
        }

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 340
            height: 340
            scale: root.isOpen ? 1 : 0.2

            Behavior on scale { NumberAnimation { duration: 600; easing.type: Easing.OutBack } }

            Picture {
                anchors.fill: parent
                name: "ui/level-badge"
            }

            GameText {
                y: 66
                width: parent.width
                height: 50
                key: "DOMINO/LEVEL_UP/LEVEL"
                size: Theme.bodyText
            }

            PlainText {
                y: 112
                width: parent.width
                height: 150
                text: root.level
                isTitle: true
                size: 130
            }
        }
    }

    component Box: Column {
        property string icon
        property string amount

        spacing: 6
        visible: amount !== ""

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 150
            height: 150
            name: parent.icon
        }

        PlainText {
            anchors.horizontalCenter: parent.horizontalCenter
            text: parent.amount
            isTitle: true
            size: Theme.headText
        }
    }

    Row {
        objectName: "levelUpRewards"
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.5
        spacing: 70
        scale: root.areRewardsShown ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.InOutSine } }

        Box {
            icon: "ui/coins"
            amount: root.coins
        }

        Box {
            icon: "ui/skippy"
            amount: root.skippies
        }

        Box {
            icon: "ui/xp-booster"
            amount: root.booster
        }
    }

    ProfileWidget {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.66
        purse.objectName: "purse"
    }

    WoodButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - height - 110
        width: 560
        label: "BUTTON/CONTINUE"
        isOn: root.canContinue
        onClicked: root.Close()
    }
}
