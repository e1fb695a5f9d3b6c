import QtQuick
import Norvane

// How an avatar looks, whoever's it is: a round picture in its frame, as broad as it is given room, and the name below.
Item {
    id: root

    property Avatar avatar
    property bool hasName: true
    property bool hasLevel: true
    property bool hasStatus: true
    property color nameColor: Theme.chalk
    property alias isTappable: tap.visible
    property alias button: tap
    property alias imageLoader: pictureRing
    property alias levelLoader: levelRing

    signal tapped

    readonly property real side: width
    readonly property real nameHeight: side * 0.26

    height: side + (hasName ? nameHeight : 0)

    Item {
        id: disc

        anchors.horizontalCenter: parent.horizontalCenter
        width: root.side
        height: root.side
        scale: tap.isPressed ? 0.95 : 1

        RawImage {
            id: standIn

            anchors.centerIn: parent
            width: parent.width * 0.84
            height: width
            texture: root.avatar.defaultAvatarTexture
            opacity: root.avatar.defaultAvatarImageAlpha
        }

        RawImage {
            anchors.fill: standIn
            texture: root.avatar.avatarImage
            opacity: root.avatar.avatarImageAlpha
        }

        LoaderRing {
            id: pictureRing

            anchors.centerIn: parent
            width: parent.width * 0.5
            height: width
        }

        Picture {
            anchors.fill: parent
            name: root.avatar.isVip ? "ui/avatar-frame-vip" : "ui/avatar-frame"
        }

        Item {
            visible: root.hasLevel
            x: 0
            y: parent.height * 0.68
            width: Math.max(parent.width * 0.32, Math.min(54, parent.width * 0.45))
            height: width

            Picture {
                anchors.fill: parent
                name: "ui/level-badge"
            }

            PlainText {
                anchors.fill: parent
                anchors.margins: parent.width * 0.12
                text: root.avatar.level
                size: parent.width * 0.56
            }

            LoaderRing {
                id: levelRing

                anchors.fill: parent
                anchors.margins: parent.width * 0.15
                isShowOnAwake: true
            }
        }

        Picture {
            visible: root.hasStatus
            x: parent.width * 0.74
            y: parent.height * 0.74
            width: parent.width * 0.2
            height: width
            name: root.avatar.status === "online" ? "ui/status-online"
                : root.avatar.status === "inGame" ? "ui/status-in-game" : "ui/status-offline"
        }

        ButtonExt {
            id: tap

            anchors.fill: parent
            visible: false
            onClicked: root.tapped()
        }
    }

    PlainText {
        visible: root.hasName
        y: root.side
        width: root.width
        height: root.nameHeight
        text: root.hasName ? root.avatar.username : ""
        size: root.side * 0.16
        minimumPixelSize: size * 0.8  // a long name is cut before it is too small to read
        color: root.nameColor
    }
}
