/*
 * Shows what a finished match did to the player's score and rank in a tournament, and offers a new
 * match or the tournament's screen as ways out. Construct reads the rank known from before the
 * match. Load shows that first, awaits the summary, lets ShowOutcome count the score and Move run
 * through the ranking, and finally fetches the tournament anew.
 */
#include "screens/tournaments/TournamentSummaryView.h"

#include "domain/gamesettings/CurrentMatch.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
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
#include "ui/widgets/rewards/RewardAnimationService.h"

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
    navigator_ = scope.Resolve<TournamentNavigator>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
    tweens_ = scope.Resolve<Base::Tweens>();
    tournamentId_ = scope.Resolve<Domain::GameSettings::CurrentMatch>()->tournamentId;
    // The baseline for the differences in score and rank, read before Load requests the new
    // ranking. It may be empty.
    earlier_ = tournaments_->MyRankModel(tournamentId_);
    // The next search begins on the table that lies below.
    if (const auto stage = scope.Resolve<Games::Match::TableStage>(); stage->HasTable())
        stage->Table().PutAway();
}

void TournamentSummaryView::Start() { Load().Forget(); }

Base::Task<> TournamentSummaryView::Load()
{
    // Known data goes on the screen before the first wait, so the view isn't bare while the
    // requests run.
    if (const auto known = tournaments_->FindTournament(tournamentId_)) {
        looks()->SetTournament(*known);
        status()->SetTournament(*known);
    }
    if (earlier_) {
        ShowMe(*earlier_);
        SetScore(localization_->GetLocalizedAmount(earlier_->score));
    }
    const int earlierPosition = earlier_ ? earlier_->position : RankModel::unranked;
    try {
        const auto response = co_await tournaments_->GetTournamentSummaryLeaderboard(tournamentId_, earlierPosition);
        // Whoever has left the ranking has played over the end: a new one has begun, which the match did not count in.
        const bool isSameRanking =
            response.currentPosition.position != RankModel::unranked || earlierPosition == RankModel::unranked;
        // A player who was 12th and is now unranked skips both steps. One who was unranked before
        // and still is gets the outcome, but Move returns at once.
        if (isSameRanking) {
            ShowOutcome(response);
            Move(response);
        }
        // Fetched even when the ranking was skipped. If a request throws, what is already shown
        // stays.
        const auto tournament = co_await tournaments_->GetTournament(tournamentId_);
        looks()->SetTournament(tournament);
        status()->SetTournament(tournament);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the tournament's summary is not complete: ") + error.Message());
    }
}

/// Without the score from before the match only the new one can be told; the same when he has won and it fell: then the
/// next round has begun, with a score of its own.
void TournamentSummaryView::ShowOutcome(const LimitedLeaderboardResponse& response)
{
    const int score = response.currentPosition.score;
    const auto show = [this](int value) { SetScore(localization_->GetLocalizedAmount(value)); };
    // From 120 to 150 delta is 30; from 150 to 120 it is -30, which counts as the next round only
    // if the match was won.
    const int delta = earlier_ ? score - earlier_->score : 0;
    const bool isNextRound = delta < 0 && scope_->Resolve<Games::Match::DominoRepository>()->isWinner == true;
    if (!earlier_ || isNextRound) {
        show(score);
        return;
    }
    const auto& keys = localization_->Keys().TOURNAMENTS;
    // A delta of 0 takes the LOST_TOURNAMENT words with the value 0; outcome is what tells a draw
    // apart.
    points()->SetKey(delta >= 1 ? keys.WON_TOURNAMENT : keys.LOST_TOURNAMENT, {0});
    SetOutcome(delta > 0 ? QStringLiteral("won") : delta < 0 ? QStringLiteral("lost") : QStringLiteral("draw"));
    // The words carry the direction, so the number counts up without a sign: a delta of -30 runs
    // from 0 to 30.
    tweens_->FromTo([this](int value) { points()->SetArguments({value}); }, 0, std::abs(delta), countingSeconds)
        .BindTo(*this);
    tweens_->FromTo(show, earlier_->score, score, countingSeconds).BindTo(*this);
    audio_->PlayEffect(QStringLiteral("tournamentSummary_starts"));
    audio_->PlayEffect(delta > 0   ? QStringLiteral("tournamentSummary_win")
                       : delta < 0 ? QStringLiteral("tournamentSummary_lose")
                                   : QStringLiteral("tournamentSummary_draw"));
    if (delta > 0)
        FlyCups();
}

void TournamentSummaryView::FlyCups()
{
    Widgets::RewardAnimationSettings flight;
    flight.type = Widgets::ParticlesType::Cup;
    flight.startTransform = cup();
    flight.endTransform = myRow();
    // Captures the audio service instead of the view, so a cup that lands late needs nothing of
    // the view.
    flight.onCollisionCallback = [audio = audio_] { audio->PlayEffect(QStringLiteral("tournamentSummary_cup_hit")); };
    rewards_->ShowWithAnimation(flight);
}

void TournamentSummaryView::Move(const LimitedLeaderboardResponse& response)
{
    const int now = response.currentPosition.position;
    if (now == RankModel::unranked)
        return;
    // No earlier rank, or a negative one, counts as 0, so the rank counter starts from there.
    const int earlier = earlier_ ? std::max(earlier_->position, 0) : 0;
    const RankMove move(earlier, response);
    ShowMe(response.currentPosition);
    SetIsMoving(move.start != move.end);
    // The rows are set before the return below, so a player whose row stays the same still sees
    // the ranking.
    ShowRows(move.rows, move.start);
    if (!isMoving())
        return;
    // ShowMe has just set the new rank; it goes back to the old one before the count begins.
    SetRank(earlier);
    tweens_->FromTo([this](int rank) { SetRank(rank); }, earlier, now, countingSeconds).BindTo(*this);
    // The row is a double so that the list can stand between two rows: halfway from row 8 to row 3
    // it is at 5.5. The move takes half a second longer than the counting.
    tweens_
        ->FromTo([this](double row) { SetMiddleRow(row); }, static_cast<double>(move.start),
                 static_cast<double>(move.end), movingSeconds)
        .SetEase(QEasingCurve::InOutQuad)
        .BindTo(*this)
        .OnComplete([this, move] {
            // The rows of the move give way to the nearby ones, centred on the player. move is
            // captured by copy, as the local is gone by the time the tween ends.
            ShowRows(move.nearby, move.myRow);
            SetIsMoving(false);
        });
}

void TournamentSummaryView::ShowMe(const RankModel& rank)
{
    SetMe(Widgets::ToVariant(Leaderboards::LeaderboardItemData::Of(rank, *scope_)).toMap());
    SetRank(std::max(rank.position, 0));
}

void TournamentSummaryView::ShowRows(const std::vector<RankModel>& ranks, int middle)
{
    QVariantList all;
    for (const RankModel& rank : ranks)
        all.push_back(Widgets::ToVariant(Leaderboards::LeaderboardItemData::Of(rank, *scope_)));
    // The rows go first, because middle is an index into the new list.
    SetRows(all);
    SetMiddleRow(middle);
}

void TournamentSummaryView::OnRowPassed()
{
    audio_->PlayEffect(isMoving() ? QStringLiteral("tournamentSummary_row_hit")
                                  : QStringLiteral("leaderboard_scrolling"));
}

// ---- the ways out

void TournamentSummaryView::PlayAgain() { SearchAgain().Forget(); }

Base::Task<> TournamentSummaryView::SearchAgain()
{
    // Lives until the coroutine ends, so the way out stays taken through the advertisement and the
    // navigation.
    const Base::Hold leaving(*this, Navigation::TakeWayOut(this));
    // Cups may still be flying when the player leaves.
    rewards_->HideAllParticles();
    co_await scope_->Resolve<Domain::Tournaments::GameOverAdvertisement>()->ShowAtTable();
    Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args;
    args.poolId = args.presetId = tournamentId_;  // the CurrentMatch stays: it is played once more
    co_await navigator_->GoToMatchmaking(args);
}

void TournamentSummaryView::LeaveForTournament() { GoToTournament().Forget(); }

Base::Task<> TournamentSummaryView::GoToTournament()
{
    const Base::Hold leaving(*this, Navigation::TakeWayOut(this));
    rewards_->HideAllParticles();
    Domain::Tournaments::TournamentViewPayload payload{tournamentId_};
    payload.previousNavigation = Domain::Tournaments::TournamentViewPayload::PreviousNavigation::GAME_FINISHED;
    payload.forceUpdateData = true;
    // outcome is empty if the scores weren't compared or haven't come yet. Then the match's own
    // result decides, and an unknown one counts as not won, as does a draw.
    payload.isWinner = outcome().isEmpty() ? scope_->Resolve<Games::Match::DominoRepository>()->isWinner.value_or(false)
                                           : outcome() == u"won";
    payload.matchName = scope_->Resolve<Domain::GameSettings::CurrentMatch>()->room.trackingId;
    co_await navigator_->GoToTournament(payload);
}

}  // namespace Norvane::UI::Tournaments

#include "moc_TournamentSummaryView.cpp"
