import QtQuick
import Norvane

DoorstepView {
    id: root

    clip: true

    Picture {
        anchors.centerIn: parent
        width: 1080
        height: 2340
        name: "scenes/lobby"
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.63
        spacing: Theme.margin

        WoodButton {
            width: 560
            label: "BUTTON/PLAY"
            size: Theme.titleText
            onClicked: root.StartOnline()
        }

        WoodButton {
            width: 560
            color: "yellow"
            label: "TRAINING"
            size: Theme.titleText
            onClicked: root.StartTraining()
        }
    }
}
