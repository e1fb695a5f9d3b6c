import QtQuick
import Norvane

TutorialMatchSummaryView {
    id: root

    clip: true

    Picture {
        x: (root.width - width) / 2
        y: (root.height - height) / 2
        width: height * 1620 / 2340
        height: Math.max(2340, root.height)
        name: "scenes/lobby"
    }

    Rectangle {
        anchors.fill: parent
        color: "#b8140a04"
    }

    LightAnimation {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.2 - height / 2
        width: 900
        height: 900
        opacity: 0.5
    }

    Art {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.2 - height / 2
        width: 860
        height: 300
        kind: "sheet"

        GameText {
            x: 90
            y: 50
            width: parent.width - 180
            height: parent.height - 100
            key: "TUTORIAL/TUTORIAL_IS_COMPLETE"
            isTitle: true
            wraps: true
            size: Theme.titleText
            color: Theme.good
        }
    }

    MatchRewards {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.4
        gains: root
    }

    Appearing {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - height - 90
        width: 640
        height: 150
        isHere: root.areButtonsShown

        WoodButton {
            anchors.fill: parent
            label: "BUTTON/CONTINUE"
            size: Theme.titleText
            isOn: root.canContinue
            onClicked: root.OnContinueButtonClick()
        }
    }
}
