import QtQuick
import Norvane

// Products by category, each category under its name.
Column {
    id: root

    property var sections: []
    property var held: null            // how many the player has to give, by item; null where that does not matter
    property bool isDonatable: false
    property bool sellsMore: true      // else only what he has can be tapped
    property Component firstCard: null // stands before the others of `firstCardIn`
    property string firstCardIn

    signal tapped(string itemId)

    function placeOf(category) {
        const place = sections.findIndex(section => section.category === category)
        return place < 0 ? -1 : list.itemAt(place).y
    }

    spacing: 30

    Repeater {
        id: list

        model: root.sections

        Column {
            id: section

            readonly property var looks: modelData

            width: root.width
            spacing: 34

            Item {
                x: 20
                width: parent.width - 40
                height: 70
                visible: section.looks.title !== ""

                Loader {
                    id: head

                    anchors.fill: parent
                    active: section.looks.category === "boosters"
                    sourceComponent: XpBoostersHead {}
                }

                GameText {
                    x: head.item ? head.item.leftRoom : 0
                    width: parent.width - x - (head.item ? head.item.rightRoom : 0)
                    height: parent.height
                    key: section.looks.title
                    isTitle: true
                    size: Theme.headText
                    color: Theme.brass
                    outline: "#80000000"
                }
            }

            Grid {
                id: shelf

                readonly property int count: section.looks.products.length + (first.active ? 1 : 0)

                // The last row stands in the middle, however few are in it.
                function shift(place, cardWidth) {
                    const inLastRow = count % columns
                    return count < columns || place < count - inLastRow ? 0 : (columns - inLastRow) * (cardWidth + columnSpacing) / 2
                }

                anchors.horizontalCenter: parent.horizontalCenter
                columns: 3
                columnSpacing: 20
                rowSpacing: 44

                Loader {
                    id: first

                    active: root.firstCard !== null && section.looks.category === root.firstCardIn
                    visible: active
                    sourceComponent: root.firstCard
                }

                Repeater {
                    model: section.looks.products

                    ProductCard {
                        product: modelData
                        transform: Translate { x: shelf.shift(index + (first.active ? 1 : 0), width) }
                        held: root.held ? (root.held[modelData.id] ?? 0) : -1
                        isDonatable: root.isDonatable
                        isOn: root.sellsMore || held > 0
                        onClicked: root.tapped(product.id)
                    }
                }
            }
        }
    }
}
