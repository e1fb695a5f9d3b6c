import QtQuick

// Content that pops in, one after the other by their places.
Item {
    id: root

    property int place: 0
    property bool isShown: false

    implicitHeight: childrenRect.height
    scale: 0

    SequentialAnimation {
        running: root.isShown

        PauseAnimation { duration: 50 * (root.place + 1) }
        NumberAnimation { target: root; property: "scale"; to: 1.05; duration: 100; easing.type: Easing.InOutSine }
        NumberAnimation { target: root; property: "scale"; to: 1; duration: 70; easing.type: Easing.InOutSine }
    }
}
