import QtQuick
import Norvane

SkippiesBalance {
    implicitWidth: looks.implicitWidth
    implicitHeight: looks.implicitHeight
    balanceAmountText: looks.amountText
    balanceButton: looks.button

    PurseLooks {
        id: looks

        anchors.fill: parent
        picture: "ui/skippy"
        tag: "SkippiesBalance"
    }
}
