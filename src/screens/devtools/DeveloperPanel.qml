import QtQuick
import Norvane

DeveloperSettings {
    id: root

    required property FrameRate frameRate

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

    component Choice: ToggleSwitch {
        property alias text: words.text

        PlainText {
            id: words

            x: parent.width + Theme.gap
            height: parent.height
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

        Choice { id: banners; text: "Engagement banners" }

        Choice {
            text: "Frames a second"
            isChecked: root.frameRate.areStatsShown
            onClicked: root.frameRate.ToggleStats()
        }

        Choice {
            text: "60 of them at most, else 30"
            isChecked: root.frameRate.targetFps === 60
            onClicked: isChecked ? root.frameRate.IncreaseTargetFps() : root.frameRate.DecreaseTargetFps()
        }

        ButtonExt {
            width: parent.width
            height: 100
            visible: root.analyticsId !== ""
            onClicked: {
                root.CopyAnalyticsId()
                copied.restart()
            }

            // The console lies over the toast that says so.
            Timer {
                id: copied

                interval: 2000
            }

            GameText {
                anchors.fill: parent
                visible: copied.running
                key: "TOAST/USER_ID_COPIED"
                size: Theme.smallText
            }

            PlainText {
                anchors.fill: parent
                visible: !copied.running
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
