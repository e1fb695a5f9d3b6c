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
        y: Theme.lobbyHead
        width: parent.width
        height: parent.height - Theme.lobbyHead - Theme.lobbyFoot
    }
}
