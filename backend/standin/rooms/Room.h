#pragma once

#include "domain/gamesetup/room/RoomModel.h"
#include "standin/rooms/Match.h"
#include "standin/socketio/Channel.h"

namespace Norvane::Standin {

class Backend;
struct Account;

/// One room and its namespace: players take their seats, play a match, agree on another one or part.
class Room : public IChannel {
public:
    using RoomSettings = Domain::GameSetup::Room::RoomSettings;
    using RoomDestroyReason = Domain::GameSetup::Room::RoomDestroyReason;

    /// A seat is held for each of the players; the first is the host.
    Room(Backend& backend, const QString& id, const RoomSettings& settings, const QString& poolId,
         const std::vector<QString>& playerIds);

    const Domain::GameSetup::Room::RoomModel& Model() const { return model_; }
    const QString& Host() const { return host_; }
    bool IsOver() const { return phase_ == Phase::Over; }
    /// Whether he has taken his seat and may come back to it.
    bool Seats(const QString& playerId) const;

    /// He is gone for good, from whatever is going on.
    void RemovePlayer(const QString& playerId);
    void DeclineInvitation(const QString& playerId);
    /// Calls those for whom seats are held.
    void InviteAll();
    /// A match that is under way will never end: its players get back what they have paid for it.
    void ReturnBets();

    void OnOpened(const std::shared_ptr<Line>& line) override;
    void OnClosed(const std::shared_ptr<Line>& line) override;
    void OnEvent(const Event& event) override;

private:
    enum class Phase { Gathering, Loading, Playing, Showing, Rematch, Closing, Over };

    struct Member {
        bool isReady = false;  ///< his table listens
        bool wantsRematch = false;
    };

    using Seat = Domain::GameSetup::Player::Seat;
    using Table = Domain::GameSetup::Table::TableModel;

    // ---- what players ask for
    void Join(const Event& event);
    void Ready(const Event& event);
    void AskForRematch(const Event& event);
    void Leave(const Event& event);
    void Invite(const Event& event);
    void CancelInvitation(const Event& event);
    void Play(const Event& event);
    void Talk(const Event& event);

    // ---- the course of things
    void StartWhenComplete();
    void StartWithThoseHere();
    void BeginTable();
    void MoveBets(int sign);
    void StartMatch();
    void EndMatch(const Match::Result& result);
    void OfferRematch();
    void Finish();
    void Close();
    void Destroy(RoomDestroyReason reason);

    Table& CurrentTable() { return model_.tables.back(); }
    void AddTable();
    Seat* FindSeat(const QString& playerId);
    Domain::GameSetup::Player::PlayerModel MakePlayer(const Account& account) const;
    const Account& MeetSomebody() const;
    void SendInvitation(const Account& guest, int seatId);
    Base::JsonValue Invitation(const Account& guest, int seatId);
    void CountAsLeft(const QString& playerId);
    Domain::GameSetup::Table::GameSummary Reward(const std::vector<QString>& winners);
    void SendRoom() const;
    void SendTable() const;
    void SendToAll(const QString& eventName, const Base::JsonValue& data) const;
    void Send(const QString& playerId, const QString& eventName, const Base::JsonValue& data) const;
    void After(int milliseconds, void (Room::*step)());
    template <class Predicate>
    bool AreAllMembers(Predicate predicate) const;

    Backend& backend_;
    QString host_;
    Domain::GameSetup::Room::RoomModel model_;
    Phase phase_ = Phase::Gathering;
    std::map<QString, Member> members_;  ///< people who have taken their seats
    std::map<QString, std::shared_ptr<Line>> lines_;
    std::unique_ptr<Match> match_;
    Base::Milliseconds matchBegan_{0};
    Base::Disposable timer_;
};

}  // namespace Norvane::Standin
