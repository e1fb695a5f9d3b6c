import QtQuick
import Norvane

// The way back, at the side where the language's lines begin.
IconButton {
    id: root

    property real margin: 40
    readonly property alias isRightToLeft: language.isRightToLeft

    x: isRightToLeft ? parent.width - width - margin : margin
    icon: "back"
    transform: Scale {
        origin.x: root.width / 2
        xScale: root.isRightToLeft ? -1 : 1
    }

    LocalizedTMP {
        id: language

    }
}
