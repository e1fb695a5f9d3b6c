import QtQuick
import Norvane

TabSelector {
    id: root

    readonly property int duration: animationDurationSeconds * 1000

    implicitWidth: 900
    implicitHeight: 120

    onSelectedTabChanged: pulse.restart()

    Art {
        anchors.fill: parent
        kind: "plate"
    }

    Item {
        id: knob

        x: root.width / 2 + root.knobOffset - width / 2
        width: root.knobWidth
        height: parent.height

        Behavior on x {
            enabled: root.isChanging
            NumberAnimation { duration: root.duration; easing.type: Easing.InOutSine }
        }

        Art {
            anchors.fill: parent
            anchors.margins: 8
            kind: "button/yellow/normal"
        }

        Rectangle {
            id: glow

            anchors.fill: parent
            anchors.margins: 14
            radius: 30
            color: Theme.chalk
            opacity: 0

            SequentialAnimation {
                id: pulse

                NumberAnimation {
                    target: glow
                    property: "opacity"
                    to: 0.6
                    duration: root.duration / 2
                    easing.type: Easing.InSine
                }
                NumberAnimation {
                    target: glow
                    property: "opacity"
                    to: 0
                    duration: root.duration / 2
                    easing.type: Easing.OutSine
                }
            }
        }
    }

    Row {
        anchors.fill: parent

        Repeater {
            model: root.tabs

            Item {
                id: tab

                readonly property int place: index
                readonly property bool isSelected: place === root.selectedTab

                visible: !root.hiddenTabs.includes(place)
                width: root.knobWidth - root.knobExtraWidth
                height: root.height

                Repeater {
                    model: [true, false]

                    GameText {
                        x: 32
                        width: tab.width - 64
                        height: tab.height
                        key: root.tabs[tab.place]
                        isTitle: true
                        color: modelData ? Theme.chalk : Theme.parchment
                        outline: modelData ? "#a0000000" : "transparent"
                        opacity: tab.isSelected === modelData ? 1 : 0

                        Behavior on opacity {
                            NumberAnimation {
                                duration: root.isChanging ? root.duration : 100
                                easing.type: Easing.InOutSine
                            }
                        }
                    }
                }

                MouseArea {
                    anchors.fill: parent
                    enabled: !tab.isSelected
                    onClicked: root.Tap(tab.place)
                }
            }
        }
    }
}
