#include "screens/tournaments/TournamentSummaryView.h"

#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/tournaments/GameOverAdvertisement.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "screens/leaderboards/LeaderboardItemData.h"
#include "screens/match/DominoRepository.h"
#include "screens/match/TableStage.h"
#include "screens/tournaments/RankMove.h"
#include "screens/tournaments/TournamentNavigator.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/WayOut.h"
#include "ui/widgets/list/ListModel.h"

namespace Norvane::UI::Tournaments {

using namespace Domain::Leaderboards;

namespace {

constexpr double countingSeconds = 2.5;
constexpr double movingSeconds = 3;

}  // namespace

void TournamentSummaryView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    tournaments_ = scope.Resolve<Domain::Tournaments::ITournamentsRepository>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    navigator_ = scope.Resolve<TournamentNavigator>();
    audio_ = scope.Resolve<Audio::AudioService>();
    tweens_ = scope.Resolve<Base::Tweens>();
    tournamentId_ = home_->tournamentId;
    earlier_ = tournaments_->MyRankModel(tournamentId_);
    tournaments_->AddPlayedTournament(tournamentId_);
    // The next search begins on the table that lies below.
    if (const auto stage = scope.Resolve<Games::Match::TableStage>(); stage->HasTable())
        stage->Table().PutAway();
}

void TournamentSummaryView::Start() { Load().Forget(); }

Base::Task<> TournamentSummaryView::Load()
{
    if (const auto known = tournaments_->FindTournament(tournamentId_)) {
        looks()->SetTournament(*known);
        status()->SetTournament(*known);
    }
    const int earlierPosition = earlier_ ? earlier_->position : RankModel::unranked;
    try {
        const auto response = co_await tournaments_->GetTournamentSummaryLeaderboard(tournamentId_, earlierPosition);
        ShowOutcome(response);
        Move(response);
        const auto tournament = co_await tournaments_->GetTournament(tournamentId_);
        looks()->SetTournament(tournament);
        status()->SetTournament(tournament);
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the tournament's summary is not complete: ") + error.Message());
    }
}

/// Without the score from before the match only the new one can be told.
void TournamentSummaryView::ShowOutcome(const LimitedLeaderboardResponse& response)
{
    const auto localization = scope_->Resolve<Domain::Localization::ILocalizationService>();
    const int score = response.currentPosition.score;
    const auto show = [this, localization](int value) { SetScore(localization->GetLocalizedAmount(value)); };
    if (!earlier_) {
        show(score);
        return;
    }
    const int delta = score - earlier_->score;
    const auto& keys = localization->Keys().TOURNAMENTS;
    points()->SetKey(delta >= 1 ? keys.WON_TOURNAMENT : keys.LOST_TOURNAMENT, {std::abs(delta)});
    SetOutcome(delta > 0 ? QStringLiteral("won") : delta < 0 ? QStringLiteral("lost") : QStringLiteral("draw"));
    tweens_->FromTo(show, earlier_->score, score, countingSeconds).BindTo(*this);
    audio_->PlayEffect(QStringLiteral("tournamentSummary_starts"));
    audio_->PlayEffect(delta > 0   ? QStringLiteral("tournamentSummary_win")
                       : delta < 0 ? QStringLiteral("tournamentSummary_lose")
                                   : QStringLiteral("tournamentSummary_draw"));
}

void TournamentSummaryView::Move(const LimitedLeaderboardResponse& response)
{
    const int now = response.currentPosition.position;
    if (now == RankModel::unranked)
        return;
    const int earlier = earlier_ && earlier_->position > 0 ? earlier_->position : 0;
    const RankMove move(earlier, response);
    QVariantList all;
    for (const RankModel& row : move.rows)
        all.push_back(Widgets::ToVariant(Leaderboards::LeaderboardItemData::Of(row, *scope_)));
    SetMe(Widgets::ToVariant(Leaderboards::LeaderboardItemData::Of(response.currentPosition, *scope_)).toMap());
    SetRows(all);
    SetMiddleRow(move.start);
    SetRank(earlier > 0 ? earlier : now);
    if (move.start == move.end)
        return;
    SetIsMoving(true);
    tweens_->FromTo([this](int rank) { SetRank(rank); }, earlier, now, countingSeconds).BindTo(*this);
    tweens_
        ->FromTo(
            [this](double row) {
                OnRowPassed(middleRow(), row);
                SetMiddleRow(row);
            },
            static_cast<double>(move.start), static_cast<double>(move.end), movingSeconds)
        .SetEase(QEasingCurve::InOutQuad)
        .BindTo(*this)
        .OnComplete([this] { SetIsMoving(false); });
}

void TournamentSummaryView::OnRowPassed(double from, double to)
{
    if (std::floor(from) != std::floor(to))
        audio_->PlayEffect(QStringLiteral("tournamentSummary_row_hit"));
}

// ---- the ways out

void TournamentSummaryView::PlayAgain() { SearchAgain().Forget(); }

Base::Task<> TournamentSummaryView::SearchAgain()
{
    const Base::Hold leaving(*this, Navigation::TakeWayOut(this));
    co_await scope_->Resolve<Domain::Tournaments::GameOverAdvertisement>()->Show(true);
    Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args;
    args.poolId = args.presetId = tournamentId_;
    co_await navigator_->GoToMatchmaking(args);
}

void TournamentSummaryView::LeaveForTournament() { GoToTournament().Forget(); }

Base::Task<> TournamentSummaryView::GoToTournament()
{
    const Base::Hold leaving(*this, Navigation::TakeWayOut(this));
    const auto last = scope_->Resolve<Games::Match::DominoRepository>();
    Domain::Tournaments::TournamentViewPayload payload{tournamentId_};
    payload.previousNavigation = Domain::Tournaments::TournamentViewPayload::PreviousNavigation::GAME_FINISHED;
    payload.forceUpdateData = true;
    payload.isWinner = outcome().isEmpty() ? last->isWinner.value_or(false) : outcome() == u"won";
    payload.matchName = last->trackingId;
    co_await navigator_->GoToTournament(payload);
}

}  // namespace Norvane::UI::Tournaments
