/*
 * Turns a watched film or a payment in skippies into a claim that is handed to the base class and
 * sent later through the runner. Two flags carry a player's leaving during the film over to the
 * moment when it has ended.
 */
#include "domain/bonuses/VideoBonusPrize.h"

namespace Norvane::Domain::Bonuses {

Base::Task<bool> VideoBonusPrize::EarnByFilm()
{
    isAlone_ = false;
    isWatching_ = true;
    const Base::Finally end(*this, [this] { isWatching_ = false; });
    const bool isWatched = co_await watch_->Execute();
    if (isWatched)
        Earn({false});
    co_return isWatched;
}

void VideoBonusPrize::Earn(ClaimVideoBonusCommand command)
{
    const auto bonus = bonus_->GetVideoBonus().Latest();
    SetClaim([this, command] { return Send(command); }, bonus ? bonus->resetAt : 0);
    // The exchange clears the flag, so a later prize is shown again.
    if (std::exchange(isAlone_, false))
        ClaimUnseen();
}

Base::Task<> VideoBonusPrize::Send(ClaimVideoBonusCommand command)
{
    isBeingClaimed_ = true;
    const Base::Finally end(*this, [this] { isBeingClaimed_ = false; });
    const auto claim = runner_->Run(claim_, command);
    co_await claim;
}

void VideoBonusPrize::TurnAway()
{
    // During the film there is no new claim yet, so Earn has to make up for it afterwards.
    isAlone_ = isWatching_;
    ClaimUnseen();
}

}  // namespace Norvane::Domain::Bonuses
