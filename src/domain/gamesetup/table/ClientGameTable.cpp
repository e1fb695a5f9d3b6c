/*
 * Follows the server's view of one table. Each update is merged into the held record, published,
 * passed to the game service and only then turned into a move of the state machine, so whoever
 * hears of a new state finds its record in place. The machine knows states by name, and the enum's
 * names carry them in and out.
 */
#include "domain/gamesetup/table/ClientGameTable.h"

#include "base/json/Serialization.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"

namespace Norvane::Domain::GameSetup::Table {

using Base::EnumUtils::EnumToString;

namespace {

std::shared_ptr<TableBaseAsyncState> CreateState(const QString& name)
{
    if (!Base::EnumUtils::TryStringToEnum<ETableState>(name))
        throw StateMachine::InvalidStateException(QStringLiteral("No table state can be created for ") + name);
    return std::make_shared<TableBaseAsyncState>(name);
}

}  // namespace

// id_ is declared before tableModel_ and is therefore copied before the record is moved from.
ClientGameTable::ClientGameTable(TableModel tableModel, ETableState initialState,
                                 std::shared_ptr<Client::IClientGameService> gameService,
                                 std::shared_ptr<Base::Clock> clock)
    : id_(tableModel.id), tableModel_(std::move(tableModel)), gameService_(std::move(gameService))
{
    state_ = StateMachine::Builder<TableBaseAsyncState>(CreateState)
                 .SetInitialState(EnumToString(initialState))
                 .FromAny()
                 .ToAny()
                 .Build(std::move(clock));
    stateEntries_ = state_->OnEnter().SafeSubscribe(
        [this](const QString& name) { onStateEnter_.OnNext(Base::EnumUtils::StringToEnum<ETableState>(name)); });
}

bool ClientGameTable::IsInState(ETableState state) const { return state_->IsInState(EnumToString(state)); }

std::vector<Player::PlayerModel> ClientGameTable::GetPlayers() const
{
    std::vector<Player::PlayerModel> players;
    // An empty seat held for nobody adds nothing, so an index in the result is not a seat number.
    for (const Player::Seat& seat : tableModel_.seats) {
        if (seat.player)
            players.push_back(*seat.player);
        else if (seat.reserved)
            players.push_back(*seat.reserved);
    }
    return players;
}

Base::Task<> ClientGameTable::OnTableUpdate(TableModel update)
{
    // A transition still running must end first, or the check below would judge a state about to
    // change.
    co_await state_->PendingTransition();
    tableModel_ = Base::UpdateModel(tableModel_, Base::ToJson(update));
    onTableModelUpdate_.OnNext(tableModel_);
    gameService_->OnTableUpdate(tableModel_);
    const QString target = EnumToString(update.state);
    // A repeated state updates the record but causes no second entry.
    if (!state_->IsInState(target))
        co_await state_->To(target);
}

void ClientGameTable::Dispose()
{
    // Dropped first, so that destroying the machine can report no state.
    stateEntries_.Dispose();
    gameService_->Dispose();
    state_->Destroy();
}

}  // namespace Norvane::Domain::GameSetup::Table
