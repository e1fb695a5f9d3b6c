import QtQuick
import Norvane

XpBoostersView {
    id: root

    // What the title has to leave free on either side.
    readonly property real leftRoom: countDown.visible ? countDown.width + 20 : rightRoom
    readonly property real rightRoom: info.width + 20

    boosterExpireTimer: countDown

    CountDown {
        id: countDown

        x: 0
        y: (parent.height - height) / 2
        visible: false
    }

    IconButton {
        id: info

        x: parent.width - width
        y: (parent.height - height) / 2
        width: 100
        height: 100
        icon: "info"
        onClicked: root.Explain(canvas.mapFromItem(info, width / 2, 0))
    }
}
