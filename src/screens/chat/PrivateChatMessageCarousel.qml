import QtQuick
import Norvane

PrivateChatMessageCarouselView {
    id: root

    scroller: area
    initialLocalLoader: initialLoader
    moreMessagesLocalLoader: moreLoader

    MessagesArea {
        id: area

        anchors.fill: parent
        carousel: root
    }

    WaitingDomino {
        id: initialLoader

        anchors.centerIn: parent
    }

    WaitingDomino {
        id: moreLoader

        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.gap
        width: 100
        height: 100
    }
}
