#pragma once

namespace Norvane::UI::Chat {

/// With what both kinds of conversations are made of.
void RegisterGlobalChatTypes();

}  // namespace Norvane::UI::Chat
