import QtQuick
import Norvane

CarouselSlot {
    id: root

    property string title    // a key path
    default property alias content: holder.data

    width: 400
    height: 640
    transform: Rotation {
        origin.x: root.width / 2
        axis { x: 0; y: 1; z: 0 }
        angle: root.turn
    }

    Art {
        anchors.fill: parent
        kind: "panel"
    }

    GameText {
        x: 50
        y: 50
        width: parent.width - 100
        height: 80
        key: root.title
        isTitle: true
        color: Theme.brass
    }

    Item {
        id: holder

        x: 50
        y: 140
        width: parent.width - 100
        height: 270
    }

    PlainText {
        x: 50
        y: 410
        width: parent.width - 100
        visible: text !== ""
        text: root.playersCount
        size: Theme.smallText
    }

    WoodButton {
        x: 55
        y: parent.height - 180
        width: parent.width - 110
        label: "BUTTON/PLAY"
        isOn: root.canPlay
        onClicked: root.OnRoomButtonClicked()
    }
}
