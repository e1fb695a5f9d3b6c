import QtQuick
import Norvane

EventsView {
    id: root

    clip: true
    prizeColumn: prizes
    tileColumn: tiles
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.15 }

    ScrollArea {
        anchors.fill: parent

        Column {
            x: 40
            width: 1000
            topPadding: 20
            bottomPadding: 40
            spacing: 30

            Column {
                id: prizes

                width: parent.width
                spacing: 30
                visible: children.length > 0
                move: Transition { NumberAnimation { property: "y"; duration: 600; easing.type: Easing.InOutQuad } }
            }

            Column {
                id: tiles

                width: parent.width
                spacing: 30
            }

            move: Transition { NumberAnimation { property: "y"; duration: 600; easing.type: Easing.InOutQuad } }
        }
    }

    Art {
        anchors.horizontalCenter: parent.horizontalCenter
        y: prizes.visible ? prizes.height + 80 : parent.height * 0.2
        width: 860
        height: 520
        visible: root.isEmpty
        kind: "sheet"

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 80
            width: 200
            height: 200
            name: "icons/trophy"
        }

        GameText {
            x: 90
            y: 310
            width: parent.width - 180
            height: 130
            key: "TOURNAMENTS/NO_EVENTS_YET"
            wraps: true
            size: Theme.headText
            color: Theme.ink
        }
    }

    WaitingDomino { isWaiting: root.isLoading }
}
