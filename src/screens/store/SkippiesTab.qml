import QtQuick
import Norvane

SkippiesView {
    id: root


    StorePage {
        anchors.fill: parent
        hasStampCard: root.hasStampCard

        ProductSections {
            width: parent.width
            sections: root.sections
            onTapped: itemId => root.Buy(itemId)
        }
    }

    WaitingDomino { isWaiting: root.isLoading }
}
