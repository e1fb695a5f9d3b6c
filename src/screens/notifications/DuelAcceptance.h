#pragma once

#include "base/task/Owner.h"
#include "domain/matchmaking/InviteReceivedArgs.h"

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::GameSetup::GamesPlayClient {
class IGamesPlayClientService;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::PersistentData {
class DuelPersistentRepository;
}
namespace Norvane::Domain::SocketService {
class ISocketService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Notifications {

/// Takes the player from wherever he is into the duel that he is invited to.
class DuelAcceptance : public Base::Owner {
public:
    using Invitation = Domain::Matchmaking::InviteReceivedArgs;

    DuelAcceptance(std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                   std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games,
                   std::shared_ptr<Domain::Main::IMetagameNavigator> navigator,
                   std::shared_ptr<Domain::PersistentData::DuelPersistentRepository> store,
                   std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                   std::shared_ptr<Navigation::NavigationService> navigation, std::shared_ptr<Base::Clock> clock);

    /// Fails with a NotEnoughCoinsException, with a ConfirmationDeclinedException when he would rather stay where he
    /// is, and with a RoomConnectionRejectedException, another exception of the room or a CmdStatusException when the
    /// duel is gone.
    Base::Task<> AcceptInvite(Invitation invitation);
    Base::Task<> DeclineInvite(Invitation invitation);

    /// Whether the seat is still held for him. Without an answer it is not.
    Base::Task<bool> IsStillOn(Invitation invitation);
    /// The next start does not bring it back.
    void ForgetInvitation();
    /// The player is in a duel where that one has a seat too, or may take it.
    bool IsInDuelWith(const QString& playerId) const;

private:
    Base::Task<> Join(Invitation invitation);
    void ValidateBet(const Invitation& invitation) const;
    Base::Task<> CheckSeat(Invitation invitation);
    Base::Task<> LeaveScreen();
    QString Screen() const;

    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::PersistentData::DuelPersistentRepository> store_;
    std::shared_ptr<Domain::SocketService::ISocketService> sockets_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Base::Clock> clock_;
    bool isSeatGone_ = false;  ///< found out while he was leaving
};

}  // namespace Norvane::UI::Notifications
