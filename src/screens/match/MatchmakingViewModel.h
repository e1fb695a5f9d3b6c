/*
 * Declares what a match search offers to its view: three reactive values in Data to draw from, and
 * commands that return tasks. FindRoom takes the search arguments, while TryAgain takes none and
 * so can draw only on what the object already holds. Client states and room states come in through
 * two separate private handlers.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"

namespace Norvane::Domain::Analytics {
// A declaration is enough here, because std::shared_ptr can hold a type that is not yet complete.
// Code that creates or calls these services needs their full headers.
class IAnalyticsService;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::Games::Match {

class MatchmakingNavigator;

/// What the search looks like at the moment.
enum class MmAnimationState {
    Idle,
    RoomSearch,
    RoomFound,
    CoinsCollect,
    Timeout,
    TryAgain,
    Done  ///< there was nothing to search for
};

struct MatchmakingViewData {
    Base::ReactiveProperty<Domain::Matchmaking::PoolStatistics> poolStats;
    Base::ReactiveProperty<MmAnimationState> animState;
    Base::ReactiveProperty<bool> cancelInteractable;
};

/// Searches for a match, and knows the ways out when there is none.
class MatchmakingViewModel : public Base::Owner {
public:
    using RoomSearchArgs = Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs;
    using GamesPlayClientService = Domain::GameSetup::GamesPlayClient::IGamesPlayClientService;

    MatchmakingViewModel(std::shared_ptr<MatchmakingNavigator> navigator,
                         std::shared_ptr<GamesPlayClientService> gamesPlayClientService,
                         std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications,
                         std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics,
                         std::shared_ptr<Domain::Config::IConfigRepository> configRepository,
                         std::shared_ptr<Domain::GameSettings::CurrentMatch> match);

    MatchmakingViewData Data;

    Base::Task<> FindRoom(RoomSearchArgs args);
    Base::Task<> CancelSearch();
    Base::Task<> TryAgain();
    Base::Task<> NavigateOnCancel();
    Base::Task<> GoToHome();

private:
    void OnClientTransition(Domain::GameSetup::GamesPlayClient::EGameClientState state);
    void OnRoomTransition(Domain::GameSetup::Room::ERoomState state);
    Base::Task<> OnPoolNotFound();
    void SendMmDeltaEvent(const QString& state);

    std::shared_ptr<MatchmakingNavigator> navigator_;
    std::shared_ptr<GamesPlayClientService> gamesPlayClientService_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Domain::Config::IConfigRepository> configRepository_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    // Held by value, so the complete type is needed and a forward declaration would not do.
    RoomSearchArgs roomSearchArgs_;
    bool isAwaitingServer_ = false;
    // Members are destroyed in reverse order of declaration, so this one goes first, while the
    // services and the search state above it still exist. A field added below it would be gone
    // before it.
    Base::CompositeDisposable following_;
};

}  // namespace Norvane::Games::Match
