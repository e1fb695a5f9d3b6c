#pragma once

#include "domain/gamesetup/room/RoomBaseAsyncState.h"

namespace Norvane::Domain::GameSetup::Room {

/// The player's table is played.
class RoomReadyState : public RoomBaseAsyncState {
public:
    explicit RoomReadyState(ClientGameRoom& room, ERoomState state = ERoomState::Ready)
        : RoomBaseAsyncState(room, state)
    {
    }
    Base::Task<> OnEnter() override;
    Base::Task<> Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout) override;
    Base::Task<> Leave(std::optional<int> timeout) override;
    Base::Task<> LeaveGame(std::optional<int> timeout) override;
    Base::Task<> StartGame() override;
    Base::Task<> HandleMyTableUpdate(Table::TableModel update) override;

protected:
    /// The table's game runs already, and the player's table is not at its end.
    virtual Base::Task<> OnGameRuns();
    /// The player's table has no game yet, or none any more.
    virtual Base::Task<> OnGameIsMissing(Table::TableModel table);

    /// Puts the updated table in the place of another one, and tells it the update.
    Base::Task<> FollowTable(Table::TableModel update);

    /// Tells the server that the player is ready.
    Base::Task<> ReportReady();
    /// The table's game has been started: once is enough for each stay in the state.
    bool isStarting = false;

private:
    Base::Task<> ReturnToTable(std::optional<Table::TableModel> myTable);
    Base::Task<> ComeToTable(Table::TableModel myTable);
    Base::Task<> StartAndReport();
    Base::Task<> OpenRematchTable(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout);
};

}  // namespace Norvane::Domain::GameSetup::Room
