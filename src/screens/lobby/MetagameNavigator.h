/*
 * Declares the navigator that carries out the domain's IMetagameNavigator by means of the
 * NavigationService. The lobby's views call the interface, so they need to know neither this class
 * nor the payload types of the places. Each call returns a task, which the caller may await or
 * forget.
 */
#pragma once

#include "base/task/Owner.h"
#include "domain/main/IMetagameNavigator.h"

namespace Norvane::UI::Navigation {
class NavigationService;
}
namespace Norvane::UI::Profile {
// A declaration is enough for a return type here. The source file includes the full struct, which
// it needs to build one.
struct NavigateToProfileData;
}

namespace Norvane::UI::Lobby {

class MetagameNavigator : public Domain::Main::IMetagameNavigator, public Base::Owner {
public:
    explicit MetagameNavigator(std::shared_ptr<Navigation::NavigationService> navigation);

    Base::Task<> GoToEvents(Domain::Tournaments::EventsViewPayload payload) override;
    Base::Task<> GoToLeagues() override;
    Base::Task<> GoToChallenges() override;
    Base::Task<> GoToHome(Domain::Main::HomeViewPayload payload) override;
    Base::Task<> GoToHome() override;
    Base::Task<> GoToCollections() override;
    Base::Task<> GoToSocial() override;
    Base::Task<> GoToLeaderboards() override;
    // An empty category asks for the tab alone.
    Base::Task<> GoToStore(Domain::Store::StoreTabs tab,
                           std::optional<Domain::Store::EStoreCategory> category) override;
    Base::Task<> GoToLogin() override;
    Base::Task<> GoToMatchmakingGame(Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args) override;
    Base::Task<> GoToDuelMatchmakingGame(Domain::GameSetup::Duel::DuelMatchmakingPayload payload) override;
    // The amount goes to the popup unchanged; it is not checked here for zero or less.
    Base::Task<> GoToNotEnoughCoinsView(int coinsNeeded) override;
    Base::Task<> GoToGlobalChat(Domain::Chat::GlobalChatViewPayload payload) override;
    Base::Task<> GoToChats() override;
    /// Closes all popups first: it never lies over another one.
    Base::Task<> GoToCashback() override;
    Base::Task<> GoToDefaultCashback() override;
    Base::Task<> GoToArabicCashback() override;
    Base::Task<> GoToInbox() override;
    Base::Task<> GoToVipPopup(bool isBoughtInStore) override;
    // Closes a profile that is already open, the player's own included, before this one opens.
    Base::Task<> GoToOthersProfile(QString id) override;
    // The caller supplies the player's id, for the navigator does not look up who is signed in.
    Base::Task<> GoToMyProfile(QString myId) override;
    Base::Task<> GoToTutorialPicker() override;
    Base::Task<> GoToMainSettings() override;
    Base::Task<> GoToAdminBonus() override;
    Base::Task<> GoToSendDonations(Domain::Profile::SendDonationsViewPayload payload) override;
    Base::Task<> GoToRegAdventBonusView() override;
    Base::Task<> GoToBonuses(Domain::Bonuses::BonusesTabs tab) override;
    Base::Task<> GoToFreeCoins() override;
    Base::Task<> GoToLevelUpMap() override;

private:
    /// Closes what a profile must not lie over.
    Profile::NavigateToProfileData ReadyForProfile(const QString& id);

    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Lobby
