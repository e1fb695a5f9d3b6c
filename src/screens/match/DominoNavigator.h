/*
 * Gives the table a few named ways out, so that it need not know the places or their payloads.
 * Each one passes a place to the navigation service; going somewhere returns a task, while closing
 * the settings is done at once.
 */
#pragma once

#include "screens/lobby/LobbyPlaces.h"
#include "screens/profile/ProfilePlaces.h"
#include "screens/settings/SettingsPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

/// Where a table leads by the player's own wish.
class DominoNavigator {
public:
    explicit DominoNavigator(std::shared_ptr<UI::Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToHome(Domain::Main::HomeViewPayload payload)
    {
        return navigation_->GoTo(UI::Lobby::Places::home, std::move(payload));
    }
    Base::Task<> GoToGameSettings() { return navigation_->GoTo(UI::Settings::Places::inGameSettings); }
    /// They belong to the table, and end with its match.
    void CloseGameSettings()
    {
        // The modal's name is taken from the place's own path, so it stays right when that path
        // changes. Asking first whether it is open makes this fit to call at any end of a match.
        const QString name =
            UI::Navigation::Path(UI::Settings::Places::inGameSettings.Path()).SecondaryPath()->LastSegment();
        if (navigation_->IsModalActive(name))
            navigation_->CloseModal(name);
    }
    // The own profile and those of others are different places, but take the same payload.
    Base::Task<> GoToProfile(const QString& playerId, bool isMe)
    {
        return navigation_->GoTo(isMe ? UI::Profile::Places::myProfile : UI::Profile::Places::othersProfile,
                                 UI::Profile::NavigateToProfileData{playerId, true});
    }

private:
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
