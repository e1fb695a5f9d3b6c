import QtQuick
import Norvane

GlobalChatView {
    id: root

    messageCarouselView: messages
    inputView: input
    mutedTimer: countDown
    enterAnimations: FadeIn { target: root; duration: 0.25 }
    exitAnimations: FadeOut { target: root; duration: 0.2 }

    Art {
        anchors.fill: parent
        kind: "room/lobby"
    }

    MouseArea {
        anchors.fill: parent
    }

    GlobalChatMessageCarousel {
        id: messages

        anchors.top: bar.bottom
        anchors.bottom: foot.top
        width: parent.width
    }

    Picture {
        anchors.centerIn: messages
        width: 360
        height: 360
        visible: root.isNew
        name: "icons/chat"
        opacity: 0.25
    }

    ChatTopBar {
        id: bar

        width: parent.width
        title: root.isNew ? newTopic.text : root.subject
        onBackClicked: root.GoBack()
        onExitClicked: root.LeaveChats()

        LocalizedTMP {
            id: newTopic

            key: "GLOBAL_CHAT/ADD_NEW_TOPIC"
        }
    }

    Item {
        id: foot

        anchors.bottom: parent.bottom
        width: parent.width
        height: input.implicitHeight

        GlobalChatInput {
            id: input

            anchors.fill: parent
            visible: root.notice === ""
        }

        Art {
            anchors.fill: parent
            visible: root.notice !== ""
            kind: "plate"

            GameText {
                x: Theme.margin
                width: parent.width - 2 * x
                height: parent.height - (countDown.visible ? countDown.height + 10 : 0)
                key: root.notice
                wraps: true
                color: Theme.parchment
            }

            CountDown {
                id: countDown

                anchors.horizontalCenter: parent.horizontalCenter
                anchors.bottom: parent.bottom
                anchors.bottomMargin: 14
                visible: false
            }
        }
    }
}
