import QtQuick
import Norvane

XpBoostersView {
    id: root

    boosterExpireTimer: countDown
    implicitHeight: 90

    CountDown {
        id: countDown

        x: parent.width - width - 130
        y: 7
        visible: false
        label: ""
    }

    IconButton {
        id: info

        x: parent.width - width - 10
        y: -5
        width: 100
        height: 100
        icon: "info"
        onClicked: root.Explain(canvas.mapFromItem(info, width / 2, 0))
    }
}
