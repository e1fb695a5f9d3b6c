import QtQuick
import Norvane

DeveloperSettings {
    id: root

    ipAddress: api.input
    wsAddress: socket.input
    brazeBannersEnabled: banners

    component Address: Column {
        property alias title: words.text
        readonly property alias input: field

        width: root.width
        spacing: 10

        PlainText {
            id: words

            size: Theme.smallText
        }

        InputField {
            id: field

            width: parent.width
            shouldRemoveSpaces: true
            inputMethodHints: Qt.ImhUrlCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
        }
    }

    Column {
        width: parent.width
        spacing: 50

        Address { id: api; title: "Backend (of the build when empty)"; z: 2 }
        Address { id: socket; title: "Socket (of the build when empty)"; z: 1 }

        Row {
            spacing: Theme.gap

            WoodButton { width: 480; text: "Apply and quit"; onClicked: root.ApplySettings() }
            WoodButton { width: 480; color: "red"; text: "Reset and quit"; onClicked: root.ResetSettings() }
        }

        Row {
            spacing: Theme.gap

            ToggleSwitch { id: banners }

            PlainText {
                height: banners.height
                text: "Engagement banners"
            }
        }

        ButtonExt {
            width: parent.width
            height: 100
            visible: root.analyticsId !== ""
            onClicked: root.CopyAnalyticsId()

            PlainText {
                anchors.fill: parent
                horizontalAlignment: Text.AlignLeft
                text: "Analytics id: " + root.analyticsId
                size: Theme.smallText
            }
        }

        WoodButton {
            width: 480
            visible: root.hasAdsDebugMenu
            color: "blue"
            text: "Ads debugger"
            onClicked: root.ShowDebugMenu()
        }
    }
}
