import QtQuick
import Norvane

TournamentRulesView {
    id: root

    looks: picture
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    TournamentLooks { id: picture }

    PopupGround { onClicked: root.Exit() }

    Item {
        anchors.centerIn: parent
        width: 980
        height: Math.min(1180, 440 + words.implicitHeight)

        TournamentCloth {
            anchors.fill: parent
            looks: picture
        }

        GameText {
            x: 150
            y: 40
            width: parent.width - 300
            height: 100
            key: "TOURNAMENTS/TOURNAMENT_RULES"
            isTitle: true
            size: Theme.titleText
            outline: "#c0140a04"
        }

        Art {
            x: 50
            y: 160
            width: parent.width - 100
            height: parent.height - 220
            kind: "sheet"

            PlainText {
                x: 60
                y: 30
                width: parent.width - 120
                height: 90
                text: picture.title
                isTitle: true
                size: 56
                color: Theme.ink
            }

            FadingScrollArea {
                x: 64
                y: 140
                width: parent.width - 128
                height: parent.height - 200

                PlainText {
                    id: words

                    width: parent.width
                    text: picture.rules
                    wraps: true
                    fontSizeMode: Text.FixedSize
                    size: 46
                    lineHeight: 1.15
                    color: Theme.ink
                    verticalAlignment: Text.AlignTop
                }
            }
        }

        IconButton {
            x: parent.width - width - 20
            y: 24
            color: "red"
            icon: "close"
            onClicked: root.Exit()
        }
    }
}
