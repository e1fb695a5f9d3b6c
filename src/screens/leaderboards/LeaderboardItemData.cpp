/*
 * Turns a ranking entry into a row ready for display, asking the scope for VIP status, number
 * format and the current user's id.
 */
#include "screens/leaderboards/LeaderboardItemData.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::UI::Leaderboards {

LeaderboardItemData LeaderboardItemData::Of(const Domain::Leaderboards::RankModel& rank, Base::Scope& scope)
{
    const auto& profile = rank.profile;
    const bool isVip = scope.Resolve<Domain::Utils::VipUtil>()->IsVip(profile.vip);
    // The values go in by position, in the order of the struct's fields. The score is already text
    // here, so a change of language needs new rows.
    return {{profile.id, profile.username.currentUsername, profile.level, profile.avatar, isVip},
            scope.Resolve<Domain::Localization::ILocalizationService>()->GetLocalizedAmount(rank.score),
            rank.position,
            profile.id == scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->UserId()};
}

}  // namespace Norvane::UI::Leaderboards
