import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Column {
        x: 140
        y: 100
        spacing: 150

        InputField { placeholder: inArabic ? "اسمك" : "Your name" }
        InputField { objectName: "good"; text: inArabic ? "آنا" : "Anna"; shouldHaveClearButton: true }
        InputField { objectName: "bad"; text: inArabic ? "القبطان" : "Captain"; shouldHaveClearButton: true }
        InputField { text: "secret"; isPassword: true; shouldHaveEyeButton: true }
        InputField { text: "Anna القبطان"; shouldHaveClearButton: true }
    }

    TabStrip { x: 90; y: 1370; tabs: ["BEGINNERS", "ROOKIES", "ADVANCED"] }

    Row {
        y: parent.height - 200

        NavigationTab { label: "NAVIGATION_BAR/LEAGUES"; icon: "trophy" }
        NavigationTab { label: "NAVIGATION_BAR/MISSIONS"; icon: "star"; Component.onCompleted: badge.Show("120") }
        NavigationTab { label: "NAVIGATION_BAR/HOME"; icon: "play"; objectName: "selected" }
        NavigationTab { label: "NAVIGATION_BAR/SOCIAL"; icon: "friends" }
        NavigationTab { label: "NAVIGATION_BAR/RANKINGS"; icon: "crown" }
    }
}
