/*
 * Fits the general message list to one private conversation: which messages are shown, which can
 * be deleted and how older ones, resending and deletion reach the chat service. Init has to come
 * before rows are described or pages loaded.
 */
#include "screens/chat/PrivateChatMessageCarouselView.h"

#include "base/injection/Scope.h"
#include "domain/chat/IPrivateChatService.h"

namespace Norvane::UI::Chat {

using namespace Domain::Chat;

void PrivateChatMessageCarouselView::Construct(Base::Scope& scope)
{
    MessageCarouselView::Construct(scope);
    chat_ = scope.Resolve<IPrivateChatService>();
}

void PrivateChatMessageCarouselView::Init(const PrivateConversationCell& conversation)
{
    // Set before the messages, because Describe and IsFromHouse read the conversation without a
    // check.
    conversation_ = conversation;
    SetMessages(conversation->Value().messages);
}

void PrivateChatMessageCarouselView::ReadLastMessage()
{
    // The view may be left or paused before its conversation has arrived.
    if (!conversation_)
        return;
    if (const auto last = LastSentMessageId())
        chat_->SendMessageRead(conversation_->Value().id, *last);
}

MessageRow PrivateChatMessageCarouselView::Describe(const Message& message)
{
    MessageRow row = MessageCarouselView::Describe(message);
    // An own message that is still on its way cannot be deleted, nor can anything written to the
    // administrators.
    row.canDelete = IsMine(message) && message.status == MessageStatus::Sent && !conversation_->Value().isAdmin;
    return row;
}

/// The administrators write with ids of their own, too.
bool PrivateChatMessageCarouselView::IsFromHouse(const Message& message) const
{
    return conversation_->Value().isAdmin && !IsMine(message);
}

// The sort type is ignored; the conversation's id is all the service is given.
Base::Task<bool> PrivateChatMessageCarouselView::LoadMoreMessages(SortType)
{
    return chat_->GetMorePrivateChatMessages(conversation_->Value().id);
}

void PrivateChatMessageCarouselView::Resend(int row) { chat_->ResendTextMessage(MessageOf(row)).Forget(); }

void PrivateChatMessageCarouselView::Delete(int row)
{
    const Message message = MessageOf(row)->Value();
    OrToast(chat_->DeleteMessage(*message.id, message.conversationId)).Forget();
}

}  // namespace Norvane::UI::Chat

#include "moc_PrivateChatMessageCarouselView.cpp"
