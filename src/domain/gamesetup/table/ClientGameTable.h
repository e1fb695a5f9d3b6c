#pragma once

#include "domain/gamesetup/statemachine/AsyncStateMachine.h"
#include "domain/gamesetup/table/IClientGameTable.h"

namespace Norvane::Domain::GameSetup::Table {

/// Entering or leaving a table's state does nothing of itself: the machine mirrors the server's.
class TableBaseAsyncState : public StateMachine::AsyncState {
public:
    explicit TableBaseAsyncState(const QString& name) : AsyncState(name, 0) {}
    QString Kind() const override { return QStringLiteral("Table State"); }
};

/// Keeps the table's record and state as the server tells them, and hands game work to the shared game service.
class ClientGameTable final : public IClientGameTable, public Base::Owner {
public:
    ClientGameTable(TableModel tableModel, ETableState initialState,
                    std::shared_ptr<Client::IClientGameService> gameService, std::shared_ptr<Base::Clock> clock);

    const QString& Id() const override { return id_; }
    const TableModel& GetModel() const override { return tableModel_; }
    bool IsInState(ETableState state) const override;
    std::vector<Player::PlayerModel> GetPlayers() const override;
    Client::EClientGameState GameState() const override { return gameService_->GameState(); }
    std::shared_ptr<Client::IClientGameService> GameService() const override { return gameService_; }
    Base::Observable<ETableState> OnStateEnter() const override { return onStateEnter_; }
    Base::Observable<TableModel> OnTableModelUpdate() const override { return onTableModelUpdate_; }

    Base::Task<> StartStateMachine() { return state_->Start(); }
    QString CurrentStateName() const { return state_->CurrentState()->stateName; }
    /// Takes over the record and goes to its state.
    Base::Task<> OnTableUpdate(TableModel update);
    /// Ends the table's game. The table reports nothing more.
    void Dispose();

private:
    QString id_;
    TableModel tableModel_;
    std::shared_ptr<Client::IClientGameService> gameService_;
    std::unique_ptr<StateMachine::AsyncStateMachine<TableBaseAsyncState>> state_;
    Base::Disposable stateEntries_;
    Base::Subject<ETableState> onStateEnter_;
    Base::Subject<TableModel> onTableModelUpdate_;
};

}  // namespace Norvane::Domain::GameSetup::Table
