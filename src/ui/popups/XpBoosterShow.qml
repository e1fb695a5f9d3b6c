import QtQuick
import Norvane

XpBoosterActivatedPopup {
    id: root

    function skip() {
        if (root.canSkip)
            root.Hide()
    }

    anchors.fill: parent

    PopupGround { onClicked: root.skip() }

    BackCatcher { onBack: root.skip() }

    Picture {
        anchors.centerIn: booster
        width: 1000
        height: 1000
        scale: root.glowScale
        opacity: root.glowOpacity
        name: "ui/rays"

        RotationAnimation on rotation {
            running: root.isGlowTurning
            from: 0
            to: 360
            duration: 50000
            loops: Animation.Infinite
        }
    }

    Picture {
        id: booster

        anchors.centerIn: parent
        anchors.verticalCenterOffset: -120
        width: 520
        height: 520
        scale: root.boosterScale
        name: root.boosterPicture

        SequentialAnimation on rotation {
            running: root.canSkip
            loops: Animation.Infinite

            NumberAnimation { to: 4; duration: 700; easing.type: Easing.InOutSine }
            NumberAnimation { to: -4; duration: 1400; easing.type: Easing.InOutSine }
            NumberAnimation { to: 0; duration: 700; easing.type: Easing.InOutSine }
        }
    }

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.top: booster.bottom
        anchors.topMargin: 40
        width: 900
        height: 150
        scale: root.textScale

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        GameText {
            x: 40
            width: parent.width - 80
            height: parent.height - 6
            key: "STORE/XP_BOOSTER_ACTIVATED"
            isTitle: true
            size: Theme.titleText
            color: Theme.brass
        }
    }
}
