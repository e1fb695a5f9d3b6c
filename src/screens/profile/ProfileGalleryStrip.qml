import QtQuick
import Norvane

ProfileGallery {
    id: root

    readonly property real side: height
    property int emptyFrames: 3  // as long as there are no photos
    default property alias before: head.data

    Row {
        id: head

        height: parent.height
    }

    ScrollArea {
        id: strip

        x: head.width > 0 ? head.width + 16 : 0
        width: parent.width - x
        height: parent.height
        horizontal: true
        contentWidth: Math.max(root.count * (root.side + 16) - 16, 0)

        Row {
            spacing: 16

            Repeater {
                model: root.images

                ButtonExt {
                    id: slot

                    width: root.side
                    height: root.side
                    onClicked: root.Open(index)

                    Art {
                        anchors.fill: parent
                        kind: "plate"
                    }

                    GalleryPicture {
                        id: picture

                        url: model.thumb
                        isBlurred: root.isLocked && !root.isMyGallery
                    }

                    RawImage {
                        anchors.fill: parent
                        anchors.margins: 10
                        texture: picture.photo
                        opacity: slot.isPressed ? 0.8 : 1
                    }

                    TurningDomino {
                        anchors.centerIn: parent
                        width: 70
                        height: 70
                        visible: picture.isLoading
                    }
                }
            }
        }
    }

    Row {
        x: strip.x
        spacing: 16
        visible: root.count === 0

        Repeater {
            model: root.emptyFrames

            Art {
                width: root.side
                height: root.side
                kind: "plate"
                opacity: 0.5

                Picture {
                    anchors.centerIn: parent
                    width: parent.width * 0.45
                    height: width
                    name: "icons/camera"
                    opacity: 0.5
                }
            }
        }
    }

    Item {
        anchors.fill: strip
        visible: root.isLocked && !root.isMyGallery && root.count > 0

        MouseArea {
            anchors.fill: parent
            onClicked: root.NavigateToVipPopup()
        }

        Rectangle {
            anchors.fill: parent
            radius: 26
            color: "#90120803"
        }

        Column {
            anchors.centerIn: parent
            spacing: 10

            GameText {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, strip.width - 40)
                key: "PROFILE/VIP_TO_VIEW"
                size: Theme.smallText
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 320
                height: 90
                color: "yellow"
                label: "PROFILE/BUY_VIP"
                size: Theme.bodyText
                onClicked: root.NavigateToVipPopup()
            }
        }
    }
}
