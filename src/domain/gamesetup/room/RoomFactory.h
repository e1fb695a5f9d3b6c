#pragma once

#include "domain/gamesetup/room/ClientGameRoom.h"

namespace Norvane::Domain::GameSetup::Room {

/// Makes rooms. The type of a room decides which states it has.
class RoomFactory {
public:
    RoomFactory(std::shared_ptr<Base::Clock> clock, std::shared_ptr<SocketService::ISocketService> socketService,
                std::shared_ptr<Client::IClientGameService> gameService,
                std::shared_ptr<Game::IGameSetupNavigator> navigator,
                std::shared_ptr<Services::NotificationService::INotificationService> notificationService,
                std::shared_ptr<Users::ICurrentUserDataRepository> userRepository);

    /// The room is not connected yet.
    std::shared_ptr<ClientGameRoom> CreateRoom(const QString& playerId, const ActionRoomModel& roomModel) const;

private:
    RoomServices services_;
};

}  // namespace Norvane::Domain::GameSetup::Room
