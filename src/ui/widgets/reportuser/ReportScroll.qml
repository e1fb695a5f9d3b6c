import QtQuick
import Norvane

ReportUserPopup {
    id: root

    anchors.fill: parent
    dropdownMenu: reasons

    PopupGround { onClicked: root.OnDisablerClicked() }

    BackCatcher {
        onBack: root.OnDisablerClicked()
    }

    ScrollFrame {
        anchors.centerIn: parent
        openness: root.openness
        contentOpacity: root.contentOpacity
        contentHeight: column.height

        Column {
            id: column

            width: parent.width
            spacing: Theme.gap

            GameText {
                width: parent.width
                key: "LABEL/BUG_REPORT"
                isTitle: true
                size: Theme.titleText
                color: Theme.ink
            }

            GameText {
                width: parent.width
                key: "PROFILE/REPORT_PROFILE"
                wraps: true
                color: Theme.fadedInk
            }

            GameText {
                width: parent.width
                key: "PROFILE/REPORT_REASON"
                wraps: true
                color: Theme.ink
            }

            Dropdown {
                id: reasons

                anchors.horizontalCenter: parent.horizontalCenter
            }

            WoodButton {
                anchors.horizontalCenter: parent.horizontalCenter
                color: "red"
                label: "BUTTON/REPORT"
                isOn: root.canReport
                onClicked: root.Report()
            }
        }
    }
}
