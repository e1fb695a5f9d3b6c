/*
 * Picks the slot for one game mode's statistics by reference, so the caller can fill it when it is
 * empty.
 */
#include "standin/players/Account.h"

#include "base/json/EnumUtils.h"
#include "domain/gamesettings/GameModeEnum.h"

namespace Norvane::Standin {

std::optional<Domain::Profile::StatsGame>& Account::StatsIn(const QString& mode)
{
    using Domain::GameSettings::GameModeEnum;
    auto& byMode = stats.games.pellworth.statsByMode;
    if (mode == Base::EnumUtils::EnumToString(GameModeEnum::Block))
        return byMode.block;
    // Any other name, even an unknown one, ends at draw.
    return mode == Base::EnumUtils::EnumToString(GameModeEnum::AllFives) ? byMode.all_fives : byMode.draw;
}

}  // namespace Norvane::Standin
