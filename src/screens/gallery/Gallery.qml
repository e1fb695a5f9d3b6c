import QtQuick
import Norvane

GalleryView {
    id: root

    enterAnimations: FadeIn { target: stage; duration: 0.25 }
    exitAnimations: FadeOut { target: stage; duration: 0.25 }

    Item {
        id: stage

        anchors.fill: parent

        PopupGround {
            color: "#f6120803"
            onClicked: root.Exit()
        }

        // The large photos: the nearest one and its neighbours exist.
        GalleryDragArea {
            id: photos

            y: 170
            width: parent.width
            height: buttons.y - y - Theme.gap
            step: width
            isTurning: root.position !== Math.round(root.position)
            onHeld: root.Hold()
            onTurned: distance => root.Turn(distance)
            onLetGo: velocity => root.LetGoPhotos(velocity)

            Repeater {
                model: root.images

                Loader {
                    id: slot

                    readonly property string photoUrl: model.url

                    x: (index - root.position) * photos.width
                    width: photos.width
                    height: photos.height
                    active: Math.abs(index - root.current) <= 1
                    sourceComponent: GalleryPhoto {
                        url: slot.photoUrl
                    }
                }
            }
        }

        Row {
            id: buttons

            anchors.horizontalCenter: parent.horizontalCenter
            y: row.y - height - Theme.gap
            height: 130
            spacing: 2 * Theme.gap

            ButtonExt {
                width: 120 + amount.width
                height: parent.height
                isOn: root.canLike
                audioClip: "none"
                onClicked: root.LikeImage()

                Picture {
                    id: heart

                    width: 110
                    height: 110
                    name: root.isLiked ? "icons/heart" : "icons/heart-empty"
                    scale: parent.isPressed ? 0.85 : 1

                    Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.OutBack } }
                }

                PlainText {
                    id: amount

                    x: 118
                    height: 110
                    text: root.likes
                    size: Theme.headText
                }
            }

            WoodButton {
                visible: root.isMyGallery && !root.isAvatar
                width: 400
                label: "PROFILE/SET_AS_AVATAR"
                size: Theme.bodyText
                onClicked: root.SetImageAsAvatar()
            }

            IconButton {
                visible: root.isMyGallery
                color: "red"
                icon: "trash"
                onClicked: root.DeleteImage()
            }

            IconButton {
                visible: !root.isMyGallery
                color: "red"
                icon: "warning"
                onClicked: root.ReportImage()
            }
        }

        GalleryDragArea {
            id: row

            y: parent.height - height - 3 * Theme.gap
            width: parent.width
            height: 190
            step: 190
            isTurning: root.position !== Math.round(root.position)
            onHeld: root.Hold()
            onTurned: distance => root.Turn(distance)
            onLetGo: velocity => root.LetGoRow(velocity)

            Repeater {
                model: root.images

                ButtonExt {
                    id: thumbnail

                    readonly property real distance: Math.min(1, Math.abs(index - root.position) / 0.8)

                    x: row.width / 2 + (index - root.position) * row.step - width / 2
                    width: row.step
                    height: row.height
                    scale: 1.1 - 0.1 * distance
                    z: 1 - distance
                    onClicked: root.GoToIndex(index)

                    GalleryPicture {
                        id: small

                        url: model.thumb
                    }

                    RawImage {
                        anchors.centerIn: parent
                        width: 160 * Math.min(1, small.aspect)
                        height: 160 * Math.min(1, 1 / small.aspect)
                        texture: small.photo
                        opacity: 1 - 0.6 * thumbnail.distance
                    }
                }
            }
        }

        IconButton {
            x: parent.width - width - Theme.margin
            y: Theme.gap
            color: "red"
            icon: "close"
            onClicked: root.Exit()
        }
    }
}
