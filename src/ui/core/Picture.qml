import QtQuick
import Norvane

// A picture from the assets, drawn in the very size in which the screen shows it.
Image {
    property string name

    readonly property real scaleOfPixels: canvas.pixelsPerUnit * Graphics.sharpness

    source: name === "" || width < 1 || height < 1 ? "" : "image://art/1/picture/" + fillMode + "/" + name
    sourceSize: Qt.size(Math.ceil(width * scaleOfPixels), Math.ceil(height * scaleOfPixels))
}
