import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    ChipsPurse { objectName: "to coins"; x: 60; y: 60 }
    SkippiesPurse { objectName: "to skippies"; x: 700; y: 60 }
    ChipsPurse { objectName: "spent"; x: 660; y: 420 }
    Picture { objectName: "to stars"; x: 90; y: 420; width: 120; height: 120; name: "ui/xp-star" }
    Picture { objectName: "to cups"; x: 360; y: 420; width: 120; height: 120; name: "icons/trophy" }

    Picture { objectName: "from coins"; x: 100; y: 1500; width: 240; height: 240; name: "ui/coins" }
    Picture { objectName: "from stars"; x: 380; y: 1540; width: 160; height: 160; name: "ui/xp-star" }
    Picture { objectName: "from cups"; x: 600; y: 1540; width: 160; height: 160; name: "icons/trophy" }
    Picture { objectName: "from skippies"; x: 820; y: 1540; width: 160; height: 160; name: "ui/skippy" }
}
