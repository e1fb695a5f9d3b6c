/*
 * Keeps the list of friends in step with the server. GetFriendsList fetches and publishes it;
 * after that, accepted requests and removals are worked into the list in memory by Add and Remove
 * without another fetch. Both report the change to lastWord_, through which the list is also
 * requested. When a connection breaks during a command or the user is restored, Renew fetches the
 * list afresh if it has been loaded before.
 */
#include "application/social/FriendsRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/exceptions/ConnectionExceptions.h"

#include <algorithm>

namespace Norvane::Application::Social {

using Domain::GameSetup::Player::SimpleProfile;
using Domain::Social::Models::FriendProfileModel;

namespace {

struct FriendsList {
    std::vector<FriendProfileModel> friends;
    NORVANE_RECORD(FriendsList, friends)
};

// The action brings its own slash: "invite/" and id 42 give "/social/friends/inGame/invite/42". An
// empty action addresses the friend himself, as Unfriend needs.
QString PathOf(const char* action, const QString& userId)
{
    return QStringLiteral("/social/friends/inGame/") + QLatin1String(action) + BestHttp::Escape(userId);
}

auto Is(const QString& userId)
{
    // The id is copied into the predicate, so it does not depend on the caller's string.
    return [userId](const SimpleProfile& card) { return card.id == userId; };
}

}  // namespace

FriendsRepository::FriendsRepository(
    std::shared_ptr<BestHttp::BestHttpRepository> repository,
    std::shared_ptr<Domain::Notifications::INotificationsRepository> notificationsRepository,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user, std::shared_ptr<Base::Clock> clock)
    : repository_(std::move(repository)), lastWord_(std::move(clock))
{
    Own(notificationsRepository->FriendRequestAccepted().SafeSubscribe(
        [this](const SimpleProfile& sender) { Add(sender); }));
    Own(user->OnRestored().SafeSubscribe([this] { Renew(); }));
}

Base::Task<std::vector<FriendProfileModel>> FriendsRepository::GetFriendsList()
{
    const auto list = co_await lastWord_.Ask(
        [this] { return repository_->Get<FriendsList>(QStringLiteral("/social/friends/inGame/list")); });
    isLoaded_ = true;
    std::vector<SimpleProfile> cards;
    for (const FriendProfileModel& entry : list.friends)
        cards.push_back(entry.ToSimpleProfile());
    // Subscribers get the short cards, while the caller gets the full entries from the same
    // answer.
    friends_.OnNext(cards);
    co_return list.friends;
}

Base::Task<> FriendsRepository::Load() { co_await GetFriendsList(); }

void FriendsRepository::Renew()
{
    lastWord_.OnChange();
    // A list nobody has asked for yet is not fetched; the first GetFriendsList will bring it.
    if (isLoaded_)
        lastWord_.Renew([this] { return Load(); }).Forget();
}

Base::Task<> FriendsRepository::Carried(Base::Task<> command)
{
    try {
        co_await command;
    } catch (const Base::ConnectionException&) {
        Renew();
        throw;
    }
}

Base::Task<> FriendsRepository::InviteFriend(QString recipientUserId)
{
    // An invitation does not change the list yet, so it needs neither Carried nor a local step.
    return repository_->Post(PathOf("invite/", recipientUserId));
}

Base::Task<> FriendsRepository::Unfriend(SimpleProfile friendCard)
{
    co_await Carried(repository_->Delete(PathOf("", friendCard.id)));
    Remove(friendCard.id);
}

Base::Task<> FriendsRepository::AcceptFriendRequest(SimpleProfile sender)
{
    co_await Carried(repository_->Post(PathOf("invite/accept/", sender.id)));
    Add(sender);
}

Base::Task<> FriendsRepository::RejectFriendRequest(QString senderUserId)
{
    return repository_->Post(PathOf("invite/reject/", senderUserId));
}

void FriendsRepository::Add(const SimpleProfile& newFriend)
{
    // Reported even if the friend turns out to be listed already.
    lastWord_.OnChange();
    std::vector<SimpleProfile> friends = friends_.Value();
    // He keeps his place then, and subscribers hear nothing; a new friend goes to the front.
    if (std::any_of(friends.begin(), friends.end(), Is(newFriend.id)))
        return;
    friends.insert(friends.begin(), newFriend);
    friends_.OnNext(friends);
}

void FriendsRepository::Remove(const QString& userId)
{
    lastWord_.OnChange();
    std::vector<SimpleProfile> friends = friends_.Value();
    // Published only if someone was really removed, so blocking a stranger causes no update.
    if (std::erase_if(friends, Is(userId)) > 0)
        friends_.OnNext(friends);
}

}  // namespace Norvane::Application::Social
