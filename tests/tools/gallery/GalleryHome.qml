import QtQuick
import Norvane

// The home screen in the lobby, with something new in every corner.
Item {
    Metagame {
        anchors.fill: parent
    }

    Home {
        y: Theme.lobbyHead
        width: parent.width
        height: parent.height - Theme.lobbyHead - Theme.lobbyFoot
    }
}
