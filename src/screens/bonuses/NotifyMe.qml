import QtQuick
import Norvane

NotifyMeView {
    id: root

    property alias label: words.key

    implicitHeight: 100
    visible: isNeeded

    ButtonExt {
        anchors.fill: parent
        isOn: !root.isAsking
        onClicked: root.Ask()
    }

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    GameText {
        id: words

        x: isRightToLeft ? 40 : 130
        width: parent.width - 170
        height: parent.height
        key: "NOTIFY_ON_BONUS_READY"
        align: isRightToLeft ? Text.AlignRight : Text.AlignLeft
    }

    IconButton {
        x: 16
        y: 4
        width: 92
        height: 92
        icon: "bell"
        isOn: !root.isAsking
        onClicked: root.Ask()
    }
}
