/*
 * Puts a real Gameplay table in front of a client whose server side is the test itself. The
 * constructor binds the services, builds a match with "me" in the first team and sends the opening
 * messages. From then on Tell sends a numbered message and Pass moves the manual clock so that the
 * table can show it. What the table sends back is only recorded, so a test has to tell the
 * consequences itself.
 */
#pragma once

#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "game/table/Gameplay.h"
#include "rules/Matches.h"
#include "support/ScreenServices.h"

namespace Norvane::Games::Tessellar {

/// A table that is told whatever the test wants: "me" sits south.
class ScriptedTable : public Domain::GameSetup::Game::IGameClient {
public:
    // The services must be bound before the table resolves them. The fixed random seed keeps runs
    // alike, and the 10 s at the end give the opening messages time to be shown before the test
    // goes on.
    ScriptedTable(const QString& mode, int players, const std::vector<QString>& myTiles)
    {
        UI::BindScreenServices(scope, clock, std::make_shared<UI::SilentDevice>(), QStringLiteral("en"));
        table = std::make_unique<Gameplay>(scope.Resolve<Base::Tweens>(), scope.Resolve<UI::Audio::AudioService>(),
                                           scope.Resolve<Domain::Localization::ILocalizationService>(),
                                           std::make_shared<Base::Random>(3));
        std::vector<std::vector<QString>> teams = Vantrel::BotTeams(players);
        teams[0][0] = MyPlayerId();
        info = Vantrel::MatchOf(mode, teams);
        Begin(*table, myTiles);
        Pass(10000);
    }

    /// A first round, on any table.
    void Begin(Gameplay& onTable, const std::vector<QString>& myTiles)
    {
        using namespace Domain::Domino;
        // This shared pointer owns nothing: the client is this object, which therefore has to
        // outlive the table's use of it.
        onTable.StartGame({std::shared_ptr<void>(), this}, QStringLiteral("TRAINING"));
        lastId = 0;
        const std::vector<std::vector<QString>>& teams = info.teams;
        MatchInitData init;
        // Seats alternate between the teams so that partners sit opposite each other: with four
        // players the first team gets positions 0 and 2, the second 1 and 3. Both teams must have
        // the same length.
        for (std::size_t seat = 0; seat < teams[0].size(); ++seat)
            for (std::size_t team = 0; team < 2; ++team) {
                init.playerPositions.emplace_back(teams[team][seat], static_cast<int>(init.playerPositions.size()));
                init.playerTeams.emplace_back(teams[team][seat],
                                              team == 0 ? QStringLiteral("us") : QStringLiteral("them"));
            }
        Tell(ServerMessageType::MATCH_INIT, init);
        Tell(ServerMessageType::ROUND_INIT, RoundInitData());
        Tell(ServerMessageType::DEAL, DealData{myTiles});
    }

    template <class Payload>
    void Tell(Domain::Domino::ServerMessageType type, const Payload& payload)
    {
        // The id is raised before sending, so the opening takes 1 to 3 and the first message of a
        // test is number 4.
        messages.OnNext({++lastId, static_cast<int>(type), Base::ToJson(payload)});
    }
    void Pass(int milliseconds) { clock->Advance(Base::Milliseconds(milliseconds)); }

    const Domain::GameSetup::Table::GameInfo& GameInfo() const override { return info; }
    Base::Observable<Domain::Domino::ServerMessage> OnGameMessage() const override { return messages; }
    Base::Observable<Domain::Messages::InGameMessage> OnInGameMessage() const override { return chat; }
    QString MyPlayerId() const override { return QStringLiteral("me"); }
    void SendMessage(const Domain::Domino::ClientMessage& message) override { sent.push_back(message); }
    void SendInGameMessage(const Domain::Messages::InGameMessage&) override {}
    Domain::GameSetup::Player::Profile GetUserProfile(const QString& id) const override
    {
        return {id, id, 1, {}, false};
    }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    Base::Scope scope;
    Domain::GameSetup::Table::GameInfo info;
    Base::Subject<Domain::Domino::ServerMessage> messages;
    Base::Subject<Domain::Messages::InGameMessage> chat;
    std::vector<Domain::Domino::ClientMessage> sent;
    int lastId = 0;
    // Declared last and so destroyed first, while the clock, the scope and the message streams it
    // works with still exist.
    std::unique_ptr<Gameplay> table;
};

}  // namespace Norvane::Games::Tessellar
