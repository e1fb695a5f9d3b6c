#pragma once

#include "domain/tournaments/Tournament.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::UI::Tournaments {

/// Where a tournament stands, and how long until that changes. `TournamentClock` draws it.
class TournamentStatus : public Widget {
    Q_OBJECT
    /// "upcoming", "running" or "ended".
    NORVANE_VALUE(QString, phase, SetPhase)
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, words, SetWords)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void SetTournament(const Domain::Tournaments::TournamentResponse& tournament);

    /// A period has begun or ended, or several, while the device slept.
    Q_SIGNAL void turned();

private:
    void Tick();
    void Show(const Domain::Tournaments::TournamentPhase& phase, qint64 now);

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::optional<Domain::Tournaments::TournamentResponse> tournament_;
    Domain::Tournaments::TournamentPhase shown_;
};

}  // namespace Norvane::UI::Tournaments
