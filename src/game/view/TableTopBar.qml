import QtQuick
import Norvane

// Both teams' scores on their way to the game's target.
Art {
    id: root

    property var bar

    height: 186
    kind: "panel"

    component Score: Item {
        id: side

        property string label
        property int score
        property color color
        property bool mirrored: false

        width: 330
        height: 100

        PlainText {
            x: side.mirrored ? side.width - width : 0
            width: 200
            height: 40
            horizontalAlignment: side.mirrored ? Text.AlignRight : Text.AlignLeft
            text: side.label
            size: 30
        }

        PlainText {
            id: number

            x: side.mirrored ? 0 : side.width - width
            y: -6
            width: 110
            height: 56
            horizontalAlignment: side.mirrored ? Text.AlignLeft : Text.AlignRight
            isTitle: true
            text: side.score
            size: 46

            onTextChanged: leap.restart()

            SequentialAnimation {
                id: leap

                NumberAnimation { target: number; property: "scale"; to: 1.35; duration: 120 }
                NumberAnimation { target: number; property: "scale"; to: 1; duration: 180; easing.type: Easing.OutBack }
            }
        }

        Rectangle {
            y: 54
            width: side.width
            height: 30
            radius: 15
            color: "#a0140a04"
            border.width: 2
            border.color: "#60e3ac45"

            Rectangle {
                readonly property real part: Math.min(1, side.score / Math.max(1, root.bar.maxScore))

                x: side.mirrored ? parent.width - 4 - width : 4
                y: 4
                width: part * (parent.width - 8)
                height: parent.height - 8
                radius: height / 2
                color: side.color

                Behavior on width { NumberAnimation { duration: 700; easing.type: Easing.OutCubic } }
            }
        }
    }

    Score {
        x: 44
        y: 44
        label: root.bar.usLabel
        score: root.bar.usScore
        color: Theme.us
    }

    Score {
        x: root.width - width - 44
        y: 44
        label: root.bar.themLabel
        score: root.bar.themScore
        color: Theme.them
        mirrored: true
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 90 - height / 2

        PlainText {
            width: 280
            height: 36
            text: root.bar.mode
            size: 32
            color: Theme.brass
        }
        PlainText {
            width: 280
            height: 40
            isTitle: true
            text: root.bar.maxScore
            size: 42
        }
        PlainText {
            width: 280
            height: 34
            text: root.bar.kind
            size: 30
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 10
            visible: root.bar.matchPoints.length > 0

            Repeater {
                model: root.bar.matchPoints

                Rectangle {
                    width: 20
                    height: 20
                    radius: 10
                    color: modelData === "us" ? Theme.us : modelData === "them" ? Theme.them : "#60000000"
                    border.width: 3
                    border.color: Theme.brass
                }
            }
        }
    }
}
