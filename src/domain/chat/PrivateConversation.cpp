#include "domain/chat/PrivateConversation.h"

namespace Norvane::Domain::Chat {

std::optional<Core::UserId> PrivateConversation::GetOtherUserId(const Core::UserId& currentUserId) const
{
    if (isAdmin)
        return Administrators;
    const auto other =
        std::find_if(users.begin(), users.end(), [&](const Core::UserId& user) { return user != currentUserId; });
    return other == users.end() ? std::nullopt : std::optional(*other);
}

}  // namespace Norvane::Domain::Chat
