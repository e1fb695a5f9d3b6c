/*
 * Turns the result of a finished tutorial into the gains shown on screen, and leads the player
 * home. The payload must arrive before Start, which computes the gains from it and gives them to
 * the base view. A press on the continue button locks it and starts the way home; a failed attempt
 * unlocks it again.
 */
#include "screens/tutorial/TutorialMatchSummaryView.h"

#include "base/injection/Scope.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "screens/match/DominoRepository.h"
#include "screens/match/MatchSummaryNavigator.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Tutorial {

void TutorialMatchSummaryView::Construct(Base::Scope& scope)
{
    RewardsView::Construct(scope);
    navigator_ = scope.Resolve<Games::Match::MatchSummaryNavigator>();
    dominoRepository_ = scope.Resolve<Games::Match::DominoRepository>();
    match_ = scope.Resolve<Domain::GameSettings::CurrentMatch>();
    EnableContinueButton(true);
}

void TutorialMatchSummaryView::OnPayload(const std::any& payload)
{
    // Any other payload type makes this cast throw std::bad_any_cast.
    payload_ = std::any_cast<Domain::GameSetup::Game::MatchSummaryViewPayload>(payload);
    dominoRepository_->isWinner = payload_.isWinner;
}

void TutorialMatchSummaryView::Start() { ShowGains(ReadGains()).Forget(); }

// The rewards are keyed by place, "1" for a winner and "2" otherwise. The gameResult must be set,
// since it is dereferenced here.
TutorialMatchSummaryView::Gains TutorialMatchSummaryView::ReadGains() const
{
    const auto& summary = payload_.gameResult->gameSummary;
    const auto stats = summary.playerStats.Get(payload_.myId);
    const auto& xp = payload_.xp;
    Gains gains;
    gains.chips = payload_.rewards.Get(payload_.isWinner ? QStringLiteral("1") : QStringLiteral("2")).amount;
    // Clamped, because a result may hold less xp than the player has: 40 before and 0 in the
    // result show 0, not -40.
    gains.xp = std::max(0, stats.xp - xp.currentXp);
    gains.levels = summary.deltaLevel.Get(payload_.myId);
    gains.levelBefore = xp.level;
    // Both pairs count from the start of their level: 12 xp in a level from 10 to 25 become 2 of
    // 15.
    gains.before = {xp.currentXp - xp.previousLevelAt, xp.nextLevelAt - xp.previousLevelAt};
    gains.after = {stats.xp - stats.previousLevelAt, stats.nextLevelAt - stats.previousLevelAt};
    return gains;
}

void TutorialMatchSummaryView::OnContinueButtonClick()
{
    // Construct has already enabled the button, so the second test is what holds back a press made
    // before the buttons are shown.
    if (!canContinue() || !areButtonsShown())
        return;
    EnableContinueButton(false);
    Continue().Forget();
}

Base::Task<> TutorialMatchSummaryView::Continue()
{
    const Domain::Main::HomeViewPayload payload{.previousNavigation = Domain::Main::PreviousNavigation::GAME_FINISHED,
                                                .isWinner = payload_.isWinner,
                                                .matchName = match_->room.trackingId};
    if (const bool isLeft = co_await OrToast(navigator_->GoToHome(payload)); isLeft)
        HideParticles();
    else
        EnableContinueButton(true);
}

}  // namespace Norvane::UI::Tutorial

#include "moc_TutorialMatchSummaryView.cpp"
