/*
 * Keeps the topics of the player's channel, their messages and their unread counts in step with a
 * server that answers requests and sends news at the same time. Both meet in Take, File and Add,
 * which first look for an entry that is held already. A count that may be off is mended by loading
 * the topics again, through Renew or, after a pause, through CountLater. Each topic's window
 * records which stretch of its messages is held without a gap and what waits until the end is
 * loaded. topicsWord_ and pagesWord_ are told of changes that may make a request under way out of
 * date.
 */
#include "application/chat/GlobalChatService.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "domain/communication/exceptions/AlreadyDone.h"
#include "domain/config/IConfigRepository.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>
#include <limits>

namespace Norvane::Application::Chat {

using namespace Domain::Chat;
using Domain::Communication::Exceptions::IsAlreadyDone;
using Domain::Core::UserId;

namespace {

// Together these two bound CountLater: it waits for five quiet seconds, but no longer than a
// minute from the first doubt.
constexpr Base::Milliseconds untilNobodySpeaks{5000};
constexpr Base::Milliseconds longestUncounted{60000};
constexpr int clockSteps = 1000;      ///< milliseconds: the server tells its time in whole seconds
constexpr int clockTolerance = 5000;  ///< milliseconds that the server's clock may be behind what is thought of it

MessageCell CellOf(const Message& message) { return std::make_shared<Base::BehaviorSubject<Message>>(message); }

template <class Condition>
void Drop(MessageList& messages, Condition condition)
{
    // A copy is walked, because Remove changes the list itself.
    const std::vector<MessageCell> held = messages.Items();
    for (const MessageCell& message : held) {
        if (condition(message->Value()))
            messages.Remove(message);
    }
}

// The message stays in the list with a new status. A changed copy is sent through OnNext, so that
// those who watch the cell are told.
void SetDeleted(const MessageCell& cell)
{
    Message message = cell->Value();
    message.status = MessageStatus::Deleted;
    cell->OnNext(std::move(message));
}

}  // namespace

// time is copied into time_ and not moved, because other initialisers read it too.
GlobalChatService::GlobalChatService(std::shared_ptr<IGlobalChatRepository> repository,
                                     std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                     std::shared_ptr<Domain::Config::IConfigRepository> config,
                                     std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats,
                                     std::shared_ptr<Domain::Utils::TimeService> time)
    : repository_(std::move(repository)),
      user_(std::move(user)),
      config_(std::move(config)),
      chats_(std::move(chats)),
      time_(time),
      sending_(time, [this](const Message& message) { return Deliver(message); }),
      topicsWord_(time->GetClock()),
      pagesWord_(time->GetClock())
{
    Own(repository_->MessageReceived().SafeSubscribe([this](const Message& message) { OnMessageReceived(message); }));
    Own(repository_->MessageDeleted().SafeSubscribe(
        [this](const GlobalMessageDeleted& deleted) { OnMessageDeleted(deleted.conversationId, deleted.messageId); }));
    Own(repository_->ConversationReceived().SafeSubscribe([this](const GlobalConversation& topic) {
        // A list on its way may have been made before this topic, and taking it would remove the
        // topic again.
        if (!GetConversationById(topic.id))
            topicsWord_.OnChange();
        Take(topic, false);
    }));
    Own(repository_->ConversationDeleted().SafeSubscribe([this](const ConversationId& id) {
        // Said even if the topic is not held: a list on its way may still contain it and would
        // bring it back.
        topicsWord_.OnChange();
        if (const auto topic = GetConversationById(id))
            Remove(topic);
    }));
    Own(repository_->ConnectionLost().SafeSubscribe([this] {
        topicsWord_.OnChange();
        sending_.OnConnectionLost();
        MissMessages();
    }));
    Own(repository_->Reconnected().SafeSubscribe([this] {
        // Needed again after the loss: a page loaded while the connection was away may lack what
        // was written between its answer and the return.
        MissMessages();
        Renew();
    }));
    Own(user_->OnRestored().SafeSubscribe([this] { Renew(); }));
}

QString GlobalChatService::Channel() const { return chats_->Data().Channel.Value(); }

// ---- topics

GlobalConversationCell GlobalChatService::GetConversationById(const ConversationId& id) const
{
    const auto found = std::find_if(conversations_.begin(), conversations_.end(),
                                    [&id](const GlobalConversationCell& topic) { return topic->Value().id == id; });
    return found == conversations_.end() ? nullptr : *found;
}

// unread_ counts topics and not messages: three topics with 5, 0 and 2 unread give 2. It is
// counted anew over the whole list here, so a change to a topic that went past this method would
// leave it wrong.
template <class Change>
void GlobalChatService::Update(const GlobalConversationCell& topic, Change change)
{
    GlobalConversation value = topic->Value();
    change(value);
    topic->OnNext(std::move(value));
    unread_ = static_cast<int>(std::count_if(conversations_.begin(), conversations_.end(),
                                             [](const auto& other) { return other->Value().HasUnreadMessages(); }));
}

Base::Task<> GlobalChatService::GetConversations()
{
    // Until this is set, Renew does nothing, so a reconnection does not load topics that nobody
    // has wanted yet.
    isAskedFor_ = true;
    topicsWord_.OnChange();  // what is on its way may be another channel's
    // Done before the wait, so that another channel's topics are not on show while the new list
    // loads.
    RemoveWhere([this](const GlobalConversation& topic) { return topic.channel != Channel(); });
    int said = 0;
    const auto topics = co_await topicsWord_.Ask([this, &said] {
        // Noted as the request goes out, so that the two numbers differ if a message arrives
        // during it.
        said = said_;
        return repository_->GetGlobalChatList();
    });
    // The known server time may lag by almost a second. With a list taken at 50000 this becomes
    // 51000, so Count treats a message dated 50600 as one that the list may have counted already.
    listedAt_ = time_->GetServerTimeMs() + clockSteps;
    // Whether the list includes the messages that came during the request cannot be told; a later
    // list settles it.
    if (said != said_)
        CountLater();
    // The answer stands for the whole channel, so a held topic that it lacks is gone.
    RemoveWhere([&topics](const GlobalConversation& held) {
        return std::none_of(topics.begin(), topics.end(),
                            [&held](const GlobalConversation& topic) { return topic.id == held.id; });
    });
    for (const GlobalConversation& topic : topics)
        Take(topic, true);
}

// The first call fixes the latest moment; further calls restart the pause but do not move that
// limit. With a call every four seconds from 0 on, five quiet seconds never come: at 56000 the
// remaining 4000 is the smaller value, and the topics are loaded at 60000.
void GlobalChatService::CountLater()
{
    const auto clock = time_->GetClock();
    if (!nextCount_)
        countBefore_ = clock->Now() + longestUncounted;
    nextCount_ = clock->After(std::min(untilNobodySpeaks, countBefore_ - clock->Now()), [this] {
        // Cleared before the load, so that a doubt arising from now on starts a new minute of its
        // own.
        nextCount_.Dispose();
        Renew();
    });
}

void GlobalChatService::Renew()
{
    if (isAskedFor_)
        topicsWord_.Renew([this] { return Reload(); }).Forget();
}

Base::Task<> GlobalChatService::Reload()
{
    // If the load fails, the exception leaves here and the signal below is not given.
    co_await GetConversations();
    reconnectedWithConversations_.OnNext();
}

void GlobalChatService::Take(const GlobalConversation& topic, bool isWhole)
{
    GlobalConversationCell held = GetConversationById(topic.id);
    // A new topic is inserted first and then goes through Update like a known one, so that unread_
    // is right in both cases.
    if (!held) {
        held = std::make_shared<Base::BehaviorSubject<GlobalConversation>>(topic);
        conversations_.Insert(0, held);
    }
    Update(held, [&](GlobalConversation& value) {
        // The topic from the server does not carry the messages loaded here. The held list is put
        // back, since pages under way write into that same list.
        const auto messages = value.messages;
        const int unread = value.unread;
        value = topic;
        value.messages = messages;
        value.unread = isWhole ? UnreadOf(topic) : unread;  // it is announced to all alike
    });
}

// readMessages_ holds the message count at the last reading. If 40 were read and the server now
// says 42 messages with 5 unread, 2 are left. If it says 40 with 3 unread, the result is 0. A
// count below 40 gives 0 too, not a negative number.
int GlobalChatService::UnreadOf(const GlobalConversation& fromServer)
{
    const auto read = readMessages_.find(fromServer.id);
    if (read == readMessages_.end())
        return fromServer.unread;
    const int unread = std::min(fromServer.unread, std::max(0, fromServer.messagesCount - read->second));
    // The server still counts as unread what was read here, so the mark is sent once more.
    if (unread == 0 && fromServer.unread > 0)
        repository_->SendMessageRead(fromServer.id);
    return unread;
}

// topic is used after the removal, so the caller has to pass a pointer of its own and not a
// reference into conversations_.
void GlobalChatService::Remove(const GlobalConversationCell& topic)
{
    const ConversationId id = topic->Value().id;
    // Told while the topic is still in the list, so that a listener can look it up.
    conversationDeleted_.OnNext(id);
    windows_.erase(id);
    conversations_.Remove(topic);
    // An empty change, made for the recount of unread_ alone.
    Update(topic, [](GlobalConversation&) {});
}

template <class Condition>
void GlobalChatService::RemoveWhere(Condition condition)
{
    const std::vector<GlobalConversationCell> held = conversations_.Items();
    for (const GlobalConversationCell& topic : held) {
        if (condition(topic->Value()))
            Remove(topic);
    }
}

Base::Task<ConversationId> GlobalChatService::CreateNewConversation(QString text)
{
    CreateNewGlobalConversationRequest request;
    request.channel = Channel();
    request.data.body = text;
    request.timestamp = time_->GetServerTimeMs();
    std::optional<CreateNewGlobalConversationResponse> answer;
    // A lost connection leaves answer empty; a refusal goes on to the caller. The search for the
    // topic stands after the block, because C++ allows no co_await inside a catch handler.
    try {
        answer = co_await repository_->CreateNewConversation(request);
    } catch (const Base::ConnectionException& error) {
        Base::Log::Warning(QStringLiteral("it is not known whether a topic was created: ") + error.Message());
    }
    if (!answer) {
        const ConversationId found = co_await FindCreated(request);
        co_return found;
    }
    const CreateNewGlobalConversationResponse created = *answer;
    topicsWord_.OnChange();
    subscribedConversations_.insert(created.conversationId);
    if (request.channel != Channel())
        co_return created.conversationId;  // its list is another one's by now
    Message opening;
    opening.conversationId = created.conversationId;
    opening.createdAt = request.timestamp;
    opening.data = request.data;
    opening.id = created.messageId;
    opening.senderId = user_->CurrentUserId();
    // The announcement may have overtaken the answer, and then the topic is held already.
    if (!GetConversationById(created.conversationId)) {
        GlobalConversation topic;
        topic.id = created.conversationId;
        topic.channel = request.channel;
        topic.createdAt = request.timestamp;
        topic.firstMsg = opening;
        topic.messagesCount = 1;
        topic.ownerId = user_->UserId();
        Take(topic, true);
    }
    File(*GetConversationById(created.conversationId)->Value().messages, opening);
    // The opening is all there is, so the topic counts as loaded without any page, and as free of
    // gaps up to any later time.
    const std::shared_ptr<Window> window = WindowOf(created.conversationId);
    window->isLoaded = true;
    window->wholeUntil = std::numeric_limits<qint64>::max();
    co_return created.conversationId;
}

// Looks in a fresh list for a topic of the player's with the same text. The time keeps out an
// older one with equal words: for a request stamped 100000, a topic of 95001 is accepted and one
// of 95000 is not. The request is taken by value so that it lasts through the wait.
Base::Task<ConversationId> GlobalChatService::FindCreated(CreateNewGlobalConversationRequest request)
{
    co_await GetConversations();
    for (const GlobalConversationCell& cell : conversations_) {
        const GlobalConversation& topic = cell->Value();
        const bool isIt = topic.ownerId == user_->UserId() && topic.firstMsg &&
                          topic.firstMsg->data.body == request.data.body &&
                          topic.createdAt > request.timestamp - clockTolerance;
        if (isIt) {
            subscribedConversations_.insert(topic.id);
            co_return topic.id;
        }
    }
    // Not finding it does not prove that it was refused, so the error remains one of the
    // connection.
    throw Base::ConnectionException(QStringLiteral("the new topic has not arrived"));
}

Base::Task<> GlobalChatService::LikeConversation(ConversationId id)
{
    return CountLike(id, repository_->LikeConversation(id), 1);
}

Base::Task<> GlobalChatService::UnlikeConversation(ConversationId id)
{
    return CountLike(id, repository_->UnlikeConversation(id), -1);
}

// The number is changed by hand only if nothing else has changed it during the wait. With 7 likes
// before and 7 after, a like makes 8. If an announcement has already brought 8, adding one would
// give 9, so the topics are loaded instead. A like that was already counted is no error to the
// caller and also leads to a load.
Base::Task<> GlobalChatService::CountLike(ConversationId id, Base::Task<> request, int change)
{
    const GlobalConversationCell topic = GetConversationById(id);
    const int before = topic ? topic->Value().likes : 0;
    bool isDoneNow = true;
    try {
        co_await request;
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        if (!IsAlreadyDone(refusal))
            throw;
        isDoneNow = false;
    } catch (const Base::ConnectionException&) {
        Renew();  // it may count all the same
        throw;
    }
    topicsWord_.OnChange();
    if (!topic)
        co_return;
    if (isDoneNow && topic->Value().likes == before)
        Update(topic, [change](GlobalConversation& value) { value.likes += change; });
    else
        Renew();  // the number that is there may count it already
}

Base::Task<> GlobalChatService::DeleteConversation(ConversationId id) { return repository_->DeleteConversation(id); }

Base::Task<> GlobalChatService::KickUserFromConversation(UserId userId, ConversationId id)
{
    co_await repository_->KickUserFromConversation(userId, id);
    // Looked up after the wait, since the topic may have been removed meanwhile.
    if (const auto topic = GetConversationById(id))
        AddKicked(topic, userId.ToString());
}

void GlobalChatService::AddKicked(const GlobalConversationCell& topic, const QString& userId)
{
    topicsWord_.OnChange();
    Update(topic, [&userId](GlobalConversation& value) {
        // The same kick can come twice, with the answer to the request and as a message over the
        // socket.
        if (std::find(value.kicked.begin(), value.kicked.end(), userId) == value.kicked.end())
            value.kicked.push_back(userId);
    });
}

bool GlobalChatService::IsSubscribedToConversation(const ConversationId& id) const
{
    // The set knows of topics that the player has started or written to since the service began;
    // his own data may not list them yet.
    if (subscribedConversations_.contains(id))
        return true;
    const auto chat = user_->Chat().Latest();
    return chat && std::any_of(chat->GlobalConversations.begin(), chat->GlobalConversations.end(),
                               [text = id.ToString()](const auto& entry) { return entry.conversationId == text; });
}

// ---- pages of messages

std::shared_ptr<GlobalChatService::Window> GlobalChatService::WindowOf(const ConversationId& id)
{
    std::shared_ptr<Window>& window = windows_[id];
    if (!window)
        window = std::make_shared<Window>();
    return window;
}

Base::Task<GlobalConversationCell> GlobalChatService::GetGlobalConversation(ConversationId id)
{
    const bool isThere = GetConversationById(id) != nullptr;
    // A list that is loaded and runs to the newest message is shown as it is; otherwise the newest
    // page is fetched first.
    if (isThere && !(WindowOf(id)->isLoaded && WindowOf(id)->reachesEnd))
        co_await GetMoreGlobalChatMessages(id, SortType::Descending, SortType::Descending);
    // A topic that was not there, and one that went during the load, end in the same error.
    const GlobalConversationCell topic = GetConversationById(id);
    if (!topic)
        throw Base::ApplicationException(QStringLiteral("the topic has been deleted"));
    co_return topic;
}

// Returns true if nothing more lies in the chosen direction, which is also the answer for a topic
// that is not held. After a successful wait, the page is sorted and handed to TakePage, which
// decides how it fits the messages held.
Base::Task<bool> GlobalChatService::GetMoreGlobalChatMessages(ConversationId id, SortType oldSortType,
                                                              SortType sortType)
{
    const GlobalConversationCell topic = GetConversationById(id);
    if (!topic)
        co_return true;
    const std::shared_ptr<MessageList> messages = topic->Value().messages;
    const std::shared_ptr<Window> window = WindowOf(id);
    // If two requests for one topic overlap, the older finds a higher number after its wait and
    // gives up, since the list may no longer be the one it was asked for.
    const int request = ++window->request;
    bool isFirst = true;
    const auto ask = [&] {
        // Reading starts anew when the direction changes, when nothing valid is loaded, or when
        // the newest are wanted but the list stops short of the end. It is worked out inside the
        // call, from the state at the time of asking.
        isFirst =
            oldSortType != sortType || !window->isLoaded || (sortType == SortType::Descending && !window->reachesEnd);
        std::optional<MessageId> anchor;
        // Forwards goes on from the last page's end and not from the newest held message, because
        // the player's own new words may stand far beyond that page.
        if (!isFirst)
            anchor = sortType == SortType::Descending ? messages->OldestId() : window->lastOfPage;
        return repository_->GetGlobalChatMessages(id, anchor, 0, 1, sortType);
    };
    Page<Message> page = co_await pagesWord_.Ask(ask);
    if (request != window->request)
        throw Base::ApplicationException(QStringLiteral("another page has been asked for meanwhile"));
    // TakePage relies on this order: the front is the oldest and the back the newest.
    std::sort(page.entries.begin(), page.entries.end(), &MessageList::IsBefore);
    const bool isLast = page.IsLast(config_->Social().chat.publicChat.limitMessagesPerPage);
    TakePage(*window, *messages, page.entries, sortType, isFirst, isLast);
    co_return sortType == SortType::Descending ? isLast : window->reachesEnd;
}

// Joins a page to the held messages so that no gap goes unnoticed. If the page overlaps the
// unbroken stretch, the two are merged; if a first page does not, what would leave a hole is
// dropped before the page is filed. The marks for the stretch's start and end are moved
// afterwards, as the overlap is judged by the old ones.
void GlobalChatService::TakePage(Window& window, MessageList& messages, const std::vector<Message>& page,
                                 SortType sortType, bool isFirst, bool isLast)
{
    const bool isNewest = isFirst && sortType == SortType::Descending;
    // Zero for every other page, so that the comparisons with start below let all messages
    // through.
    const qint64 start = isNewest && !page.empty() ? page.front().createdAt : 0;
    const std::optional<MessageId> oldest = messages.OldestId();
    const qint64 wholeFrom = oldest ? messages.Find(*oldest)->Value().createdAt : 0;
    // One common message is enough, but it must lie within the unbroken stretch. One that arrived
    // after a gap is held too, yet proves nothing about what came before it.
    const bool joins =
        (isNewest || window.isLoaded) && std::any_of(page.begin(), page.end(), [&](const Message& message) {
            return message.createdAt >= wholeFrom && message.createdAt <= window.wholeUntil &&
                   messages.Find(*message.id);
        });
    if (isNewest && !joins) {
        // With a newest page that starts at 500, held messages of 100 to 300 go, as something may
        // be missing between. One of 520 that came by socket stays, and so do unsent ones, which
        // no page would bring back.
        Drop(messages, [start](const Message& message) { return message.createdAt < start && !message.IsUnsent(); });
    } else if (isFirst && !joins && !isLast) {
        // Reading begins at the topic's start and the end is far off. Unsent messages are put
        // aside until the pages get there; the others will come with the pages.
        window.later = messages.Unsent();
        window.reachesEnd = false;
        Drop(messages, [](const Message&) { return true; });
    }
    for (const Message& message : page)
        File(messages, message);
    // The beginning of the topic is reached, so there is no older limit any more.
    if (sortType == SortType::Ascending ? isFirst : isLast)
        messages.SetWholeFrom({});
    else if (sortType == SortType::Descending && !page.empty() && !(isFirst && joins))
        messages.SetWholeFrom(page.front().id);
    window.isLoaded = true;
    window.reachesEnd = window.reachesEnd || isNewest || (sortType == SortType::Ascending && isLast);
    if (sortType == SortType::Ascending && !page.empty()) {
        window.lastOfPage = page.back().id;
        window.wholeUntil = page.back().createdAt;
    }
    if (!window.reachesEnd)
        return;
    window.wholeUntil = std::numeric_limits<qint64>::max();
    // Those put aside can follow now. After a newest page, the ones older than its start stay out,
    // since they would stand before a gap. The exchange empties the store before the filing
    // begins.
    for (const MessageCell& message : std::exchange(window.later, {})) {
        if (message->Value().createdAt >= start || message->Value().IsUnsent())
            messages.File(message);
    }
}

/// One that the server has taken while its answer was lost may be there as unsent. One that is there may have been
/// deleted while the connection was lost.
void GlobalChatService::File(MessageList& messages, const Message& message)
{
    // For a message that is held already, only a deletion is taken over. message must have an id
    // here.
    if (const MessageCell held = messages.Find(*message.id)) {
        if (message.status == MessageStatus::Deleted && held->Value().status != MessageStatus::Deleted)
            SetDeleted(held);
        return;
    }
    const auto own = std::find_if(messages.begin(), messages.end(), [&message](const MessageCell& held) {
        const Message& other = held->Value();
        return other.IsUnsent() && other.createdAt == message.createdAt && other.senderId == message.senderId &&
               other.data.body == message.data.body;
    });
    // An unsent twin with the same time, sender and text is confirmed with the id, not filed a
    // second time. The cell is passed as a copy of the pointer, which stays valid whatever happens
    // to the list.
    if (own == messages.end())
        messages.File(message);
    else
        sending_.Confirm(MessageCell(*own), *message.id);
}

// Looks among the messages put aside too. Without an id the answer is false, so one that is not
// sent yet never counts as held.
bool GlobalChatService::Holds(const GlobalConversation& topic, const std::optional<MessageId>& id)
{
    const std::vector<MessageCell>& later = WindowOf(topic.id)->later;
    return id && (topic.messages->Find(*id) || std::any_of(later.begin(), later.end(), [&id](const MessageCell& held) {
                      return held->Value().id == id;
                  }));
}

bool GlobalChatService::Add(const GlobalConversation& topic, const MessageCell& message)
{
    if (Holds(topic, message->Value().id))
        return false;
    Window& window = *WindowOf(topic.id);
    // While the end is not loaded, a new message in the list would seem to follow directly on the
    // last page, so it waits in later.
    if (window.reachesEnd)
        return topic.messages->File(message);
    window.later.push_back(message);
    return true;
}

void GlobalChatService::MissMessages()
{
    pagesWord_.OnChange();
    for (const GlobalConversationCell& topic : conversations_) {
        Window& window = *WindowOf(topic->Value().id);
        if (!window.isLoaded || !window.reachesEnd)
            continue;  // the pages that are yet to come will miss nothing
        // The messages stay on show, but the next page has to prove that it joins them. wholeUntil
        // ends at the last one from somebody else: after 100 and 200 from others and an own one at
        // 300, it is 200. With none from others it stays 0 and nothing can join.
        window.isLoaded = false;
        window.wholeUntil = 0;
        for (const MessageCell& message : *topic->Value().messages) {
            // Of the player's own messages he would know without a connection too.
            if (message->Value().senderId != user_->CurrentUserId())
                window.wholeUntil = message->Value().createdAt;
        }
    }
}

// ---- messages

Base::Task<> GlobalChatService::SendTextMessage(ConversationId id, QString text)
{
    const GlobalConversationCell topic = GetConversationById(id);
    const std::shared_ptr<MessageList> messages = topic ? topic->Value().messages : nullptr;
    Message written = sending_.Write(messages.get(), id, user_->CurrentUserId(), text);
    // Keeps an answer behind the opening if the clock runs behind: with an opening of 1000 and a
    // clock at 900, the message gets 1001.
    if (topic && topic->Value().firstMsg)  // the list may not hold it yet
        written.createdAt = std::max(written.createdAt, topic->Value().firstMsg->createdAt + 1);
    const MessageCell message = CellOf(written);
    if (topic) {
        Add(topic->Value(), message);
        messages->File(message);  // the player sees his own words wherever he is reading
    }
    // The message is sent even if its topic is not held; it then has no list to appear in.
    const Base::Milliseconds resendTime(config_->Social().chat.publicChat.timestampTolerance);
    co_await sending_.Send(message, resendTime);
}

// The cell is taken by value and so lives until the sending is over.
Base::Task<> GlobalChatService::ResendTextMessage(MessageCell message) { co_await sending_.Resend(message); }

// Called by sending_ for each attempt. The message in the list gets its id later, so Holds is true
// here only if the server's own announcement came before the answer, and that one was counted
// then.
Base::Task<MessageId> GlobalChatService::Deliver(Message message)
{
    const MessageId id =
        co_await repository_->SendMessage(message.conversationId, message.data, message.createdAt, message.type);
    subscribedConversations_.insert(message.conversationId);
    const GlobalConversationCell topic = GetConversationById(message.conversationId);
    if (topic && !Holds(topic->Value(), id))  // else the server has told of it first
        Count(topic, message);
    co_return id;
}

void GlobalChatService::OnMessageReceived(const Message& message)
{
    // Counted before any return, even for an unknown topic, because GetConversations compares this
    // number across its request.
    ++said_;
    if (nextCount_)
        CountLater();
    const GlobalConversationCell topic = GetConversationById(message.conversationId);
    if (!topic)
        return;
    const bool isOwn = message.senderId == user_->CurrentUserId();
    const bool isText = message.type == MessageType::Text;
    if (isOwn)
        subscribedConversations_.insert(message.conversationId);  // from wherever he has written
    // An own text may be one that still waits for its answer in the list; it is then recognised
    // there and not added again.
    const bool hasArrived = isOwn && isText && sending_.Recognise(*topic->Value().messages, message);
    if (!hasArrived && !Add(topic->Value(), CellOf(message))) {
        if (!isOwn)  // it came with a page, and is not counted yet
            CountLater();
        return;
    }
    // A message that is not text tells of a kick. It joins the messages but does not raise the
    // topic's count.
    if (isText)
        Count(topic, message);
    else
        AddKicked(topic, message.data.kickedUserId);
}

// The numbers go up at once even when the topics are to be loaded again; that load corrects a
// message counted twice. Own messages, and those in topics the player has no part in, raise
// messagesCount but not unread.
void GlobalChatService::Count(const GlobalConversationCell& topic, const Message& message)
{
    if (message.createdAt <= listedAt_)
        CountLater();  // it is late: the topics may count it already
    const bool isNews =
        message.senderId != user_->CurrentUserId() && IsSubscribedToConversation(message.conversationId);
    Update(topic, [isNews](GlobalConversation& value) {
        ++value.messagesCount;
        value.unread += isNews ? 1 : 0;
    });
}

void GlobalChatService::SendMessageRead(const ConversationId& id)
{
    const GlobalConversationCell topic = GetConversationById(id);
    // While a recount is pending, the unread number may be too low, so the mark is sent even if it
    // says 0.
    const bool isCounted = !nextCount_;
    if (!topic || (isCounted && !topic->Value().HasUnreadMessages()))
        return;
    Update(topic, [](GlobalConversation& value) { value.unread = 0; });
    // The count at this moment is what UnreadOf later subtracts from the server's number.
    readMessages_[id] = topic->Value().messagesCount;
    repository_->SendMessageRead(id);
}

Base::Task<> GlobalChatService::DeleteMessage(MessageId messageId, ConversationId id)
{
    const GlobalConversationCell topic = GetConversationById(id);
    if (!topic)
        co_return;
    const std::optional<Message> opening = topic->Value().firstMsg;
    // A topic does not outlive its opening: deleting that message deletes the whole topic.
    if (opening && opening->id == messageId) {
        co_await DeleteConversation(id);
        co_return;
    }
    co_await repository_->DeleteMessage(messageId);
    // Applied without waiting for the announcement. When that comes, it sets the same status again
    // and changes nothing more.
    OnMessageDeleted(id, messageId);
}

void GlobalChatService::OnMessageDeleted(const ConversationId& id, const MessageId& messageId)
{
    topicsWord_.OnChange();
    const GlobalConversationCell topic = GetConversationById(id);
    if (!topic)
        return;
    if (const MessageCell message = topic->Value().messages->Find(messageId))
        SetDeleted(message);
    // firstMsg is a copy apart from the message in the list, so it has to be marked separately.
    if (const auto& opening = topic->Value().firstMsg; opening && opening->id == messageId)
        Update(topic, [](GlobalConversation& value) { value.firstMsg->status = MessageStatus::Deleted; });
}

Base::Task<> GlobalChatService::ReportMessage(MessageId messageId, UserId targetUserId)
{
    return repository_->ReportMessage(messageId, targetUserId);
}

}  // namespace Norvane::Application::Chat
