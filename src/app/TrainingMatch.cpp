/*
 * Sets up and runs single-player domino matches against bots. Start builds a GameInfo from the
 * choice, replaces the client, loads the saved or a new game into it, gives it to the view's table
 * and only then starts play. The view's continued signal leads to a fresh match. One SavedMatch
 * store is shared by successive clients, so what one keeps in the player's persistent file can be
 * read by the next.
 */
#include "app/TrainingMatch.h"

#include "app/LocalPlayer.h"
#include "base/injection/Scope.h"

#include <array>

namespace Norvane::App {

using namespace Games::Tessellar;
using Domain::GameSetup::Table::GameInfo;

namespace {

/// Keeps the match in the player's own file.
class SavedMatch : public Vantrel::ISavedMatchStore {
public:
    explicit SavedMatch(std::shared_ptr<Domain::PersistentData::SinglePlayerGamePersistentRepository> file)
        : file_(std::move(file))
    {
    }

    QString Match() const override { return file_->Data().Domino.Value(); }
    void SetMatch(const QString& text) override { file_->Data().Domino = text; }
    void SetDescription(const QString& mode, int gamePoints, int playersPerTeam) override
    {
        file_->mode = mode;
        file_->gamePoints = gamePoints;
        file_->playersPerTeam = playersPerTeam;
    }

private:
    std::shared_ptr<Domain::PersistentData::SinglePlayerGamePersistentRepository> file_;
};

// Refuses unknown modes and player counts other than 2 and 4. Four players get 5 tiles, except in
// block, where they get 7 as two players do in each mode.
int TilesToDeal(const TrainingChoice& choice)
{
    const bool isKnown = choice.mode == u"draw" || choice.mode == u"block" || choice.mode == u"all_fives";
    if (!isKnown || (choice.players != 2 && choice.players != 4))
        throw Base::OutOfRangeException(
            QStringLiteral("Cannot recognise this game config - players: %1, gameMode: %2").arg(choice.players).arg(choice.mode));
    return choice.players == 4 && choice.mode != u"block" ? 5 : 7;
}

}  // namespace

GameInfo CreateTrainingGame(const TrainingChoice& choice, const QString& playerId, Base::Random& random)
{
    GameInfo info;
    Domain::Domino::DominoInfo& configuration = info.configuration;
    configuration.name = QStringLiteral("Domino");
    configuration.tilesToDeal = TilesToDeal(choice);
    configuration.players.count = choice.players;
    configuration.players.perTeam = choice.players / 2;
    configuration.timers = {0, 30, 30, 30};
    configuration.mode = choice.mode;
    configuration.matchPoints = 1;
    configuration.gamePoints = choice.gamePoints;
    configuration.moveDirection = QStringLiteral("ccw");
    configuration.firstTileRule = QStringLiteral("any_tile");
    configuration.botDifficulty = QStringLiteral("normal");

    // One bot is drawn and copied out before erase, which invalidates the iterator. If bot1 is
    // drawn, two players give {player} against {bot1}, and four give {player, bot1} against {bot0,
    // bot2}.
    std::vector<QString> bots = {QStringLiteral("bot0"), QStringLiteral("bot1"), QStringLiteral("bot2")};
    const auto chosen = bots.begin() + random.Next(3);
    const QString bot = *chosen;
    bots.erase(chosen);
    info.teams = choice.players == 2 ? std::vector<std::vector<QString>>{{playerId}, {bot}}
                                     : std::vector<std::vector<QString>>{{playerId, bot}, bots};
    return info;
}

TrainingMatch::TrainingMatch(Base::Scope& scope, TableView& view, TrainingChoice choice)
    : scope_(scope), view_(view), choice_(std::move(choice)), player_(scope.Resolve<LocalPlayer>()),
      store_(std::make_shared<SavedMatch>(scope.Resolve<Domain::PersistentData::SinglePlayerGamePersistentRepository>()))
{
    QObject::connect(&view_, &TableView::continued, &view_, [this] { Start(false); });
}

TrainingMatch::~TrainingMatch()
{
    // Null when Start was never called.
    if (client_)
        client_->Destroy();
    EndLife();
}

// The first callback returns a finished task, so whoever awaits it goes straight on; the second
// ignores the game's result.
std::shared_ptr<Vantrel::SinglePlayerGameClient> TrainingMatch::NewClient(const GameInfo& info)
{
    return std::make_shared<Vantrel::SinglePlayerGameClient>(
        info, player_->profile, [] { return Base::CompletedTask(); }, [](const Vantrel::GameResult&) {}, store_,
        scope_.Resolve<Domain::Utils::VipUtil>(), scope_.Resolve<Domain::Analytics::IAnalyticsService>(),
        scope_.Resolve<Base::Clock>(), scope_.Resolve<Base::Random>());
}

void TrainingMatch::Start(bool goOnWithSaved)
{
    // Built before the old client is destroyed: a choice that TilesToDeal refuses throws here and
    // leaves the running match alone.
    const GameInfo info = CreateTrainingGame(choice_, player_->UserId(), *scope_.Resolve<Base::Random>());
    if (client_)
        client_->Destroy();
    client_ = NewClient(info);
    // Loading is tried only when asked for and when a save exists; if it fails, a new game is
    // loaded and started instead.
    const bool isSaved = goOnWithSaved && client_->IsThereSavedGame() && client_->LoadSavedGame();
    if (!isSaved)
        client_->LoadNewGame();
    view_.Table().StartGame(client_, QStringLiteral("TRAINING"));
    isSaved ? client_->StartSavedGame() : client_->StartNewGame();
}

}  // namespace Norvane::App
