import QtQuick
import Norvane

// A player whom the signed-in one does not want to meet, and the way to forgive him.
SocialFriendElement {
    id: root

    signal unblockClicked(string userId)

    WoodButton {
        width: 280
        label: "MAIN_SETTINGS/BLOCK_LIST_VIEW/UNBLOCK"
        onClicked: root.unblockClicked(root.userId)
    }
}
