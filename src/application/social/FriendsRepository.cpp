#include "application/social/FriendsRepository.h"

#include "application/besthttp/BestHttpRepository.h"

#include <algorithm>

namespace Norvane::Application::Social {

using Domain::GameSetup::Player::SimpleProfile;
using Domain::Social::Models::FriendProfileModel;

namespace {

struct FriendsList {
    std::vector<FriendProfileModel> friends;
    NORVANE_RECORD(FriendsList, friends)
};

QString PathOf(const char* action, const QString& userId)
{
    return QStringLiteral("/social/friends/inGame/") + QLatin1String(action) + BestHttp::Escape(userId);
}

auto Is(const QString& userId)
{
    return [userId](const SimpleProfile& card) { return card.id == userId; };
}

}  // namespace

FriendsRepository::FriendsRepository(
    std::shared_ptr<BestHttp::BestHttpRepository> repository,
    std::shared_ptr<Domain::Notifications::INotificationsRepository> notificationsRepository)
    : repository_(std::move(repository))
{
    Own(notificationsRepository->FriendRequestAccepted().SafeSubscribe(
        [this](const SimpleProfile& sender) { Add(sender); }));
}

Base::Task<std::vector<FriendProfileModel>> FriendsRepository::GetFriendsList()
{
    FriendsList list;
    int known = -1;
    // A friend who has come or gone meanwhile may be missing in the answer, or still be there.
    while (std::exchange(known, changes_) != changes_)
        list = co_await repository_->Get<FriendsList>(QStringLiteral("/social/friends/inGame/list"));
    std::vector<SimpleProfile> cards;
    for (const FriendProfileModel& entry : list.friends)
        cards.push_back(entry.ToSimpleProfile());
    friends_.OnNext(cards);
    co_return list.friends;
}

Base::Task<> FriendsRepository::InviteFriend(QString recipientUserId)
{
    return repository_->Post(PathOf("invite/", recipientUserId));
}

Base::Task<> FriendsRepository::Unfriend(SimpleProfile friendCard)
{
    co_await repository_->Delete(PathOf("", friendCard.id));
    Remove(friendCard.id);
}

Base::Task<> FriendsRepository::AcceptFriendRequest(SimpleProfile sender)
{
    co_await repository_->Post(PathOf("invite/accept/", sender.id));
    Add(sender);
}

Base::Task<> FriendsRepository::RejectFriendRequest(QString senderUserId)
{
    return repository_->Post(PathOf("invite/reject/", senderUserId));
}

void FriendsRepository::Add(const SimpleProfile& newFriend)
{
    ++changes_;
    std::vector<SimpleProfile> friends = friends_.Value();
    if (std::any_of(friends.begin(), friends.end(), Is(newFriend.id)))
        return;
    friends.insert(friends.begin(), newFriend);
    friends_.OnNext(friends);
}

void FriendsRepository::Remove(const QString& userId)
{
    ++changes_;
    std::vector<SimpleProfile> friends = friends_.Value();
    if (std::erase_if(friends, Is(userId)) > 0)
        friends_.OnNext(friends);
}

}  // namespace Norvane::Application::Social
