/*
 * Keeps the player's block list as the server gave it and carries out blocking and unblocking.
 * Load fetches the list, turns the records into entities and publishes them through blocked_. Both
 * commands go to the server first and touch local state after it has agreed, beginning with
 * lastWord_.OnChange(). A command that throws thus leaves the friends and the cached users as they
 * were.
 */
#include "application/social/BlockListRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/reactive/After.h"
#include "domain/profile/SimpleProfileDto.h"

namespace Norvane::Application::Social {

using Domain::Social::BlockList::BlockedUser;

namespace {

const QString endPoint = QStringLiteral("/users/actions/block");

struct BlockedUserDto {
    Domain::Profile::SimpleProfileDto profile;
    qint64 blockedOn = 0;
    NORVANE_RECORD(BlockedUserDto, profile, blockedOn)
};

struct BlockedList {
    std::vector<BlockedUserDto> blocked;
    NORVANE_RECORD(BlockedList, blocked)
};

}  // namespace

BlockListRepository::BlockListRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                         std::shared_ptr<Domain::Social::Friends::IFriendsRepository> friendsRepository,
                                         std::shared_ptr<Domain::Users::IUsersDataRepository> usersDataRepository,
                                         std::shared_ptr<Base::Clock> clock)
    : repository_(std::move(repository)),
      friendsRepository_(std::move(friendsRepository)),
      usersDataRepository_(std::move(usersDataRepository)),
      lastWord_(std::move(clock))
{
}

Base::Observable<std::vector<BlockedUser>> BlockListRepository::GetBlockList(bool forceUpdate)
{
    // The list in memory is enough once a load has succeeded, unless the caller forces a new one.
    return isLoaded_ && !forceUpdate ? blocked_.AsObservable() : Base::After(Load(), blocked_.AsObservable());
}

Base::Task<> BlockListRepository::Load()
{
    const auto list = co_await lastWord_.Ask([this] { return repository_->Get<BlockedList>(endPoint); });
    // Reached after an answer has come; a failed first request leaves the flag false, and the next
    // call loads again.
    isLoaded_ = true;
    std::vector<BlockedUser> blocked;
    for (const auto& [profile, blockedOn] : list.blocked)
        blocked.push_back({profile.ToEntity(), blockedOn});
    blocked_.OnNext(blocked);
}

Base::Task<> BlockListRepository::BlockUser(QString userId)
{
    const BestHttp::BestHttpRepository::Fields fields{{QStringLiteral("userId"), userId}};
    co_await repository_->Post(endPoint, {}, fields);
    lastWord_.OnChange();
    // A blocked user cannot stay a friend: FriendsRepository takes him off its list without a
    // request of its own.
    friendsRepository_->OnBlockedUser(userId);
    usersDataRepository_->ForgetUser(userId);
}

Base::Task<> BlockListRepository::UnblockUser(QString userId)
{
    // The user is taken out of the list in memory below. Without a load, that would publish a list
    // the server never gave.
    if (!isLoaded_)
        co_await Load();
    // The id is escaped because it becomes part of the query.
    co_await repository_->Delete(endPoint + QStringLiteral("?userId=") + BestHttp::Escape(userId));
    lastWord_.OnChange();
    usersDataRepository_->ForgetUser(userId);
    std::vector<BlockedUser> blocked = blocked_.Value();
    std::erase_if(blocked, [&userId](const BlockedUser& user) { return user.profile.id == userId; });
    blocked_.OnNext(blocked);
}

}  // namespace Norvane::Application::Social
