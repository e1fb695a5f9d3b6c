import QtQuick

// What one tab shows. It is made when it is looked at for the first time, and then stays.
Loader {
    property bool isSelected: false

    anchors.fill: parent
    active: false
    enabled: isSelected
    opacity: isSelected ? 1 : 0
    visible: opacity > 0

    onIsSelectedChanged: active = active || isSelected

    Behavior on opacity {
        NumberAnimation { duration: 500; easing.type: Easing.OutQuad }
    }
}
