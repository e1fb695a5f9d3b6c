import QtQuick
import Norvane

// What there is today, and the way to hear of it tomorrow.
Column {
    id: root

    property MyBalance myBalance
    property Item miniGameViewHolder

    width: 1000
    spacing: Theme.gap

    VideoBonusPanel {
        width: parent.width
        myBalance: root.myBalance
        miniGameViewHolder: root.miniGameViewHolder
    }

    CoinTrail {
        width: parent.width
        myBalance: root.myBalance
    }

    NotifyMe {
        width: parent.width
    }
}
