import QtQuick
import Norvane

FormattedCountDownTimer {
    id: root

    property alias label: words.key  // a key path with one place for the time
    property alias color: words.color
    property alias size: words.size

    implicitWidth: clock.width + words.implicitWidth + 60
    implicitHeight: 76
    timerText: words

    Art {
        anchors.fill: parent
        visible: root.background === ""
        kind: "plate"
    }

    Picture {
        anchors.fill: parent
        name: root.background
    }

    Picture {
        id: clock

        x: 14
        y: (parent.height - height) / 2 - 2
        width: 56
        height: 56
        name: "icons/clock"
    }

    GameText {
        id: words

        x: clock.x + clock.width + 12
        width: parent.width - x - 26
        height: parent.height - 4
        size: Theme.smallText
    }
}
