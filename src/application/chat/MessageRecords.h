#pragma once

// What the server sends and takes, of messages in topics and in private conversations alike. Heavy: include it in
// source files only.

#include "base/json/Serialization.h"
#include "domain/chat/Message.h"
#include "domain/chat/Page.h"

namespace Norvane::Application::Chat {

struct MessageDto {
    QString id;
    QString conversationId;
    QString senderId;
    QString receiverId;  ///< absent in topics, and when it went to the administrators
    qint64 createdAt = 0;
    Domain::Chat::MessageData data;
    QString type;
    bool isAdmin = false;
    bool isDeleted = false;
    NORVANE_RECORD(MessageDto, id, conversationId, senderId, receiverId, createdAt, data, type, isAdmin, isDeleted)

    /// Fails when it lacks an id, its conversation's or its sender's, or is of a kind or time unknown here.
    Domain::Chat::Message ToEntity() const;
};

struct MessagesResponseDto {
    std::vector<Base::JsonValue> messages;
    NORVANE_RECORD(MessagesResponseDto, messages)
};

struct MessageSendRequestDto {
    Domain::Chat::MessageData data;
    qint64 timestamp = 0;
    Domain::Chat::MessageType type = Domain::Chat::MessageType::Text;
    NORVANE_RECORD(MessageSendRequestDto, data, timestamp, type)
};

struct MessageSendResponseDto {
    QString messageId;
    NORVANE_RECORD(MessageSendResponseDto, messageId)
};

/// Fails when no calendar has that time, in Unix milliseconds: who writes a message may name any.
void CheckTime(qint64 createdAt);

/// The query of a page of messages beyond the last one, or from the end of the conversation.
Base::OrderedMap<QString, QString> MessagesQuery(const std::optional<Domain::Chat::MessageId>& lastMessageId, int page,
                                                 int pageCount, Domain::Chat::SortType sort);

/// Reads entry by entry. What cannot be read is logged and left out, and counts as received all the same.
template <class Dto>
auto ReadPage(const std::vector<Base::JsonValue>& entries)
{
    Domain::Chat::Page<decltype(Dto().ToEntity())> page;
    page.received = static_cast<int>(entries.size());
    for (const Base::JsonValue& entry : entries) {
        try {
            page.entries.push_back(Base::FromJson<Dto>(entry).ToEntity());
        } catch (const std::exception& error) {
            Base::Log::Warning(QStringLiteral("skipped what cannot be read in a chat: ") +
                               QString::fromUtf8(error.what()));
        }
    }
    return page;
}

}  // namespace Norvane::Application::Chat
