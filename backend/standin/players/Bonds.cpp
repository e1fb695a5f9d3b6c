#include "standin/players/Bonds.h"

#include "standin/players/Kept.h"

#include <algorithm>

namespace Norvane::Standin {

using Domain::Profile::FriendInfo;
using Domain::Profile::FriendRequestStatus;

namespace {

using Friends = Base::OrderedMap<QString, FriendInfo>;
using Blocked = std::vector<Blocking>;

Kept<Friends> FriendsIn(Accounts& accounts) { return {accounts, QStringLiteral("friends")}; }
Kept<Blocked> BlockedIn(Accounts& accounts) { return {accounts, QStringLiteral("blocked")}; }

}  // namespace

FriendInfo Bonds::Between(const Account& one, const QString& otherId) const
{
    return FriendsIn(accounts_).Of(one).Get(otherId);
}

void Bonds::Set(Account& one, Account& other, const FriendInfo& info) const
{
    for (const auto& [account, otherId] : {std::pair(&one, other.id), std::pair(&other, one.id)}) {
        Friends friends = FriendsIn(accounts_).Of(*account);
        std::erase_if(friends, [&id = otherId](const auto& entry) { return entry.first == id; });
        if (info.state != FriendRequestStatus::NotExists)
            friends[otherId] = info;
        FriendsIn(accounts_).Keep(*account, friends);
    }
}

std::vector<QString> Bonds::With(const Account& account, FriendRequestStatus state) const
{
    std::vector<QString> ids;
    for (const auto& [id, info] : FriendsIn(accounts_).Of(account)) {
        if (info.state == state)
            ids.insert(ids.begin(), id);
    }
    return ids;
}

std::vector<Blocking> Bonds::BlockedBy(const Account& account) const { return BlockedIn(accounts_).Of(account); }

bool Bonds::HasBlocked(const Account& one, const QString& otherId) const
{
    const Blocked blocked = BlockedBy(one);
    return std::any_of(blocked.begin(), blocked.end(), [&otherId](const auto& entry) { return entry.userId == otherId; });
}

void Bonds::Block(Account& one, Account& other, qint64 nowSeconds) const
{
    Unblock(one, other.id);
    Blocked blocked = BlockedBy(one);
    blocked.push_back({other.id, nowSeconds});
    BlockedIn(accounts_).Keep(one, blocked);
    Set(one, other, {});
}

void Bonds::Unblock(Account& one, const QString& otherId) const
{
    Blocked blocked = BlockedBy(one);
    std::erase_if(blocked, [&otherId](const Blocking& entry) { return entry.userId == otherId; });
    BlockedIn(accounts_).Keep(one, blocked);
}

}  // namespace Norvane::Standin
