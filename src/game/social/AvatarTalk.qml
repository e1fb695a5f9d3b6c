import QtQuick
import Norvane

// What a player says, over his picture, and the gift that he was given.
Item {
    id: root

    property var avatar
    property string seat    // south, east, north or west
    property real tableWidth

    x: avatar.place.x
    y: avatar.place.y
    visible: avatar.isSeated

    Gift {
        x: root.seat === "east" ? -128 : 38
        y: -24
        giftId: root.avatar.currentGift
    }

    Item {
        id: saying

        opacity: root.avatar.isTalking ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 200 } }

        Loader {
            id: emoji

            x: -width / 2
            y: -height / 2
            active: root.avatar.emoji !== ""
            sourceComponent: root.avatar.emoji.includes("vip") ? vipEmoji : plainEmoji
        }

        BubblePhrase {
            // Within the table; side by side in a row under the others' names, mine stands over my picture.
            x: Math.max(14 - root.x, Math.min(root.tableWidth - 14 - width - root.x, -width / 2))
            y: root.seat === "south" ? -100 - height : 125
            maxWidth: 345
            enabled: false
            visible: message !== ""
            message: root.avatar.phrase
            isFancy: root.avatar.isPhraseFancy
            hasArrow: true
            pointsUp: root.seat !== "south"
            arrowX: -x
        }
    }

    Component {
        id: plainEmoji

        Emoji {
            width: 180
            height: 180
            enabled: false
            emojiId: root.avatar.emoji
            isPlaying: true
        }
    }

    Component {
        id: vipEmoji

        VipEmoji {
            width: 190
            height: 190
            enabled: false
            emojiId: root.avatar.emoji
            isPlaying: true
            isLit: true
        }
    }

    NumberAnimation {
        id: pop

        target: saying
        property: "scale"
        from: 0.6
        to: 1
        duration: 200
        easing.type: Easing.OutBack
    }

    Connections {
        target: root.avatar

        function onSaid() { pop.restart(); }
    }
}
