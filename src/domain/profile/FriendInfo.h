#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Profile {

enum class FriendRequestStatus { Pending, Accepted, Rejected, NotExists };
NORVANE_ENUM(FriendRequestStatus, {FriendRequestStatus::Pending, "Pending", "pending"},
             {FriendRequestStatus::Accepted, "Accepted", "accepted"},
             {FriendRequestStatus::Rejected, "Rejected", "rejected"},
             {FriendRequestStatus::NotExists, "NotExists", "notExists"})

/// How the signed-in player and another stand to each other.
struct FriendInfo {
    QString senderId;  ///< who has sent the request
    FriendRequestStatus state = FriendRequestStatus::NotExists;
    bool operator==(const FriendInfo&) const = default;
    NORVANE_RECORD(FriendInfo, senderId, state)
};

}  // namespace Norvane::Domain::Profile
