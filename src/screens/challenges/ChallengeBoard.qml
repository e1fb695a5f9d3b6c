import QtQuick
import Norvane

InGameChallengeBoard {
    id: root

    implicitWidth: 860
    implicitHeight: 200
    coins: prize
    scale: isShown ? 1 : 0
    visible: scale > 0

    Behavior on scale { NumberAnimation { duration: 220; easing.type: Easing.OutBack } }

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    // What is ready glows.
    Rectangle {
        anchors.fill: parent
        anchors.margins: 10
        radius: 30
        color: "transparent"
        border.width: 8
        border.color: Theme.brass
        visible: root.isReady

        SequentialAnimation on opacity {
            loops: Animation.Infinite
            paused: running && !(root.isReady && Graphics.isLively)

            NumberAnimation { from: 0.6; to: 0.8; duration: 600; easing.type: Easing.InOutSine }
            NumberAnimation { from: 0.8; to: 0.6; duration: 600; easing.type: Easing.InOutSine }
        }
    }

    LightAnimation {
        x: 16
        y: 20
        width: 160
        height: 160
        rotationSpeed: 15
        opacity: 0.5
    }

    Picture {
        x: 40
        y: 44
        width: 112
        height: 112
        name: root.picture
    }

    MarkedText {
        x: 172
        y: 28
        width: 400
        height: 76
        marked: root.description
        size: 34
        wraps: true
        horizontalAlignment: isArabic ? Text.AlignRight : Text.AlignLeft
    }

    ChallengeBar {
        x: 172
        y: 112
        width: 400
        height: 52
        challenge: root
    }

    Row {
        id: prize

        x: 600
        y: root.isReady ? 26 : 62
        width: 220
        height: 70
        spacing: 8

        Picture {
            anchors.verticalCenter: parent.verticalCenter
            width: 56
            height: 56
            name: "ui/coins"
        }

        PlainText {
            width: 148
            height: parent.height
            text: "+" + root.reward
            isTitle: true
            size: 44
            horizontalAlignment: Text.AlignLeft
            color: Theme.brass
        }
    }

    WoodButton {
        x: 594
        y: 92
        width: 226
        height: 88
        scale: root.isReady ? 1 : 0
        visible: scale > 0
        color: "yellow"
        label: "CHALLENGES/CLAIM_BUTTON"
        size: 36
        isOn: root.canClaim
        onClicked: root.OnClaimButtonClick()

        Behavior on scale { NumberAnimation { duration: 160; easing.type: Easing.OutBack } }
    }
}
