import QtQuick
import Norvane

// A player whom the signed-in one does not want to meet, and the way to forgive him.
SocialFriendElement {
    id: root

    signal unblockClicked(string userId)

    IconButton {
        color: "green"
        icon: "lock-open"
        onClicked: root.unblockClicked(root.userId)
    }
}
