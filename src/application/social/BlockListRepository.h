/*
 * Declares the block list's repository, which shares one published list among its callers.
 * blocked_ holds the list last known and isLoaded_ tells whether the server has supplied it.
 * Blocking also reaches into the friends and the cached users, hence the two other repositories.
 */
#pragma once

#include "application/utils/LastWord.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/social/blocklist/IBlockListRepository.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "domain/users/IUsersDataRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Social {

class BlockListRepository : public Domain::Social::BlockList::IBlockListRepository, public Base::Owner {
public:
    using BlockedUser = Domain::Social::BlockList::BlockedUser;

    BlockListRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                        std::shared_ptr<Domain::Social::Friends::IFriendsRepository> friendsRepository,
                        std::shared_ptr<Domain::Users::IUsersDataRepository> usersDataRepository,
                        std::shared_ptr<Base::Clock> clock);

    Base::Observable<std::vector<BlockedUser>> GetBlockList(bool forceUpdate) override;
    // Ids are taken by value because a coroutine goes on after its caller's expression has ended,
    // when a reference could dangle.
    Base::Task<> BlockUser(QString userId) override;
    Base::Task<> UnblockUser(QString userId) override;

private:
    Base::Task<> Load();

    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::Social::Friends::IFriendsRepository> friendsRepository_;
    std::shared_ptr<Domain::Users::IUsersDataRepository> usersDataRepository_;
    Base::BehaviorSubject<std::vector<BlockedUser>> blocked_;
    Utils::LastWord lastWord_;
    // Nothing sets it back to false, so a later fetch from GetBlockList needs forceUpdate.
    bool isLoaded_ = false;
};

}  // namespace Norvane::Application::Social
