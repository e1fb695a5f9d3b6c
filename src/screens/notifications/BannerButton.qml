import QtQuick
import Norvane

// What a banner offers. At a table it is small and stands beside the words.
WoodButton {
    required property TopBarNotification banner
    property real fullWidth: 460
    property real lowWidth: 200

    width: banner.isLow ? lowWidth : fullWidth
    height: banner.isLow ? Theme.touch : 120
    size: banner.isLow ? Theme.smallText : Theme.headText
}
