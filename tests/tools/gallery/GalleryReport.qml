import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    ReportScroll {}
}
