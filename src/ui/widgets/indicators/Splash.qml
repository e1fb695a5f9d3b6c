import QtQuick
import Norvane

SplashScreen {
    id: root

    anchors.fill: parent

    MouseArea {
        anchors.fill: parent
    }

    Picture {
        anchors.centerIn: parent
        width: parent.width
        height: Math.max(parent.height, width * 2340 / 1080)
        fillMode: Image.PreserveAspectCrop
        name: "scenes/sign-in"
    }

    // The house's sign, in the writing of the player's language.
    Item {
        x: 90
        y: parent.height * 0.2
        width: parent.width - 180
        height: 260

        Repeater {
            model: 2

            Art {
                x: 150 + index * (parent.width - 330)
                y: -parent.y
                width: 30
                height: parent.y + 40
                kind: "rope/upright"
            }
        }

        Art {
            anchors.fill: parent
            kind: "panel"
        }

        PlainText {
            x: 70
            width: parent.width - 140
            height: parent.height - 10
            isTitle: true
            size: 130
            color: Theme.brass
            outline: "#c0000000"
            text: root.isArabic ? "دومينو" : "Dominoes"
        }
    }

    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.72
        width: 200
        height: 200
        name: "ui/loader"

        RotationAnimation on rotation {
            running: root.visible
            from: 0
            to: 360
            duration: 1600
            loops: Animation.Infinite
        }
    }

    PlainText {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: 40
        text: root.versionText
        size: Theme.smallText
        outline: "#a0000000"
    }
}
