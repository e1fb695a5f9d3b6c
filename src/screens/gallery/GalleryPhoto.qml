import QtQuick
import Norvane

// One large photo in its frame, as large as its place allows.
GalleryPicture {
    id: root

    readonly property real border: 26
    readonly property real roomWide: width * 0.9 - 2 * border
    readonly property real roomHigh: height * 0.96 - 2 * border
    readonly property real photoWidth: Math.min(roomWide, roomHigh * aspect)

    isLarge: true

    Art {
        anchors.centerIn: parent
        visible: root.hasPhoto
        width: picture.width + 2 * root.border
        height: picture.height + 2 * root.border
        kind: "panel"
    }

    RawImage {
        id: picture

        anchors.centerIn: parent
        width: Math.max(2, root.photoWidth)
        height: Math.max(2, root.photoWidth / root.aspect)
        texture: root.photo
    }

    TurningDomino {
        anchors.centerIn: parent
        width: 140
        height: 140
        visible: root.isLoading
    }
}
