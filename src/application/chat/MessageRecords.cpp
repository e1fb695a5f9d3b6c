/*
 * Turns what the server tells of a message into the message the chat works with, and builds the
 * query that asks for a page of them.
 */
#include "application/chat/MessageRecords.h"

#include "domain/utils/TimeService.h"

namespace Norvane::Application::Chat {

using namespace Domain::Chat;

void CheckTime(qint64 createdAt)
{
    // The converted time is dropped: the call is made only to fail here, before a message with an
    // impossible time gets any further.
    Domain::Utils::TimeService::UnixTimeStampToDateTime(static_cast<double>(createdAt));
}

Message MessageDto::ToEntity() const
{
    CheckTime(createdAt);
    return {.status = isDeleted ? MessageStatus::Deleted : MessageStatus::Sent,
            .conversationId = ConversationId(conversationId),
            .createdAt = createdAt,
            .data = data,
            .id = MessageId(id),
            .senderId = Domain::Core::UserId(senderId),
            .receiverId = receiverId.isEmpty() ? Administrators : Domain::Core::UserId(receiverId),
            .type = Base::EnumUtils::StringToEnum<MessageType>(type),
            .isAdmin = isAdmin};
}

Base::OrderedMap<QString, QString> MessagesQuery(const std::optional<MessageId>& lastMessageId, int page, int pageCount,
                                                 SortType sort)
{
    Base::OrderedMap<QString, QString> query{{QStringLiteral("page"), QString::number(page)},
                                             {QStringLiteral("pageCnt"), QString::number(pageCount)},
                                             {QStringLiteral("sort"), Base::EnumUtils::EnumToString(sort)}};
    // Without a last message the key is left out rather than sent empty.
    if (lastMessageId)
        query[QStringLiteral("lastMsgId")] = lastMessageId->ToString();
    return query;
}

}  // namespace Norvane::Application::Chat
