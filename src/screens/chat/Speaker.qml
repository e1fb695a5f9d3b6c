import QtQuick
import Norvane

SpeakerView {
    id: root

    property bool isFromHouse  // then the house's own picture stands there

    implicitHeight: width
    avatar: portrait

    PlayerAvatar {
        id: portrait

        width: parent.width
        visible: !root.isFromHouse
        hasName: false
        hasLevel: false
        onTapped: root.OpenProfile()
        isTappable: true
    }

    Loader {
        anchors.fill: parent
        active: root.isFromHouse
        sourceComponent: HouseAvatar {}
    }
}
