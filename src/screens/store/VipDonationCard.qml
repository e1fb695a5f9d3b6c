import QtQuick
import Norvane

// VIP days for somebody else.
ButtonExt {
    id: root

    property var product: ({})
    property int held: 0
    property bool isDonatable: false

    readonly property bool canDonate: isDonatable && held > 0

    implicitWidth: 1006
    implicitHeight: 270

    Art {
        anchors.fill: parent
        kind: "panel/b06a2a7a/306a2a7a"
    }

    VipLogo {
        x: 56
        y: (parent.height - height) / 2
        width: 210
        height: 210
        scale: root.isPressed ? 0.95 : 1
    }

    PlainText {
        x: 300
        y: 60
        width: 320
        height: 150
        text: root.product.amount ?? ""
        isTitle: true
        size: Theme.titleText
        color: "#ffe9b0"
        outline: "#80000000"
    }

    PriceFace {
        x: parent.width - width - 44
        y: 76
        width: 310
        height: 120
        visible: !root.canDonate
        button: root
        picture: root.product.isPaidWithChips ? "ui/coin" : ""
        amount: root.product.price ?? ""
    }

    WoodFace {
        x: parent.width - width - 44
        y: 76
        width: 310
        height: 120
        visible: root.canDonate
        button: root
        color: "yellow"
        text: donate.text

        LocalizedTMP {
            id: donate

            key: "DONATIONS/DONATE"
        }
    }

    HeldCount {
        held: root.held
    }
}
