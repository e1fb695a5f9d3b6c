/*
 * Declares what the waiting screen of a duel knows and can ask for. A caller uses HostDuel or
 * JoinDuel once, then observes Data.animState, which the private handlers set from client, room
 * and navigation events. Leaving is split in two: Cancel gets out of the room, and the navigation
 * methods change the screen afterwards.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/gamesettings/IGameSettingsRepository.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "game/presentation/InGameAvatar.h"

namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::Games::Match {

class MatchmakingNavigator;

// PlayerDeclined and Failed both end the wait without a match: the first after the invited
// player's seat has become free again, the second when the room was closed for another reason than
// leaving it.
enum class DuelMmAnimationState { Idle, WaitingForPlayer, PlayerAccepted, PlayerDeclined, Done, Failed };

struct DuelMatchmakingViewData {
    // Holds WaitingForPlayer from the start, before the client has reported becoming active.
    Base::ReactiveProperty<DuelMmAnimationState> animState{DuelMmAnimationState::WaitingForPlayer};
};

/// Brings two players into one room: the host opens it and invites, the guest has joined it already.
class DuelMatchmakingViewModel : public Base::Owner {
public:
    using GamesPlayClientService = Domain::GameSetup::GamesPlayClient::IGamesPlayClientService;
    using GameModeEnum = Domain::GameSettings::GameModeEnum;

    DuelMatchmakingViewModel(std::shared_ptr<GamesPlayClientService> gamesPlayClientService,
                             std::shared_ptr<Domain::GameSettings::IGameSettingsRepository> gameSettingsRepository,
                             std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
                             std::shared_ptr<MatchmakingNavigator> matchmakingNavigator,
                             std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
                             std::shared_ptr<UI::Navigation::NavigationService> navigation);

    DuelMatchmakingViewData Data;

    /// Ends when the invitation is on its way. When that fails, no room is left behind.
    Base::Task<> HostDuel(Tessellar::PlayerData opponent, GameModeEnum gameMode, int betAmount);
    /// Fails with RoomDestroyedException when the room is gone.
    void JoinDuel(GameModeEnum gameMode, int betAmount);
    // Throws NotImplementedInStateException while the client is in Desync, and passes on what
    // leaving the room throws. It does not navigate.
    Base::Task<> Cancel();
    Base::Task<> NavigateToHome();
    Base::Task<> NavigateToLastSavedState();

private:
    using RoomModel = Domain::GameSetup::Room::RoomModel;

    // None lasts until a seat is held or the call to invite has ended. Only from Open does a free
    // seat count as a refusal.
    enum class Invitation { None, Open, Declined };

    std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> CurrentRoom() const;
    bool IsInMyDuelRoom() const;
    void FollowRoom();
    Base::Task<> Invite(QString playerId);
    void OnClientTransition(Domain::GameSetup::GamesPlayClient::EGameClientState state);
    void OnRoomTransition(Domain::GameSetup::Room::ERoomState state);
    void OnRoomUpdate(const RoomModel& room);
    void OnRoomDispose(const Domain::GameSetup::Room::RoomDestroyData& data);
    Base::Task<> OnDeclined();
    // Logs a failed leaving instead of throwing, so callers can go on to report their own outcome.
    Base::Task<> GiveUpRoom();
    void DetachListeners();

    std::shared_ptr<GamesPlayClientService> gamesPlayClientService_;
    std::shared_ptr<Domain::GameSettings::IGameSettingsRepository> gameSettingsRepository_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<MatchmakingNavigator> matchmakingNavigator_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    // Set by HostDuel alone; for a guest it stays false.
    bool iAmHost_ = false;
    Invitation invitation_ = Invitation::None;
    Base::CompositeDisposable following_;
    // Separate from following_, because Cancel has to silence the room's end while the other
    // subscriptions go on.
    Base::Disposable roomEnd_;
};

}  // namespace Norvane::Games::Match
