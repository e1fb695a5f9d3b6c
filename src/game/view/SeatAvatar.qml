import QtQuick
import Norvane

// A player's picture at the table, framed in his team's colour, with the time of his turn running round it.
Item {
    id: root

    property var avatar
    property bool isTappable: false
    /// Whether a tap is meant for what lies under the picture.
    property var letsThrough: () => false

    signal tapped

    readonly property color teamColor: avatar.isMyTeam ? Theme.us : Theme.them
    readonly property bool isUnknown: avatar.isAwaited && avatar.playerId === ""

    width: 150
    height: 150
    x: avatar.place.x - width / 2
    y: avatar.place.y - height / 2
    visible: avatar.isSeated
    opacity: avatar.isAwaited ? 0.7 : 1
    scale: avatar.isOnTurn ? 1.15 : 1

    Behavior on scale { NumberAnimation { duration: 120; easing.type: Easing.OutBack } }
    Behavior on x { enabled: root.visible; NumberAnimation { duration: 400; easing.type: Easing.InOutCubic } }
    Behavior on y { enabled: root.visible; NumberAnimation { duration: 400; easing.type: Easing.InOutCubic } }

    Rectangle {
        anchors.centerIn: parent
        width: parent.width + 30
        height: width
        radius: 38
        color: "#ffe9a0"
        opacity: root.avatar.shines ? 0.8 : root.avatar.isOnTurn ? 0.35 : 0

        Behavior on opacity { NumberAnimation { duration: 200 } }
    }

    Rectangle {
        anchors.fill: parent
        radius: 26
        color: root.teamColor
        border.width: 4
        border.color: root.avatar.isVip ? Theme.brass : Qt.darker(root.teamColor, 1.7)
    }

    SeatPortrait {
        id: portrait

        anchors.fill: parent
        anchors.margins: 10
        visible: !root.isUnknown
        picture: root.avatar.picture

        Picture {
            anchors.fill: parent
            name: portrait.ownPicture === "" ? "" : "avatars/" + portrait.ownPicture
        }

        RawImage {
            anchors.fill: parent
            texture: portrait.image
        }
    }

    MouseArea {
        anchors.fill: parent
        enabled: root.isTappable
        onPressed: event => event.accepted = !root.letsThrough()
        onClicked: root.tapped()
    }

    // Somebody will sit here.
    PlainText {
        anchors.fill: parent
        text: "?"
        isTitle: true
        size: Theme.hugeText
        visible: root.isUnknown

        SequentialAnimation on opacity {
            running: root.visible && root.isUnknown
            loops: Animation.Infinite

            NumberAnimation { to: 0.35; duration: 600; easing.type: Easing.InOutSine }
            NumberAnimation { to: 1; duration: 600; easing.type: Easing.InOutSine }
        }
    }

    // What is left of the turn, as a bar under the picture.
    Rectangle {
        x: 10
        y: parent.height - 20
        width: parent.width - 20
        height: 16
        radius: 8
        color: "#c0000000"
        visible: root.avatar.isOnTurn && root.avatar.timeLeft > 0

        Rectangle {
            x: 3
            y: 3
            width: (parent.width - 6) * root.avatar.timeLeft
            height: parent.height - 6
            radius: height / 2
            color: root.avatar.timeColor === "red" ? "#ff4a35" : root.avatar.timeColor === "yellow" ? "#f4e105" : "#3bea7d"
        }
    }

    // A long name has a wider plate, which stays on the screen.
    Rectangle {
        readonly property real place: root.avatar.place.x - width / 2

        x: Math.max(10, Math.min(place, canvas.width - width - 10)) - root.avatar.place.x + root.width / 2
        y: parent.height - 4
        width: Math.max(170, Math.min(name.implicitWidth * name.minimumPixelSize / name.size + 20, 250))
        height: 40
        radius: 12
        color: Qt.darker(root.teamColor, 1.35)
        visible: !root.avatar.isMe

        PlainText {
            id: name

            anchors.fill: parent
            anchors.leftMargin: 8
            anchors.rightMargin: 8
            text: root.avatar.name
            size: 28
            minimumPixelSize: 23
        }
    }

    Rectangle {
        x: parent.width - 44
        y: -6
        width: 52
        height: 52
        radius: 26
        color: Theme.darkWood
        border.width: 3
        border.color: Theme.brass
        visible: root.avatar.level > 0

        PlainText {
            anchors.fill: parent
            text: root.avatar.level
            size: 26
        }
    }

    // He stays for another match.
    Picture {
        x: -26
        y: -26
        width: 76
        height: 76
        name: "icons/confirmation"
        scale: root.avatar.acceptsRematch ? 1 : 0
        visible: scale > 0

        Behavior on scale { NumberAnimation { duration: 250; easing.type: Easing.OutBack } }
    }

    Art {
        anchors.centerIn: parent
        width: 220
        height: 78
        kind: "plate"
        scale: root.avatar.isBlocked ? 1 : 0.8
        opacity: root.avatar.isBlocked ? 1 : 0
        visible: opacity > 0

        Behavior on scale { NumberAnimation { duration: 300; easing.type: Easing.OutBack } }
        Behavior on opacity { NumberAnimation { duration: 300 } }

        GameText {
            anchors.fill: parent
            anchors.margins: 14
            key: "DOMINO/AVATAR_BLOCKED"
            size: 34
        }
    }
}
