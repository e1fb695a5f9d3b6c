/*
 * Does the home's work that needs no widget. Construction asks for the unread support messages,
 * takes over the game chosen in the tutorial and starts the overlay queue. Later the payload of an
 * arrival may put a rating popup into that queue and change the game mode, and a focus may report
 * that the lobby was opened. Both the tutorial and the payload change the mode through
 * SetGameMode, so the same check guards the stored choice.
 */
#include "screens/home/HomeViewModel.h"

#include "domain/abtest/IABTestRepository.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/main/HandleHomePayloadUseCase.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/services/overlay/OverlayAction.h"
#include "domain/support/IHelpshiftService.h"
#include "screens/home/HomeNavigator.h"

#include <algorithm>

namespace Norvane::UI::Home {

using Domain::Services::Overlay::OverlayAction;

HomeViewModel::HomeViewModel(std::shared_ptr<HandleHomePayloadUseCase> handleHomePayload,
                             std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                             std::shared_ptr<Domain::Support::IHelpshiftService> supportDesk,
                             std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays,
                             std::shared_ptr<Domain::ABTest::IABTestRepository> abTest,
                             std::shared_ptr<Domain::Analytics::IBrazeService> braze,
                             std::shared_ptr<Navigation::NavigationService> navigation,
                             std::shared_ptr<HomeNavigator> navigator)
    : handleHomePayload_(std::move(handleHomePayload)),
      home_(std::move(home)),
      overlays_(std::move(overlays)),
      braze_(std::move(braze)),
      navigation_(std::move(navigation)),
      navigator_(std::move(navigator))
{
    supportDesk->RequestUnreadMessageCount();
    // Needs home_ already set. The repository is used only here, so no member keeps it.
    TakeGameFromTutorial(*abTest);
    overlays_->StartQueue();
}

/// Once: after that his own choice counts.
void HomeViewModel::TakeGameFromTutorial(Domain::ABTest::IABTestRepository& abTest)
{
    if (!abTest.IsGameParamsEnabled())
        return;
    home_->Data().PlayerCount = abTest.GetPlayerCount();
    // A mode that is not on the list leaves the stored one as it was, yet the flag below is
    // cleared all the same.
    SetGameMode(abTest.GetGameMode());
    abTest.SetGameParamsEnabled(false);
}

void HomeViewModel::SetGameMode(const QString& mode)
{
    // Only listed modes are stored; any other is dropped silently, and the mode chosen before
    // stays.
    const auto& modes = home_->GameModes;
    if (std::find(modes.begin(), modes.end(), mode) != modes.end())
        home_->Data().GameMode = mode;
}

// The payload is taken by value because it is read again after the wait, when a caller's object
// might be gone.
Base::Task<> HomeViewModel::HandleHomePayload(HomeViewPayload payload)
{
    const auto result = co_await handleHomePayload_->Execute(payload);
    if (result.shouldShowRateUsPopUp) {
        // The action holds the navigator itself and not this view model, so it can run from the
        // queue on its own.
        overlays_->AddAction(std::make_shared<OverlayAction>(
            [navigator = navigator_] { return navigator->GoToRateUs(); }, QStringLiteral("RateUsPopup")));
    }
    SetGameMode(payload.changeToGameMode);
}

void HomeViewModel::HandleHomeFocus(std::optional<PreviousNavigation> previousNavigation)
{
    // A match reports its end itself.
    const bool isTold = !previousNavigation || previousNavigation == PreviousNavigation::CHALLENGES ||
                        previousNavigation == PreviousNavigation::MATCHMAKING_LEAVE ||
                        previousNavigation == PreviousNavigation::DUEL_MATCHMAKING_LEAVE;
    // Coming from CHALLENGES, or with no previous navigation, sends both events; coming from
    // GAME_FINISHED sends none, nor does any arrival under an open modal.
    if (navigation_->CurrentModalController() || !isTold)
        return;
    braze_->SendEvent(QStringLiteral("GameLobbyOpened")).Forget();
    braze_->SendEvent(QStringLiteral("GameLobbyOpened2")).Forget();
}

}  // namespace Norvane::UI::Home
