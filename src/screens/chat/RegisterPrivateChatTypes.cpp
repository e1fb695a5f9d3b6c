/*
 * Hands six chat classes to RegisterType, pairing each with a string. The strings are plain
 * literals, so renaming a class leaves its registered name as it was.
 */
#include "screens/chat/RegisterPrivateChatTypes.h"

#include "screens/chat/ChatsView.h"
#include "screens/chat/PrivateChatListView.h"
#include "screens/chat/PrivateChatTile.h"
#include "screens/chat/PrivateChatView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Chat {

void RegisterPrivateChatTypes()
{
    RegisterType<ChatsView>("ChatsView");
    RegisterType<PrivateChatInputView>("PrivateChatInputView");
    RegisterType<PrivateChatListView>("PrivateChatListView");
    RegisterType<PrivateChatMessageCarouselView>("PrivateChatMessageCarouselView");
    RegisterType<PrivateChatTile>("PrivateChatTile");
    RegisterType<PrivateChatView>("PrivateChatView");
}

}  // namespace Norvane::UI::Chat
