/*
 * Derives a conversation's id from its two sides, and finds the side that is not the player.
 */
#include "domain/chat/PrivateConversation.h"

#include <QCryptographicHash>

#include <algorithm>

namespace Norvane::Domain::Chat {

ConversationId GenerateConversationId(const Core::UserId& one, const Core::UserId& other)
{
    if (one == Administrators || other == Administrators)
        return ConversationId(one == Administrators ? other.Value() : one.Value());
    // Sorting first makes both sides hash the same text. The braces matter: with them minmax
    // returns copies, not references to temporaries.
    const auto [first, second] = std::minmax({one.ToString(), other.ToString()});
    const QByteArray digest = QCryptographicHash::hash((first + second).toUtf8(), QCryptographicHash::Md5);
    return ConversationId(QString::fromLatin1(digest.toHex()));
}

std::optional<Core::UserId> PrivateConversation::GetOtherUserId(const Core::UserId& currentUserId) const
{
    // The flag alone decides here, so users may be empty.
    if (isAdmin)
        return Administrators;
    const auto other =
        std::find_if(users.begin(), users.end(), [&](const Core::UserId& user) { return user != currentUserId; });
    return other == users.end() ? std::nullopt : std::optional(*other);
}

}  // namespace Norvane::Domain::Chat
