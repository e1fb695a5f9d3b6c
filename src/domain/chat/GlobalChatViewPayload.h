#pragma once

#include <QString>

namespace Norvane::Domain::Chat {

/// Opens one conversation of the global chat.
struct GlobalChatViewPayload {
    QString conversationId;
};

}  // namespace Norvane::Domain::Chat
