#pragma once

#include "domain/chat/Message.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Chat {

/// As many letters as the player can write. What others send may be longer, and laying it all out would take minutes.
inline constexpr int longestMessage = 2000;

/// What can be read of a message: of a deleted one, only that it was, and of an endless one its beginning.
QString TextOf(const Domain::Chat::Message& message, const Domain::Localization::ILocalizationService& localization);

}  // namespace Norvane::UI::Chat
