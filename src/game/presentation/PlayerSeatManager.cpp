#include "game/presentation/PlayerSeatManager.h"

#include "base/log/Log.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

PlayerSeatManager::PlayerSeatManager(const Avatars& avatars, std::shared_ptr<CameraStackSystem> cameras,
                                     std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
                                     std::shared_ptr<UI::Audio::AudioService> audio,
                                     std::shared_ptr<Base::Random> random)
    : cameras_(cameras)
{
    auto mine = std::make_unique<MyHand>(cameras, pool, motion, audio);
    myHand_ = mine.get();
    seats_[0] = std::make_unique<PlayerSeat>(GameSeatEnum::SOUTH, *avatars[0], std::move(mine));
    for (GameSeatEnum type : {GameSeatEnum::EAST, GameSeatEnum::NORTH, GameSeatEnum::WEST}) {
        const auto index = static_cast<std::size_t>(type);
        seats_[index] = std::make_unique<PlayerSeat>(
            type, *avatars[index], std::make_unique<OthersHand>(type, cameras, pool, motion, audio, random));
    }
    PlaceOnCanvas();
}

void PlayerSeatManager::PlaceOnCanvas()
{
    const QSizeF canvas = cameras_->canvasSize;
    const auto others = [this](GameSeatEnum type) {
        return static_cast<OthersHand*>(&seats_[static_cast<std::size_t>(type)]->Hand());
    };
    const auto place = [this](GameSeatEnum type, double x, double y) {
        seats_[static_cast<std::size_t>(type)]->Avatar().SetPlace({x, y});
    };
    place(GameSeatEnum::SOUTH, 120, canvas.height() - 480);
    place(GameSeatEnum::EAST, canvas.width() - 100, 310);
    place(GameSeatEnum::NORTH, canvas.width() / 2, 285);
    place(GameSeatEnum::WEST, 100, 310);
    others(GameSeatEnum::EAST)->PlaceOnCanvas({canvas.width() - 60, 480});
    others(GameSeatEnum::NORTH)->PlaceOnCanvas({canvas.width() / 2, 445});
    others(GameSeatEnum::WEST)->PlaceOnCanvas({60, 480});
    myHand_->PlaceOnCanvas();
}

void PlayerSeatManager::InitializeSeats(const Base::OrderedMap<QString, int>& positions,
                                        const Base::OrderedMap<QString, QString>& teams,
                                        const Domain::GameSetup::Game::IGameClient& client,
                                        const Base::OrderedMap<QString, bool>& replacedUsers)
{
    const QString myId = client.MyPlayerId();
    const int count = static_cast<int>(positions.size());
    const int myPosition = positions.Get(myId);
    const QString myTeam = teams.Get(myId);

    using enum GameSeatEnum;
    inUse_.clear();
    for (GameSeatEnum type : count == 2 ? std::vector{NORTH, SOUTH} : std::vector{EAST, NORTH, WEST, SOUTH})
        inUse_.push_back(seats_[static_cast<std::size_t>(type)].get());
    for (const auto& seat : seats_) {
        seat->data = {};
        seat->Avatar().SetIsSeated(false);
    }
    for (const auto& [id, position] : positions) {
        int index = GameUtils::Wrap(position - myPosition, 0, count);
        if (count == 2 && index == 1)
            index = static_cast<int>(NORTH);
        if (index > static_cast<int>(WEST)) {
            Base::Log::Error(QStringLiteral("the table has no seat for player ") + id);
            continue;
        }
        PlayerSeat& seat = *seats_[static_cast<std::size_t>(index)];
        const Domain::GameSetup::Player::Profile profile = client.GetUserProfile(id);
        seat.data = {profile.username, id,
                     teams.Get(id),    position,
                     id.startsWith(QLatin1String("bot")), replacedUsers.Get(id),
                     profile.avatar,   profile.level,
                     profile.isVip};
        seat.Avatar().UpdateData(seat.data, seat.data.teamId == myTeam, id == myId);
        seat.Avatar().SetIsSeated(true);
    }
}

PlayerSeat* PlayerSeatManager::SeatOf(const QString& playerId) const
{
    const auto seat = std::find_if(inUse_.begin(), inUse_.end(), [&](const PlayerSeat* taken) {
        return !playerId.isEmpty() && taken->data.id == playerId;
    });
    return seat == inUse_.end() ? nullptr : *seat;
}

QString PlayerSeatManager::OtherTeamId() const
{
    for (const PlayerSeat* seat : inUse_)
        if (seat->data.teamId != MySeat().data.teamId)
            return seat->data.teamId;
    return {};
}

}  // namespace Norvane::Games::Tessellar
