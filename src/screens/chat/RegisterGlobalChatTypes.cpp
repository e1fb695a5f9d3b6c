/*
 * Makes the global chat's classes known to QML, along with the two base classes that the private
 * chat's views share.
 */
#include "screens/chat/RegisterGlobalChatTypes.h"

#include "screens/chat/GlobalChatListView.h"
#include "screens/chat/GlobalChatTile.h"
#include "screens/chat/GlobalChatView.h"
#include "screens/chat/SpeakerView.h"
#include "ui/core/RegisterType.h"

#include <QQmlEngine>

namespace Norvane::UI::Chat {

// Has to run before QML that uses these types is loaded.
void RegisterGlobalChatTypes()
{
    const QString reason = QStringLiteral("each kind of conversation has its own");
    // QML may name the two bases as property types, but creating one fails with the reason as its
    // error.
    qmlRegisterUncreatableType<ChatInputView>("Norvane", 1, 0, "ChatInputView", reason);
    qmlRegisterUncreatableType<MessageCarouselView>("Norvane", 1, 0, "MessageCarouselView", reason);
    RegisterType<SpeakerView>("SpeakerView");
    RegisterType<GlobalChatInputView>("GlobalChatInputView");
    RegisterType<GlobalChatListView>("GlobalChatListView");
    RegisterType<GlobalChatMessageCarouselView>("GlobalChatMessageCarouselView");
    RegisterType<GlobalChatTile>("GlobalChatTile");
    RegisterType<GlobalChatView>("GlobalChatView");
}

}  // namespace Norvane::UI::Chat
