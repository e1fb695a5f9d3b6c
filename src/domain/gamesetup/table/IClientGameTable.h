#pragma once

#include "domain/gamesetup/client/IClientGameService.h"

namespace Norvane::Domain::GameSetup::Table {

/// The player's table in an online room, as the server tells it.
class IClientGameTable {
public:
    virtual ~IClientGameTable() = default;

    virtual const QString& Id() const = 0;
    virtual const TableModel& GetModel() const = 0;
    virtual bool IsInState(ETableState state) const = 0;
    /// Who sits there; where nobody does yet, whom the seat is held for.
    virtual std::vector<Player::PlayerModel> GetPlayers() const = 0;
    virtual Client::EClientGameState GameState() const = 0;
    virtual std::shared_ptr<Client::IClientGameService> GameService() const = 0;

    virtual Base::Observable<ETableState> OnStateEnter() const = 0;
    virtual Base::Observable<TableModel> OnTableModelUpdate() const = 0;
};

}  // namespace Norvane::Domain::GameSetup::Table
