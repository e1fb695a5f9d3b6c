/*
 * Declares the summary that ends a tutorial, a rewards view with a continue button. Its payload
 * feeds both the gains and the way home, so OnPayload has to come before Start and before a press.
 */
#pragma once

#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "screens/match/RewardsView.h"

namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Games::Match {
struct DominoRepository;
class MatchSummaryNavigator;
}  // namespace Norvane::Games::Match

namespace Norvane::UI::Tutorial {

/// What the player has won by learning, and the way to the lobby.
class TutorialMatchSummaryView : public Games::Match::RewardsView {
    Q_OBJECT
    NORVANE_VALUE(bool, canContinue, EnableContinueButton)

public:
    using RewardsView::RewardsView;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    // A press is ignored while canContinue is false, so a double click navigates once.
    Q_INVOKABLE void OnContinueButtonClick();

private:
    Gains ReadGains() const;
    Base::Task<> Continue();

    std::shared_ptr<Games::Match::MatchSummaryNavigator> navigator_;
    std::shared_ptr<Games::Match::DominoRepository> dominoRepository_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    // Default-built until OnPayload, and then without the game result that ReadGains needs.
    Domain::GameSetup::Game::MatchSummaryViewPayload payload_;
};

}  // namespace Norvane::UI::Tutorial
