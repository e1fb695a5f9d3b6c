import QtQuick
import Norvane

// What a banner offers. At a table it is small and stands beside the words.
WoodButton {
    required property TopBarNotification banner
    property real fullWidth: 460

    width: banner.isLow ? 200 : fullWidth
    height: banner.isLow ? Theme.touch : 120
    size: banner.isLow ? Theme.smallText : Theme.headText
}
