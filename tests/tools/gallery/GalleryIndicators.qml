import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Row {
        x: 80
        y: 90
        spacing: 50

        XpStar {}
        XpStar { Component.onCompleted: Show() }
        VipLogo {}
        Padlock {}
        Picture { width: 140; height: 140; name: "icons/lock-open" }
    }

    Row {
        x: 80
        y: 330
        spacing: 40

        TimerPlate {}
        CountBadge { Component.onCompleted: Show("7") }
        CountBadge { Component.onCompleted: Show("100") }
        CountBadge { Component.onCompleted: Show("!") }
    }

    Art { x: 40; y: 460; width: 1000; height: 900; kind: "panel" }

    StampsContainer { objectName: "3"; x: 90; y: 500; width: 900 }
    StampsContainer { objectName: "7"; x: 90; y: 900; width: 900 }

    Art { x: 60; y: 1400; width: 960; height: 460; kind: "sheet" }

    FadingScrollArea {
        x: 130
        y: 1420
        width: 820
        height: 300
        Component.onCompleted: verticalNormalizedPosition = 0.5

        Column {
            width: 820

            Repeater {
                model: 12

                PlainText { width: 820; text: (inArabic ? "القاعدة %1: احسب نقاطك" : "Rule %1: count your pips").arg(index + 1); color: Theme.ink }
            }
        }
    }

    LinkText {
        x: 130
        y: 1740
        width: 820
        text: inArabic ? "اقرأ <a href=\"https://example.com\">شروط البيت</a> أولاً."
                       : "Read the <a href=\"https://example.com\">terms of the house</a> first."
        color: Theme.ink
    }
}
