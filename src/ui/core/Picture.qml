import QtQuick

// A picture from the assets, drawn in the very size in which the screen shows it.
Image {
    property string name

    source: name === "" ? "" : "qrc:/assets/pictures/" + name + ".svg"
    sourceSize: Qt.size(Math.ceil(width * canvas.pixelsPerUnit), Math.ceil(height * canvas.pixelsPerUnit))
}
