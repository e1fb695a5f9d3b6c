/*
 * Plays a training match inside the program: a Domino object acts as the server, its messages to
 * the player come out through onGameMessage_, and SendMessage feeds the player's own messages back
 * into it. A Load method must come first, as it creates server_ and hangs the callbacks on it; the
 * matching Start method then sets the messages going. The store's text follows the match: it is
 * written when a turn begins, by Keep and on leaving, and cleared when the match ends or cannot be
 * read.
 */
#include "game/rules/SinglePlayerGameClient.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/log/Log.h"
#include "game/rules/RulesExceptions.h"
#include "game/rules/SavedMatch.h"

#include <array>

namespace Norvane::Games::Tessellar::Vantrel {

using Domain::GameSetup::Player::Profile;

SinglePlayerGameClient::SinglePlayerGameClient(const Domain::GameSetup::Table::GameInfo& gameInfo,
                                               const Domain::Profile::ProfileModel& myProfile,
                                               std::function<Base::Task<>()> playAd,
                                               std::function<void(const GameResult&)> gameEnded,
                                               std::shared_ptr<ISavedMatchStore> store,
                                               std::shared_ptr<Domain::Utils::VipUtil> vipUtil,
                                               std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics,
                                               std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : gameInfo_(gameInfo),
      myProfile_(myProfile),
      playAd_(std::move(playAd)),
      gameEnded_(std::move(gameEnded)),
      store_(std::move(store)),
      vipUtil_(std::move(vipUtil)),
      analytics_(std::move(analytics)),
      clock_(std::move(clock)),
      random_(std::move(random))
{
}

SinglePlayerGameClient::~SinglePlayerGameClient()
{
    // Leaving can run the match on and call back into this object, so it comes before the end of
    // its life as an owner.
    Destroy();
    EndLife();
}

void SinglePlayerGameClient::LoadNewGame()
{
    server_ = std::make_unique<Domino>(gameInfo_, clock_, random_);
    Connect();
}

bool SinglePlayerGameClient::LoadSavedGame()
{
    try {
        server_ = SavedMatch::Read(store_->Match().toUtf8(), clock_, random_);
        // The result is not used: a match whose state cannot be built throws here and is dropped,
        // before any table relies on it.
        server_->CreateGameState(MyPlayerId());
        if (!server_->IsWaitingFor(MyPlayerId()))
            throw RulesException(QStringLiteral("the saved match does not wait for this player"));
    } catch (const std::exception& error) {
        Base::Log::Exception(error);
        // Without a server, SendMessage, Keep and Destroy do nothing; the null text below makes
        // IsThereSavedGame false.
        server_.reset();
        store_->SetMatch({});
        return false;
    }
    // The saved match may have other settings than those given to the constructor, and Save and
    // Report read them from gameInfo_.
    gameInfo_ = server_->Info();
    Connect();
    return true;
}

void SinglePlayerGameClient::Connect()
{
    // The match addresses every player by id; what is meant for the bots is dropped here.
    server_->SendMessage = [this](const QString& playerId, const ServerMessage& message) {
        if (playerId == MyPlayerId())
            onGameMessage_.OnNext(message);
    };
    server_->PlayAd = playAd_;
    server_->TurnBegins = [this](const QString&) { Save(); };
    server_->GameEnded = [this](const GameResult& result) {
        // Cleared before the callback runs, so whoever hears of the end no longer finds a match to
        // continue.
        store_->SetMatch({});
        if (gameEnded_)
            gameEnded_(result);
    };
}

void SinglePlayerGameClient::StartNewGame()
{
    server_->StartGame();
    Report(QStringLiteral("started"));
}

void SinglePlayerGameClient::StartSavedGame()
{
    server_->SendState(MyPlayerId());
    Report(QStringLiteral("continued"));
}

void SinglePlayerGameClient::Keep()
{
    if (server_ && server_->IsWaitingFor(MyPlayerId()))
        Save();
}

void SinglePlayerGameClient::Destroy()
{
    if (!server_)
        return;
    // Running on may end the match. Its GameEnded handler then still clears the store, but nobody
    // is told of a result after leaving.
    gameEnded_ = nullptr;
    if (!server_->HasEnded()) {
        server_->RunOnTo(MyPlayerId());
        // Saves only if the run stopped at the player's turn; otherwise the store stays as the
        // callbacks left it.
        Keep();
    }
    server_.reset();
}

void SinglePlayerGameClient::Save()
{
    // Needs a loaded match, as server_ is not tested here.
    store_->SetMatch(QString::fromUtf8(SavedMatch::Write(*server_, MyPlayerId())));
    const auto& configuration = gameInfo_.configuration;
    store_->SetDescription(configuration.mode, configuration.gamePoints, configuration.players.perTeam);
}

void SinglePlayerGameClient::Report(const QString& trainingState)
{
    // The limit itself counts as long: 75 points report a normal game, 74 a quick one.
    constexpr int longGame = 75;
    const auto& configuration = gameInfo_.configuration;
    analytics_
        ->SendEvent(
            QStringLiteral("training"),
            {{QStringLiteral("singlePlayerState"), trainingState},
             {QStringLiteral("gameName"), configuration.gamePoints >= longGame ? QStringLiteral("trainingNormalGame")
                                                                               : QStringLiteral("trainingQuickGame")},
             {QStringLiteral("isRematch"), false},
             {QStringLiteral("matchMode"), configuration.mode},
             {QStringLiteral("playersPerTeam"), configuration.players.perTeam}})
        .Forget();
}

QString SinglePlayerGameClient::MyTeamId() const
{
    // Needs a loaded match. A player who is not in it gets a null team id.
    for (const Player& player : server_->GetGame().Players()) {
        if (player.id == MyPlayerId())
            return player.teamId;
    }
    return {};
}

void SinglePlayerGameClient::SendMessage(const ClientMessage& message)
{
    if (server_)
        server_->ReceiveMessage(MyPlayerId(), message);
}

void SinglePlayerGameClient::SendInGameMessage(const Domain::Messages::InGameMessage&)
{
    throw Base::NotImplementedException(QStringLiteral("nobody listens at a training table"));
}

Profile SinglePlayerGameClient::GetUserProfile(const QString& userId) const
{
    if (userId == MyPlayerId()) {
        return {myProfile_.id, myProfile_.username.currentUsername, myProfile_.level, myProfile_.avatar,
                vipUtil_->IsVip(myProfile_.vip)};
    }
    // Built at the first call and shared by all clients. Ids count from 0 but names from 1, so
    // bot0 shows as Bot1; an id not listed here ends in the exception below.
    static const std::array<Profile, 3> bots = {
        Profile{QStringLiteral("bot0"), QStringLiteral("Bot1"), 2, QStringLiteral("default-avatar-bot01"), false},
        Profile{QStringLiteral("bot1"), QStringLiteral("Bot2"), 3, QStringLiteral("default-avatar-bot02"), false},
        Profile{QStringLiteral("bot2"), QStringLiteral("Bot3"), 4, QStringLiteral("default-avatar-bot03"), false}};
    for (const Profile& bot : bots) {
        if (bot.id == userId)
            return bot;
    }
    throw RulesException(QStringLiteral("nobody at this table has the id ") + userId);
}

}  // namespace Norvane::Games::Tessellar::Vantrel
