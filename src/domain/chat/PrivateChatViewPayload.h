#pragma once

#include "domain/core/Id.h"

namespace Norvane::Domain::Chat {

/// Opens the conversation with a player.
struct PrivateChatViewPayload {
    Core::UserId otherUserId;
    QString otherUserUsername;
    bool isFriendWithUser = false;
};

}  // namespace Norvane::Domain::Chat
