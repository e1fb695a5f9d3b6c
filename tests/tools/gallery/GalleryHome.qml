import QtQuick
import Norvane

// The home screen as it lies in the lobby.
Item {
    Picture {
        anchors.centerIn: parent
        width: 1080
        height: 2340
        name: "scenes/lobby"
    }

    Home {
        y: 184
        width: parent.width
        height: parent.height - 360
    }
}
