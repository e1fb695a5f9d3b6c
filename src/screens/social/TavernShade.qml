import QtQuick

// Keeps the words before the tavern's bottles readable.
Rectangle {
    radius: 24
    color: "#c01a0f07"
}
