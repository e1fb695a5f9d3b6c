import QtQuick
import Norvane

DoorstepView {
    id: root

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
