#pragma once

#include "domain/gamesetup/game/IGameClient.h"
#include "domain/localization/ILocalizationService.h"
#include "game/presentation/PlayerSeat.h"

#include <array>

namespace Norvane::Games::Tessellar {

/// Where the players' pictures stand.
enum class SeatPlacement { Game, Matchmaking, Duel, MatchEnd };

/// Who sits where: the local player always in the south, the next in the east, and so on; of two players the other one
/// in the north.
class PlayerSeatManager {
public:
    using Avatars = std::array<InGameAvatar*, 4>;  ///< by seat

    PlayerSeatManager(const Avatars& avatars, std::shared_ptr<CameraStackSystem> cameras,
                      std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
                      std::shared_ptr<UI::Audio::AudioService> audio,
                      std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                      std::shared_ptr<Base::Random> random);

    /// Before the others are known: the local player among empty seats.
    void InitializeSeatsForMm(int playerCount, const Domain::GameSetup::Player::Profile& me);
    /// The same for a duel; the opponent may be known already.
    void InitializeSeatsForDuelMm(const std::optional<PlayerData>& opponent,
                                  const Domain::GameSetup::Player::Profile& me);
    /// Nobody came.
    void HideSeatsOnMmTimeout();
    /// The players of a room's table, when there was no match to seat them.
    void InitializeSeatsForRematch(const std::vector<Domain::GameSetup::Player::Seat>& seats, const QString& myId);
    /// Makes way for the match's result; the others stay when a rematch is possible.
    void AnimateSeatsToMatchEndPosition(bool hide);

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
    PlayerData Describe(const QString& playerId, const Domain::GameSetup::Game::IGameClient& client) const;
    void UseSeats(int count);
    void SeatPlayers(const std::vector<PlayerData>& players, const QString& myId);
    void SetupSeatsForMm(int playerCount, const Domain::GameSetup::Player::Profile& me);
    void MoveTo(SeatPlacement placement);

    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    SeatPlacement placement_ = SeatPlacement::Game;
    std::array<std::unique_ptr<PlayerSeat>, 4> seats_;
    MyHand* myHand_;
    std::vector<PlayerSeat*> inUse_;
};

}  // namespace Norvane::Games::Tessellar
