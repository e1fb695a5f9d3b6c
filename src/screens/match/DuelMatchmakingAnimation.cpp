/*
 * Sets the values shown while a duel is being arranged. PlayWaitingForPlayer fills in the stakes
 * from the current match and starts the clock; the two later phases stop that clock and take the
 * cancel button away.
 */
#include "screens/match/DuelMatchmakingAnimation.h"

#include "base/injection/Scope.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/localization/ILocalizationService.h"
#include "screens/match/ElapsedTime.h"
#include "ui/audio/AudioService.h"

namespace Norvane::Games::Match {

void DuelMatchmakingAnimation::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    audio_ = scope.Resolve<UI::Audio::AudioService>();
    match_ = scope.Resolve<Domain::GameSettings::CurrentMatch>();
}

void DuelMatchmakingAnimation::PlayWaitingForPlayer(bool iAmHost)
{
    const auto& game = match_->room.game;
    // The mode becomes a text key: "draw" gives "DRAW", "all_fives" gives "ALL_FIVES", and
    // everything else, an empty mode included, falls back to "BLOCK".
    const bool isKnown = game.mode == u"draw" || game.mode == u"all_fives";
    SetGameMode(localization_->GetLocalizedTextByKey(isKnown ? game.mode.toUpper() : QStringLiteral("BLOCK")));
    SetGamePoints(localization_->GetLocalizedTextByKey(QStringLiteral("POINTS"),
                                                       {localization_->GetLocalizedAmount(game.gamePoints)}));
    SetReward(localization_->GetLocalizedAmount(match_->Reward()));
    SetIsHost(iAmHost);
    SetCancelButtonEnable(iAmHost);
    SetPhase(QStringLiteral("waiting"));
    timer_ = FollowElapsedTime(clock_, [this](const QString& time) { SetTimeSpent(time); });
}

void DuelMatchmakingAnimation::PlayPlayerAccepted()
{
    timer_.Dispose();
    SetCancelButtonEnable(false);
    SetPhase(QStringLiteral("accepted"));
}

void DuelMatchmakingAnimation::PlayDoneAnimation()
{
    // The timer is stopped here too, because a duel can go from waiting straight to started,
    // without PlayPlayerAccepted in between.
    timer_.Dispose();
    audio_->PlayEffect(QStringLiteral("matchmaking_swordsHit"));
    SetCancelButtonEnable(false);
    SetPhase(QStringLiteral("started"));
}

}  // namespace Norvane::Games::Match

#include "moc_DuelMatchmakingAnimation.cpp"
