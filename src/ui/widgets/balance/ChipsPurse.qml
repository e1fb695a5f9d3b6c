import QtQuick
import Norvane

MyBalance {
    implicitWidth: looks.implicitWidth
    implicitHeight: looks.implicitHeight
    balanceAmountText: looks.amountText
    balanceButton: looks.button

    PurseLooks {
        id: looks

        anchors.fill: parent
        picture: "ui/coin"
    }
}
