#pragma once

#include "base/reactive/Observable.h"
#include "domain/gamesetup/player/SimpleProfile.h"

namespace Norvane::Domain::Social::BlockList {

struct BlockedUser {
    GameSetup::Player::SimpleProfile profile;
    qint64 blockedOn = 0;
};

/// Whom the player does not want to meet.
class IBlockListRepository {
public:
    virtual ~IBlockListRepository() = default;
    /// The list, then after every change. The first call loads it, and so does each that is forced.
    virtual Base::Observable<std::vector<BlockedUser>> GetBlockList(bool forceUpdate) = 0;
    /// The list shows him when it is loaded again.
    virtual Base::Task<> BlockUser(QString userId) = 0;
    virtual Base::Task<> UnblockUser(QString userId) = 0;
};

}  // namespace Norvane::Domain::Social::BlockList
