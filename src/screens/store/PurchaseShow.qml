import QtQuick
import Norvane

PurchaseAnimation {
    id: root

    readonly property bool isSkippies: product.kind === "skippiesPack"

    opacity: alpha
    avatar: face

    BackCatcher {
        onBack: {
            if (root.canSkip)
                root.Hide()
        }
    }

    Rectangle {
        anchors.fill: parent
        color: "black"
        opacity: 0.78

        MouseArea {
            anchors.fill: parent
        }
    }

    LightAnimation {
        anchors.centerIn: pack
        width: 1000
        height: 1000
    }

    Item {
        id: pack

        anchors.horizontalCenter: parent.horizontalCenter
        // Who gets it stands below, and the button below that.
        y: Math.min(parent.height * 0.42 - height / 2, parent.height - (root.receiver === "" ? 1000 : 1300))
        width: 420
        height: 420

        ScaleAnimator on scale {
            from: 0
            to: 1
            duration: 600
            easing.type: Easing.OutBack
        }

        Picture {
            anchors.fill: parent
            name: root.product.picture ?? ""
        }

        VipLogo {
            anchors.fill: parent
            visible: root.product.kind === "vip"
        }
    }

    // They fly up in turn, along four ways.
    Repeater {
        model: 20

        Picture {
            id: flyer

            readonly property int way: index % 4
            readonly property real aside: [-330, -120, 120, 330][way]

            x: pack.x + pack.width / 2 - width / 2
            y: pack.y + pack.height / 2 - height / 2
            width: 110
            height: 110
            visible: false
            name: root.isSkippies ? "ui/skippy" : "ui/coin"

            ParallelAnimation {
                running: root.flying >= index

                PropertyAction { target: flyer; property: "visible"; value: true }
                NumberAnimation { target: flyer; property: "rotation"; to: flyer.aside * 2; duration: 900 }
                NumberAnimation {
                    target: flyer
                    property: "x"
                    to: root.width / 2 + flyer.aside * 1.4
                    duration: 900
                    easing.type: Easing.OutSine
                }

                SequentialAnimation {
                    NumberAnimation {
                        target: flyer
                        property: "y"
                        to: pack.y - 260 - 60 * (flyer.way % 2)
                        duration: 450
                        easing.type: Easing.OutQuad
                    }
                    NumberAnimation {
                        target: flyer
                        property: "y"
                        to: root.height + 120
                        duration: 700
                        easing.type: Easing.InQuad
                    }
                }
            }
        }
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: pack.y + pack.height + 40
        spacing: 20

        Picture {
            width: 110
            height: 110
            visible: root.product.kind === "chipPack" || root.isSkippies
            name: root.isSkippies ? "ui/skippy" : "ui/coin"
        }

        PlainText {
            height: 110
            text: root.amount
            isTitle: true
            size: Theme.hugeText
            color: "#ffe9b0"
            outline: "#5a2f14"
        }
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: pack.y + pack.height + 190
        width: 800
        spacing: 20
        visible: root.receiver !== ""

        GameText {
            width: parent.width
            height: 60
            key: "DONATIONS/DONATING_TO"
            size: Theme.bodyText
        }

        PlayerAvatar {
            id: face

            anchors.horizontalCenter: parent.horizontalCenter
            width: 200
        }
    }

    WoodButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - 110
        visible: root.canSkip
        label: "BUTTON/SKIP"
        onClicked: root.Hide()
    }
}
