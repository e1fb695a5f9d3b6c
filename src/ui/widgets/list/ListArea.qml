import QtQuick
import Norvane

// A list of any length: only the rows on the screen exist, and a row that leaves comes back as another one. So a row
// keeps nothing of its own; all that it shows is its record's.
ListScroller {
    id: root

    property alias model: view.model
    property alias delegate: view.delegate
    property alias header: view.header
    property alias footer: view.footer
    property alias spacing: view.spacing
    property alias section: view.section
    property alias growth: view.verticalLayoutDirection

    clip: true
    list: view

    ListView {
        id: view

        anchors.fill: parent
        currentIndex: -1
        interactive: false
        reuseItems: true
        cacheBuffer: 400
    }
}
