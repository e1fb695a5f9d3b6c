#pragma once

namespace Norvane::UI::Lobby {

/// Makes the lobby's frame known to its layouts.
void RegisterTypes();

}  // namespace Norvane::UI::Lobby
