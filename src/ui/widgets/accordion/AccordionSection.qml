import QtQuick
import Norvane

AccordionMenu {
    id: root

    default property alias content: holder.data
    property string title

    implicitWidth: 900
    implicitHeight: header.height + holder.height * openness

    ButtonExt {
        id: header

        width: parent.width
        height: 130
        onClicked: root.OnTileClick()

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        LeadingText {
            x: 40
            width: parent.width - 150
            height: parent.height
            isTitle: true
            text: root.title
        }

        Chevron {
            anchors.verticalCenter: parent.verticalCenter
            anchors.right: parent.right
            anchors.rightMargin: 44
            rotation: root.isOpen ? 180 : 0
        }
    }

    Item {
        y: header.height
        width: parent.width
        height: holder.height * root.openness
        visible: height > 0
        clip: true
        opacity: root.openness

        Item {
            id: holder

            width: parent.width
            height: childrenRect.height
        }
    }
}
