#include "application/chat/PrivateChatService.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "domain/communication/exceptions/NotFound.h"
#include "domain/config/IConfigRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>
#include <iterator>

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

/// What the server does not know any more is deleted: the answer to an earlier try was lost.
Base::Task<> Deleted(Base::Task<> deletion)
{
    try {
        co_await deletion;
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        if (!Domain::Communication::Exceptions::IsNotFound(refusal))
            throw;
    }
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
    Own(repository_->ConnectionLost().SafeSubscribe([this] { OnConnectionLost(); }));
    Own(user_->Chat().SafeSubscribe([this](const Domain::Profile::ProfileChat& chat) { OnChatRecord(chat); }));
    Own(user_->OnRestored().SafeSubscribe([this] { OnRestored(); }));
}

UserId PrivateChatService::CurrentUserId() const { return user_->CurrentUserId(); }

// ---- conversations

PrivateConversationCell PrivateChatService::GetConversationById(const ConversationId& id) const
{
    const auto found = std::find_if(conversations_.begin(), conversations_.end(),
                                    [&id](const ConversationCell& cell) { return cell->Value().id == id; });
    if (found != conversations_.end())
        return *found;
    const auto silent = silent_.find(id);
    return silent == silent_.end() ? nullptr : silent->second;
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
    return Begin(std::move(conversation));
}

PrivateConversationCell PrivateChatService::Begin(Conversation conversation)
{
    const ConversationId id = conversation.id;
    unconfirmed_[id] = false;
    return silent_[id] = std::make_shared<Base::BehaviorSubject<Conversation>>(std::move(conversation));
}

void PrivateChatService::Receive(const Conversation& fromServer)
{
    const ConversationCell cell = GetConversationById(fromServer.id);
    if (!cell) {
        if (const auto newest = fromServer.messages->NewestId(); newest && deleted_.contains(*newest))
            return;
        const auto listed = std::make_shared<Base::BehaviorSubject<Conversation>>(fromServer);
        Publish(listed, fromServer);
        Place(listed);
        return;
    }
    for (const MessageCell& message : *fromServer.messages)
        AddMessage(cell, message->Value());
    if (const auto unconfirmed = unconfirmed_.extract(fromServer.id)) {
        Conversation conversation = cell->Value();
        conversation.users = fromServer.users;
        conversation.createdAt = fromServer.createdAt;
        conversation.isPinned = fromServer.isPinned;
        conversation.isMuted = fromServer.isMuted;
        conversation.isAdmin = fromServer.isAdmin;
        const auto readUntil = readUntil_.find(fromServer.id);
        const bool hasNoNews = readUntil != readUntil_.end() && fromServer.messages->NewestId() == readUntil->second;
        if (hasNoNews)
            conversation.unread = 0;
        else if (const bool isRead = unconfirmed.mapped(); !isRead)
            conversation.unread = std::max(conversation.unread, fromServer.unread);
        if (hasNoNews && fromServer.unread > 0)  // it has not heard of it
            repository_->SendMessageRead(readUntil->second, conversation.isAdmin);
        Publish(cell, std::move(conversation));
    }
    Place(cell);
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

void PrivateChatService::Place(const ConversationCell& cell)
{
    if (conversations_.IndexOf(cell) >= 0) {
        conversations_.Sort(IsAbove);
        return;
    }
    silent_.erase(cell->Value().id);
    const auto place = std::upper_bound(conversations_.begin(), conversations_.end(), cell, IsAbove);
    conversations_.Insert(static_cast<int>(place - conversations_.begin()), cell);
}

Base::Task<> PrivateChatService::GetConversations()
{
    if (fullPages_ == 0)
        co_await GetMorePrivateChatList();
}

Base::Task<bool> PrivateChatService::GetMorePrivateChatList()
{
    const int connection = connection_;
    const int number = fullPages_;
    const auto page = co_await repository_->GetPrivateChatList(number, 1, SortType::Descending);
    if (connection != connection_)
        co_return co_await GetMorePrivateChatList();  // the list begins anew
    for (const Conversation& conversation : page.entries)
        Receive(conversation);
    const bool isLast = page.IsLast(config_->Social().chat.privateChat.limitConversationsPerPage);
    if (!isLast && number == fullPages_)  // others may have asked for the same page, or deleted a conversation
        ++fullPages_;
    co_return isLast;
}

Base::Task<> PrivateChatService::DeleteConversation(ConversationId conversationId)
{
    const ConversationCell cell = GetConversationById(conversationId);
    if (!cell)
        co_return;
    if (const auto newest = cell->Value().messages->NewestId()) {
        SendMessageRead(conversationId, *newest);
        co_await Deleted(repository_->DeleteConversation(conversationId));
    }
    for (const MessageCell& message : *cell->Value().messages) {
        if (message->Value().id)
            deleted_.insert(*message->Value().id);
    }
    Unlist(cell);
    silent_.erase(conversationId);
    opened_.erase(conversationId);
    unread_.erase(conversationId);
    unreadAmount_.OnNext(static_cast<int>(unread_.size()));
}

bool PrivateChatService::Unlist(const ConversationCell& cell)
{
    fullPages_ = std::max(0, fullPages_ - 1);  // the later ones have moved up into the last page
    return conversations_.Remove(cell);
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
    conversations_.Sort(IsAbove);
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
    if (message.id && deleted_.contains(*message.id))
        return false;
    if (message.senderId == CurrentUserId() && sending_.Recognise(*cell->Value().messages, message))
        return false;
    return cell->Value().messages->File(message) != nullptr;
}

void PrivateChatService::AddNewest(const ConversationCell& cell, const Page<PrivateMessage>& page)
{
    MessageList& messages = *cell->Value().messages;
    const bool isWhole = page.IsLast(config_->Social().chat.privateChat.limitMessagesPerPage);
    const auto known = wholeUntil_.extract(cell->Value().id);
    const qint64 wholeUntil = known ? known.mapped() : 0;
    const auto isOnPage = [&page](const PrivateMessage& message) {
        return std::any_of(page.entries.begin(), page.entries.end(),
                           [&message](const PrivateMessage& entry) { return entry.id == message.id; });
    };
    const bool reachesHeld = std::any_of(messages.begin(), messages.end(), [&](const MessageCell& held) {
        return held->Value().createdAt <= wholeUntil && isOnPage(held->Value());
    });
    const qint64 start = page.entries.empty() ? 0 : page.entries.back().createdAt;
    const qint64 end = page.entries.empty() ? 0 : page.entries.front().createdAt;
    const auto isGone = [&](const PrivateMessage& message) {
        if (!message.id || message.createdAt > end || isOnPage(message))
            return false;
        if (message.createdAt < start && !isWhole)
            return !reachesHeld;                     // what was said in between is missing
        return message.senderId != CurrentUserId();  // the other one has deleted it
    };
    for (int index = messages.Count() - 1; index >= 0; --index) {
        if (isGone(messages[index]->Value()))
            messages.RemoveAt(index);
    }
    AddMessages(cell, page.entries);
    if (isWhole)
        messages.SetWholeFrom({});
    else if (!reachesHeld && !page.entries.empty())
        messages.SetWholeFrom(page.entries.back().id);
}

void PrivateChatService::AddMessages(const ConversationCell& cell, const std::vector<PrivateMessage>& messages)
{
    for (const PrivateMessage& message : messages)
        AddMessage(cell, message);
    if (cell->Value().messages->Count() > 0)
        Place(cell);
}

Base::Task<Page<PrivateMessage>> PrivateChatService::GetMessages(const ConversationId& id,
                                                                 std::optional<MessageId> last) const
{
    if (id == CurrentUserId())
        return repository_->GetAdminChatMessages(last, 0, 1, SortType::Descending);
    return repository_->GetPrivateChatMessages(id, last, 0, 1, SortType::Descending);
}

Base::Task<PrivateConversationCell> PrivateChatService::GetConversationWithUser(UserId otherUserId)
{
    const ConversationId id = GenerateConversationId(CurrentUserId(), otherUserId);
    while (!opened_.contains(id)) {
        const int connection = connection_;
        const auto page = co_await GetMessages(id, {});
        if (connection == connection_ && opened_.insert(id).second)
            AddNewest(GetConversationOrCreate(otherUserId), page);
    }
    co_return GetConversationOrCreate(otherUserId);
}

Base::Task<bool> PrivateChatService::GetMorePrivateChatMessages(ConversationId conversationId)
{
    const ConversationCell cell = GetConversationById(conversationId);
    if (!cell)
        co_return true;
    const auto oldest = cell->Value().messages->OldestId();
    const auto page = co_await GetMessages(conversationId, oldest);
    if (GetConversationById(conversationId) != cell || cell->Value().messages->OldestId() != oldest)
        co_return false;  // the page does not reach up to what is held now
    AddMessages(cell, page.entries);
    if (!page.entries.empty())
        cell->Value().messages->SetWholeFrom(page.entries.back().id);
    co_return page.IsLast(config_->Social().chat.privateChat.limitMessagesPerPage);
}

Base::Task<> PrivateChatService::SendTextMessage(UserId receiverId, QString text)
{
    const ConversationCell cell = GetConversationOrCreate(receiverId);
    const auto messages = cell->Value().messages;
    PrivateMessage message = sending_.Write(messages.get(), cell->Value().id, CurrentUserId(), std::move(text));
    message.receiverId = receiverId;
    const MessageCell written = messages->File(message);
    Place(cell);
    const std::chrono::milliseconds resendTime(config_->Social().chat.privateChat.timestampTolerance);
    try {
        co_await sending_.Send(written, resendTime);
    } catch (const Base::ConnectionException&) {
        LookWhetherSent(written).Forget();
        throw;
    }
}

Base::Task<> PrivateChatService::ResendTextMessage(MessageCell message)
{
    const bool isSent = co_await sending_.Resend(message);
    if (!isSent && message->Value().status == MessageStatus::Failed)
        LookWhetherSent(message).Forget();
}

Base::Task<> PrivateChatService::LookWhetherSent(MessageCell message)
{
    const ConversationCell cell = GetConversationById(message->Value().conversationId);
    const int connection = connection_;  // with the next one the talk is loaded anew
    while (cell && connection == connection_ && message->Value().IsUnsent()) {
        try {
            const auto page = co_await GetMessages(cell->Value().id, {});
            for (const PrivateMessage& sent : page.entries) {
                const MessageList& messages = *cell->Value().messages;
                if (sent.senderId == CurrentUserId() && !messages.Find(*sent.id))
                    sending_.Recognise(messages, sent);
            }
            co_return;
        } catch (const Base::ApplicationException& error) {
            Base::Log::Warning(QStringLiteral("it is not known yet whether a message was sent: ") + error.Message());
        }
        co_await time_->GetClock()->Delay(untilNextLoading);
    }
}

Base::Task<MessageId> PrivateChatService::Deliver(PrivateMessage message) const
{
    if (message.receiverId == Administrators)
        return repository_->SendAdminMessage(message.data, message.createdAt, message.type);
    return repository_->SendMessage(message.receiverId, message.data, message.createdAt, message.type);
}

void PrivateChatService::SendMessageRead(const ConversationId& conversationId, const MessageId& messageId)
{
    const ConversationCell cell = GetConversationById(conversationId);
    const auto unconfirmed = unconfirmed_.find(conversationId);
    const bool isConfirmed = unconfirmed == unconfirmed_.end();
    if (!cell || (isConfirmed && !cell->Value().HasUnreadMessages() && !cell->Value().isAdmin))
        return;
    if (!isConfirmed)
        unconfirmed->second = true;
    Conversation conversation = cell->Value();
    conversation.unread = 0;
    Publish(cell, conversation);
    readUntil_.insert_or_assign(conversationId, messageId);
    repository_->SendMessageRead(messageId, conversation.isAdmin);
}

Base::Task<> PrivateChatService::DeleteMessage(MessageId messageId, ConversationId conversationId)
{
    const ConversationCell cell = GetConversationById(conversationId);
    const MessageCell message = cell ? cell->Value().messages->Find(messageId) : nullptr;
    if (!message)
        co_return;
    co_await Deleted(repository_->DeleteMessage(messageId));
    deleted_.insert(messageId);
    PrivateMessage deleted = message->Value();
    deleted.status = MessageStatus::Deleted;
    message->OnNext(std::move(deleted));
    cell->Value().messages->Remove(message);
    if (cell->Value().messages->Count() == 0 && Unlist(cell))
        silent_[conversationId] = cell;
    conversations_.Sort(IsAbove);
}

// ---- what the server tells

std::set<ConversationId> PrivateChatService::UnreadOf(const Domain::Profile::ProfileChat& chat) const
{
    std::set<ConversationId> unread;
    for (const Domain::Profile::ProfileChatUser& other : chat.UnreadPrivateConversations) {
        try {
            unread.insert(GenerateConversationId(CurrentUserId(), other.isAdmin ? Administrators : UserId(other.id)));
        } catch (const Base::ArgumentException& error) {
            Base::Log::Warning(QStringLiteral("an unread conversation is with nobody: ") + error.Message());
        }
    }
    return unread;
}

void PrivateChatService::OnChatRecord(const Domain::Profile::ProfileChat& chat)
{
    // Conversations that are held know better what has been read meanwhile.
    const auto isHeld = [this](const ConversationId& id) { return GetConversationById(id) != nullptr; };
    std::set<ConversationId> unread = UnreadOf(chat);
    std::erase_if(unread, isHeld);
    std::copy_if(unread_.begin(), unread_.end(), std::inserter(unread, unread.end()), isHeld);
    unread_ = std::move(unread);
    unreadAmount_.OnNext(static_cast<int>(unread_.size()));
}

void PrivateChatService::OnMessageReceived(const PrivateMessageReceived& received)
{
    const PrivateMessage& message = received.message;
    if (deleted_.contains(*message.id))
        return;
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
        cell = Begin(std::move(conversation));
    }
    if (AddMessage(cell, message) && message.senderId != CurrentUserId()) {
        Conversation conversation = cell->Value();
        ++conversation.unread;
        Publish(cell, std::move(conversation));
    }
    Place(cell);
}

void PrivateChatService::OnConnectionLost()
{
    sending_.OnConnectionLost();
    for (const ConversationId& id : std::exchange(opened_, {})) {
        const ConversationCell cell = GetConversationById(id);
        if (!cell)
            continue;
        qint64& wholeUntil = wholeUntil_[id] = 0;
        for (const MessageCell& message : *cell->Value().messages) {
            // Of the player's own messages he would know without a connection too.
            if (message->Value().senderId != CurrentUserId())
                wholeUntil = message->Value().createdAt;
        }
    }
}

/// What was said and read meanwhile is not known, so all that is held is to be confirmed anew. It stays where it is:
/// the player may be reading it, and what he has written in vain is in there.
void PrivateChatService::OnRestored()
{
    ++connection_;
    fullPages_ = 0;
    opened_.clear();
    const auto chat = user_->Chat().Latest();
    const std::set<ConversationId> unread = chat ? UnreadOf(*chat) : std::set<ConversationId>();
    std::vector<ConversationCell> held = conversations_.Items();
    for (const auto& [id, cell] : silent_)  // somebody may have spoken there
        held.push_back(cell);
    for (const ConversationCell& cell : held) {
        Conversation conversation = cell->Value();
        conversation.unread = unread.contains(conversation.id) ? std::max(conversation.unread, 1) : 0;
        unconfirmed_[conversation.id] = false;
        Publish(cell, std::move(conversation));
    }
    reconnected_.OnNext();
    Reload().Forget();
}

Base::Task<> PrivateChatService::Reload()
{
    const int connection = connection_;
    while (connection == connection_) {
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
