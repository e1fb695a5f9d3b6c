import QtQuick
import Norvane

ChallengesView {
    id: root

    clip: true
    tabs: strip
    dailyBadge: dailyMark
    weeklyBadge: weeklyMark
    timer: timeLeft
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.15 }

    GameText {
        x: 90
        y: 14
        width: parent.width - 180
        height: 110
        visible: !root.hasWeekly
        key: "CHALLENGES/DAILY_CHALLENGES"
        isTitle: true
        size: Theme.titleText
        color: Theme.brass
        outline: "#2a1406"
    }

    TabStrip {
        id: strip

        x: 90
        y: 14
        width: parent.width - 180
        height: 110
        visible: root.hasWeekly
        tabs: ["CHALLENGES/DAILY", "CHALLENGES/WEEKLY"]

        CountBadge {
            id: dailyMark

            x: parent.width / 2 - width - 6
            y: -10
        }

        CountBadge {
            id: weeklyMark

            x: parent.width - width + 6
            y: -10
        }
    }

    CountDown {
        id: timeLeft

        anchors.horizontalCenter: parent.horizontalCenter
        y: 132
    }

    ChallengesTab {
        y: 222
        width: parent.width
        height: parent.height - y
        isSelected: strip.selectedTab === 0
    }

    ChallengesTab {
        y: 222
        width: parent.width
        height: parent.height - y
        isWeekly: true
        isSelected: strip.selectedTab === 1
    }

    WaitingDomino { isWaiting: root.isLoading }
}
