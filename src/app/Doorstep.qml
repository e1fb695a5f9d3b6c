import QtQuick
import Norvane

DoorstepView {
    id: root

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.6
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
