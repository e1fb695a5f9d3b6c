import QtQuick
import Norvane

XpBoostersView {
    id: root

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
