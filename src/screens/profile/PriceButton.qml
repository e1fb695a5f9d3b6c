import QtQuick
import Norvane

ButtonExt {
    id: root

    property alias amount: face.amount

    PriceFace {
        id: face

        anchors.fill: parent
        button: root
    }
}
