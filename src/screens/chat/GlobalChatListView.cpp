/*
 * Shows the topics of the global chat as sorted rows, lets the player switch channel and keeps
 * trying until the channel's topics have been loaded. Load drives the chat service and raises
 * isKnown_ when it succeeds; the rows are then rebuilt by ShowTopics, which reads the service's
 * collection afresh each time. Changes to a topic, a removal or newly learnt player cards merely
 * ask for a polish, and that ends in ShowTopics too. load_ numbers the loads, so that one
 * overtaken by a change of channel stops.
 */
#include "screens/chat/GlobalChatListView.h"

#include "base/injection/Scope.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/users/IUsersDataRepository.h"
#include "screens/chat/MessageText.h"
#include "ui/widgets/list/Assign.h"

#include <algorithm>

namespace Norvane::UI::Chat {

using namespace Domain::Chat;
using namespace Domain::Services::NotificationService;

namespace {

constexpr Base::Milliseconds untilNextTry{5000};

}  // namespace

void GlobalChatListView::Construct(Base::Scope& scope)
{
    chat_ = scope.Resolve<IGlobalChatService>();
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    chats_ = scope.Resolve<Domain::PersistentData::ChatsPersistentRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    clock_ = scope.Resolve<Base::Clock>();
    cards_ = scope.Instantiate<PlayerCards>();
    Own(cards_->Changed().SafeSubscribe([this] { polish(); }));
    connect(addNewTopicButton(), &Widgets::ButtonExtVipRequired::click, this,
            &GlobalChatListView::NavigateToCreatingGlobalChat);
    Own(Base::CombineLatest(user_->Permissions(), user_->Profile()).SafeSubscribe([this](const auto& latest) {
        ShowWhoMayCreate(std::get<0>(latest), std::get<1>(latest).level);
    }));
    Own(channelDropdownMenu()->OnOptionChange().SafeSubscribe(
        [this](const QString& channel) { ChangeChannel(channel); }));
    for (const GlobalConversationCell& topic : chat_->Conversations())
        Follow(topic);
    Own(chat_->Conversations().ObserveAdd().SafeSubscribe([this](const auto& added) { Follow(added.value); }));
    Own(chat_->Conversations().ObserveRemove().SafeSubscribe([this](const auto& removed) {
        following_.erase(removed.value->Value().id);
        polish();
    }));
    Load().Forget();  // chooses the channel at once
    ShowChannel();
}

// ---- who may open a topic

void GlobalChatListView::ShowWhoMayCreate(const Domain::Profile::Permissions& permissions, int level)
{
    const auto& create = permissions.globalChat.actions.create;
    const auto& membership = create.requirements.membership;
    SetMayCreate(create.enabled);
    SetNeedsVipToCreate(
        std::any_of(membership.begin(), membership.end(), [](const auto& needed) { return needed.id == u"vip"; }));
    SetLevelToCreate(create.requirements.level.value_or(0));
    // With 10 required and level 5 this is true; with no requirement levelToCreate is 0, and
    // nobody of level 0 or more lacks it.
    SetLacksLevelToCreate(level < levelToCreate());
    addNewTopicButton()->Init(levelToCreate());
}

void GlobalChatListView::NavigateToCreatingGlobalChat() { navigator_->GoToGlobalChat({}).Forget(); }

// ---- the channel

void GlobalChatListView::ShowChannel()
{
    Widgets::DropdownMenu::Options languages;
    for (const QString& channel : config_->Social().chat.publicChat.channels)
        languages[channel] = localization_->GetLocalizedLanguageName(channel);
    channelDropdownMenu()->Init(localization_->GetLocalizedLanguageName(chats_->Data().Channel.Value()), languages);
    channelDropdownMenu()->ShowSelectedOption({});  // so that each can be chosen, and one that has failed once more
}

void GlobalChatListView::ChangeChannel(const QString& channel)
{
    // Choosing the current channel again does something only while its topics aren't known: it
    // starts a new load at once instead of waiting out the pause between tries.
    if (isKnown_ && channel == chats_->Data().Channel.Value())
        return;
    chats_->Data().Channel = channel;
    // Has to be false before Load, whose loop wouldn't run otherwise.
    isKnown_ = false;
    ShowChannel();
    Load().Forget();
}

Base::Task<> GlobalChatListView::Load()
{
    // Makes every earlier Load out of date. If load 1 is waiting when a change of channel starts
    // load 2, load 1 finds 1 != 2 on resuming and returns without touching isKnown_ or the rows.
    const int load = ++load_;
    const QString channel = chats_->Data().Channel.Value();
    const auto isOfChannel = [&channel](const GlobalConversationCell& topic) {
        return topic->Value().channel == channel;
    };
    // What is there already can be read while the rest comes.
    if (std::none_of(chat_->Conversations().begin(), chat_->Conversations().end(), isOfChannel))
        SetIsLoading(true);
    for (bool hasSaidSo = false; load == load_ && !isKnown_;) {
        const bool isThere = co_await LoadTopics();
        if (load != load_)
            co_return;
        isKnown_ = isThere;
        ShowChannel();  // the first load may have chosen it
        ShowTopics();
        // A list that showed itself as loading starts from its beginning; one that could be read
        // meanwhile keeps its place. This must be asked before the flag is cleared below.
        if (isLoading())
            scroller()->BeginAt(0);
        SetIsLoading(false);
        if (isKnown_)
            co_return;
        // One toast for each load, however often it has to try again.
        if (!std::exchange(hasSaidSo, true))
            notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        // A channel chosen during the pause changes load_, and the loop's condition then ends this
        // load.
        co_await clock_->Delay(untilNextTry);
    }
}

Base::Task<bool> GlobalChatListView::LoadTopics()
{
    bool isThere = true;
    try {
        co_await chat_->GetConversations();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the topics cannot be had: ") + error.Message());
        isThere = false;
    }
    // Awaited after a failure as well, so that owners of topics already present are asked for
    // before the rows are built.
    co_await LearnOwners();
    co_return isThere;
}

// ---- the topics

void GlobalChatListView::Follow(const GlobalConversationCell& topic)
{
    following_[topic->Value().id] = topic->SafeSubscribe([this] { polish(); });
}

void GlobalChatListView::ShowTopics()
{
    std::vector<GlobalChatTopic> topics;
    for (const GlobalConversationCell& topic : chat_->Conversations())
        topics.push_back(Describe(topic->Value()));
    // Pinned topics come before the rest, and within each group the newer createdAt comes first:
    // pinned from 3, pinned from 1, then unpinned from 9 and 5.
    std::stable_sort(topics.begin(), topics.end(), [](const GlobalChatTopic& one, const GlobalChatTopic& other) {
        return one.isPinned != other.isPinned ? one.isPinned : one.createdAt > other.createdAt;
    });
    // Rows are matched by id alone, so a topic whose likes or text have changed still counts as
    // the same row.
    Widgets::Assign(rows_, topics,
                    [](const auto& one, const auto& other) { return one.conversationId == other.conversationId; });
    // An empty list after a failed load proves nothing, so isEmpty waits for isKnown_.
    SetIsEmpty(isKnown_ && topics.empty());
    LearnOwners().Forget();
}

GlobalChatTopic GlobalChatListView::Describe(const GlobalConversation& topic) const
{
    GlobalChatTopic row;
    row.conversationId = topic.id.ToString();
    row.ownerId = topic.ownerId;
    row.owner = cards_->Of(topic.ownerId);
    row.isPinned = topic.IsSticky();
    row.isMine = topic.ownerId == user_->UserId();
    row.createdAt = topic.createdAt;
    if (topic.firstMsg) {
        row.isFromHouse = topic.firstMsg->isAdmin;
        row.text = TextOf(*topic.firstMsg, *localization_);
    }
    row.likes = topic.likes;
    const std::vector<QString>& liked = chats_->Data().LikedConversations.Value();
    row.isLiked = std::find(liked.begin(), liked.end(), row.conversationId) != liked.end();
    row.messagesCount = topic.messagesCount;
    row.unread = topic.unread;
    return row;
}

Base::Task<> GlobalChatListView::LearnOwners()
{
    std::vector<QString> owners;
    for (const GlobalConversationCell& topic : chat_->Conversations()) {
        const auto& opening = topic->Value().firstMsg;
        // Owners of topics opened by an admin are left out. Where the opening message is absent,
        // the owner is still asked for.
        if (!opening || !opening->isAdmin)
            owners.push_back(topic->Value().ownerId);
    }
    return cards_->Learn(owners);
}

}  // namespace Norvane::UI::Chat

#include "moc_GlobalChatListView.cpp"
