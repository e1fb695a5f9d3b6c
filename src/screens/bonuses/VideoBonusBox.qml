import QtQuick
import Norvane

// A chest of the video bonus. Only the next one has a button.
Item {
    id: root

    signal tapped

    property int place: 0
    property var box: ({})
    property string action
    property int skippiesCost: 0
    property bool isBusy: false
    readonly property bool canAct: action !== "" && action !== "loading" && !isBusy

    scale: 0.8
    Component.onCompleted: popIn.start()

    SequentialAnimation {
        id: popIn

        PauseAnimation { duration: 70 * (root.place + 1) }
        NumberAnimation { target: root; property: "scale"; to: 1.08; duration: 120; easing.type: Easing.OutCubic }
        NumberAnimation { target: root; property: "scale"; to: 1; duration: 80 }
    }

    Rectangle {
        anchors.fill: parent
        radius: 34
        color: "#40000000"
        border.width: root.action !== "" ? 5 : 2
        border.color: root.action !== "" ? Theme.brass : "#50e3ac45"
    }

    LightAnimation {
        anchors.centerIn: chest
        width: 320
        height: 320
        visible: root.canAct && root.action !== "retry"
        opacity: 0.7
    }

    GameText {
        y: 14
        width: parent.width
        height: 40
        key: "FREE_COINS/VIDEO_BONUS/BOX_TITLE"
        size: Theme.smallText
        color: Theme.parchment
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 54
        spacing: 6

        Picture {
            width: 50
            height: 50
            name: "ui/coin"
        }

        PlainText {
            width: Math.min(implicitWidth, root.width - 70)
            height: 50
            text: root.box.reward ?? ""
            isTitle: true
            size: Theme.bodyText
            color: "#ffe9b0"
        }
    }

    Picture {
        id: chest

        anchors.horizontalCenter: parent.horizontalCenter
        y: 112 + (210 - height) / 2
        width: Math.min(210, root.width - 10)
        height: width
        name: "bonuses/chest-" + (root.box.isClaimed ? "open-" : "") + Math.min(4, root.place + 1)
        opacity: root.box.isClaimed ? 0.45 : root.action === "" ? 0.75 : 1
    }

    Picture {
        anchors.centerIn: chest
        width: 100
        height: 100
        visible: root.box.isClaimed || root.action === ""
        name: root.box.isClaimed ? "icons/check" : "icons/lock"
    }

    TapHandler {
        enabled: root.canAct
        onTapped: root.tapped()
    }

    WoodButton {
        x: 12
        y: parent.height - height - 14
        width: parent.width - 24
        height: 110
        visible: root.action !== "" && root.action !== "loading"
        isOn: root.canAct
        color: root.action === "retry" ? "yellow" : "green"
        text: root.action === "skippies" ? " " : ""
        label: root.action === "retry" ? "FREE_COINS/VIDEO_BONUS/BUTTON_RETRY"
             : root.action === "film" ? "FREE_COINS/VIDEO_BONUS/BUTTON_WATCH_AD" : "BUTTON/OPEN"
        size: Theme.bodyText
        onClicked: root.tapped()

        Row {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -8
            spacing: 10
            visible: root.action === "skippies"

            Picture {
                width: 62
                height: 62
                name: "ui/skippy"
            }

            PlainText {
                height: 62
                text: root.skippiesCost
                isTitle: true
                size: Theme.headText
                outline: "#80000000"
            }
        }
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - 110
        spacing: 10
        visible: root.action === "loading"

        WaitingRing {
            width: 60
            height: 60
        }

        GameText {
            width: Math.min(implicitWidth, root.width - 90)
            height: 60
            key: "FREE_COINS/VIDEO_BONUS/BUTTON_LOADING"
            size: Theme.smallText
        }
    }
}
