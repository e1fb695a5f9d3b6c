import QtQuick

// Something that comes up when its time has come.
Item {
    property bool isHere: false

    scale: isHere ? 1 : 0
    visible: scale > 0

    Behavior on scale { NumberAnimation { duration: 220; easing.type: Easing.OutBack } }
}
