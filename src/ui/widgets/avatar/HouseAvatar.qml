import QtQuick
import Norvane

AdminAvatar {
    id: root

    implicitWidth: 200
    implicitHeight: 200
    avatarImage: "avatars/admin"
    arabicAvatar: "avatars/admin-arabic"

    Picture {
        anchors.fill: parent
        name: root.avatarImage
    }
}
