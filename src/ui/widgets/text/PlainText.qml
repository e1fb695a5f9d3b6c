import QtQuick
import Norvane

// A text as it stands, in the game's hand. Give it a width to make it keep to its place: it shrinks before it is cut off.
Text {
    property real size: Theme.bodyText
    property bool isTitle: false
    property bool wraps: false
    property color outline: "transparent"

    readonly property string letters: textFormat === Text.PlainText ? text : text.replace(/<[^>]*>/g, "")
    readonly property int arabicLetters: (letters.match(/[\u0600-\u06ff]/g) ?? []).length
    readonly property int otherLetters: arabicLetters > 0 ? (letters.match(/[a-z\u00c0-\u024f]/gi) ?? []).length : 0
    readonly property bool isArabic: arabicLetters > otherLetters

    textFormat: Text.PlainText
    color: Theme.chalk
    // Where both stand in a line, each has its own face: the other ones lend their Arabic letters from that.
    font.family: isArabic && otherLetters === 0 ? Theme.arabicFont : isTitle ? Theme.titleFont : Theme.textFont
    font.weight: isTitle && !isArabic ? Font.Normal : Font.Bold
    font.pixelSize: isArabic ? size * 0.82 : size
    bottomPadding: isArabic ? size * 0.22 : 0  // these letters stand low in their lines
    minimumPixelSize: size * 0.55
    // Arabic lines are higher than their fields, and their letters are not.
    fontSizeMode: isArabic && !wraps ? Text.HorizontalFit : Text.Fit
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    wrapMode: wraps ? Text.Wrap : Text.NoWrap
    elide: wraps ? Text.ElideNone : Text.ElideRight
    style: outline.a > 0 ? Text.Outline : Text.Normal
    styleColor: outline
    renderType: Text.QtRendering
}
