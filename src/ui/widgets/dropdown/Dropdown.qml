import QtQuick
import Norvane

DropdownMenu {
    id: root

    implicitWidth: 640
    implicitHeight: Theme.touch

    ButtonExt {
        anchors.fill: parent
        onClicked: root.ShowOrHideDropdown()

        Art {
            anchors.fill: parent
            kind: "plate"
        }

        LeadingText {
            x: 36
            width: parent.width - 130
            height: parent.height
            text: root.selectedOption
        }

        Chevron {
            anchors.verticalCenter: parent.verticalCenter
            anchors.right: parent.right
            anchors.rightMargin: 36
            rotation: root.isDropdownOpened ? 180 : 0
        }
    }

    Lifted {
        id: lifted

        isLifted: root.isDropdownOpened

        TapGround {
            x: -lifted.x
            y: -lifted.y
            width: canvas.width
            height: canvas.height
            onTapped: root.HideDropdown()
        }

        BackCatcher {
            onBack: root.HideDropdown()
        }

        Art {
            readonly property real roomAbove: lifted.y - Theme.gap
            readonly property real roomBelow: canvas.height - Theme.gap - lifted.y - root.height
            readonly property real wanted: Math.min(8, root.rows.length) * 92 + 40
            readonly property bool opensUpwards: wanted > roomBelow && roomAbove > roomBelow

            y: opensUpwards ? -height : root.height
            width: root.width
            height: Math.min(wanted, Math.max(roomAbove, roomBelow))
            kind: "sheet"

            ScrollArea {
                id: list

                x: 24
                y: 20
                width: parent.width - 48
                height: parent.height - 40

                Column {
                    Repeater {
                        model: root.rows

                        ButtonExt {
                            width: list.width
                            height: 92
                            onClicked: root.ChangeSelectedOption(modelData.key)

                            Rectangle {
                                anchors.fill: parent
                                visible: parent.isPressed
                                color: Theme.brass
                                opacity: 0.35
                            }

                            LeadingText {
                                x: 30
                                width: parent.width - 110
                                height: parent.height
                                text: modelData.text
                                color: Theme.ink
                            }

                            CheckMark {
                                anchors.verticalCenter: parent.verticalCenter
                                anchors.right: parent.right
                                anchors.rightMargin: 30
                                visible: modelData.text === root.selectedOption
                            }
                        }
                    }
                }
            }
        }
    }
}
