import QtQuick
import Norvane

// One of our own texts with marks in it: "<b>" for what stands out, "<sprite=3>" for a coin.
PlainText {
    property string marked

    textFormat: Text.StyledText
    text: marked.replace(/<sprite=3>/g, '<img src="qrc:/assets/pictures/ui/coin.svg" align="middle" width="'
                                        + Math.round(size) + '" height="' + Math.round(size) + '">')
}
