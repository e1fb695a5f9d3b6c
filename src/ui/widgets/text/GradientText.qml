import QtQuick
import Norvane

// A localised text whose colour changes from top to bottom, in bands: a text itself has only one.
Item {
    id: root

    property string key
    property real size: Theme.bodyText
    property color upper: "white"
    property color lower: "white"

    readonly property int bands: 6

    // On whole pixels, or the letters would be cut in slices.
    function edge(band) {
        const at = (height - size) / 2 + size * band / bands
        return Math.round(at * canvas.pixelsPerUnit) / canvas.pixelsPerUnit
    }

    function mixed(share) {
        return Qt.rgba(upper.r + (lower.r - upper.r) * share, upper.g + (lower.g - upper.g) * share,
                       upper.b + (lower.b - upper.b) * share, 1)
    }

    LocalizedTMP {
        id: localised

        key: root.key
    }

    Repeater {
        model: root.bands

        Item {
            // The letters stand in the middle; above and below them there is nothing to see.
            readonly property real start: index === 0 ? 0 : root.edge(index)
            readonly property real end: index === root.bands - 1 ? root.height : root.edge(index + 1)

            y: start
            width: root.width
            height: end - start
            clip: true

            PlainText {
                y: -parent.start
                width: root.width
                height: root.height
                text: localised.text
                size: root.size
                color: root.mixed(index / (root.bands - 1))
            }
        }
    }
}
