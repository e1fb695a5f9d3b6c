#pragma once

#include "domain/profile/FriendInfo.h"
#include "standin/players/Accounts.h"

namespace Norvane::Standin {

struct Blocking {
    QString userId;
    qint64 blockedOn = 0;  ///< Unix seconds
    NORVANE_RECORD(Blocking, userId, blockedOn)
};

/// How players stand to each other: friends, requests, and whom they do not want to meet.
class Bonds {
public:
    explicit Bonds(Accounts& accounts) : accounts_(accounts) {}

    Domain::Profile::FriendInfo Between(const Account& one, const QString& otherId) const;
    void Set(Account& one, Account& other, const Domain::Profile::FriendInfo& info) const;
    /// Everybody with whom the player has that bond, the newest first.
    std::vector<QString> With(const Account& account, Domain::Profile::FriendRequestStatus state) const;

    std::vector<Blocking> BlockedBy(const Account& account) const;
    bool HasBlocked(const Account& one, const QString& otherId) const;
    void Block(Account& one, Account& other, qint64 nowSeconds) const;
    void Unblock(Account& one, const QString& otherId) const;

private:
    Accounts& accounts_;
};

}  // namespace Norvane::Standin
