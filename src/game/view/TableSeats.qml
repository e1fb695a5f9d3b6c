import QtQuick
import Norvane

// The players' pictures, the scores, and the pile.
Item {
    id: root

    property var table
    readonly property var hud: table.hud
    readonly property var pile: table.boneyard
    readonly property bool isMatchOn: hud.isShown || hud.isWaiting

    Rectangle {
        anchors.fill: parent
        color: "black"
        opacity: root.hud.isDimmed ? 0.55 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 200 } }
    }

    TableTopBar {
        width: root.width
        bar: root.hud.topbar
        y: root.hud.isShown ? 0 : -height - 20

        Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.OutCubic } }
    }

    IconButton {
        x: root.width * 0.295 - width / 2
        y: 222
        icon: "back"
        visible: root.isMatchOn
        onClicked: root.table.GoBack()
    }

    IconButton {
        x: root.width * 0.705 - width / 2
        y: 222
        icon: "menu"
        visible: root.isMatchOn
        onClicked: root.table.settingsWanted()
    }

    Repeater {
        model: root.table.avatars

        SeatAvatar {
            avatar: modelData
            isTappable: !avatar.isAwaited
            letsThrough: () => root.table.IsTileChosen()
            onTapped: root.table.NavigateToProfile(avatar.playerId, avatar.isMe)
        }
    }

    Item {
        id: count

        width: 130
        height: 150
        // Not x itself: it must not slide when the table gets its size.
        property real away: root.pile.hasWidget && !root.pile.isOpen ? 0 : 1

        x: root.width - 20 - width + away * (width + 40)
        y: root.height - 560

        Behavior on away { NumberAnimation { duration: 300; easing.type: Easing.OutCubic } }

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        Image {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 16
            width: 36
            height: 72
            source: "image://art/" + canvas.pixelsPerUnit.toFixed(3) + "/tile"
            sourceSize: Qt.size(width * canvas.pixelsPerUnit, height * canvas.pixelsPerUnit)
        }

        PlainText {
            width: parent.width
            y: 90
            height: 48
            text: root.pile.tilesLeft
            size: Theme.bodyText
        }
    }

    Art {
        width: root.width - 40
        height: 680
        property real away: root.pile.isOpen ? 0 : 1

        x: 20 + away * (root.width + 20)
        y: root.height - 1250
        visible: away < 1
        kind: "panel"

        Behavior on away { NumberAnimation { duration: 400; easing.type: Easing.OutCubic } }

        GameText {
            x: 60
            y: 24
            width: parent.width - 120
            height: 48
            key: "TUTORIAL/PLAYER_DRAW"
            size: 38
        }
        GameText {
            x: 60
            y: 68
            width: parent.width - 120
            height: 40
            key: "DOMINO/BONEYARD_TILES_LEFT"
            values: [root.pile.tilesLeft]
            size: 32
            color: Theme.brass
        }
    }
}
