/*
 * Builds the table's picture of the current user from the latest profile known.
 */
#include "screens/match/LocalPlayer.h"

#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::Games::Match {

Domain::GameSetup::Player::Profile LocalPlayer(const Domain::Users::ICurrentUserDataRepository& user,
                                               const Domain::Utils::VipUtil& vipUtil)
{
    // With no profile yet, a default one stands in, so the caller still gets a value.
    const auto me = user.Profile().Latest().value_or(Domain::Profile::ProfileModel());
    return {me.id, me.username.currentUsername, me.level, me.avatar, vipUtil.IsVip(me.vip)};
}

}  // namespace Norvane::Games::Match
