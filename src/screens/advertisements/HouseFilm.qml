import QtQuick
import Norvane

HouseFilmView {
    id: root

    readonly property var tiles: ["60", "51", "42", "33", "64", "55", "21", "43", "66"]

    anchors.fill: parent

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    MouseArea {
        anchors.fill: parent
    }

    BackCatcher {
        onBack: root.Close()
    }

    Rectangle {
        anchors.fill: parent
        color: "#90000000"
    }

    LightAnimation {
        anchors.centerIn: parent
        width: 1500
        height: 1500
        opacity: 0.35
    }

    // They push one another over, and stand up again for the next round.
    Repeater {
        model: root.tiles

        Art {
            id: tile

            x: 90 + index * 100
            y: root.height / 2 - height
            width: 90
            height: 180
            transformOrigin: Item.BottomRight
            kind: "tile/" + modelData

            SequentialAnimation on rotation {
                loops: Animation.Infinite

                PauseAnimation { duration: 500 + 190 * index }
                NumberAnimation {
                    to: index === root.tiles.length - 1 ? 90 : 62
                    duration: 330
                    easing.type: Easing.InQuad
                }
                PauseAnimation { duration: 2600 - 190 * index }
                NumberAnimation { to: 0; duration: 350; easing.type: Easing.OutBack }
                PauseAnimation { duration: 200 }
            }
        }
    }

    Art {
        x: 50
        y: root.height / 2
        width: parent.width - 100
        height: 60
        kind: "button/wood/normal"
    }

    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height / 2 + 150
        width: 300
        height: 300
        name: "bonuses/chest-4"

        SequentialAnimation on scale {
            loops: Animation.Infinite

            NumberAnimation { to: 1.08; duration: 500; easing.type: Easing.InOutSine }
            NumberAnimation { to: 1; duration: 500; easing.type: Easing.InOutSine }
        }
    }

    Art {
        x: 50
        y: 50
        width: 130
        height: 104
        kind: "plate"
    }

    PlainText {
        x: 50
        y: 50
        width: 130
        height: 100
        text: root.secondsLeft
        isTitle: true
        size: Theme.titleText
    }

    IconButton {
        x: parent.width - width - 48
        y: 48
        color: "red"
        icon: "close"
        onClicked: root.Close()
    }
}
