/*
 * Keeps the player's private conversations in step with a server that is heard in two ways, as
 * pages that are asked for and as events that arrive unasked. Both end in the same entries of
 * talks_, where AddMessage drops what is known already and Place puts the conversation into the
 * sorted list. Changes to a conversation go through Update, which also refreshes the unread total.
 * Because answers can be older than what was done meanwhile, actions report to lastWord_, deleted
 * ids are remembered, and read receipts are kept until the server's count agrees. A lost
 * connection marks each conversation as having a gap, which opening it closes.
 */
#include "application/chat/PrivateChatService.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "domain/communication/exceptions/NotFound.h"
#include "domain/config/IConfigRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::Application::Chat {

using namespace Domain::Chat;
using Domain::Core::UserId;

namespace {

// Serves both as the delay before the list is reloaded and as the pause between tries in
// LookWhetherSent.
constexpr std::chrono::seconds untilNextLoading{5};
constexpr int mostRepetitions = 5;  ///< of a receipt that the server seems never to take

/// The newest talk first. Pinned ones and the administrators come first only where nothing tells them apart.
bool IsAbove(const PrivateConversationCell& left, const PrivateConversationCell& right)
{
    // The tuple is compared from left to right, so time decides first: 200 unpinned stands above
    // 100 pinned, and the pin counts only at equal times. A conversation without messages ranks as
    // time 0.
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
        // Other refusals go on to the caller, which then stops before it removes anything locally.
        if (!Domain::Communication::Exceptions::IsNotFound(refusal))
            throw;
    }
}

}  // namespace

// Members are initialised in the order of their declaration, so time_ has to stay declared before
// sending_ and both LastWord members, which are built from it.
PrivateChatService::PrivateChatService(std::shared_ptr<IPrivateChatRepository> repository,
                                       std::shared_ptr<Domain::Utils::TimeService> time,
                                       std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                       std::shared_ptr<Domain::Config::IConfigRepository> config)
    : repository_(std::move(repository)),
      time_(std::move(time)),
      user_(std::move(user)),
      config_(std::move(config)),
      sending_(time_, [this](const PrivateMessage& message) { return Deliver(message); }),
      lastWord_(time_->GetClock()),
      lastWordInTalks_(time_->GetClock())
{
    // Subscribing waits for the constructor's body because the handlers use talks_ and other
    // members that are declared after the ones initialised above.
    Own(repository_->MessageReceived().SafeSubscribe(
        [this](const PrivateMessageReceived& received) { OnMessageReceived(received); }));
    Own(repository_->ConnectionLost().SafeSubscribe([this] { OnConnectionLost(); }));
    Own(repository_->Reconnected().SafeSubscribe([this] { RepeatReceipts(); }));
    Own(user_->Chat().SafeSubscribe([this](const Domain::Profile::ProfileChat& chat) { OnChatRecord(chat); }));
    Own(user_->OnRestored().SafeSubscribe([this] { OnRestored(); }));
}

UserId PrivateChatService::CurrentUserId() const { return user_->CurrentUserId(); }

// ---- conversations

PrivateConversationCell PrivateChatService::GetConversationOrCreate(const UserId& otherUserId)
{
    const ConversationId id = GenerateConversationId(CurrentUserId(), otherUserId);
    // The lookup creates an entry if there is none. The reference stays valid through Hold, since
    // a std::map does not move its entries and no code here erases from talks_.
    const Talk& talk = talks_[id];
    if (talk.cell)
        return talk.cell;
    Conversation conversation;
    conversation.id = id;
    conversation.users = {CurrentUserId(), otherUserId};
    conversation.createdAt = time_->GetServerTimeMs();
    conversation.isAdmin = otherUserId == Administrators;
    // The 1 only stands for "something is unread". Hold notes the conversation in uncounted_ and
    // reloads the list, from which Receive takes the real count.
    conversation.unread = talk.isUnreadOnServer ? 1 : 0;
    return Hold(conversation);
}

PrivateConversationCell PrivateChatService::Hold(const Conversation& conversation)
{
    Talk& talk = talks_[conversation.id];
    // The cell has to be there before the reload starts, as LoadUntilCounted updates the cells of
    // the conversations in uncounted_.
    talk.cell = std::make_shared<Base::BehaviorSubject<Conversation>>(conversation);
    if (talk.isUnreadOnServer) {
        uncounted_.insert(conversation.id);
        Reload();
    }
    return talk.cell;
}

void PrivateChatService::Receive(const Conversation& fromServer)
{
    Talk& talk = talks_[fromServer.id];
    if (!talk.cell)
        talk.cell = std::make_shared<Base::BehaviorSubject<Conversation>>(fromServer);
    const ConversationCell cell = talk.cell;
    uncounted_.erase(fromServer.id);
    // Messages go in before the count is taken, because CountUnreadSince looks through the held
    // messages and would come out too low without the new ones.
    for (const MessageCell& message : *fromServer.messages)
        AddMessage(cell, message->Value());
    const int unread = CountUnreadIn(fromServer);
    Update(cell, [&](Conversation& conversation) {
        // The server's values replace all but three things: the message list, which may hold more
        // than the server's page and unsent messages, the mark of a pin request under way, and the
        // unread count worked out above.
        const Conversation held = std::exchange(conversation, fromServer);
        conversation.messages = held.messages;
        conversation.isWaitingPinResponse = held.isWaitingPinResponse;
        conversation.unread = unread;
    });
    Place(cell);
}

int PrivateChatService::CountUnreadIn(const Conversation& fromServer)
{
    Talk& talk = talks_[fromServer.id];
    // Say the player read up to m5, and m6 and m7 from the other one are held, which makes 2. A
    // server count of 2 or less shows that the receipt is known, and it is dropped. A count of 4
    // means that it may be lost.
    if (!talk.readUntil || fromServer.unread <= CountUnreadSince(*talk.readUntil, *talk.cell->Value().messages)) {
        talk.readUntil.reset();
        talk.repeatedAt = talk.repetitions = 0;
        return fromServer.unread;
    }
    // Looks at the server's own messages, not at the held ones. If its newest is the one that was
    // read, nothing can be unread, so 0 is returned whatever the server counts.
    const bool hasNoNews = fromServer.messages->NewestId() == talk.readUntil;
    // With news, what is unread may also be messages that are not here: once repeated, the same count is right.
    if (std::exchange(talk.repeatedAt, fromServer.unread) != fromServer.unread || hasNoNews) {
        SendReceipt(talk);
        // The limit ends only the scheduled reloads: the fifth repetition still sends its receipt
        // but plans no further look.
        if (++talk.repetitions < mostRepetitions)  // look whether it has arrived
            ReloadLater();
    }
    return hasNoNews ? 0 : fromServer.unread;
}

int PrivateChatService::CountUnreadSince(const MessageId& read, const MessageList& messages) const
{
    // Walks back from the newest message to the read one. With m1 and m2 from the other one, m3 by
    // the player and m4 from the other one, read up to m2, the result is 1. If the read message is
    // not held, the walk covers the whole list.
    const auto& held = messages.Items();
    const auto last = std::find_if(held.rbegin(), held.rend(),
                                   [&read](const MessageCell& message) { return message->Value().id == read; });
    return static_cast<int>(std::count_if(held.rbegin(), last, [this](const MessageCell& message) {
        return message->Value().senderId != CurrentUserId();
    }));
}

// The cell is taken by value, so it outlives a change of its entry in talks_ while subscribers are
// being told. The change is made on a copy and published in one step.
template <class Change>
void PrivateChatService::Update(ConversationCell cell, Change change)
{
    Conversation conversation = cell->Value();
    change(conversation);
    cell->OnNext(std::move(conversation));
    CountUnread();
}

void PrivateChatService::CountUnread()
{
    // Counts conversations, not messages: one with three unread messages and one that only the
    // player's data call unread make 2.
    unreadAmount_.OnNext(static_cast<int>(
        std::count_if(talks_.begin(), talks_.end(), [](const auto& entry) { return entry.second.IsUnread(); })));
}

void PrivateChatService::Place(const ConversationCell& cell)
{
    // Being placed means that something is said in it again, so the mark left by
    // DeleteConversation no longer holds back the server's unread flag.
    talks_[cell->Value().id].isDeleted = false;
    if (conversations_.IndexOf(cell) < 0)
        conversations_.Add(cell);
    conversations_.Sort(IsAbove);
}

Base::Task<> PrivateChatService::GetConversations()
{
    // A list that fits on one page leaves fullPages_ at 0, so it is loaded again at each call.
    if (fullPages_ == 0)
        co_await GetMorePrivateChatList();
}

Base::Task<bool> PrivateChatService::GetMorePrivateChatList()
{
    int number = 0;
    const auto page = co_await lastWord_.Ask([this, &number] {
        // The page number is read when the request is made, not when this method starts, and is
        // kept to compare with fullPages_ after the answer.
        number = fullPages_;
        return repository_->GetPrivateChatList(number, 1, SortType::Descending);
    });
    for (const Conversation& conversation : page.entries)
        Receive(conversation);
    // OnMessageReceived compares against this time: a message created no later may be in the
    // server's count already.
    listedAt_ = time_->GetServerTimeMs();
    const bool isLast = page.IsLast(config_->Social().chat.privateChat.limitConversationsPerPage);
    // If two callers both ask for page 0, the first moves fullPages_ to 1. The second still has
    // number 0 and leaves it, so page 1 is not skipped. A Reload during the wait is respected in
    // the same way.
    if (!isLast && number == fullPages_)  // others may have asked for the same page
        ++fullPages_;
    co_return isLast;
}

Base::Task<> PrivateChatService::DeleteConversation(ConversationId conversationId)
{
    Talk& talk = talks_[conversationId];
    const ConversationCell cell = talk.cell;
    if (!cell)
        co_return;
    const MessageList& messages = *cell->Value().messages;
    // A copy of the cells, since the list can change while the server is asked. Only these are
    // marked as deleted afterwards.
    const std::vector<MessageCell> before = messages.Items();
    // Without a message that has an id there is nothing to ask the server for, and only the local
    // steps below are done.
    if (const auto newest = messages.NewestId()) {
        SendMessageRead(conversationId, *newest);
        co_await Deleted(repository_->DeleteConversation(conversationId));
        lastWord_.OnChange();
        lastWordInTalks_.OnChange();
    }
    for (const MessageCell& message : before) {
        if (message->Value().id)
            deleted_.insert(*message->Value().id);
    }
    const bool hasNews = messages.Items() != before;
    Unlist(cell);
    if (talk.cell == cell) {  // else it has begun anew
        // The fresh entry has missingSince at 0 again, so opening the conversation later loads its
        // newest page.
        talk = Talk();
        talk.isDeleted = true;
        uncounted_.erase(conversationId);
    }
    CountUnread();
    if (hasNews)  // the server may have deleted them too, or not
        Reload();
}

void PrivateChatService::Unlist(const ConversationCell& cell)
{
    AskForLastPageAgain();
    conversations_.Remove(cell);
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
    const ConversationCell cell = talks_[id].cell;
    // The waiting flag is set before the first suspension, so a second call during the request
    // returns without asking the server.
    if (!cell || cell->Value().isWaitingPinResponse)
        co_return;
    const auto setWaiting = [this, cell](bool isWaiting) {
        Update(cell, [isWaiting](Conversation& conversation) { conversation.isWaitingPinResponse = isWaiting; });
    };
    setWaiting(true);
    // Runs on success and on failure alike. Without it a refused request would leave the flag set,
    // and the conversation could not be pinned or unpinned again.
    const Base::Finally end(*this, [this, setWaiting] {
        lastWord_.OnChange();
        setWaiting(false);
    });
    try {
        co_await repository_->PinConversation(id, isPinned ? 1 : 0);
    } catch (const Base::ConnectionException&) {
        Reload();  // the server may have done it all the same
        throw;
    }
    Update(cell, [isPinned](Conversation& conversation) { conversation.isPinned = isPinned; });
    // Without its pin the conversation may sink in the server's list and let later ones move up
    // onto a page that was already loaded.
    if (!isPinned)
        AskForLastPageAgain();
    conversations_.Sort(IsAbove);
}

// ---- messages

bool PrivateChatService::AddMessage(const ConversationCell& cell, const PrivateMessage& message)
{
    // The order of the checks matters: a held message is only refreshed, a deleted one stays away,
    // and an own one is first offered to sending_, which may know it as written here. Only what is
    // left is filed.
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

void PrivateChatService::AddNewest(const ConversationCell& cell, const Page<PrivateMessage>& page,
                                   const std::vector<MessageCell>& heldBefore)
{
    MessageList& messages = *cell->Value().messages;
    const bool isWhole = page.IsLast(config_->Social().chat.privateChat.limitMessagesPerPage);
    // Takes the mark of the gap and clears it in one step, so the conversation counts as complete
    // from here on.
    const qint64 missingSince = std::exchange(talks_[cell->Value().id].missingSince, std::nullopt).value_or(0);
    const auto isOnPage = [&page](const PrivateMessage& message) {
        return std::any_of(page.entries.begin(), page.entries.end(),
                           [&message](const PrivateMessage& entry) { return entry.id == message.id; });
    };
    // Tells whether the page closes the gap. With missingSince at 300, a page that goes back to
    // the held message of 300 does. One that ends at 700 does not, and what was said between 300
    // and 700 is unknown.
    const bool reachesHeld = std::any_of(messages.begin(), messages.end(), [&](const MessageCell& held) {
        return held->Value().createdAt <= missingSince && isOnPage(held->Value());
    });
    const qint64 start = page.entries.empty() ? 0 : page.entries.back().createdAt;
    const auto isGone = [&](const MessageCell& held) {
        const PrivateMessage& message = held->Value();
        // What arrived while the page was under way may be too new for it, so its absence there
        // proves nothing.
        const bool isNews = std::find(heldBefore.begin(), heldBefore.end(), held) == heldBefore.end();
        if (!message.id || isNews || isOnPage(message))
            return false;
        // For a page from 900 back to 700 that misses the held 300, the older messages go, since
        // keeping them would hide a hole. If the page reaches 300, those before it stay.
        if (message.createdAt < start && !isWhole)
            return !reachesHeld;                     // what was said in between is missing
        return message.senderId != CurrentUserId();  // the other one has deleted it
    };
    // Goes backwards, so that a removal does not shift the indices still to be visited.
    for (int index = messages.Count() - 1; index >= 0; --index) {
        if (isGone(messages[index]))
            messages.RemoveAt(index);
    }
    AddMessages(cell, page.entries);
    if (messages.Count() == 0) {
        Unlist(cell);
        Update(cell, [](Conversation& conversation) { conversation.unread = 0; });
    }
    // A whole page leaves nothing older to load. Otherwise the start moves to the page's oldest
    // entry, but only if the older messages were dropped above.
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
    // The conversation with the administrators is the one whose id equals the player's own. Both
    // requests ask for the newest first, and callers rely on this when they take the last entry as
    // the oldest.
    if (id == CurrentUserId())
        return repository_->GetAdminChatMessages(last, 0, 1, SortType::Descending);
    return repository_->GetPrivateChatMessages(id, last, 0, 1, SortType::Descending);
}

Base::Task<PrivateConversationCell> PrivateChatService::GetConversationWithUser(UserId otherUserId)
{
    const ConversationId id = GenerateConversationId(CurrentUserId(), otherUserId);
    // A new entry starts with missingSince at 0, so the first opening loads a page too. Later ones
    // do so only after a gap.
    if (talks_[id].missingSince) {
        std::vector<MessageCell> held;
        const auto page = co_await lastWordInTalks_.Ask([this, &id, &held] {
            const ConversationCell& cell = talks_[id].cell;
            // Noted at the moment of asking, so that AddNewest can tell messages that came during
            // the wait from those the page ought to show.
            held = cell ? cell->Value().messages->Items() : std::vector<MessageCell>();
            return GetMessages(id, {});
        });
        if (talks_[id].missingSince)  // others may have asked for it too
            AddNewest(GetConversationOrCreate(otherUserId), page, held);
    }
    co_return GetConversationOrCreate(otherUserId);
}

Base::Task<bool> PrivateChatService::GetMorePrivateChatMessages(ConversationId conversationId)
{
    const ConversationCell cell = talks_[conversationId].cell;
    // True means that there is nothing more to load, which also answers for a conversation that is
    // not held.
    if (!cell)
        co_return true;
    const auto oldest = cell->Value().messages->OldestId();
    const auto page = co_await GetMessages(conversationId, oldest);
    // AddNewest may have dropped old messages during the wait, or the conversation may have been
    // deleted. Joining this page on would then leave a hole, so it is discarded and the caller may
    // ask again.
    if (talks_[conversationId].cell != cell || cell->Value().messages->OldestId() != oldest)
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
    // Deliver chooses between the two ways of sending by this field, so it has to be set before
    // the message is filed and sent.
    message.receiverId = receiverId;
    // Filed before it is sent, so the message shows at once, and before Place, which sorts by the
    // newest message.
    const MessageCell written = messages->File(message);
    Place(cell);
    const std::chrono::milliseconds resendTime(config_->Social().chat.privateChat.timestampTolerance);
    try {
        co_await sending_.Send(written, resendTime);
    } catch (const Base::ConnectionException&) {
        // The search goes on in the background while the caller learns of the failure at once.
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
    const ConversationCell cell = talks_[message->Value().conversationId].cell;
    // Only a failed request leads to another round, after the pause. Once a page has come the
    // search ends, whether or not the message was on it.
    while (cell && message->Value().IsUnsent()) {
        try {
            const auto page = co_await GetMessages(cell->Value().id, {});
            for (const PrivateMessage& sent : page.entries) {
                const MessageList& messages = *cell->Value().messages;
                // A message that is held under its id is accounted for already and must not be
                // matched with the unsent one.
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
    Talk& talk = talks_[conversationId];
    const ConversationCell cell = talk.cell;
    // Once a list has come on this connection, a conversation without unread messages needs no
    // receipt. Before that the local count may be outdated, so the receipt is sent anyway, as it
    // is for the administrators' conversation.
    if (!cell || (listedAt_ > 0 && !talk.IsUnread() && !cell->Value().isAdmin))
        return;
    talk.readUntil = messageId;
    talk.repeatedAt = talk.repetitions = 0;
    Update(cell, [](Conversation& conversation) { conversation.unread = 0; });
    SendReceipt(talk);
}

void PrivateChatService::SendReceipt(const Talk& talk)
{
    // Needs both readUntil and the cell. They go together: readUntil is set only where a cell is
    // held, and DeleteConversation clears both.
    lastWord_.OnChange();
    repository_->SendMessageRead(*talk.readUntil, talk.cell->Value().isAdmin);
}

Base::Task<> PrivateChatService::DeleteMessage(MessageId messageId, ConversationId conversationId)
{
    const ConversationCell cell = talks_[conversationId].cell;
    const MessageCell message = cell ? cell->Value().messages->Find(messageId) : nullptr;
    if (!message)
        co_return;
    co_await Deleted(repository_->DeleteMessage(messageId));
    lastWord_.OnChange();
    deleted_.insert(messageId);
    PrivateMessage deleted = message->Value();
    // Whoever still shows this cell learns of the deletion from its status, as the cell itself is
    // about to leave the list.
    deleted.status = MessageStatus::Deleted;
    message->OnNext(std::move(deleted));
    cell->Value().messages->Remove(message);
    // Unlist steps back a page by itself, so only the other branch has to do it.
    if (cell->Value().messages->Count() == 0)
        Unlist(cell);
    else
        AskForLastPageAgain();
    conversations_.Sort(IsAbove);
}

// ---- what the server tells

void PrivateChatService::OnChatRecord(const Domain::Profile::ProfileChat& chat)
{
    // The record names only unread conversations, so all flags are cleared first. One that is no
    // longer named counts as read on the server.
    for (auto& [id, talk] : talks_)
        talk.isUnreadOnServer = false;
    for (const Domain::Profile::ProfileChatUser& other : chat.UnreadPrivateConversations) {
        // Caught inside the loop, so that one unusable entry does not keep the others from being
        // marked.
        try {
            const UserId otherId = other.isAdmin ? Administrators : UserId(other.id);
            Talk& talk = talks_[GenerateConversationId(CurrentUserId(), otherId)];
            talk.isUnreadOnServer = !talk.isDeleted;
        } catch (const Base::ArgumentException& error) {
            Base::Log::Warning(QStringLiteral("an unread conversation is with nobody: ") + error.Message());
        }
    }
    CountUnread();
}

void PrivateChatService::OnMessageReceived(const PrivateMessageReceived& received)
{
    const PrivateMessage& message = received.message;
    if (deleted_.contains(*message.id))
        return;
    lastWord_.OnChange();
    // Published before it is filed, and also when AddMessage finds it held already. Subscribers
    // may therefore hear of a message twice.
    messageReceived_.OnNext(message);
    ConversationCell cell = talks_[message.conversationId].cell;
    if (!cell) {
        Conversation conversation;
        conversation.id = message.conversationId;
        conversation.users = {message.senderId, message.receiverId};
        conversation.createdAt = message.createdAt;
        conversation.isAdmin = received.isAdmin;
        conversation.isMuted = received.isConversationMuted;
        conversation.isPinned = received.isPinned;
        cell = Hold(conversation);
    }
    if (uncounted_.contains(message.conversationId))
        fullPages_ = 0;  // there it is now
    // The pin is not taken from the message. A difference only shows that the held state or the
    // event is outdated, and the list decides.
    if (received.isPinned != cell->Value().isPinned)
        ReloadLater();
    const bool isNew = AddMessage(cell, message);
    if (message.senderId != CurrentUserId()) {
        if (isNew) {
            Update(cell, [](Conversation& conversation) { ++conversation.unread; });
            if (cell->Value().messages->NewestId() != message.id)  // he may have read on beyond it
                talks_[message.conversationId].readUntil.reset();
        }
        // With the last list at 1000, a message of 990 raises the count now although the list may
        // have included it. The later reload puts the number right.
        if (!isNew || message.createdAt <= listedAt_)  // it is late: the server's list may count it already
            ReloadLater();
    }
    Place(cell);
}

void PrivateChatService::OnConnectionLost()
{
    listedAt_ = 0;
    sending_.OnConnectionLost();
    for (auto& [id, talk] : talks_) {
        // An earlier gap that was never closed stays as it is, for a later time would hide part of
        // it. Entries without a gap have been through AddNewest and so hold a cell, which the loop
        // below needs.
        if (talk.missingSince)
            continue;
        talk.missingSince = 0;
        // Runs from the oldest to the newest, so the last assignment stands: with the other one's
        // messages at 100 and 300 and the player's at 200 and 400, the gap starts at 300.
        for (const MessageCell& message : *talk.cell->Value().messages) {
            // Of the player's own messages he would know without a connection too.
            if (message->Value().senderId != CurrentUserId())
                talk.missingSince = message->Value().createdAt;
        }
    }
}

/// The line may have lost them, and the server counts without them.
void PrivateChatService::RepeatReceipts()
{
    for (const auto& [id, talk] : talks_) {
        if (talk.readUntil)
            SendReceipt(talk);
    }
}

/// What was said and read meanwhile is not known. All that is held stays where it is: the player may be reading it, and
/// what he has written in vain is in there.
void PrivateChatService::OnRestored()
{
    lastWordInTalks_.OnChange();
    listedAt_ = 0;
    for (auto& [id, talk] : talks_) {
        // A time noted when the connection was lost is kept. Where none was noted the gap starts
        // at 0, so no held message can show that a page closes it.
        talk.missingSince = talk.missingSince.value_or(0);
        // The player's data may be older than what he has read or heard since.
        if (talk.cell && talk.isUnreadOnServer != talk.IsUnread())
            uncounted_.insert(id);
    }
    // Told only after the gaps are marked, so a subscriber that opens a conversation in response
    // gets its newest page loaded.
    reconnected_.OnNext();
    Reload();
}

void PrivateChatService::Reload()
{
    // Set before the load begins, as GetMorePrivateChatList takes its page number from here.
    fullPages_ = 0;
    lastWord_.Renew([this] { return LoadUntilCounted(); }).Forget();
}

Base::Task<> PrivateChatService::LoadUntilCounted()
{
    for (bool isLast = false; !isLast;) {
        isLast = co_await GetMorePrivateChatList();
        // Receive removes each listed conversation from uncounted_, so loading stops at the first
        // page that settles the last of them.
        if (uncounted_.empty())
            co_return;
    }
    // These were on no page up to the last one. The set is emptied first, and the count falls to 0
    // unless the player's data still call the conversation unread.
    for (const ConversationId& id : std::exchange(uncounted_, {})) {
        if (const Talk& talk = talks_[id]; !talk.isUnreadOnServer)  // it was deleted elsewhere
            Update(talk.cell, [](Conversation& conversation) { conversation.unread = 0; });
    }
}

void PrivateChatService::ReloadLater()
{
    // One handle holds the planned reload, so a later call puts its own timer in place of the
    // earlier one.
    nextReload_ = time_->GetClock()->After(untilNextLoading, [this] { Reload(); });
}

}  // namespace Norvane::Application::Chat
