import QtQuick
import Norvane

// A gift beside the picture of the player who got it: it lands, and now and then stirs in its own way.
Item {
    id: root

    property string giftId

    // How far it turns, hops and swells, and how often in one stir.
    readonly property var manners: ({
        bomb: { turn: 6, hop: 0, swell: 0.25, times: 6 },
        compass: { turn: 25, hop: 0, swell: 0, times: 3 },
        crab: { turn: 8, hop: 12, swell: 0, times: 5 },
        egg: { turn: 14, hop: 4, swell: 0, times: 4 },
        farsight: { turn: 18, hop: 0, swell: 0.08, times: 1 },
        gem: { turn: 0, hop: 0, swell: 0.18, times: 2 },
        grog: { turn: 20, hop: 10, swell: 0, times: 2 },
        hat: { turn: 10, hop: 34, swell: 0, times: 1 },
        kiss: { turn: 0, hop: 0, swell: 0.3, times: 2 },
        love: { turn: 0, hop: 0, swell: 0.22, times: 4 },
        pipe: { turn: 12, hop: 0, swell: 0, times: 2 },
        smelly_fish: { turn: 22, hop: 18, swell: 0, times: 4 },
        treasure: { turn: 3, hop: 14, swell: 0.1, times: 3 }
    })
    readonly property var manner: manners[giftId] || { turn: 0, hop: 10, swell: 0, times: 2 }
    property real phase: 0

    width: 90
    height: 90
    visible: giftId !== ""

    onGiftIdChanged: if (giftId !== "") landing.restart()

    TurningLight {
        id: light

        anchors.centerIn: parent
        width: 210
        height: 210
        visible: opacity > 0
        opacity: 0
    }

    Picture {
        width: parent.width
        height: parent.height
        y: -root.manner.hop * Math.abs(Math.sin(root.phase / 2))
        rotation: root.manner.turn * Math.sin(root.phase)
        scale: 1 + root.manner.swell * Math.abs(Math.sin(root.phase / 2))
        smooth: true
        name: root.giftId === "" ? "" : "gifts/" + root.giftId + "_icon"
    }

    SequentialAnimation {
        id: landing

        ParallelAnimation {
            NumberAnimation { target: root; property: "scale"; from: 1.8; to: 1; duration: 350; easing.type: Easing.OutBounce }
            NumberAnimation { target: light; property: "opacity"; from: 1; to: 0; duration: 1600; easing.type: Easing.InQuad }
        }
    }

    SequentialAnimation {
        running: root.visible
        loops: Animation.Infinite

        NumberAnimation {
            target: root
            property: "phase"
            from: 0
            to: 2 * Math.PI * root.manner.times
            duration: 1200
            easing.type: Easing.InOutSine
        }
        PauseAnimation { duration: 3000 }
    }
}
