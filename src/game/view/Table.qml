import QtQuick
import Norvane

// The table from above: the board below, the players round it, and hands and great moments over them.
TableView {
    id: root

    property string room: "training"

    clip: true

    Art {
        anchors.fill: parent
        kind: "room/" + root.room
    }

    // The tier's sign, woven into the cloth.
    Picture {
        anchors.centerIn: parent
        width: 520
        height: 520
        opacity: 0.12
        name: ({ beginners: "ui/coin", rookies: "ui/coins", advanced: "icons/crown" })[root.room] ?? ""
    }

    Item {
        id: table

        width: root.width
        height: root.height - (root.isReady ? root.hud.bannerHeight : 0)

        HandPad {
            width: table.width
            table: root
        }

        TileLayer {
            anchors.fill: parent
        }

        Loader {
            anchors.fill: parent
            active: root.isReady
            sourceComponent: TableSeats {
                table: root
            }
        }

        TileLayer {
            anchors.fill: parent
            isHigher: true
        }

        Loader {
            anchors.fill: parent
            active: root.isReady
            sourceComponent: TableMoments {
                table: root
            }
        }

        Loader {
            anchors.fill: parent
            active: root.isReady && root.hud.isOnline
            sourceComponent: TableTalk {
                table: root
            }
        }
    }

    // Behind the advertisement.
    Rectangle {
        y: table.height
        width: root.width
        height: root.height - table.height
        color: Theme.darkWood
    }
}
