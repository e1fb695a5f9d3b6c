import QtQuick
import Norvane

UiConsole {
    id: root

    property bool areSettingsOpen: false
    readonly property alias frameRate: frames

    width: canvas.width
    height: canvas.height
    // Most games never open it: it costs nothing until then.
    onIsConsoleOpenedChanged: {
        if (page.status === Loader.Null)
            page.setSource("ConsolePage.qml", { view: root })
    }

    // Nobody sees it, and what lies under it gets the taps all the same.
    MouseArea {
        width: 130
        height: 130
        enabled: !root.isConsoleOpened
        onPressed: mouse => {
            root.ClickHiddenButton()
            mouse.accepted = false
        }
    }

    FrameRate {
        id: frames

        PlainText {
            x: 24
            y: 8
            visible: frames.areStatsShown
            text: frames.frames + " fps"
            size: Theme.smallText
            outline: "black"
        }
    }

    Loader {
        id: page

        anchors.fill: parent
    }
}
