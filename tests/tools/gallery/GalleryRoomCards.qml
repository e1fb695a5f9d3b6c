import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    RoomCarousel {
        y: 760
        startIndex: 1
        startInstantly: true

        Repeater {
            model: ["BEGINNERS", "ROOKIES", "ADVANCED"]

            RoomCard { index: model.index; title: modelData; playersCount: index === 1 ? "1,204" : "" }
        }
    }

    MenuButton {
        x: 900
        y: 60

        WoodButton { label: "PROFILE/ADD_FRIEND" }
        WoodButton { label: "BLOCK_CONFIRMATION_POPUP/TITLE"; color: "red" }

        Component.onCompleted: ShowOrHide()
    }
}
