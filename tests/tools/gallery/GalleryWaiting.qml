import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Column {
        x: 60
        y: 60
        spacing: 40

        CountDown { objectName: "25509" }
        CountDown { objectName: "86405" }
        CountDown { objectName: "183615" }
        CountDown { objectName: "183615"; label: "TOURNAMENTS/ENDS_IN_V2" }
    }

    // A reward
    Item {
        x: 640
        y: 60
        width: 380
        height: 380

        LightAnimation { anchors.fill: parent }
        Picture { anchors.centerIn: parent; width: 190; height: 190; name: "ui/coins" }
    }

    // A sign on two ropes
    RopeAnimation {
        x: 90
        y: 560
        width: 400
        height: 130

        WoodButton {
            id: sign

            width: 400
            height: 140
            label: "BUTTON/PLAY"

            ShineAnimation { anchors.fill: parent; anchors.margins: 14; anchors.bottomMargin: 24; delayInMs: 750 }
        }
    }
    RopeAnimation { x: 640; y: 560; width: 60; height: 260 }
    RopeAnimation { x: 740; y: 560; width: 60; height: 260 }
    ToggleAnimation { x: 840; y: 600 }
    ToggleAnimation { x: 840; y: 730; isOn: true }

    WaitingDomino { x: 90; y: 900; Component.onCompleted: Show() }
    LoaderRing { x: 330; y: 920; isShowOnAwake: true }

    // The whole screen, in small
    Item {
        x: 60
        y: 1100
        width: 1080
        height: 1500
        scale: 0.45
        transformOrigin: Item.TopLeft

        WaitingScreen { delay: 0; Component.onCompleted: Show() }
    }
}
