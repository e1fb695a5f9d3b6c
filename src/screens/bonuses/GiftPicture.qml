import QtQuick
import Norvane

// A thing that the house gives, over how much it is.
Item {
    id: root

    property var gift: ({})
    property color ink: Theme.ink

    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, parent.height * 0.72)
        height: width
        visible: root.gift.kind !== "vip"
        name: root.gift.picture ?? ""
    }

    // It fills its square to the rim, which the pictures don't.
    VipLogo {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.08
        width: Math.min(parent.width, parent.height * 0.58)
        height: width
        visible: root.gift.kind === "vip"
    }

    PlainText {
        y: parent.height * 0.74
        width: parent.width
        height: parent.height * 0.26
        text: root.gift.text ?? ""
        isTitle: true
        size: Math.min(Theme.headText, height)
        minimumPixelSize: 12  // half a number would be another one
        color: root.ink
    }
}
