import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Dropdown { x: 60; y: 60 }
    Dropdown { objectName: "open"; x: 60; y: 220 }

    Column {
        id: list

        x: 90
        y: 1230

        AccordionSection {
            title: inArabic ? "كيف أفوز؟" : "How do I win?"
            Component.onCompleted: OnTileClick()

            PlainText {
                width: parent.width
                height: 160
                wraps: true
                text: inArabic ? "كن أول من يتخلص من أحجاره، أو احمل أقل النقاط عندما لا يستطيع أحد اللعب."
                               : "Be the first without tiles, or hold the fewest points when nobody can move."
            }
        }

        AccordionSection { title: inArabic ? "ما هي البئر؟" : "What is a boneyard?" }
    }

    Item { objectName: "tooltip"; x: 540; y: 1890 }
}
