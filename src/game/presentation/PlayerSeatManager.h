#pragma once

#include "domain/gamesetup/game/IGameClient.h"
#include "game/presentation/PlayerSeat.h"

#include <array>

namespace Norvane::Games::Tessellar {

/// Who sits where: the local player always in the south, the next in the east, and so on; of two players the other one
/// in the north.
class PlayerSeatManager {
public:
    using Avatars = std::array<InGameAvatar*, 4>;  ///< by seat

    PlayerSeatManager(const Avatars& avatars, std::shared_ptr<CameraStackSystem> cameras,
                      std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
                      std::shared_ptr<UI::Audio::AudioService> audio, std::shared_ptr<Base::Random> random);

    void InitializeSeats(const Base::OrderedMap<QString, int>& positions,
                         const Base::OrderedMap<QString, QString>& teams,
                         const Domain::GameSetup::Game::IGameClient& client,
                         const Base::OrderedMap<QString, bool>& replacedUsers = {});

    /// The seats in use: east, north, west, south; or north, south.
    const std::vector<PlayerSeat*>& PlayerSeats() const { return inUse_; }
    PlayerSeat* SeatOf(const QString& playerId) const;
    PlayerSeat& MySeat() const { return *seats_[0]; }
    MyHand& MyTiles() const { return *myHand_; }
    /// The team that is not mine; none before the seats are taken.
    QString OtherTeamId() const;

    /// Puts pictures and hands in their places on the screen.
    void PlaceOnCanvas();

private:
    std::shared_ptr<CameraStackSystem> cameras_;
    std::array<std::unique_ptr<PlayerSeat>, 4> seats_;
    MyHand* myHand_;
    std::vector<PlayerSeat*> inUse_;
};

}  // namespace Norvane::Games::Tessellar
