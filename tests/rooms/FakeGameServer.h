#pragma once

#include "base/random/Random.h"
#include "domain/gamesetup/game/CurrentPlayState.h"
#include "domain/gamesetup/room/RoomModel.h"
#include "game/rules/Domino.h"
#include "rooms/FakeConnection.h"

#include <set>

namespace Norvane::Tests {

/// Searches, rooms, invitations and whole matches. Speaks the protocol of the games-play and room namespaces, and can
/// be made to misbehave.
class FakeGameServer final : public IFakeServer, public Base::Owner {
public:
    static constexpr auto gameName = "game";
    static constexpr auto poolId = "pool";

    explicit FakeGameServer(std::shared_ptr<Base::Clock> clock, int seed = 1);

    std::shared_ptr<FakeConnection> Connect(const QString& playerId);

    struct Room : std::enable_shared_from_this<Room> {
        Domain::GameSetup::Room::RoomModel model;
        std::map<QString, FakeNamespace*> lines;  ///< of the players who are connected
        std::set<QString> ready;
        std::set<QString> wantsRematch;
        std::map<QString, int> absences;  ///< numbered, by player
        QString host;
        std::unique_ptr<Games::Tessellar::Vantrel::Domino> match;  ///< while one is played
        bool ended = false;
    };

    /// A room with a seat for the player.
    std::shared_ptr<Room> MakeRoom(const QString& playerId, Domain::GameSetup::Room::RoomType type);
    /// Rooms that have not ended.
    std::vector<std::shared_ptr<Room>> Rooms() const;
    std::shared_ptr<Room> RoomOf(const QString& playerId) const;
    int Received(const QString& eventName) const;
    const Base::JsonValue& Last(const QString& eventName) const { return last_.at(eventName); }

    void SendRoomUpdate(Room& room) const;
    void SendTableUpdate(Room& room) const;
    void EndRoom(std::shared_ptr<Room> room, Domain::GameSetup::Room::RoomDestroyReason reason);

    /// The next command of that name gets this status instead of its answer; empty for no answer at all.
    void Refuse(const QString& eventName, const QString& status) { refusals_[eventName].push_back(status); }

    bool losesHandshake = false;  ///< of the next namespace that is opened
    int troublePercent = 0;       ///< how often a command is refused or not answered
    bool autoFill = true;         ///< bots take the seats that are free
    bool findsRooms = true;
    bool runsRooms = true;  ///< else they stay as they are made
    Base::Milliseconds searchTime{500};
    Base::Milliseconds joinAnswerTime{0};  ///< how long whoever has taken his seat waits for the word
    Base::Milliseconds waitingTime{10000};
    Base::Milliseconds turnTime{15000};                    ///< then a bot takes over
    QByteArray poolStats = R"({"avgSessionLifetime":7})";  ///< what every search is told
    int gamePoints = 30;
    Base::Milliseconds absenceTime{20000};  ///< how long a seat is kept for a player without a connection
    int matchesEnded = 0;

private:
    void OnOpened(FakeConnection& connection, FakeNamespace& nsp) override;
    void OnClosed(FakeConnection& connection, FakeNamespace& nsp) override;
    void OnEvent(FakeConnection& connection, FakeNamespace& nsp, const QString& eventName,
                 const Domain::SocketService::ISocketNamespace::Arguments& arguments, const Reply& reply) override;

    void OnGameEvent(FakeConnection& connection, const QString& eventName, const Base::JsonValue& data,
                     const Reply& reply);
    void OnRoomEvent(FakeConnection& connection, FakeNamespace& nsp, std::shared_ptr<Room> room,
                     const QString& eventName, const Base::JsonValue& data);
    Base::Task<> AnswerJoin(std::shared_ptr<FakeNamespace> line, QString answerEvent, Base::JsonValue answer);
    void AddTable(Room& room);
    void RemovePlayer(std::shared_ptr<Room> room, const QString& playerId);
    Base::Task<> FindRoom(QString playerId, int search);
    Base::Task<> RunRoom(std::shared_ptr<Room> room);
    Base::Task<bool> Wait(std::shared_ptr<Room> room, std::function<bool()> condition, Base::Milliseconds limit);
    Base::Task<> PlayMatch(std::shared_ptr<Room> room);
    Base::Task<> MissPlayer(std::shared_ptr<Room> room, QString playerId);
    bool Misbehaves(const QString& eventName, QString& status);

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
    std::map<QString, std::weak_ptr<FakeConnection>> connections_;
    std::map<QString, int> searches_;  ///< by player; a new number for each
    std::map<QString, std::shared_ptr<Room>> rooms_;
    std::map<QString, int> received_;
    std::map<QString, Base::JsonValue> last_;
    std::map<QString, std::vector<QString>> refusals_;
    int nextId_ = 1;
};

}  // namespace Norvane::Tests
