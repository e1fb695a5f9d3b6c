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

    HouseSign {
        x: 90
        y: parent.height * 0.2
        width: parent.width - 180
        height: 260
        isArabic: root.isArabic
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
