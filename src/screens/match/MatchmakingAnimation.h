/*
 * Offers the values that a matchmaking screen binds to and the methods that move them from one
 * phase to the next. The owner of the widget calls a Play method for each stage of the search; the
 * widget itself decides nothing about the search and only keeps the clock and the average wait up
 * to date in between.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/matchmaking/PoolStatistics.h"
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
namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}
namespace Norvane::Domain::Tournaments {
class ITournamentsRepository;
}
namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::Games::Match {

/// What the player sees while a match is looked for: what will be played, how long it takes, and how it ends.
class MatchmakingAnimation : public UI::Widget {
    Q_OBJECT
    /// "search", "found" or "timeout".
    NORVANE_VALUE(QString, phase, SetPhase)
    NORVANE_VALUE(bool, isTournament, SetIsTournament)
    /// Empty when the server names it in other languages only.
    NORVANE_VALUE(QString, tournamentTitle, SetTournamentTitle)
    NORVANE_VALUE(QString, kind, SetKind)
    NORVANE_VALUE(QString, gameMode, SetGameMode)
    NORVANE_VALUE(QString, gamePoints, SetGamePoints)
    NORVANE_VALUE(QString, reward, SetReward)
    NORVANE_VALUE(QString, pointsOnWin, SetPointsOnWin)
    NORVANE_VALUE(QString, pointsOnLoss, SetPointsOnLoss)
    NORVANE_VALUE(QString, averageWait, SetAverageWait)
    NORVANE_VALUE(QString, timeSpent, SetTimeSpent)
    NORVANE_VALUE(bool, canCancel, SetCancelButtonEnable)
    NORVANE_VALUE(bool, canTryAgain, SetCanTryAgain)

public:
    using UI::Widget::Widget;

    void Construct(Base::Scope& scope) override;

    // Subscribes to the statistics it is given, so later changes of the average wait need no
    // further call.
    void PlayRoomSearch(const Base::ReactiveProperty<Domain::Matchmaking::PoolStatistics>& poolStats);
    void PlayRoomFound();
    void PlayTimeout();
    void PlayTryAgain();
    // Public because a search that fails to begin has to stop the clock without passing to another
    // phase.
    void StopTimer() { timer_.Dispose(); }

private:
    void ShowMatch();
    void StartTimer();

    // The services are null until Construct has resolved them.
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments_;
    // Held as a member so that the subscription lasts beyond PlayRoomSearch; the next search puts
    // its own in its place.
    Base::Disposable poolStats_;
    Base::Disposable timer_;
};

}  // namespace Norvane::Games::Match
