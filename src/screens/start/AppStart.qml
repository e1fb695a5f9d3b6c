import QtQuick
import Norvane

// The splash lies over it.
AppStartView {
    Rectangle {
        anchors.fill: parent
        color: Theme.darkWood
    }
}
