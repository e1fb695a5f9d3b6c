import QtQuick
import Norvane

// The table lies below, with all that is played.
TutorialView {
    Guide {
        anchors.fill: parent
    }
}
