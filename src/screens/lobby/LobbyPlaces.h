/*
 * Gives the lobby's screens their addresses as typed constants. The type in the angle brackets is
 * the payload that travels with the address, so sender and screen agree on it at compile time;
 * empty brackets mean there is none. Callers pass these constants to InterceptorResult::To, as
 * WayHome does, or to LeadTo, which switches a button off while no screen is found at the address.
 */
#pragma once

#include "domain/chat/PrivateChatViewPayload.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/tournaments/TournamentViewPayload.h"
#include "ui/navigation/Place.h"

/// The lobby: its tabs, and what opens over them.
namespace Norvane::UI::Lobby {

// The tutorial place takes this payload, so whoever leads there names the mode.
struct TutorialViewPayload {
    QString gameMode;  ///< its wire name
};

}  // namespace Norvane::UI::Lobby

namespace Norvane::UI::Lobby::Places {

using Navigation::Place;

// The path shows the nesting: addresses that begin with this one lie beneath it.
inline constexpr Place<> main{u"MainScene:Main"};
inline constexpr Place<> tutorialPicker{u"MainScene:Main/TutorialPicker"};
// Lies under Game, beside Metagame and not within it.
inline constexpr Place<TutorialViewPayload> tutorial{u"MainScene:Main/Game/Tutorial"};
// The prefix shared by home, events, challenges and the other tabs.
inline constexpr Place<> metagame{u"MainScene:Main/Metagame"};

inline constexpr Place<Domain::Main::HomeViewPayload> home{u"MainScene:Main/Metagame/Home"};
inline constexpr Place<Domain::Tournaments::EventsViewPayload> events{u"MainScene:Main/Metagame/Events"};
// One level below events, whose address it extends; LeaveTournamentConfirmationInterceptor leads
// here.
inline constexpr Place<Domain::Tournaments::TournamentViewPayload> tournament{
    u"MainScene:Main/Metagame/Events/Tournament"};
inline constexpr Place<> challenges{u"MainScene:Main/Metagame/Challenges"};
inline constexpr Place<> social{u"MainScene:Main/Metagame/Social"};
inline constexpr Place<> leaderboards{u"MainScene:Main/Metagame/Leaderboards"};
// has no screen yet
inline constexpr Place<> leagues{u"MainScene:Main/Metagame/Leagues"};
// has no screen yet
inline constexpr Place<> collections{u"MainScene:Main/Metagame/Collections"};

// From here on the addresses start with a wildcard and name no parent screen.
inline constexpr Place<Domain::Store::StorePayload> store{u"*#Store"};
// The payload is a bare number, so its meaning is fixed by this comment and not by a type.
inline constexpr Place<int> notEnoughCoins{u"*#NotEnoughCoinsView"};  ///< the chips that are missing
inline constexpr Place<Domain::Store::VipPopupPayload> vipPopup{u"*#VIPPopup"};
inline constexpr Place<Domain::Chat::GlobalChatViewPayload> globalChat{u"*#GlobalChat"};
inline constexpr Place<> chats{u"*#Chats"};
inline constexpr Place<Domain::Chat::PrivateChatViewPayload> privateChat{u"*#PrivateChat"};
inline constexpr Place<> inbox{u"*#Inbox"};
// Three separate addresses for cashback; a button or link has to choose one of them.
inline constexpr Place<> cashback{u"*#Cashback"};
inline constexpr Place<> defaultCashback{u"*#DefaultCashback"};
inline constexpr Place<> arabicCashback{u"*#ArabicCashback"};
inline constexpr Place<> adminBonus{u"*#AdminBonus"};
inline constexpr Place<> regAdventBonus{u"*#RegAdventBonus"};
inline constexpr Place<Domain::Bonuses::BonusesPayload> bonuses{u"*#Bonuses"};
inline constexpr Place<> freeCoins{u"*#FreeCoins"};
inline constexpr Place<> levelUpMap{u"*#LevelUpMap"};
inline constexpr Place<Domain::Profile::SendDonationsViewPayload> sendDonations{u"*#SendDonations"};
inline constexpr Place<> mainSettings{u"*#MainSettings"};
inline constexpr Place<> rateUs{u"*#RateUsPopup"};

}  // namespace Norvane::UI::Lobby::Places
