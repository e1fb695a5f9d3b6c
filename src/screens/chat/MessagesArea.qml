import QtQuick
import Norvane

// The list of a conversation's messages. It stands on its newest one, and keeps its place when others come.
ListScroller {
    id: root

    required property MessageCarouselView carousel
    property bool hasNames
    readonly property alias contentHeight: view.contentHeight

    clip: true
    list: view

    ListView {
        id: view

        anchors.fill: parent
        verticalLayoutDirection: ListView.BottomToTop
        model: root.carousel.messages
        currentIndex: -1
        interactive: false
        reuseItems: true
        cacheBuffer: 400
        header: Item { height: Theme.gap }
        footer: Item { height: Theme.gap }
        delegate: ChatMessage {
            id: message

            width: view.width
            side: model.side
            senderId: model.senderId
            text: model.text
            isFromHouse: model.isFromHouse
            isDeleted: model.isDeleted
            isUnsent: model.isUnsent
            hasFailed: model.hasFailed
            linkText: model.linkText
            canResend: model.canResend
            canDelete: model.canDelete
            canReport: model.canReport
            canKick: model.canKick
            beginsGroup: model.beginsGroup
            endsGroup: model.endsGroup
            hasName: root.hasNames
            onResendClicked: root.carousel.Resend(index)
            onDeleteClicked: root.carousel.Delete(index)
            onReportClicked: root.carousel.Report(index)
            onKickClicked: root.carousel.Kick(index)
            onLinkClicked: root.carousel.OpenLink(index)
            ListView.onPooled: message.closeOptions()
        }
    }
}
