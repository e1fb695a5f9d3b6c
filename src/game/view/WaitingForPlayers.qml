import QtQuick
import Norvane

// The table waits for the others; a short wait is not worth a word.
Column {
    id: root

    property bool isWaiting

    spacing: 10
    opacity: 0

    component Line: GameText {
        id: line

        property int delay

        width: root.width
        height: 90
        isTitle: true
        size: Theme.titleText
        outline: Theme.darkWood

        SequentialAnimation {
            running: root.isWaiting

            PauseAnimation { duration: line.delay }
            SequentialAnimation {
                loops: Animation.Infinite

                NumberAnimation { target: line; property: "scale"; to: 0.8; duration: 1000 }
                NumberAnimation { target: line; property: "scale"; to: 1; duration: 1000 }
            }
        }
    }

    states: State {
        name: "waiting"
        when: root.isWaiting

        PropertyChanges { target: root; opacity: 1 }
    }
    transitions: Transition {
        to: "waiting"

        SequentialAnimation {
            PauseAnimation { duration: 1000 }
            NumberAnimation { property: "opacity"; duration: 200 }
        }
    }

    Line {
        key: "DOMINO/WAITING_FOR"
        delay: 1200
    }
    Line {
        key: "DOMINO/OTHER_PLAYERS"
        delay: 1300
    }
}
