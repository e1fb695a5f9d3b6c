#pragma once

#include "domain/core/Id.h"

namespace Norvane::Domain::Chat {

/// The id of a topic of the global chat, or of a private conversation.
class ConversationId : public Core::Id {
public:
    explicit ConversationId(const QUuid& value) : Id(value) {}
    explicit ConversationId(const QString& text) : Id(text) {}
};

/// A message's id, given by the server.
class MessageId : public Core::Id {
public:
    explicit MessageId(const QUuid& value) : Id(value) {}
    explicit MessageId(const QString& text) : Id(text) {}
};

/// The administrators, whom every player can write to.
inline const Core::UserId Administrators{QUuid()};

}  // namespace Norvane::Domain::Chat
