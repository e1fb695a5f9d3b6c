#pragma once

#include "domain/chat/Message.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Chat {

/// What can be read of a message: of a deleted one, only that it was.
QString TextOf(const Domain::Chat::Message& message, const Domain::Localization::ILocalizationService& localization);

}  // namespace Norvane::UI::Chat
