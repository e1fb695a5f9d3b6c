import QtQuick
import Norvane

// Everything that players say and give to each other at the table.
Item {
    id: root

    property var table
    readonly property var hud: table.hud
    readonly property var me: table.avatars[0]
    // Above a tile that is held up over the hand.
    readonly property real buttonsMiddle: me.place.y - 26
    // On a low screen the round's score takes their place; elsewhere it is the moment for "well played" and a gift.
    readonly property bool hasRoom: !table.roundEnd.isShown || height > 1760

    Repeater {
        model: root.table.avatars

        AvatarTalk {
            avatar: modelData
            seat: ["south", "east", "north", "west"][index]
            tableWidth: root.width
        }
    }

    IconButton {
        x: root.me.place.x + 130
        y: root.buttonsMiddle - height / 2
        icon: "chat"
        isOn: root.hud.isPhrasesButtonOn
        scale: root.hud.isShown && root.hasRoom && !phrases.isOpen ? 1 : 0
        visible: scale > 0
        onClicked: phrases.Show()

        Behavior on scale { NumberAnimation { duration: 200 } }
    }

    IconButton {
        id: giftsButton

        x: root.hud.isShown && root.hasRoom ? root.me.place.x + 264 : -300
        y: root.buttonsMiddle - height / 2
        color: "red"
        icon: "gift"
        isOn: root.hud.isGiftsButtonOn
        onClicked: gifts.Show()

        Behavior on x { NumberAnimation { duration: 200 } }

        TurningLight {
            anchors.centerIn: parent
            z: -1
            width: 190
            height: 190
            visible: giftsButton.isOn
        }

        GameText {
            x: (parent.width - width) / 2
            y: parent.height - 36
            width: 160  // beside it may lie the line
            height: 44
            visible: !root.table.roundEnd.isShown  // then his tiles' points stand there
            key: "GIFTS/LABEL"
            size: 32
            outline: Theme.darkWood
        }

        // It reminds of itself now and then.
        SequentialAnimation {
            running: root.hud.isShown
            loops: Animation.Infinite

            NumberAnimation { target: giftsButton; property: "rotation"; to: 14; duration: 120 }
            NumberAnimation { target: giftsButton; property: "rotation"; to: -14; duration: 200 }
            NumberAnimation { target: giftsButton; property: "rotation"; to: 8; duration: 160 }
            NumberAnimation { target: giftsButton; property: "rotation"; to: 0; duration: 120 }
            PauseAnimation { duration: 39400 }
        }
    }

    PhrasesPanel {
        id: phrases

        anchors.fill: parent
        hud: root.hud
        avatars: root.table.avatars
    }

    GiftsPanel {
        id: gifts

        anchors.fill: parent
        hud: root.hud
        avatars: root.table.avatars
    }

    // He sees that it is his turn, whatever he has opened over his picture.
    SeatAvatar {
        avatar: root.me
        y: phrases.isOpen ? root.height - 780
         : gifts.isSelectGiftSectionOpened ? root.height - 170
         : avatar.place.y - height / 2
        visible: avatar.isOnTurn
                 && (phrases.isOpen || gifts.isSelectGiftSectionOpened || gifts.isSendGiftSectionOpened)
    }
}
