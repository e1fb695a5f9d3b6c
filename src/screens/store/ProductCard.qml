import QtQuick
import Norvane

// A product: what it is, how much of it, and its price. The whole card is its button.
ButtonExt {
    id: root

    property var product: ({})
    property int held: -1            // how many the player has to give; -1 where that does not matter
    property bool isDonatable: false // someone is there to get one

    readonly property bool canDonate: isDonatable && held > 0

    implicitWidth: 322
    implicitHeight: 430

    Art {
        anchors.fill: parent
        kind: "panel/" + (root.held > 0 ? "50e3ac45" : "30000000")
    }

    Picture {
        anchors.centerIn: sign
        width: 290
        height: 290
        visible: root.product.label !== "" || turning.running
        opacity: 0.7
        name: turning.running ? "ui/rays" : "ui/light"

        RotationAnimation on rotation {
            id: turning

            running: root.product.kind === "booster"
            from: 0
            to: 360
            duration: 50000
            loops: Animation.Infinite
            paused: running && !Graphics.isLively
        }
    }

    Item {
        id: sign

        anchors.horizontalCenter: parent.horizontalCenter
        y: 52
        width: 190
        height: 170
        scale: root.isPressed ? 0.94 : 1

        Picture {
            anchors.fill: parent
            fillMode: Image.PreserveAspectFit
            name: root.product.picture ?? ""
        }

        VipLogo {
            anchors.centerIn: parent
            width: 180
            height: 180
            visible: root.product.kind === "vip"
        }
    }

    PlainText {
        x: 26
        y: 228
        width: parent.width - 52
        height: 66
        text: root.product.amount ?? ""
        isTitle: true
        size: Theme.headText
        color: "#ffe9b0"
        outline: "#80000000"
    }

    PriceFace {
        x: 24
        y: parent.height - height - 22
        width: parent.width - 48
        height: 108
        visible: !root.canDonate
        button: root
        picture: root.product.isPaidWithChips ? "ui/coin" : ""
        amount: root.product.price ?? ""
    }

    WoodFace {
        x: 24
        y: parent.height - height - 22
        width: parent.width - 48
        height: 108
        visible: root.canDonate
        button: root
        color: "yellow"
        text: donate.text

        LocalizedTMP {
            id: donate

            key: "DONATIONS/DONATE"
        }
    }

    // The ribbon of a good offer.
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -14
        width: Math.min(parent.width - 20, boast.implicitWidth + 56)
        height: 56
        radius: 14
        visible: root.product.label !== ""
        border.width: 3
        border.color: Theme.brass
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.lighter(Theme.danger, 1.2) }
            GradientStop { position: 1; color: Qt.darker(Theme.danger, 1.3) }
        }

        GameText {
            id: boast

            anchors.fill: parent
            anchors.leftMargin: 14
            anchors.rightMargin: 14
            key: root.product.label ?? ""
            size: Theme.smallText
            outline: "#80000000"
        }
    }

    HeldCount {
        visible: root.held >= 0
        held: root.held
    }
}
