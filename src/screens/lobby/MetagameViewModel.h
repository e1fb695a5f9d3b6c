/*
 * Declares the streams that feed the lobby's frame and the view model that fills them. Those that
 * carry a number, a flag or a list describe a state, while those of Unit merely tell that
 * something has happened. The constructor sets them all, so they can be subscribed to as soon as
 * the object exists.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/task/Owner.h"

namespace Norvane::Domain::Bonuses {
class IAdminBonusRepository;
class ICashbackRepository;
class IStampCardRepository;
}  // namespace Norvane::Domain::Bonuses
namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}
namespace Norvane::Domain::Chat {
class IGlobalChatService;
class IPrivateChatService;
}  // namespace Norvane::Domain::Chat
namespace Norvane::Domain::PersistentData {
class OnboardingPersistentRepository;
}
namespace Norvane::Domain::Tournaments {
class ITournamentsRepository;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Lobby {

/// What is new for the player, from all corners of the game.
struct MetagameViewData {
    Base::Observable<int> readyChallengesAmount;  ///< daily and weekly ones with a reward to take
    // The private chats alone; unreadConversations adds the global ones to this number.
    Base::Observable<int> unreadPrivateConversations;
    Base::Observable<bool> allNewChallengeReady;  ///< nothing of them has been begun or exchanged
    // Comes when the cashback turns consumable, and not again while it stays so.
    Base::Observable<Base::Unit> cashbackReady;
    Base::Observable<Base::Unit> tournamentRewardReady;
    Base::Observable<std::vector<QString>> activeTournaments;  ///< their ids, once they are known
    Base::Observable<Base::Unit> stampCardUpdated;
    // Takes a bonus that is active and ready, and a player who is done with the onboarding
    // tutorials.
    Base::Observable<Base::Unit> adminBonusReady;
    Base::Observable<int> unreadConversations;  ///< of all chats
};

class MetagameViewModel : public Base::Owner {
public:
    MetagameViewModel(std::shared_ptr<Domain::Chat::IGlobalChatService> globalChat,
                      std::shared_ptr<Domain::Chat::IPrivateChatService> privateChat,
                      std::shared_ptr<Domain::Utils::TimeService> time,
                      std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments,
                      std::shared_ptr<Domain::Bonuses::ICashbackRepository> cashback,
                      std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges,
                      std::shared_ptr<Domain::Bonuses::IStampCardRepository> stampCard,
                      std::shared_ptr<Domain::Bonuses::IAdminBonusRepository> adminBonus,
                      std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding);

    // Assigned in the constructor. A stream replaced later would leave earlier subscribers on the
    // old one.
    MetagameViewData Data;

private:
    // Asks for the tournaments once, with no later refresh, and puts the ids of the active ones
    // into activeTournaments_.
    Base::Task<> LoadActiveTournaments();

    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments_;
    // The source behind Data.activeTournaments: empty until the request succeeds, and still empty
    // if it fails.
    Base::ReactiveProperty<std::vector<QString>> activeTournaments_;
};

}  // namespace Norvane::UI::Lobby
