#include "screens/chat/PrivateChatMessageCarouselView.h"

#include "base/injection/Scope.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::UI::Chat {

using namespace Domain::Chat;
using namespace Domain::Services::NotificationService;

void PrivateChatMessageCarouselView::Construct(Base::Scope& scope)
{
    MessageCarouselView::Construct(scope);
    chat_ = scope.Resolve<IPrivateChatService>();
    notifications_ = scope.Resolve<INotificationService>();
}

void PrivateChatMessageCarouselView::Init(const PrivateConversationCell& conversation)
{
    conversation_ = conversation;
    SetMessages(conversation->Value().messages);
}

void PrivateChatMessageCarouselView::ReadLastMessage()
{
    if (!conversation_)
        return;
    if (const auto last = LastSentMessageId())
        chat_->SendMessageRead(conversation_->Value().id, *last);
}

MessageRow PrivateChatMessageCarouselView::Describe(const Message& message)
{
    MessageRow row = MessageCarouselView::Describe(message);
    row.canDelete = IsMine(message) && message.status == MessageStatus::Sent && !conversation_->Value().isAdmin;
    return row;
}

/// The administrators write with ids of their own, too.
bool PrivateChatMessageCarouselView::IsFromHouse(const Message& message) const
{
    return conversation_->Value().isAdmin && !IsMine(message);
}

Base::Task<bool> PrivateChatMessageCarouselView::LoadMoreMessages(SortType)
{
    return chat_->GetMorePrivateChatMessages(conversation_->Value().id);
}

void PrivateChatMessageCarouselView::Resend(int row) { chat_->ResendTextMessage(MessageOf(row)).Forget(); }

void PrivateChatMessageCarouselView::Delete(int row) { DeleteMessage(MessageOf(row)->Value()).Forget(); }

Base::Task<> PrivateChatMessageCarouselView::DeleteMessage(Message message)
{
    bool hasFailed = false;
    try {
        co_await chat_->DeleteMessage(*message.id, message.conversationId);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a message cannot be deleted: ") + error.Message());
        hasFailed = true;
    }
    if (hasFailed)
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
}

}  // namespace Norvane::UI::Chat

#include "moc_PrivateChatMessageCarouselView.cpp"
