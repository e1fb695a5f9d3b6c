#include "application/chat/PrivateChatService.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "domain/config/IConfigRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::Application::Chat {

using namespace Domain::Chat;
using Domain::Core::UserId;

namespace {

constexpr std::chrono::seconds untilNextLoading{5};

/// The newest talk first. Pinned ones and the administrators come first only where nothing tells them apart.
bool IsAbove(const PrivateConversationCell& left, const PrivateConversationCell& right)
{
    const auto rank = [](const PrivateConversation& conversation) {
        const MessageList& messages = *conversation.messages;
        const qint64 newest = messages.Count() == 0 ? 0 : messages.Items().back()->Value().createdAt;
        return std::tuple(newest, conversation.isPinned, conversation.isAdmin);
    };
    return rank(left->Value()) > rank(right->Value());
}

}  // namespace

PrivateChatService::PrivateChatService(std::shared_ptr<IPrivateChatRepository> repository,
                                       std::shared_ptr<Domain::Utils::TimeService> time,
                                       std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                       std::shared_ptr<Domain::Config::IConfigRepository> config)
    : repository_(std::move(repository)),
      time_(std::move(time)),
      user_(std::move(user)),
      config_(std::move(config)),
      sending_(time_, [this](const PrivateMessage& message) { return Deliver(message); })
{
    Own(repository_->MessageReceived().SafeSubscribe(
        [this](const PrivateMessageReceived& received) { OnMessageReceived(received); }));
    Own(repository_->ConnectionLost().SafeSubscribe([this] { sending_.OnConnectionLost(); }));
    Own(user_->Chat().SafeSubscribe([this](const Domain::Profile::ProfileChat& chat) { OnChatRecord(chat); }));
    Own(user_->OnRestored().SafeSubscribe([this] { OnRestored(); }));
}

UserId PrivateChatService::CurrentUserId() const { return user_->CurrentUserId(); }

// ---- conversations

PrivateConversationCell PrivateChatService::GetConversationById(const ConversationId& id) const
{
    const auto found = std::find_if(conversations_.begin(), conversations_.end(),
                                    [&id](const ConversationCell& cell) { return cell->Value().id == id; });
    return found == conversations_.end() ? nullptr : *found;
}

PrivateConversationCell PrivateChatService::GetConversationOrCreate(const UserId& otherUserId)
{
    Conversation conversation;
    conversation.id = GenerateConversationId(CurrentUserId(), otherUserId);
    if (const ConversationCell held = GetConversationById(conversation.id))
        return held;
    conversation.users = {CurrentUserId(), otherUserId};
    conversation.createdAt = time_->GetServerTimeMs();
    conversation.isAdmin = otherUserId == Administrators;
    conversation.unread = unread_.contains(conversation.id) ? 1 : 0;
    begunHere_[conversation.id] = false;
    return AddConversation(std::move(conversation));
}

PrivateConversationCell PrivateChatService::AddConversation(Conversation conversation)
{
    const auto cell = std::make_shared<Base::BehaviorSubject<Conversation>>(conversation);
    const auto place = std::upper_bound(conversations_.begin(), conversations_.end(), cell, IsAbove);
    conversations_.Insert(static_cast<int>(place - conversations_.begin()), cell);
    Publish(cell, std::move(conversation));
    return cell;
}

void PrivateChatService::Receive(const Conversation& fromServer)
{
    const ConversationCell cell = GetConversationById(fromServer.id);
    if (!cell) {
        AddConversation(fromServer);
        return;
    }
    for (const MessageCell& message : *fromServer.messages)
        AddMessages(cell, {message->Value()});
    const auto begun = begunHere_.extract(fromServer.id);
    if (!begun)
        return;
    Conversation conversation = cell->Value();
    conversation.users = fromServer.users;
    conversation.createdAt = fromServer.createdAt;
    conversation.isPinned = fromServer.isPinned;
    conversation.isMuted = fromServer.isMuted;
    conversation.isAdmin = fromServer.isAdmin;
    if (const bool isRead = begun.mapped(); !isRead)
        conversation.unread = std::max(conversation.unread, fromServer.unread);
    Publish(cell, std::move(conversation));
    SortConversations();
}

void PrivateChatService::Publish(const ConversationCell& cell, Conversation conversation)
{
    if (conversation.HasUnreadMessages())
        unread_.insert(conversation.id);
    else
        unread_.erase(conversation.id);
    cell->OnNext(std::move(conversation));
    unreadAmount_.OnNext(static_cast<int>(unread_.size()));
}

void PrivateChatService::SortConversations() { conversations_.Sort(IsAbove); }

Base::Task<> PrivateChatService::GetConversations()
{
    if (fullPages_ == 0)
        co_await GetMorePrivateChatList();
}

Base::Task<bool> PrivateChatService::GetMorePrivateChatList()
{
    const int loading = loading_;
    const auto page = co_await repository_->GetPrivateChatList(fullPages_, 1, SortType::Descending);
    if (loading != loading_)
        co_return false;  // the conversations are being loaded anew
    for (const Conversation& conversation : page.entries)
        Receive(conversation);
    const bool isLast = page.received < config_->Social().chat.privateChat.limitConversationsPerPage;
    if (!isLast)
        ++fullPages_;
    co_return isLast;
}

Base::Task<> PrivateChatService::DeleteConversation(ConversationId conversationId)
{
    const ConversationCell cell = GetConversationById(conversationId);
    if (!cell)
        co_return;
    if (cell->Value().messages->OldestId())
        co_await repository_->DeleteConversation(conversationId);
    conversations_.Remove(cell);
    opened_.erase(conversationId);
    fullPages_ = std::max(0, fullPages_ - 1);  // the later ones have moved up into the last page
    unread_.erase(conversationId);
    unreadAmount_.OnNext(static_cast<int>(unread_.size()));
}

Base::Task<> PrivateChatService::PinConversation(ConversationId conversationId)
{
    return SetPinned(conversationId, true);
}

Base::Task<> PrivateChatService::UnpinConversation(ConversationId conversationId)
{
    return SetPinned(conversationId, false);
}

Base::Task<> PrivateChatService::SetPinned(ConversationId id, bool isPinned)
{
    const ConversationCell cell = GetConversationById(id);
    if (!cell || cell->Value().isWaitingPinResponse)
        co_return;
    const auto change = [&cell](auto member, bool value) {
        Conversation conversation = cell->Value();
        conversation.*member = value;
        cell->OnNext(std::move(conversation));
    };
    change(&Conversation::isWaitingPinResponse, true);
    const Base::Finally end(*this, [change] { change(&Conversation::isWaitingPinResponse, false); });
    co_await repository_->PinConversation(id, isPinned ? 1 : 0);
    change(&Conversation::isPinned, isPinned);
    SortConversations();
}

// ---- messages

bool PrivateChatService::AddMessage(const ConversationCell& cell, const PrivateMessage& message)
{
    const MessageCell held = message.id ? cell->Value().messages->Find(*message.id) : nullptr;
    if (held) {
        if (cell->Value().isAdmin) {  // the administrators' messages name the one who has written only by and by
            PrivateMessage named = held->Value();
            named.senderId = message.senderId;
            named.receiverId = message.receiverId;
            held->OnNext(std::move(named));
        }
        return false;
    }
    if (message.senderId == CurrentUserId() && sending_.Recognise(*cell->Value().messages, message))
        return false;
    return cell->Value().messages->File(message) != nullptr;
}

void PrivateChatService::AddMessages(const PrivateConversationCell& cell, const std::vector<PrivateMessage>& messages)
{
    for (const PrivateMessage& message : messages)
        AddMessage(cell, message);
    SortConversations();
}

Base::Task<Page<PrivateMessage>> PrivateChatService::GetMessages(const ConversationId& id) const
{
    std::optional<MessageId> last;
    if (const ConversationCell held = GetConversationById(id); held && opened_.contains(id))
        last = held->Value().messages->OldestId();
    if (id == CurrentUserId())
        return repository_->GetAdminChatMessages(last, 0, 1, SortType::Descending);
    return repository_->GetPrivateChatMessages(id, last, 0, 1, SortType::Descending);
}

Base::Task<PrivateConversationCell> PrivateChatService::GetConversationWithUser(UserId otherUserId)
{
    const ConversationId id = GenerateConversationId(CurrentUserId(), otherUserId);
    while (!opened_.contains(id)) {
        const int loading = loading_;
        const auto page = co_await GetMessages(id);
        if (loading != loading_)
            continue;  // the connection was lost meanwhile: this may not be all
        opened_.insert(id);
        AddMessages(GetConversationOrCreate(otherUserId), page.entries);
    }
    co_return GetConversationOrCreate(otherUserId);
}

Base::Task<bool> PrivateChatService::GetMorePrivateChatMessages(ConversationId conversationId)
{
    const int loading = loading_;
    const auto page = co_await GetMessages(conversationId);
    const ConversationCell cell = GetConversationById(conversationId);
    if (loading != loading_ || !cell)
        co_return false;
    opened_.insert(conversationId);
    AddMessages(cell, page.entries);
    co_return page.received < config_->Social().chat.privateChat.limitMessagesPerPage;
}

Base::Task<> PrivateChatService::SendTextMessage(UserId receiverId, QString text)
{
    const ConversationCell cell = GetConversationOrCreate(receiverId);
    const auto messages = cell->Value().messages;
    PrivateMessage message = sending_.Write(messages.get(), cell->Value().id, CurrentUserId(), std::move(text));
    message.receiverId = receiverId;
    const MessageCell written = messages->File(message);
    SortConversations();
    const std::chrono::milliseconds resendTime(config_->Social().chat.privateChat.timestampTolerance);
    co_await sending_.Send(written, resendTime);
}

Base::Task<> PrivateChatService::ResendTextMessage(MessageCell message) { co_await sending_.Resend(message); }

Base::Task<MessageId> PrivateChatService::Deliver(PrivateMessage message) const
{
    if (message.receiverId == Administrators)
        return repository_->SendAdminMessage(message.data, message.createdAt, message.type);
    return repository_->SendMessage(message.receiverId, message.data, message.createdAt, message.type);
}

void PrivateChatService::SendMessageRead(const ConversationId& conversationId, const MessageId& messageId)
{
    const ConversationCell cell = GetConversationById(conversationId);
    const auto begun = begunHere_.find(conversationId);
    const bool isKnown = begun == begunHere_.end();
    if (!cell || (isKnown && !cell->Value().HasUnreadMessages() && !cell->Value().isAdmin))
        return;
    if (!isKnown)
        begun->second = true;
    Conversation conversation = cell->Value();
    conversation.unread = 0;
    Publish(cell, conversation);
    repository_->SendMessageRead(messageId, conversation.isAdmin);
}

Base::Task<> PrivateChatService::DeleteMessage(MessageId messageId, ConversationId conversationId)
{
    const ConversationCell cell = GetConversationById(conversationId);
    const MessageCell message = cell ? cell->Value().messages->Find(messageId) : nullptr;
    if (!message)
        co_return;
    co_await repository_->DeleteMessage(messageId);
    PrivateMessage deleted = message->Value();
    deleted.status = MessageStatus::Deleted;
    message->OnNext(std::move(deleted));
    cell->Value().messages->Remove(message);
    SortConversations();
}

// ---- what the server tells

void PrivateChatService::OnChatRecord(const Domain::Profile::ProfileChat& chat)
{
    // Conversations that are held know better what has been read meanwhile.
    std::erase_if(unread_, [this](const ConversationId& id) { return !GetConversationById(id); });
    for (const Domain::Profile::ProfileChatUser& other : chat.UnreadPrivateConversations) {
        const UserId otherId = other.isAdmin ? Administrators : UserId(other.id);
        const ConversationId id = GenerateConversationId(CurrentUserId(), otherId);
        if (!GetConversationById(id))
            unread_.insert(id);
    }
    unreadAmount_.OnNext(static_cast<int>(unread_.size()));
}

void PrivateChatService::OnMessageReceived(const PrivateMessageReceived& received)
{
    const PrivateMessage& message = received.message;
    messageReceived_.OnNext(message);
    ConversationCell cell = GetConversationById(message.conversationId);
    if (!cell) {
        Conversation conversation;
        conversation.id = message.conversationId;
        conversation.users = {message.senderId, message.receiverId};
        conversation.createdAt = message.createdAt;
        conversation.isAdmin = received.isAdmin;
        conversation.isMuted = received.isConversationMuted;
        conversation.isPinned = received.isPinned;
        begunHere_[conversation.id] = false;
        cell = AddConversation(std::move(conversation));
    }
    const bool isNew = AddMessage(cell, message);
    SortConversations();
    if (!isNew || message.senderId == CurrentUserId())
        return;
    Conversation conversation = cell->Value();
    ++conversation.unread;
    Publish(cell, std::move(conversation));
}

void PrivateChatService::OnRestored()
{
    ++loading_;
    const std::vector<ConversationCell> former = conversations_.Items();
    conversations_.Clear();
    fullPages_ = 0;
    opened_.clear();
    begunHere_.clear();
    if (const auto chat = user_->Chat().Latest())
        OnChatRecord(*chat);
    for (const ConversationCell& cell : former) {
        const auto other = cell->Value().GetOtherUserId(CurrentUserId());
        for (const MessageCell& unsent : cell->Value().messages->Unsent()) {
            if (other)
                GetConversationOrCreate(*other)->Value().messages->File(unsent);
        }
    }
    reconnected_.OnNext();
    Reload().Forget();
}

Base::Task<> PrivateChatService::Reload()
{
    const int loading = loading_;
    while (loading == loading_) {
        try {
            co_await GetConversations();
            co_return;
        } catch (const Base::ApplicationException& error) {
            Base::Log::Warning(QStringLiteral("the conversations are not there yet: ") + error.Message());
        }
        co_await time_->GetClock()->Delay(untilNextLoading);
    }
}

}  // namespace Norvane::Application::Chat
