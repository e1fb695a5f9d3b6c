import QtQuick
import Norvane

CashbackView {
    id: root

    readonly property string vessel: isArabic ? "jar" : "piggy"
    readonly property bool isBroken: hits >= 3
    readonly property real middle: height * 0.46

    timer: countDown
    myBalance: purse
    money: vesselArea
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }
    onKnocked: wobble.restart()
    onHitsChanged: hits > 0 ? wobble.restart() : undefined

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    MouseArea {
        anchors.fill: parent
    }

    LightAnimation {
        anchors.centerIn: vesselArea
        width: 1000
        height: 1000
        visible: root.isFull || root.isClaimable || root.isBroken
        opacity: 0.75
    }

    // The shelf that it stands on.
    Art {
        x: 90
        y: vesselArea.y + vesselArea.height - 66
        width: parent.width - 180
        height: 90
        kind: "button/wood/normal"
    }

    Item {
        id: vesselArea

        anchors.horizontalCenter: parent.horizontalCenter
        y: root.middle - height / 2
        width: 620
        height: 620

        Picture {
            id: body

            anchors.fill: parent
            transformOrigin: Item.Bottom
            name: "bonuses/" + root.vessel + (root.isBroken ? "-broken" : root.isAsleep ? "-asleep" : "")

            Picture {
                anchors.fill: parent
                visible: root.hits > 0 && !root.isBroken
                name: root.hits > 0 ? "bonuses/cracks-" + Math.min(2, root.hits) : ""
            }

            SequentialAnimation {
                id: wobble

                NumberAnimation { target: body; property: "rotation"; to: -6; duration: 50 }
                NumberAnimation { target: body; property: "rotation"; to: 5; duration: 90 }
                NumberAnimation { target: body; property: "rotation"; to: -3; duration: 80 }
                NumberAnimation { target: body; property: "rotation"; to: 0; duration: 60 }
            }

            SequentialAnimation on scale {
                running: root.isAsleep && Graphics.isLively
                loops: Animation.Infinite
                alwaysRunToEnd: true

                NumberAnimation { to: 1.03; duration: 1500; easing.type: Easing.InOutSine }
                NumberAnimation { to: 1; duration: 1500; easing.type: Easing.InOutSine }
            }
        }

        Repeater {
            model: 3

            PlainText {
                x: vesselArea.width * 0.62 + 60 * index
                y: 60 - 70 * index
                visible: root.isAsleep
                text: "Z"
                isTitle: true
                size: 60 + 16 * index
                outline: "#80000000"

                SequentialAnimation on opacity {
                    running: root.isAsleep && Graphics.isLively
                    loops: Animation.Infinite
                    alwaysRunToEnd: true

                    PauseAnimation { duration: 500 * index }
                    NumberAnimation { from: 0; to: 0.9; duration: 500 }
                    NumberAnimation { to: 0; duration: 900 }
                    PauseAnimation { duration: 1600 - 500 * index }
                }
            }
        }

        TapHandler {
            onTapped: root.Tap()
        }

        // Here it must be hit.
        Picture {
            x: parent.width * 0.58
            y: parent.height * 0.5
            width: 150
            height: 150
            visible: root.isClaimable && root.hits === 0
            name: "icons/tap"

            SequentialAnimation on scale {
                running: root.isClaimable && root.hits === 0 && Graphics.isLively
                loops: Animation.Infinite
                alwaysRunToEnd: true

                NumberAnimation { to: 0.8; duration: 160; easing.type: Easing.InOutSine }
                NumberAnimation { to: 1; duration: 160; easing.type: Easing.InOutSine }
                PauseAnimation { duration: 900 }
            }
        }
    }

    CountDown {
        id: countDown

        anchors.horizontalCenter: parent.horizontalCenter
        y: vesselArea.y - 130
        visible: false
    }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: vesselArea.y + vesselArea.height + 70
        width: 940
        spacing: 30

        Item {
            width: parent.width
            height: 90
            visible: root.isProgressShown

            Art {
                anchors.fill: parent
                kind: "groove"
            }

            Art {
                x: 10
                y: 10
                width: (parent.width - 20) * root.progress
                height: parent.height - 20
                visible: width > 40
                kind: "groove/fill/yellow"

                Behavior on width { NumberAnimation { duration: 400; easing.type: Easing.OutCubic } }
            }

            Row {
                anchors.centerIn: parent
                spacing: 12

                Picture {
                    width: 64
                    height: 64
                    name: "ui/coin"
                }

                PlainText {
                    height: 64
                    text: root.progressText
                    isTitle: true
                    size: Theme.bodyText
                    outline: "#a0000000"
                }
            }
        }

        GameText {
            width: parent.width
            height: 150
            visible: !root.isBroken && !root.isTutorialShown  // it says what to do with a whole one
            key: root.description
            values: [root.percentage]
            wraps: true
            size: Theme.headText
            outline: "#80000000"
        }
    }

    WaitingDomino {
        anchors.centerIn: vesselArea
        width: 200
        height: 200
        isWaiting: root.isLoading
    }

    HowItWorks {
        anchors.fill: parent
        steps: [1, 2, 3, 4].map(step => "PIGGY_BANK/TUTORIAL_VIEW/STEP_" + step)
        isOpen: root.isTutorialShown
        onFinished: root.FinishTutorial()
    }

    BackButton {
        id: back

        y: 48
        onClicked: root.Exit()
    }

    ShapedTitle {
        x: back.isRightToLeft ? purse.x + purse.width + 20 : 170
        y: 40
        width: parent.width - purse.width - 230
        height: 130
        label: "PIGGY_BANK/HEADER"
        size: 72
    }

    ChipsPurse {
        id: purse

        x: back.isRightToLeft ? 40 : parent.width - width - 40
        y: 50
    }
}
