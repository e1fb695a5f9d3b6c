/*
 * Declares the one interface through which the lobby's code asks for a change of screen or a
 * popup, without knowing how those are built. Apart from the destructor it is all pure virtual, so
 * it holds no state and fixes no order of calls. A move yields a task without a value: a caller
 * can await its end, but gets no answer from the screen that way. What a screen needs to know
 * travels in the arguments, which are passed by value.
 */
#pragma once

#include "base/task/Task.h"
#include "domain/bonuses/BonusesPayload.h"
#include "domain/chat/GlobalChatViewPayload.h"
#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"
#include "domain/gamesetup/duel/DuelMatchmakingPayload.h"
#include "domain/main/HomeViewPayload.h"
#include "domain/profile/SendDonationsViewPayload.h"
#include "domain/store/StorePayload.h"
#include "domain/tournaments/EventsViewPayload.h"

namespace Norvane::Domain::Main {

/// Moves between the lobby's screens and popups. Each move ends when the player is there.
class IMetagameNavigator {
public:
    // Virtual, so that deleting an implementation through this interface runs its own destructor.
    virtual ~IMetagameNavigator() = default;
    virtual Base::Task<> GoToEvents(Tournaments::EventsViewPayload payload) = 0;
    virtual Base::Task<> GoToLeagues() = 0;
    virtual Base::Task<> GoToChallenges() = 0;
    virtual Base::Task<> GoToHome(HomeViewPayload payload) = 0;
    // Not the same call as GoToHome({}): the braces choose the overload above, with a payload
    // whose previousNavigation is empty.
    virtual Base::Task<> GoToHome() = 0;
    virtual Base::Task<> GoToCollections() = 0;
    virtual Base::Task<> GoToSocial() = 0;
    virtual Base::Task<> GoToLeaderboards() = 0;
    /// Opens the store on a tab, and scrolls to a category when one is named.
    virtual Base::Task<> GoToStore(Store::StoreTabs tab, std::optional<Store::EStoreCategory> category) = 0;
    /// Whatever belongs to the player ends on the way.
    virtual Base::Task<> GoToLogin() = 0;
    virtual Base::Task<> GoToMatchmakingGame(GameSetup::ActiveRoomProtocol::RoomSearchArgs args) = 0;
    virtual Base::Task<> GoToDuelMatchmakingGame(GameSetup::Duel::DuelMatchmakingPayload payload) = 0;
    virtual Base::Task<> GoToNotEnoughCoinsView(int coinsNeeded) = 0;
    virtual Base::Task<> GoToGlobalChat(Chat::GlobalChatViewPayload payload) = 0;
    virtual Base::Task<> GoToChats() = 0;
    virtual Base::Task<> GoToCashback() = 0;
    virtual Base::Task<> GoToDefaultCashback() = 0;
    virtual Base::Task<> GoToArabicCashback() = 0;
    virtual Base::Task<> GoToInbox() = 0;
    virtual Base::Task<> GoToVipPopup(bool isBoughtInStore) = 0;
    virtual Base::Task<> GoToOthersProfile(QString id) = 0;
    // The interface knows no player, so the caller gives the id even for his own profile.
    virtual Base::Task<> GoToMyProfile(QString myId) = 0;
    virtual Base::Task<> GoToTutorialPicker() = 0;
    virtual Base::Task<> GoToMainSettings() = 0;
    virtual Base::Task<> GoToAdminBonus() = 0;
    virtual Base::Task<> GoToSendDonations(Profile::SendDonationsViewPayload payload) = 0;
    virtual Base::Task<> GoToRegAdventBonusView() = 0;
    virtual Base::Task<> GoToBonuses(Bonuses::BonusesTabs tab) = 0;
    virtual Base::Task<> GoToFreeCoins() = 0;
    virtual Base::Task<> GoToLevelUpMap() = 0;
};

}  // namespace Norvane::Domain::Main
