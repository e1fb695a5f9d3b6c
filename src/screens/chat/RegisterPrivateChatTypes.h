#pragma once

namespace Norvane::UI::Chat {

/// With the screen that holds both kinds of conversations.
void RegisterPrivateChatTypes();

}  // namespace Norvane::UI::Chat
