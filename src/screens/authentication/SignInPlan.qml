import QtQuick

// What stands where on the screens of signing in: the house's sign, the board that hangs from it, the legal notes.
QtObject {
    readonly property bool isLow: canvas.height < 1700
    readonly property real signY: isLow ? 30 : canvas.height * 0.055
    readonly property real signHeight: isLow ? 170 : 230
    readonly property real boardY: signY + signHeight + (isLow ? 40 : 80)
    readonly property real footerHeight: isLow ? 150 : 190
}
