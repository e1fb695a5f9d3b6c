import QtQuick
import Norvane

// A text that begins where its language begins a line.
PlainText {
    horizontalAlignment: isArabic ? Text.AlignRight : Text.AlignLeft
}
