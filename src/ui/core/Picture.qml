import QtQuick
import Norvane

// A picture from the assets, drawn in the very size in which the screen shows it.
Image {
    property string name

    readonly property real scaleOfPixels: canvas.pixelsPerUnit * Graphics.sharpness

    source: name === "" ? "" : "qrc:/assets/pictures/" + name + ".svg"
    sourceSize: Qt.size(Math.ceil(width * scaleOfPixels), Math.ceil(height * scaleOfPixels))
}
