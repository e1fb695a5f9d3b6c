#pragma once

#include "base/reactive/Disposable.h"
#include "ui/core/Widget.h"

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::Games::Match {

/// What two players see before their duel: what they play for, how long the other one takes, and that it begins.
class DuelMatchmakingAnimation : public UI::Widget {
    Q_OBJECT
    /// "waiting", "accepted" or "started"; empty while there is nothing to see.
    NORVANE_VALUE(QString, phase, SetPhase)
    NORVANE_VALUE(QString, gameMode, SetGameMode)
    NORVANE_VALUE(QString, gamePoints, SetGamePoints)
    NORVANE_VALUE(QString, reward, SetReward)
    NORVANE_VALUE(QString, timeSpent, SetTimeSpent)
    NORVANE_VALUE(bool, canCancel, SetCancelButtonEnable)
    /// Only who has opened the room may close it.
    NORVANE_VALUE(bool, isHost, SetIsHost)

public:
    using UI::Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// Also again, when the other one has been lost.
    void PlayWaitingForPlayer(bool iAmHost);
    void PlayPlayerAccepted();
    void PlayDoneAnimation();

private:
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    Base::Disposable timer_;
};

}  // namespace Norvane::Games::Match
