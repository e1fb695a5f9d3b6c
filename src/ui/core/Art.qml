import QtQuick
import Norvane

// A picture that is painted for the place where it is shown; see ArtProvider for the kinds.
Image {
    property string kind

    readonly property real scaleOfPixels: canvas.pixelsPerUnit * Graphics.sharpness

    source: kind === "" || width < 1 || height < 1 ? "" : "image://art/" + scaleOfPixels.toFixed(3) + "/" + kind
    sourceSize: Qt.size(Math.ceil(width * scaleOfPixels), Math.ceil(height * scaleOfPixels))
}
