import QtQuick
import Norvane

// Every challenge of the day, or of the week, is done.
Art {
    id: root

    property bool isWeekly: false

    width: 900
    height: 760
    kind: "sheet"

    LightAnimation {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 30
        width: 460
        height: 460
        opacity: 0.6
    }

    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 130
        width: 260
        height: 260
        name: "icons/trophy"
    }

    GameText {
        x: 90
        y: 470
        width: parent.width - 180
        height: 90
        key: root.isWeekly ? "CHALLENGES/CHALLENGES_COMPLETED_TITLE_WEEKLY" : "CHALLENGES/CHALLENGES_COMPLETED_TITLE"
        isTitle: true
        size: Theme.titleText
        color: Theme.ink
    }

    GameText {
        x: 90
        y: 570
        width: parent.width - 180
        height: 110
        key: root.isWeekly ? "CHALLENGES/CHALLENGES_COMPLETED_DESCRIPTION_WEEKLY"
                           : "CHALLENGES/CHALLENGES_COMPLETED_DESCRIPTION"
        wraps: true
        color: Theme.fadedInk
    }
}
