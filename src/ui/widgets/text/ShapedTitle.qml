import QtQuick
import Norvane

// A title for a banner or an arch. It shrinks before it is cut off.
TmpUtils {
    id: root

    property string label  // a key path, or else a text as it stands
    property real size: Theme.titleText
    readonly property bool isArabic: /[\u0600-\u06ff]/.test(text)

    text: localised.text
    font.family: isArabic ? Theme.arabicFont : Theme.titleFont
    font.weight: isArabic ? Font.Bold : Font.Normal
    font.pixelSize: isArabic ? size * 0.82 : size
    color: Theme.chalk
    outline: "#2a1406"
    textureSize: Qt.size(Math.ceil(width * canvas.pixelsPerUnit), Math.ceil(height * canvas.pixelsPerUnit))

    LocalizedTMP {
        id: localised

        key: root.label
    }
}
