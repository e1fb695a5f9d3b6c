import QtQuick
import Norvane

Avatar {
    id: root

    property alias hasName: looks.hasName
    property alias hasLevel: looks.hasLevel
    property alias hasStatus: looks.hasStatus
    property alias nameColor: looks.nameColor
    property alias isTappable: looks.isTappable

    signal tapped

    implicitWidth: 200
    implicitHeight: looks.height
    avatarButton: looks.button
    imageLoader: looks.imageLoader
    levelLoader: looks.levelLoader

    AvatarLooks {
        id: looks

        width: root.width
        avatar: root
        onTapped: root.tapped()
    }
}
