#pragma once

#include "base/time/ManualClock.h"
#include "rules/Matches.h"
#include "support/Finger.h"
#include "support/ScreenServices.h"

namespace Norvane::Games::Tessellar {

/// A match server for one table, whose line may be slow, repeat messages, and lose or spoil some.
class TroubledClient : public Domain::GameSetup::Game::IGameClient, public Base::Owner {
public:
    TroubledClient(const Vantrel::GameInfo& info, std::shared_ptr<Base::ManualClock> clock,
                   std::shared_ptr<Base::Random> random, int trouble)
        : info_(info), clock_(clock), random_(random), trouble_(trouble), server(info, clock, random)
    {
        server.SendMessage = [this](const QString& player, const Domain::Domino::ServerMessage& message) {
            if (player == MyPlayerId())
                Deliver(message);
        };
    }
    ~TroubledClient() override { EndLife(); }

    const Domain::GameSetup::Table::GameInfo& GameInfo() const override { return info_; }
    Base::Observable<Domain::Domino::ServerMessage> OnGameMessage() const override { return messages_; }
    Base::Observable<Domain::Messages::InGameMessage> OnInGameMessage() const override { return chat; }
    QString MyPlayerId() const override { return QStringLiteral("me"); }
    void SendMessage(const Domain::Domino::ClientMessage& message) override
    {
        if (message.type == Domain::Domino::ClientMessageType::CAMEBACK)
            server.GiveSeatBack(MyPlayerId());
        else if (isContrary && message.type == Domain::Domino::ClientMessageType::TILE_PLAY)
            Vantrel::AnswerFor(server, MyPlayerId(), QStringLiteral("normal"), [](const auto&) {});
        else
            server.ReceiveMessage(MyPlayerId(), message);
    }
    /// A bot has taken the player's place in the last moment: what he plays is not what counts.
    bool isContrary = false;
    /// The player is slow now and then, and a bot takes his seat.
    void PerhapsTimeOut()
    {
        if (server.IsWaitingFor(MyPlayerId()) && Chance(3))
            server.ReplaceByBot(MyPlayerId(), 5000);
    }
    void AskForState() override { server.SendState(MyPlayerId()); }
    void SendInGameMessage(const Domain::Messages::InGameMessage&) override {}
    Domain::GameSetup::Player::Profile GetUserProfile(const QString& id) const override
    {
        if (hasForgottenOthers && id != MyPlayerId())
            throw Base::OutOfRangeException(id);
        return {id, id, 1, {}, false};
    }
    /// The room's record names only those who are still there; a bot plays on for the others.
    bool hasForgottenOthers = false;

private:
    bool Chance(int percent) { return random_->Next(100) < percent * trouble_ / 100; }

    void Deliver(Domain::Domino::ServerMessage message)
    {
        using enum Domain::Domino::ServerMessageType;
        // Of a match's end the room tells, too.
        const bool mayBeLost = message.type != static_cast<int>(STATE) && message.type != static_cast<int>(MATCH_END);
        if (mayBeLost && Chance(4)) {
            // Lost; the player comes back a little later and is told the whole table.
            Own(clock_->After(Base::Milliseconds(random_->Next(100, 3000)),
                              [this] { server.SendState(MyPlayerId()); }));
            return;
        }
        if (mayBeLost && Chance(4))
            message.data = Base::ToJson(QStringLiteral("spoilt"));
        const auto publish = [this, message] { messages_.OnNext(message); };
        // However slow the line is, it keeps the order.
        arrival_ = std::max(arrival_, clock_->Now() + Base::Milliseconds(trouble_ ? random_->Next(0, 1500) : 1));
        Own(clock_->After(arrival_ - clock_->Now(), publish));
        if (Chance(10))
            Own(clock_->After(arrival_ - clock_->Now() + Base::Milliseconds(random_->Next(0, 3000)), publish));
    }

    Vantrel::GameInfo info_;
    std::shared_ptr<Base::ManualClock> clock_;
    std::shared_ptr<Base::Random> random_;
    int trouble_;
    Base::Milliseconds arrival_{0};
    Base::Subject<Domain::Domino::ServerMessage> messages_;

public:
    Vantrel::Domino server;
    Base::Subject<Domain::Messages::InGameMessage> chat;  ///< of the players
};

/// A table with a match on it, and a finger that plays.
struct PlayedTable {
    PlayedTable(const QString& mode, int players, quint32 seed, int trouble, int matchPoints = 1)
        : random(std::make_shared<Base::Random>(seed))
    {
        UI::BindScreenServices(scope, clock, sounds, QStringLiteral("en"));
        table = std::make_unique<Gameplay>(scope.Resolve<Base::Tweens>(), scope.Resolve<UI::Audio::AudioService>(),
                                           scope.Resolve<Domain::Localization::ILocalizationService>(), random);
        const QString me = QStringLiteral("me"), a = QStringLiteral("bot0"), b = QStringLiteral("bot1"),
                      c = QStringLiteral("bot2");
        const auto teams = players == 2 ? std::vector<std::vector<QString>>{{me}, {a}}
                                        : std::vector<std::vector<QString>>{{me, a}, {b, c}};
        client =
            std::make_shared<TroubledClient>(Vantrel::MatchOf(mode, teams, 60, matchPoints), clock, random, trouble);
        // He comes back sooner or later.
        table->showPlayerTimeout = [this](double, double, std::function<void()> comeBack, bool) {
            comingBack = clock->After(Base::Milliseconds(random->Next(0, 6000)), std::move(comeBack));
            return nullptr;
        };
        table->onGameplayEnd = [this](bool) { hasEnded = true; };
        table->StartGame(client, QStringLiteral("TRAINING"));
        client->server.StartGame();
    }

    /// Plays for a while, calling back in between; false when the match has not ended by then.
    bool Play(const std::function<void()>& look = {}, int minutes = 60)
    {
        Finger finger(*table, random);
        for (int i = 0; i < minutes * 300 && !hasEnded; ++i) {
            clock->Advance(Base::Milliseconds(200));
            if (look)
                look();
            if (i % 3 == 0)
                finger.Act();
            client->PerhapsTimeOut();
        }
        return hasEnded;
    }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<UI::SilentDevice> sounds = std::make_shared<UI::SilentDevice>();
    std::shared_ptr<Base::Random> random;
    Base::Scope scope;
    std::unique_ptr<Gameplay> table;
    std::shared_ptr<TroubledClient> client;
    bool hasEnded = false;
    Base::Disposable comingBack;
};

}  // namespace Norvane::Games::Tessellar
