/*
 * Edits the list of liked conversations on a copy and assigns it back whole, because the
 * assignment is what tells the subscribers, auto-save among them.
 */
#include "domain/persistentdata/ChatsPersistentRepository.h"

#include <algorithm>

namespace Norvane::Domain::PersistentData {

void ChatsPersistentRepository::LikeConversation(const QString& conversationId)
{
    std::vector<QString> liked = Data().LikedConversations.Value();
    liked.push_back(conversationId);
    Data().LikedConversations = std::move(liked);
}

void ChatsPersistentRepository::UnlikeConversation(const QString& conversationId)
{
    std::vector<QString> liked = Data().LikedConversations.Value();
    // Takes out one entry: [a, b, a] without a becomes [b, a]. An unknown id changes nothing.
    if (const auto first = std::find(liked.begin(), liked.end(), conversationId); first != liked.end())
        liked.erase(first);
    Data().LikedConversations = std::move(liked);
}

}  // namespace Norvane::Domain::PersistentData
