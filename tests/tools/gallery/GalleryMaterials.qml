import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }
    Art { x: 40; y: 40; width: 1000; height: 420; kind: "panel" }
    Repeater {
        model: ["green", "yellow", "red", "blue"]

        Row {
            readonly property string color: modelData

            x: 90
            y: 80 + index * 84
            spacing: 20

            Repeater {
                model: ["normal", "pressed", "disabled"]

                Art { width: 280; height: 100; kind: "button/" + parent.color + "/" + modelData }
            }
        }
    }
    Art { x: 65; y: 560; width: 950; height: 700; kind: "sheet" }
    Art { x: 20; y: 500; width: 1040; height: 130; kind: "roll" }
    Art { x: 20; y: 1200; width: 1040; height: 130; kind: "roll" }
    GameText { x: 160; y: 660; width: 760; key: "DOMINO/QUIT_GAME_POPUP/QUIT_GAME"; isTitle: true; size: Theme.titleText; color: Theme.ink }
    GameText { x: 160; y: 780; width: 760; key: "DOMINO/QUIT_GAME_POPUP/LEAVING_A_GAME"; wraps: true; color: Theme.fadedInk }
    Art { x: 170; y: 1040; width: 340; height: 130; kind: "button/red/normal" }
    Art { x: 570; y: 1040; width: 340; height: 130; kind: "button/green/normal" }
    Art { x: 60; y: 1380; width: 400; height: 90; kind: "plate" }
    Art { x: 500; y: 1380; width: 110; height: 110; kind: "disc/blue/normal" }
    Art { x: 640; y: 1380; width: 110; height: 110; kind: "disc/red/normal" }
    Art { x: 60; y: 1520; width: 900; height: 30; kind: "rope" }
    Art { x: 60; y: 1580; width: 700; height: 44; kind: "groove" }
    Art { x: 68; y: 1588; width: 400; height: 28; kind: "groove/fill/blue" }
}
