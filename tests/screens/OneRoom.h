/*
 * Stands in for the online play service with one client that holds one room. Most calls ignore
 * their arguments and return a completed task or a default value, and none of them changes the
 * room or the client. The exceptions are cancelling a search and leaving the room through the
 * service: both return the task of one completion source, which the test finishes when it likes. A
 * test prepares the room through the public members before handing the service over.
 */
#pragma once

#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"

namespace Norvane::UI::Navigation {

/// Online play that knows one room; leaving it takes as long as a test wants.
struct OneRoom : Domain::GameSetup::GamesPlayClient::IGamesPlayClientService {
    using Empty = Base::Task<>;
    using Timeout = std::optional<int>;
    using InviteArgs = Domain::GameSetup::ActiveRoomProtocol::InvitePlayerArgs;
    using CancelArgs = Domain::GameSetup::ActiveRoomProtocol::InviteCancelArgs;
    using RematchArgs = Domain::GameSetup::ActiveRoomProtocol::RematchArgs;
    using JoinArgs = Domain::GameSetup::ActiveRoomProtocol::JoinRoomArgs;
    using SearchArgs = Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs;
    using ClientState = Domain::GameSetup::GamesPlayClient::EGameClientState;
    using RoomState = Domain::GameSetup::Room::ERoomState;
    using RoomModel = Domain::GameSetup::Room::RoomModel;
    using TableModel = Domain::GameSetup::Table::TableModel;

    // Id(), Type() and GetModel() all read the same model, so they cannot disagree. The state is
    // Ready whatever has been called, including after leaving.
    struct Room : Domain::GameSetup::Room::IClientGameRoom {
        const QString& Id() const override { return model.id; }
        Domain::GameSetup::Room::RoomType Type() const override { return model.settings.type; }
        const RoomModel& GetModel() const override { return model; }
        RoomState CurrentState() const override { return RoomState::Ready; }
        // There is no table in this room: callers get a null pointer here and an empty seat
        // reservation below.
        std::shared_ptr<Domain::GameSetup::Table::IClientGameTable> CurrentTable() const override { return {}; }
        std::optional<Domain::GameSetup::Room::ReservedSeatData> GetActiveTableReservedSeat() const override
        {
            return {};
        }
        Empty StartGame() override { return Base::CompletedTask(); }
        // Answers with the model as it stands at the call, whatever room the arguments name.
        Base::Task<RoomModel> Join(JoinArgs) override { return Base::CompletedTask(model); }
        Empty Rematch(RematchArgs, Timeout) override { return Base::CompletedTask(); }
        // Leaving through the room itself is finished at once; only LeaveRoom() of the service
        // keeps its caller waiting.
        Empty Leave(Timeout) override { return Base::CompletedTask(); }
        Empty LeaveGame(Timeout) override { return Base::CompletedTask(); }
        Empty Invite(InviteArgs, Timeout) override { return Base::CompletedTask(); }
        Empty AcceptInvite(JoinArgs, Timeout) override { return Base::CompletedTask(); }
        Empty CancelInvite(CancelArgs, Timeout) override { return Base::CompletedTask(); }
        Base::Observable<Base::Pair<RoomState>> OnTransition() const override { return {}; }
        Base::Observable<RoomState> OnEnter() const override { return {}; }
        Base::Observable<Domain::GameSetup::Room::RoomDestroyData> OnDispose() const override { return {}; }
        Base::Observable<Domain::Generic::ForceDisconnect> OnForceDisconnect() const override { return {}; }
        Base::Observable<RoomModel> OnRoomModelUpdate() const override { return {}; }
        Base::Observable<TableModel> OnCurrentTableUpdate() const override { return {}; }
        // Public, so that a test can choose the id and the type. GetModel() hands out a reference,
        // so a later change shows through it too.
        RoomModel model;
    };

    // Is Active at all times and shares its room with whoever asks. Resetting the pointer makes
    // CurrentRoom() return null, as if the player were in no room.
    struct Client : Domain::GameSetup::GamesPlayClient::IGamesPlayClient {
        ClientState CurrentState() const override { return ClientState::Active; }
        std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> CurrentRoom() const override { return room; }
        const Domain::GameSetup::GamesPlayClient::ActiveClientModel& GetActiveClientModel() const override
        {
            return model;
        }
        Empty RematchRoom(RematchArgs, Timeout) override { return Base::CompletedTask(); }
        Empty Invite(InviteArgs, Timeout) override { return Base::CompletedTask(); }
        Empty CancelInvite(Domain::GameSetup::Room::ActionRoomModel, CancelArgs, Timeout) override
        {
            return Base::CompletedTask();
        }
        Base::Observable<RoomModel> OnRoomUpdate() const override { return {}; }
        Base::Observable<TableModel> OnCurrentTableUpdate() const override { return {}; }
        // Separate from the room's model: what a test writes into one does not appear in the
        // other.
        Domain::GameSetup::GamesPlayClient::ActiveClientModel model;
        std::shared_ptr<Room> room = std::make_shared<Room>();
    };

    // Neither starting nor disposing touches the client, so it is there before the first call and
    // after the last.
    void Initialize(const QString&, const QString&) override {}
    void Dispose() override {}
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClient> CurrentPlayClient() const override
    {
        return client;
    }
    Base::Task<Domain::GameSetup::Game::CurrentPlayState> ConnectAndHandlePlayerState(QString) override
    {
        return Base::CompletedTask(Domain::GameSetup::Game::CurrentPlayState());
    }
    // Finishes immediately and leaves the room as it was, so a test that wants another room found
    // has to put it there itself.
    Empty FindRoom(SearchArgs, Timeout) override { return Base::CompletedTask(); }
    // Shares its completion source with LeaveRoom(), so finishing one finishes the other as well.
    Empty CancelSearch(Timeout) override { return left.GetTask(); }
    // Completing the task does not remove the room. If it should be gone afterwards, the test
    // resets the client's room.
    Empty LeaveRoom(Timeout) override { return left.GetTask(); }
    Empty CreateDuelRoom(SearchArgs) override { return Base::CompletedTask(); }
    Empty AcceptInvite(Domain::GameSetup::GamesPlayClient::PlayClientActionRoomModel, JoinArgs, Timeout) override
    {
        return Base::CompletedTask();
    }
    Empty DeclineInvite(QString) override { return Base::CompletedTask(); }
    Base::Observable<Base::Pair<ClientState>> OnClientTransition() const override { return {}; }
    Base::Observable<ClientState> OnClientTimeout() const override { return {}; }
    Base::Observable<Base::Pair<RoomState>> OnRoomTransition() const override { return {}; }

    std::shared_ptr<Client> client = std::make_shared<Client>();
    // Nothing here renews it, so one completion serves every call that was given its task.
    Base::TaskCompletionSource<> left;
};

}  // namespace Norvane::UI::Navigation
