import QtQuick
import Norvane

PrivateChatMessageCarouselView {
    id: root

    scroller: area

    MessagesArea {
        id: area

        anchors.fill: parent
        carousel: root
    }

    WaitingDomino { isWaiting: root.isLoading }

    WaitingDomino {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.gap
        width: 100
        height: 100
        isWaiting: root.isLoadingMore
    }
}
