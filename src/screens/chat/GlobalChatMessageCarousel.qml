import QtQuick
import Norvane

GlobalChatMessageCarouselView {
    id: root

    readonly property real minimumThresholdForScroll: 2000

    scroller: area

    MessagesArea {
        id: area

        anchors.fill: parent
        carousel: root
        hasNames: true
    }

    WaitingDomino { isWaiting: root.isLoading }

    WaitingDomino {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.gap
        width: 100
        height: 100
        isWaiting: root.isLoadingMore
    }

    // At the end where it does not lead, it would hide what cannot be moved out from under it.
    IconButton {
        anchors.right: parent.right
        anchors.rightMargin: Theme.gap
        y: root.scrollToTop ? Theme.gap : parent.height - height - Theme.gap
        visible: area.contentHeight > root.minimumThresholdForScroll
        enabled: !root.isScrolling
        opacity: 0.85
        onClicked: root.OnScrollToTopBottomButtonClicked()

        Chevron {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -6
            color: Theme.chalk
            rotation: root.scrollToTop ? 180 : 0
        }
    }
}
