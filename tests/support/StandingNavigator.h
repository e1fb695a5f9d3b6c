/*
 * Takes the place of the metagame's navigation in tests, where no screen is opened. A request to
 * go somewhere adds a short name to `went` and returns a finished task, so the caller goes
 * straight on as if the screen had been reached. Most payloads are dropped; the coins that are
 * missing and the store's tab are kept, because the place's name alone would not tell them.
 */
#pragma once

#include "domain/main/IMetagameNavigator.h"

#include <QStringList>

namespace Norvane::UI {

/// Stays where it is, and remembers where it was sent.
struct StandingNavigator : Domain::Main::IMetagameNavigator {
    Base::Task<> GoToEvents(Domain::Tournaments::EventsViewPayload) override { return Note("events"); }
    Base::Task<> GoToLeagues() override { return Note("leagues"); }
    Base::Task<> GoToChallenges() override { return Note("challenges"); }
    // Both ways home leave the same "home", so the list does not tell whether a payload came
    // along.
    Base::Task<> GoToHome(Domain::Main::HomeViewPayload) override { return Note("home"); }
    Base::Task<> GoToHome() override { return Note("home"); }
    Base::Task<> GoToCollections() override { return Note("collections"); }
    Base::Task<> GoToSocial() override { return Note("social"); }
    Base::Task<> GoToLeaderboards() override { return Note("leaderboards"); }
    Base::Task<> GoToStore(Domain::Store::StoreTabs tab, std::optional<Domain::Store::EStoreCategory>) override
    {
        // The tab goes into a list of its own, and the category is dropped. Each visit adds one
        // entry to both lists, so the second "store" in `went` belongs to storeTabs[1].
        storeTabs.push_back(tab);
        return Note("store");
    }
    Base::Task<> GoToLogin() override { return Note("login"); }
    Base::Task<> GoToMatchmakingGame(Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs) override
    {
        return Note("game");
    }
    Base::Task<> GoToDuelMatchmakingGame(Domain::GameSetup::Duel::DuelMatchmakingPayload) override
    {
        return Note("duel");
    }
    Base::Task<> GoToNotEnoughCoinsView(int coinsNeeded) override
    {
        // The amount becomes part of the entry: 250 missing coins are noted as "coins 250". Note
        // takes fixed words only, so this one writes to the list itself.
        went << QStringLiteral("coins %1").arg(coinsNeeded);
        return Base::CompletedTask();
    }
    Base::Task<> GoToGlobalChat(Domain::Chat::GlobalChatViewPayload) override { return Note("global chat"); }
    Base::Task<> GoToChats() override { return Note("chats"); }
    Base::Task<> GoToCashback() override { return Note("cashback"); }
    Base::Task<> GoToDefaultCashback() override { return Note("default cashback"); }
    Base::Task<> GoToArabicCashback() override { return Note("arabic cashback"); }
    Base::Task<> GoToInbox() override { return Note("inbox"); }
    Base::Task<> GoToVipPopup(bool) override { return Note("vip"); }
    Base::Task<> GoToOthersProfile(QString) override { return Note("other's profile"); }
    Base::Task<> GoToMyProfile(QString) override { return Note("my profile"); }
    Base::Task<> GoToTutorialPicker() override { return Note("tutorial picker"); }
    Base::Task<> GoToMainSettings() override { return Note("settings"); }
    Base::Task<> GoToAdminBonus() override { return Note("admin bonus"); }
    Base::Task<> GoToSendDonations(Domain::Profile::SendDonationsViewPayload) override { return Note("donations"); }
    Base::Task<> GoToRegAdventBonusView() override { return Note("calendar"); }
    Base::Task<> GoToBonuses(Domain::Bonuses::BonusesTabs) override { return Note("bonuses"); }
    Base::Task<> GoToFreeCoins() override { return Note("free coins"); }
    Base::Task<> GoToLevelUpMap() override { return Note("level map"); }

    QStringList went;
    std::vector<Domain::Store::StoreTabs> storeTabs;

private:
    Base::Task<> Note(const char* place)
    {
        // The names are read as Latin-1, so a new place needs a name within that character set.
        went << QString::fromLatin1(place);
        return Base::CompletedTask();
    }
};

}  // namespace Norvane::UI
