#pragma once

#include "domain/gamesetup/room/RoomReadyState.h"

namespace Norvane::Domain::GameSetup::Room {

/// In a matchmaking room the player may look at another screen when his table is ready.
class MmReadyState final : public RoomReadyState {
public:
    explicit MmReadyState(ClientGameRoom& room) : RoomReadyState(room) {}

protected:
    Base::Task<> OnGameRuns() override;
    Base::Task<> OnGameIsMissing(Table::TableModel table) override;

private:
    bool IsRematchAgainstBots() const;
};

}  // namespace Norvane::Domain::GameSetup::Room
