#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

#include <vector>

namespace Norvane::Domain::PersistentData {

struct ChatsPersistentData : IPersistentData<ChatsPersistentData> {
    static constexpr auto FileName = "ChatsData.json";
    Base::ReactiveProperty<std::vector<QString>> LikedConversations;
    Base::ReactiveProperty<QString> Channel;  ///< the global chat's channel that the player is in
    NORVANE_RECORD_OF(IPersistentData, ChatsPersistentData, LikedConversations, Channel)
};

class ChatsPersistentRepository : public UserPersistentRepository<ChatsPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;

    /// Each like counts: the same conversation may be liked twice, and unliked twice.
    void LikeConversation(const QString& conversationId);
    void UnlikeConversation(const QString& conversationId);
};

}  // namespace Norvane::Domain::PersistentData
