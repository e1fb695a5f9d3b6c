#include "screens/match/DuelMatchmakingAnimation.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "screens/match/ElapsedTime.h"
#include "ui/audio/AudioService.h"

namespace Norvane::Games::Match {

void DuelMatchmakingAnimation::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    audio_ = scope.Resolve<UI::Audio::AudioService>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
}

void DuelMatchmakingAnimation::PlayWaitingForPlayer(bool iAmHost)
{
    const auto data = home_->data.value_or(Domain::PersistentData::HomePersistentRepository::MatchmakingData());
    const bool isKnown = data.gameMode == u"draw" || data.gameMode == u"all_fives";
    SetGameMode(localization_->GetLocalizedTextByKey(isKnown ? data.gameMode.toUpper() : QStringLiteral("BLOCK")));
    SetGamePoints(localization_->GetLocalizedTextByKey(QStringLiteral("POINTS"),
                                                       {localization_->GetLocalizedAmount(data.gamePoints)}));
    SetReward(localization_->GetLocalizedAmount(data.reward));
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
    timer_.Dispose();
    audio_->PlayEffect(QStringLiteral("matchmaking_swordsHit"));
    SetCancelButtonEnable(false);
    SetPhase(QStringLiteral("started"));
}

}  // namespace Norvane::Games::Match

#include "moc_DuelMatchmakingAnimation.cpp"
