/*
 * Holds the standing rooms in a map by id and leads connections to them: a namespace is looked up
 * here, and the room found becomes its channel. Questions about players have no index of their
 * own; they walk the map and ask the rooms, so the answers follow what the rooms say at that
 * moment.
 */
#include "standin/rooms/Rooms.h"

#include "base/task/MainThread.h"
#include "standin/Backend.h"

#include <QUuid>

#include <algorithm>

namespace Norvane::Standin {

namespace {

const auto roomPrefix = QStringLiteral("room-");

/// Stands where a room has been.
class ClosedRoom : public IChannel {
public:
    void OnOpened(const std::shared_ptr<Line>& line) override { line->Send(QStringLiteral("rconn.rej")); }
    void OnClosed(const std::shared_ptr<Line>&) override {}
    void OnEvent(const Event& event) override { event.Refuse(QStringLiteral("eNotFound")); }
};

}  // namespace

Rooms::Rooms(Backend& backend) : backend_(backend)
{
    backend.namespaces.push_back([this](const QString& nsp) -> std::shared_ptr<IChannel> {
        // The id is the namespace without its first character: "/room-1f" asks for "room-1f". An
        // empty name is not allowed here.
        const QString id = nsp.sliced(1);
        if (auto room = Find(id))
            return room;
        return id.startsWith(roomPrefix) ? std::make_shared<ClosedRoom>() : nullptr;
    });
}

Rooms::~Rooms()
{
    for (const auto& [id, room] : rooms_)
        room->ReturnBets();
}

std::shared_ptr<Room> Rooms::Make(const Room::RoomSettings& settings, const QString& poolId,
                                  const std::vector<QString>& playerIds)
{
    const QString id = roomPrefix + QUuid::createUuid().toString(QUuid::Id128);
    // The right side runs first, so Find does not see the room until its constructor is done, and
    // one that throws leaves no null entry behind.
    return rooms_[id] = std::make_shared<Room>(backend_, id, settings, poolId, playerIds);
}

std::shared_ptr<Room> Rooms::Find(const QString& id) const
{
    const auto room = rooms_.find(id);
    return room == rooms_.end() ? nullptr : room->second;
}

std::shared_ptr<Room> Rooms::RoomOf(const QString& playerId) const
{
    const auto room = std::find_if(rooms_.begin(), rooms_.end(),
                                   [&playerId](const auto& entry) { return entry.second->Seats(playerId); });
    return room == rooms_.end() ? nullptr : room->second;
}

bool Rooms::IsAtTable(const QString& playerId) const
{
    return std::any_of(rooms_.begin(), rooms_.end(), [&playerId](const auto& entry) {
        // Every room must have at least one table. Only the last one counts, and its seats may be
        // empty.
        const auto& seats = entry.second->Model().tables.back().seats;
        return std::any_of(seats.begin(), seats.end(),
                           [&playerId](const auto& seat) { return seat.player && seat.player->id == playerId; });
    });
}

Domain::GameSetup::Game::CurrentPlayState Rooms::PlayStateOf(const QString& playerId) const
{
    Domain::GameSetup::Game::CurrentPlayState state;
    if (const auto room = RoomOf(playerId)) {
        state.currentRoomId = room->Model().id;
        state.currentRoomType = room->Model().settings.type;
        state.gameName = backend_.configuration.GameId();
        state.hostId = room->Host();
    }
    return state;
}

void Rooms::Remove(const QString& id)
{
    // The posted task shares ownership, so the erased room is not destroyed beneath its own
    // running method. Find has to come before erase, or the task would hold null.
    Base::MainThread::Post([room = Find(id)] {});
    rooms_.erase(id);
}

int Rooms::CountHostedBy(const QString& playerId) const
{
    return static_cast<int>(std::count_if(rooms_.begin(), rooms_.end(), [&playerId](const auto& entry) {
        return entry.second->Host() == playerId && !entry.second->IsOver();
    }));
}

}  // namespace Norvane::Standin
