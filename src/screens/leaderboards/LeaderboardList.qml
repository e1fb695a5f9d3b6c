import QtQuick
import Norvane

LeaderboardView {
    id: root

    readonly property real podiumStep: 207
    readonly property real step: 150
    property alias header: area.header
    readonly property real headerHeight: area.list.headerItem ? area.list.headerItem.height : 0

    function placeOf(rank) {
        return rank < 4 ? (rank - 1) * podiumStep : 3 * podiumStep + (rank - 4) * step
    }

    // How far a row has come up; those further down stand as soon as they are reached.
    function growth(row) {
        const share = Math.max(0, Math.min(1, (course - Math.min(row, 9) * 0.1) / 0.4))
        return rowScale * share * (1 + 0.5 * (1 - share) * share)
    }

    onReplaced: area.list.positionViewAtBeginning()

    ListArea {
        id: area

        readonly property int passed: Math.floor(list.contentY / root.step)

        anchors.fill: parent
        model: root.rows
        spacing: 6
        onPassedChanged: root.OnRowPassed()
        footer: Item {  // else my own place would lie over the last one for good
            width: 1
            height: mine.rank > area.list.count ? root.step : 0
        }
        delegate: LeaderboardRow {
            required property int index
            required property var model

            x: (ListView.view.width - width) / 2
            player: model.player
            score: model.score
            rank: model.rank
            isMe: model.isMe
            tab: root.tab
            transform: Scale { origin.y: 72; yScale: root.growth(index) }
        }

        // My own place, never out of sight. A drag on it moves the list like any other.
        LeaderboardRow {
            id: mine

            readonly property real place: root.headerHeight + root.placeOf(rank) - (area.list.contentY - area.list.originY)

            x: (parent.width - width) / 2
            y: Math.max(0, Math.min(parent.height - height, place))
            visible: rank > 0
            player: root.me.player !== undefined ? root.me.player : ({})
            score: root.me.score !== undefined ? root.me.score : ""
            rank: root.me.rank !== undefined ? root.me.rank : 0
            isMe: true
            tab: root.tab
            transform: Scale { origin.y: 72; yScale: root.growth(Math.min(mine.rank, 9)) }
        }
    }

    WaitingDomino { isWaiting: root.isLoading }
}
