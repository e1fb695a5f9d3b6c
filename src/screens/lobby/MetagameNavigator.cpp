/*
 * Turns each request for a screen or popup into one GoTo on the shared NavigationService, naming
 * the place and adding a payload where the request carries data. The service's task is handed
 * straight back, so the caller chooses whether to await it or let it run. The routes to the
 * cashback and to the two profiles differ: they close popups first, and the profiles also carry a
 * flag that tells whether the player came from a game.
 */
#include "screens/lobby/MetagameNavigator.h"

#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "screens/profile/ProfilePlaces.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Lobby {

// The service has to be there: the methods dereference it without a check.
MetagameNavigator::MetagameNavigator(std::shared_ptr<Navigation::NavigationService> navigation)
    : navigation_(std::move(navigation))
{
}

Base::Task<> MetagameNavigator::GoToEvents(Domain::Tournaments::EventsViewPayload payload)
{
    return navigation_->GoTo(Places::events, payload);
}
Base::Task<> MetagameNavigator::GoToLeagues() { return navigation_->GoTo(Places::leagues); }
Base::Task<> MetagameNavigator::GoToChallenges() { return navigation_->GoTo(Places::challenges); }
Base::Task<> MetagameNavigator::GoToHome(Domain::Main::HomeViewPayload payload)
{
    return navigation_->GoTo(Places::home, std::move(payload));
}
Base::Task<> MetagameNavigator::GoToHome() { return navigation_->GoTo(Places::home); }
Base::Task<> MetagameNavigator::GoToCollections() { return navigation_->GoTo(Places::collections); }
Base::Task<> MetagameNavigator::GoToSocial() { return navigation_->GoTo(Places::social); }
Base::Task<> MetagameNavigator::GoToLeaderboards() { return navigation_->GoTo(Places::leaderboards); }

Base::Task<> MetagameNavigator::GoToStore(Domain::Store::StoreTabs tab,
                                          std::optional<Domain::Store::EStoreCategory> category)
{
    // The braces build the payload in the order tab, category. The category may be empty, as it is
    // when the top bar opens the store.
    return navigation_->GoTo(Places::store, {tab, category});
}

Base::Task<> MetagameNavigator::GoToLogin() { return navigation_->GoTo(Authentication::Places::login); }

Base::Task<> MetagameNavigator::GoToMatchmakingGame(Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args)
{
    return navigation_->GoTo(Games::Match::Places::game, std::move(args));
}
Base::Task<> MetagameNavigator::GoToDuelMatchmakingGame(Domain::GameSetup::Duel::DuelMatchmakingPayload payload)
{
    return navigation_->GoTo(Games::Match::Places::duelGame, std::move(payload));
}

Base::Task<> MetagameNavigator::GoToNotEnoughCoinsView(int coinsNeeded)
{
    return navigation_->GoTo(Places::notEnoughCoins, coinsNeeded);
}
Base::Task<> MetagameNavigator::GoToGlobalChat(Domain::Chat::GlobalChatViewPayload payload)
{
    return navigation_->GoTo(Places::globalChat, std::move(payload));
}
Base::Task<> MetagameNavigator::GoToChats() { return navigation_->GoTo(Places::chats); }
Base::Task<> MetagameNavigator::GoToCashback()
{
    // Has to come before GoTo, since a sweep afterwards could close the newly opened cashback as
    // well.
    navigation_->CloseAllModals();
    return navigation_->GoTo(Places::cashback);
}
Base::Task<> MetagameNavigator::GoToDefaultCashback() { return navigation_->GoTo(Places::defaultCashback); }
Base::Task<> MetagameNavigator::GoToArabicCashback() { return navigation_->GoTo(Places::arabicCashback); }
Base::Task<> MetagameNavigator::GoToInbox() { return navigation_->GoTo(Places::inbox); }
Base::Task<> MetagameNavigator::GoToVipPopup(bool isBoughtInStore)
{
    return navigation_->GoTo(Places::vipPopup, {isBoughtInStore});
}

// Clears the way for a profile and then builds its payload: the id as given, and whether the
// current screen belongs to a game.
Profile::NavigateToProfileData MetagameNavigator::ReadyForProfile(const QString& id)
{
    // The popups are matched by name as plain strings, so whoever renames one must change it here
    // too, or it stays open. Both profiles are in the list, so a profile opened from another one
    // replaces it.
    for (const char* modal :
         {"VIPPopup", "SendDonations", "Gallery", "OthersProfile", "MyProfile", "NotEnoughCoinsView"}) {
        // With Gallery and MyProfile open, these two are closed in that order and the other four
        // names are passed over.
        if (navigation_->IsModalActive(QString::fromLatin1(modal)))
            navigation_->CloseModal(QString::fromLatin1(modal));
    }
    // Asked after the closing. There may be no current screen, and then the flag is false, because
    // the pointer is tested before its name is read.
    const auto screen = navigation_->CurrentViewController();
    return {id, screen && Navigation::IsInGame(screen->ControllerName())};
}

Base::Task<> MetagameNavigator::GoToOthersProfile(QString id)
{
    // ReadyForProfile is an argument here, so it has closed the popups before GoTo begins.
    return navigation_->GoTo(Profile::Places::othersProfile, ReadyForProfile(id));
}
Base::Task<> MetagameNavigator::GoToMyProfile(QString myId)
{
    return navigation_->GoTo(Profile::Places::myProfile, ReadyForProfile(myId));
}

Base::Task<> MetagameNavigator::GoToTutorialPicker() { return navigation_->GoTo(Places::tutorialPicker); }
Base::Task<> MetagameNavigator::GoToMainSettings() { return navigation_->GoTo(Places::mainSettings); }
Base::Task<> MetagameNavigator::GoToAdminBonus() { return navigation_->GoTo(Places::adminBonus); }
Base::Task<> MetagameNavigator::GoToSendDonations(Domain::Profile::SendDonationsViewPayload payload)
{
    return navigation_->GoTo(Places::sendDonations, std::move(payload));
}
Base::Task<> MetagameNavigator::GoToRegAdventBonusView() { return navigation_->GoTo(Places::regAdventBonus); }
Base::Task<> MetagameNavigator::GoToBonuses(Domain::Bonuses::BonusesTabs tab)
{
    return navigation_->GoTo(Places::bonuses, {tab});
}
Base::Task<> MetagameNavigator::GoToFreeCoins() { return navigation_->GoTo(Places::freeCoins); }
Base::Task<> MetagameNavigator::GoToLevelUpMap() { return navigation_->GoTo(Places::levelUpMap); }

}  // namespace Norvane::UI::Lobby
