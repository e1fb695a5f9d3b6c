import QtQuick
import Norvane

// An emoji, each with a temper of its own.
ButtonExt {
    id: root

    property string emojiId
    property bool isPlaying: false

    // How far it turns, hops and swells, and how many milliseconds one beat takes.
    readonly property var tempers: ({
        angry: { turn: 5, hop: 0, swell: 0.08, beat: 160 },
        cool: { turn: 9, hop: 0, swell: 0, beat: 1400 },
        cry: { turn: 4, hop: 6, swell: 0, beat: 420 },
        laugh: { turn: 10, hop: 16, swell: 0.05, beat: 380 },
        love: { turn: 0, hop: 0, swell: 0.2, beat: 600 },
        shock: { turn: 0, hop: 26, swell: 0.22, beat: 900 },
        sleep: { turn: 7, hop: 0, swell: 0.06, beat: 2400 },
        wink: { turn: 14, hop: 0, swell: 0, beat: 1000 },
        fire: { turn: 3, hop: 10, swell: 0.12, beat: 260 },
        king: { turn: 6, hop: 14, swell: 0, beat: 1100 },
        party: { turn: 18, hop: 22, swell: 0.05, beat: 500 },
        pirate: { turn: 12, hop: 0, swell: 0.06, beat: 1200 },
        rich: { turn: 0, hop: 24, swell: 0.08, beat: 520 },
        star: { turn: 20, hop: 8, swell: 0.15, beat: 1000 }
    })
    readonly property var temper: tempers[emojiId.split("_")[1]] || { turn: 0, hop: 10, swell: 0, beat: 600 }
    property real phase: 0

    implicitWidth: 150
    implicitHeight: 150

    NumberAnimation on phase {
        running: root.isPlaying && root.visible
        loops: Animation.Infinite
        from: 0
        to: 2 * Math.PI
        duration: root.temper.beat
        onRunningChanged: if (!running) root.phase = 0
    }

    Picture {
        width: parent.width
        height: parent.height
        y: -root.temper.hop * Math.abs(Math.sin(root.phase / 2))
        rotation: root.temper.turn * Math.sin(root.phase)
        scale: (root.isPressed ? 0.92 : 1) + root.temper.swell * Math.abs(Math.sin(root.phase / 2))
        smooth: true
        name: "emojis/" + root.emojiId
    }
}
