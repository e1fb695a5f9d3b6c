/*
 * Declares the friends' repository, whose callers can watch the short cards through Friends or
 * fetch the full entries with GetFriendsList. Fetching also refreshes what the watchers see. Other
 * repositories report through OnBlockedUser and OnNoFriend that someone is no longer a friend, and
 * these change the list in memory alone.
 */
#pragma once

#include "application/utils/LastWord.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Social {

class FriendsRepository : public Domain::Social::Friends::IFriendsRepository, public Base::Owner {
public:
    FriendsRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                      std::shared_ptr<Domain::Notifications::INotificationsRepository> notificationsRepository,
                      std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                      std::shared_ptr<Base::Clock> clock);

    Base::Observable<std::vector<SimpleProfile>> Friends() const override { return friends_; }
    Base::Task<std::vector<Domain::Social::Models::FriendProfileModel>> GetFriendsList() override;
    Base::Task<> InviteFriend(QString recipientUserId) override;
    Base::Task<> Unfriend(SimpleProfile friendCard) override;
    Base::Task<> AcceptFriendRequest(SimpleProfile sender) override;
    Base::Task<> RejectFriendRequest(QString senderUserId) override;
    // BlockListRepository calls this after the server has accepted the block, so no request is
    // made here.
    void OnBlockedUser(const QString& userId) override { Remove(userId); }
    void OnNoFriend(const QString& userId) override { Remove(userId); }

private:
    // Fetches like GetFriendsList but drops the result, which gives Renew the plain task it passes
    // on.
    Base::Task<> Load();
    void Renew();
    /// When no answer comes, the server may have done it all the same.
    Base::Task<> Carried(Base::Task<> command);
    void Add(const SimpleProfile& newFriend);
    void Remove(const QString& userId);

    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    Base::BehaviorSubject<std::vector<SimpleProfile>> friends_;
    Utils::LastWord lastWord_;
    // Set by the first answer and never reset; it lets Renew tell an empty list from one not
    // fetched yet.
    bool isLoaded_ = false;
};

}  // namespace Norvane::Application::Social
