#include "screens/chat/RegisterGlobalChatTypes.h"

#include "screens/chat/GlobalChatListView.h"
#include "screens/chat/GlobalChatTile.h"
#include "screens/chat/GlobalChatView.h"
#include "screens/chat/SpeakerView.h"

#include <QQmlEngine>

namespace Norvane::UI::Chat {

void RegisterGlobalChatTypes()
{
    const QString reason = QStringLiteral("each kind of conversation has its own");
    qmlRegisterUncreatableType<ChatInputView>("Norvane", 1, 0, "ChatInputView", reason);
    qmlRegisterUncreatableType<MessageCarouselView>("Norvane", 1, 0, "MessageCarouselView", reason);
    qmlRegisterType<SpeakerView>("Norvane", 1, 0, "SpeakerView");
    qmlRegisterType<GlobalChatInputView>("Norvane", 1, 0, "GlobalChatInputView");
    qmlRegisterType<GlobalChatListView>("Norvane", 1, 0, "GlobalChatListView");
    qmlRegisterType<GlobalChatMessageCarouselView>("Norvane", 1, 0, "GlobalChatMessageCarouselView");
    qmlRegisterType<GlobalChatTile>("Norvane", 1, 0, "GlobalChatTile");
    qmlRegisterType<GlobalChatView>("Norvane", 1, 0, "GlobalChatView");
}

}  // namespace Norvane::UI::Chat
