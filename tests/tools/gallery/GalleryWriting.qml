import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Column {
        x: 140
        y: 100
        spacing: 150

        InputField { placeholder: "Your name" }
        InputField { objectName: "good"; text: "Anna"; shouldHaveClearButton: true }
        InputField { objectName: "bad"; text: "Captain"; shouldHaveClearButton: true }
        InputField { text: "secret"; isPassword: true; shouldHaveEyeButton: true }
        InputField { text: "القبطان"; shouldHaveClearButton: true }
    }

    TabStrip { x: 90; y: 1370; tabs: ["BEGINNERS", "ROOKIES", "ADVANCED"] }

    Row {
        y: parent.height - 200

        Repeater {
            model: 5

            NavigationTab {
                label: ["ROOKIES", "ADVANCED", "BUTTON/PLAY", "BEGINNERS", "BUTTON/REPORT"][index]
                isOn: true
                Component.onCompleted: {
                    if (index === 1)
                        badge.Show("120")
                }
            }
        }
    }
}
