import QtQuick
import Norvane

// What the console shows once it is open.
Rectangle {
    id: root

    required property UiConsole view

    visible: view.isConsoleOpened
    color: "#f0140b05"

    MouseArea {
        anchors.fill: parent
    }

    Row {
        id: tools

        x: 30
        y: 30
        spacing: 16

        IconButton { icon: "close"; color: "red"; onClicked: view.CloseConsole() }
        IconButton { icon: "trash"; onClicked: view.ClearLogs() }
        IconButton {
            icon: view.isConsolePaused ? "play" : "pause"
            color: view.isConsolePaused ? "green" : "blue"
            onClicked: view.isConsolePaused ? view.StartLogs() : view.PauseLogs()
        }
        IconButton {
            icon: "search"
            color: field.visible ? "yellow" : "blue"
            onClicked: {
                field.visible = !field.visible
                field.ClearInputField()
                view.Search("")
                if (field.visible)
                    field.ActivateInputField()
            }
        }
        IconButton {
            icon: "settings"
            color: view.areSettingsOpen ? "yellow" : "blue"
            onClicked: view.areSettingsOpen = !view.areSettingsOpen
        }
    }

    Column {
        anchors.right: parent.right
        anchors.rightMargin: 30
        y: 34

        PlainText {
            anchors.right: parent.right
            text: view.warningsAmount + " warnings"
            size: Theme.smallText
            color: "#ffeb04"
        }

        PlainText {
            anchors.right: parent.right
            text: view.exceptionsAmount + " exceptions"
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
        onSubmitted: view.Search(text)
        onTextChanged: {
            if (text === "")
                view.Search("")
        }
    }

    ListArea {
        id: list

        x: 30
        y: field.visible ? 290 : 160
        width: parent.width - 60
        height: parent.height - y
        visible: !view.areSettingsOpen
        model: view.logs
        growth: ListView.BottomToTop  // it stands on the newest line
        delegate: ConsoleLog {
            width: list.width
            height: words.height + 14
            line: model.text
            onOpened: view.OpenFullLog(model.fullLog)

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
        active: view.areSettingsOpen
        sourceComponent: DeveloperPanel { frameRate: view.frameRate }
    }

    Rectangle {
        anchors.fill: parent
        visible: view.fullLog !== ""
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
                text: view.fullLog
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

            IconButton { icon: "back"; onClicked: view.CloseFullLog() }
            IconButton { icon: "copy"; onClicked: view.CopyFullLog() }
        }
    }
}
