import QtQuick
import Norvane

// A price that only VIP players can pay.
ButtonExtVipRequired {
    id: root

    property alias amount: face.amount

    PriceFace {
        id: face

        anchors.fill: parent
        button: root
        color: "yellow"
    }

    Picture {
        x: parent.width - width - 8
        y: -14
        width: 64
        height: 64
        name: "icons/crown"
    }
}
