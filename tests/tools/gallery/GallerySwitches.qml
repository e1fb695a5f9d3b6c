import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Column {
        x: 60
        y: 80
        spacing: 50

        PairSwitch { leftLabel: "GAME_BOARD/SOLO"; rightLabel: "GAME_BOARD/PARTNERS" }
        PairSwitch {
            width: 960
            leftLabel: "GAME_BOARD/SOLO"
            rightLabel: "GAME_BOARD/PARTNERS"
            leftIcon: "star"
            rightIcon: "friends"
            currentState: BasicSwitch.RIGHT
        }
        SlidingSwitch { width: 960; offset: 240; leftLabel: "ROOKIES"; rightLabel: "ADVANCED" }
        SlidingSwitch { width: 960; offset: 240; leftLabel: "ROOKIES"; rightLabel: "ADVANCED"; switchState: FancyToggleSwitch.Right }

        Row {
            spacing: 60

            ToggleSwitch {}
            ToggleSwitch { isChecked: true }
            ToggleSwitch { isChecked: true; isOn: false }
        }

        Row {
            spacing: 40

            VipButton { label: "BUTTON/SEND" }
            VipButton { label: "BUTTON/SEND"; isOn: false }
        }

        LevelButton { objectName: "1"; label: "BUTTON/SEND" }
        LevelButton { objectName: "25"; label: "BUTTON/SEND" }

        TabStrip { tabs: ["BEGINNERS", "ROOKIES", "ADVANCED"] }
        TabStrip { tabs: ["BEGINNERS", "ROOKIES"] }
    }
}
