import QtQuick
import Norvane

UiConsole {
    id: root

    property bool areSettingsOpen: false

    width: canvas.width
    height: canvas.height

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

    Rectangle {
        anchors.fill: parent
        visible: root.isConsoleOpened
        color: "#f0140b05"

        MouseArea {
            anchors.fill: parent
        }

        Row {
            id: tools

            x: 30
            y: 30
            spacing: 16

            IconButton { icon: "close"; color: "red"; onClicked: root.CloseConsole() }
            IconButton { icon: "trash"; onClicked: root.ClearLogs() }
            IconButton {
                icon: root.isConsolePaused ? "play" : "pause"
                color: root.isConsolePaused ? "green" : "blue"
                onClicked: root.isConsolePaused ? root.StartLogs() : root.PauseLogs()
            }
            IconButton {
                icon: "search"
                color: field.visible ? "yellow" : "blue"
                onClicked: {
                    field.visible = !field.visible
                    field.ClearInputField()
                    root.Search("")
                    if (field.visible)
                        field.ActivateInputField()
                }
            }
            IconButton {
                icon: "settings"
                color: root.areSettingsOpen ? "yellow" : "blue"
                onClicked: root.areSettingsOpen = !root.areSettingsOpen
            }
        }

        Column {
            anchors.right: parent.right
            anchors.rightMargin: 30
            y: 34

            PlainText {
                anchors.right: parent.right
                text: root.warningsAmount + " warnings"
                size: Theme.smallText
                color: "#ffeb04"
            }

            PlainText {
                anchors.right: parent.right
                text: root.exceptionsAmount + " exceptions"
                size: Theme.smallText
                color: "#ff5040"
            }
        }

        InputField {
            id: field

            x: 30
            y: 160
            width: parent.width - 60
            visible: false
            shouldHaveClearButton: true
            onSubmitted: root.Search(text)
            onTextChanged: {
                if (text === "")
                    root.Search("")
            }
        }

        ListArea {
            id: list

            x: 30
            y: field.visible ? 290 : 160
            width: parent.width - 60
            height: parent.height - y
            visible: !root.areSettingsOpen
            model: root.logs
            growth: ListView.BottomToTop  // it stands on the newest line
            delegate: ConsoleLog {
                width: list.width
                height: words.height + 14
                line: model.text
                onOpened: root.OpenFullLog(model.fullLog)

                Text {
                    id: words

                    width: parent.width
                    text: model.text
                    textFormat: Text.PlainText
                    wrapMode: Text.WrapAnywhere
                    font.family: "monospace"
                    font.pixelSize: 26
                    color: model.kind === "exception" ? "#ff5040" : model.kind === "warning" ? "#ffeb04" : Theme.chalk
                }
            }
        }

        Loader {
            x: 30
            y: 160
            width: parent.width - 60
            height: parent.height - y
            active: root.areSettingsOpen
            sourceComponent: DeveloperPanel {}
        }

        Rectangle {
            anchors.fill: parent
            visible: root.fullLog !== ""
            color: "#140b05"

            MouseArea {
                anchors.fill: parent
            }

            ScrollArea {
                x: 30
                y: 160
                width: parent.width - 60
                height: parent.height - y

                Text {
                    width: root.width - 80
                    text: root.fullLog
                    textFormat: Text.PlainText
                    wrapMode: Text.WrapAnywhere
                    font.family: "monospace"
                    font.pixelSize: 26
                    color: Theme.chalk
                }
            }

            Row {
                x: 30
                y: 30
                spacing: 16

                IconButton { icon: "back"; onClicked: root.CloseFullLog() }
                IconButton { icon: "copy"; onClicked: root.CopyFullLog() }
            }
        }
    }
}
