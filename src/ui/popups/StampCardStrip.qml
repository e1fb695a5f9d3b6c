import QtQuick
import Norvane

StampCardPopup {
    id: root

    anchors.fill: parent
    stampsContainer: stamps

    // Only a full card can be tapped away; around any other the game goes on.
    PopupGround {
        visible: root.isStampCardReady
        opacity: root.rise
        onClicked: root.Hide()
    }

    Item {
        id: card

        x: 40
        y: root.height - (height - 80) * root.rise
        width: root.width - 80
        height: content.height + 250

        MouseArea {
            anchors.fill: parent
        }

        Art {
            anchors.fill: parent
            anchors.topMargin: 60
            kind: "sheet"
        }

        Art {
            x: -20
            width: parent.width + 40
            height: 120
            kind: "roll"
        }

        Column {
            id: content

            x: 90
            y: 140
            width: parent.width - 180
            spacing: Theme.gap

            GameText {
                width: parent.width
                key: "PURCHASE_STAMPS/TITLE"
                isTitle: true
                size: Theme.titleText
                color: Theme.ink
            }

            StampsContainer {
                id: stamps

                width: parent.width
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 620
                opacity: root.claimOpacity
                label: "PURCHASE_STAMPS/CLAIM_IN_STORE"
                isOn: root.canClaim
                onClicked: root.ClaimInStore()
            }
        }
    }
}
