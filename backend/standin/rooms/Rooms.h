#pragma once

#include "domain/gamesetup/game/CurrentPlayState.h"
#include "standin/rooms/Room.h"

namespace Norvane::Standin {

/// The rooms that stand.
class Rooms {
public:
    explicit Rooms(Backend& backend);
    /// No match outlives the program, but what was paid for it does.
    ~Rooms();

    std::shared_ptr<Room> Make(const Room::RoomSettings& settings, const QString& poolId,
                               const std::vector<QString>& playerIds);
    std::shared_ptr<Room> Find(const QString& id) const;
    /// Where the player sits; null when he plays nowhere.
    std::shared_ptr<Room> RoomOf(const QString& playerId) const;
    /// Also for the people of the town.
    bool IsAtTable(const QString& playerId) const;
    Domain::GameSetup::Game::CurrentPlayState PlayStateOf(const QString& playerId) const;
    int Count() const { return static_cast<int>(rooms_.size()); }
    int CountHostedBy(const QString& playerId) const;

    /// A room calls it with its end; it stands until the call stack has ended.
    void Remove(const QString& id);

private:
    Backend& backend_;
    std::map<QString, std::shared_ptr<Room>> rooms_;
};

}  // namespace Norvane::Standin
