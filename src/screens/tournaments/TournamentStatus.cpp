/*
 * Turns a tournament's phase at the current server time into a phase name and a countdown text.
 * SetTournament shows it at once, and Tick works it out again every second. Both go through Show,
 * which remembers the phase for the next comparison.
 */
#include "screens/tournaments/TournamentStatus.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/utils/TimeService.h"

namespace Norvane::UI::Tournaments {

using Kind = Domain::Tournaments::TournamentPhase::Kind;

void TournamentStatus::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    Own(time_->GetClock()->Every(std::chrono::seconds(1), [this] { Tick(); }));
}

void TournamentStatus::SetTournament(const Domain::Tournaments::TournamentResponse& tournament)
{
    tournament_ = tournament;
    const qint64 now = time_->GetServerTimeS();
    Show(tournament.PhaseAt(now), now);
}

void TournamentStatus::Tick()
{
    if (!tournament_)
        return;
    const qint64 now = time_->GetServerTimeS();
    const auto phase = tournament_->PhaseAt(now);
    // Has to be compared before Show overwrites shown_. The kind alone isn't enough: when one
    // running period gives way to another between two ticks, both are Running and only Turn
    // differs.
    const bool hasTurned = phase.kind != shown_.kind || phase.Turn() != shown_.Turn();
    Show(phase, now);
    if (hasTurned)
        Q_EMIT turned();
}

void TournamentStatus::Show(const Domain::Tournaments::TournamentPhase& phase, qint64 now)
{
    shown_ = phase;
    const auto& keys = localization_->Keys().TOURNAMENTS;
    if (phase.kind == Kind::Ended) {
        SetPhase(QStringLiteral("ended"));
        words()->SetKey(keys.EXPIRED, {});
        return;
    }
    const bool isRunning = phase.kind == Kind::Running;
    SetPhase(isRunning ? QStringLiteral("running") : QStringLiteral("upcoming"));
    // Both times are in seconds on the server's clock: a turn at 1000 seen at 940 leaves 60
    // seconds.
    words()->SetKey(
        isRunning ? keys.ENDS_IN_V2 : keys.STARTS_IN_V2,
        {Widgets::FormattedCountDownTimer::Format(std::chrono::seconds(phase.Turn() - now), *localization_)});
}

}  // namespace Norvane::UI::Tournaments

#include "moc_TournamentStatus.cpp"
