#include "screens/chat/RegisterPrivateChatTypes.h"

#include "screens/chat/ChatsView.h"
#include "screens/chat/PrivateChatListView.h"
#include "screens/chat/PrivateChatTile.h"
#include "screens/chat/PrivateChatView.h"

#include <QQmlEngine>

namespace Norvane::UI::Chat {

void RegisterPrivateChatTypes()
{
    qmlRegisterType<ChatsView>("Norvane", 1, 0, "ChatsView");
    qmlRegisterType<PrivateChatInputView>("Norvane", 1, 0, "PrivateChatInputView");
    qmlRegisterType<PrivateChatListView>("Norvane", 1, 0, "PrivateChatListView");
    qmlRegisterType<PrivateChatMessageCarouselView>("Norvane", 1, 0, "PrivateChatMessageCarouselView");
    qmlRegisterType<PrivateChatTile>("Norvane", 1, 0, "PrivateChatTile");
    qmlRegisterType<PrivateChatView>("Norvane", 1, 0, "PrivateChatView");
}

}  // namespace Norvane::UI::Chat
