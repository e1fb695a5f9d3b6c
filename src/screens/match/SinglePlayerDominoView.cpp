/*
 * Runs a training match of dominoes between the player and bots. OnPayload stores the wanted setup
 * and Start makes a game client from it, then either offers a saved match or begins a new one;
 * both ways end with the client handed to the table and then started. The client calls back for an
 * advertisement and for the result, and GameEnded stores the win that GoToHome later passes on.
 * Construct has to come first, because the later steps reach the table, the ads and the saved file
 * through services_.
 */
#include "screens/match/SinglePlayerDominoView.h"

#include "base/injection/Scope.h"
#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/ads/IAdsService.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/performanceanalyzer/PerformanceAnalyzerService.h"
#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/services/IReachability.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "game/rules/SinglePlayerGameClient.h"
#include "screens/match/DominoNavigator.h"
#include "screens/match/LocalPlayer.h"
#include "screens/match/TableBanner.h"
#include "screens/match/TableStage.h"

#include <algorithm>

namespace Norvane::Games::Match {

using namespace Tessellar;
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
        // These go beside the match text, not into it; this class writes them and never reads them
        // back.
        file_->mode = mode;
        file_->gamePoints = gamePoints;
        file_->playersPerTeam = playersPerTeam;
    }

private:
    std::shared_ptr<Domain::PersistentData::SinglePlayerGamePersistentRepository> file_;
};

// Gives 5 for four players in draw or all_fives, and 7 in the other accepted cases: two players in
// a known mode, or four in block. An unknown mode or a count such as 3 throws, so no game is set
// up from it.
int TilesToDeal(const SinglePlayerDominoViewPayload& payload)
{
    const QString& mode = payload.gameMode;
    const bool isKnown = mode == u"draw" || mode == u"block" || mode == u"all_fives";
    if (!isKnown || (payload.playersCount != 2 && payload.playersCount != 4))
        throw Base::OutOfRangeException(QStringLiteral("Cannot recognise this game config - players: %1, gameMode: %2")
                                            .arg(payload.playersCount)
                                            .arg(mode));
    return payload.playersCount == 4 && mode != u"block" ? 5 : 7;
}

/// Above it a game counts as a normal one, not as a quick one.
constexpr int quickGamePoints = 74;

const QString roundEndAd = QStringLiteral("singlePlayerRoundEnd");

}  // namespace

GameInfo CreateGameInfo(const SinglePlayerDominoViewPayload& payload, const QString& playerId, Base::Random& random)
{
    GameInfo info;
    Domain::Domino::DominoInfo& configuration = info.configuration;
    configuration.name = QStringLiteral("Domino");
    configuration.tilesToDeal = TilesToDeal(payload);
    configuration.players.count = payload.playersCount;
    // Two sides in either case: one player a side for two, two for four. TilesToDeal has already
    // thrown for other counts, so the division leaves no remainder.
    configuration.players.perTeam = payload.playersCount / 2;
    configuration.timers = {0, 30, 30, 30};
    configuration.mode = payload.gameMode;
    configuration.matchPoints = 1;
    configuration.gamePoints = payload.gamePoints;
    configuration.moveDirection = QStringLiteral("ccw");
    configuration.firstTileRule = QStringLiteral("any_tile");
    configuration.botDifficulty = QStringLiteral("normal");

    std::vector<QString> bots = {QStringLiteral("bot0"), QStringLiteral("bot1"), QStringLiteral("bot2")};
    // Picks the partner, or the sole opponent in a game for two. The name is copied before erase,
    // which invalidates the iterator. With bot1 chosen among four players, the teams are the
    // player with bot1 against bot0 and bot2.
    const auto chosen = bots.begin() + random.Next(3);
    const QString bot = *chosen;
    bots.erase(chosen);
    info.teams = payload.playersCount == 2 ? std::vector<std::vector<QString>>{{playerId}, {bot}}
                                           : std::vector<std::vector<QString>>{{playerId, bot}, bots};
    return info;
}

// Defined here, so the view's header needs only the name of this struct. Members are initialised
// in the order of their declaration, whatever the order of the list. The banner is instantiated
// for this view, whereas the table stage is resolved from the scope.
struct SinglePlayerDominoView::Services {
    explicit Services(Base::Scope& scope)
        : stage(scope.Resolve<TableStage>()),
          banner(scope.Instantiate<TableBanner>()),
          navigator(scope.Resolve<DominoNavigator>()),
          navigation(scope.Resolve<UI::Navigation::NavigationService>()),
          audio(scope.Resolve<UI::Audio::AudioService>()),
          notifications(scope.Resolve<Domain::Services::NotificationService::INotificationService>()),
          memberships(scope.Resolve<Domain::Membership::IMembershipRepository>()),
          user(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()),
          adsClient(scope.Resolve<Domain::Ads::IAdsClient>()),
          ads(scope.Resolve<Domain::Ads::IAdsService>()),
          adsRepository(scope.Resolve<Domain::Ads::IAdsRepository>()),
          reachability(scope.Resolve<Domain::Services::IReachability>()),
          vipUtil(scope.Resolve<Domain::Utils::VipUtil>()),
          savedMatch(std::make_shared<SavedMatch>(
              scope.Resolve<Domain::PersistentData::SinglePlayerGamePersistentRepository>())),
          statistics(scope.Resolve<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository>()),
          analytics(scope.Resolve<Domain::Analytics::IAnalyticsService>()),
          clock(scope.Resolve<Base::Clock>()),
          random(scope.Resolve<Base::Random>())
    {
    }

    std::shared_ptr<TableStage> stage;
    std::shared_ptr<TableBanner> banner;
    std::shared_ptr<DominoNavigator> navigator;
    std::shared_ptr<UI::Navigation::NavigationService> navigation;
    std::shared_ptr<UI::Audio::AudioService> audio;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications;
    std::shared_ptr<Domain::Membership::IMembershipRepository> memberships;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user;
    std::shared_ptr<Domain::Ads::IAdsClient> adsClient;
    std::shared_ptr<Domain::Ads::IAdsService> ads;
    std::shared_ptr<Domain::Ads::IAdsRepository> adsRepository;
    std::shared_ptr<Domain::Services::IReachability> reachability;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil;
    std::shared_ptr<Vantrel::ISavedMatchStore> savedMatch;
    std::shared_ptr<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository> statistics;
    std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics;
    std::shared_ptr<Base::Clock> clock;
    std::shared_ptr<Base::Random> random;
};

SinglePlayerDominoView::~SinglePlayerDominoView()
{
    // The view's life ends before the client is destroyed, so that anything tied to that life has
    // stopped by then. A view that never reached Start has no client.
    EndLife();
    if (gameClient_)
        gameClient_->Destroy();
}

void SinglePlayerDominoView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    services_ = std::make_shared<Services>(scope);
    TableView& table = services_->stage->View();
    table.SetOffersContinue(true);
    // `this` as the context object makes Qt drop the connection when the view goes, which matters
    // because the table belongs to the stage and can outlive it.
    QObject::connect(&table, &TableView::profileWanted, this,
                     [this](const QString& id, bool isMe) { services_->navigator->GoToProfile(id, isMe).Forget(); });
    QObject::connect(&table, &TableView::continued, this, &SinglePlayerDominoView::OnContinueButtonClicked);
    QObject::connect(&table, &TableView::settingsWanted, this,
                     [this] { services_->navigator->GoToGameSettings().Forget(); });
    QObject::connect(&table.Table().endings, &MatchEndings::canContinueChanged, this, [this, &table] {
        // The signal also comes when the value turns false, and then the seats must stay where
        // they are.
        if (!table.Table().endings.canContinue())
            return;
        services_->navigator->CloseGameSettings();
        table.Table().seats.AnimateSeatsToMatchEndPosition(true);
    });
    // A phone ends what lies in the background without a word.
    Own(scope.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe([this](bool isPaused) {
        // There is no client before Start, and the signal can report the end of a pause too;
        // neither case has anything to save.
        if (isPaused && gameClient_)
            gameClient_->Keep();
    }));
    scope.Resolve<Domain::PerformanceAnalyzer::PerformanceAnalyzerService>()->StartPerformanceAnalyzer();
}

void SinglePlayerDominoView::Leave()
{
    services_->navigator->CloseGameSettings();
    // The pointer is cleared before Hide, so that an answer set off by hiding the popup finds it
    // null and starts no game.
    if (const auto question = std::exchange(savedGameQuestion_, nullptr))
        question->Hide();
}

void SinglePlayerDominoView::OnPayload(const std::any& payload)
{
    // Throws std::bad_any_cast if the payload is of another type. Start reads payload_, so this
    // has to run before it.
    payload_ = std::any_cast<SinglePlayerDominoViewPayload>(payload);
}

void SinglePlayerDominoView::Start()
{
    // This first client serves to look for a saved match. If there is one but it cannot be loaded,
    // a new game starts instead; StartNewGame makes a client of its own.
    gameClient_ = CreateSinglePlayerGameClient(CreateGameInfo(payload_, services_->user->UserId(), *services_->random));
    if (gameClient_->IsThereSavedGame() && gameClient_->LoadSavedGame())
        OfferSavedGame();
    else
        StartNewGame();
    services_->audio->PlayAmbient(QStringLiteral("ingame_singlePlayer"));
}

Domain::Profile::ProfileModel SinglePlayerDominoView::Me() const
{
    return services_->user->Profile().Latest().value_or(Domain::Profile::ProfileModel());
}

std::shared_ptr<Vantrel::SinglePlayerGameClient> SinglePlayerDominoView::CreateSinglePlayerGameClient(
    const GameInfo& info)
{
    // Both callbacks hold a bare `this`, so a client must not call them once the view is gone.
    return std::make_shared<Vantrel::SinglePlayerGameClient>(
        info, Me(), [this] { return ShowInterstitial(); },
        [this](const Vantrel::GameResult& result) { GameEnded(result); }, services_->savedMatch, services_->vipUtil,
        services_->analytics, services_->clock, services_->random);
}

void SinglePlayerDominoView::OfferSavedGame()
{
    const auto& saved = gameClient_->GameInfo().configuration;
    // The score is that of the player's own team in the loaded match. The first callback starts
    // afresh and the second resumes.
    savedGameQuestion_ = services_->notifications->ShowContinueSinglePlayerGamePopup(
        saved.players.perTeam, Base::EnumUtils::StringToEnum<Domain::GameSettings::GameModeEnum>(saved.mode),
        gameClient_->TeamGameScores().Get(gameClient_->MyTeamId()), saved.gamePoints,
        [view = QPointer(this)] {
            // QPointer turns null when the view is destroyed, and Leave empties
            // savedGameQuestion_, so a late answer starts nothing in either case.
            if (view && view->savedGameQuestion_)
                view->StartNewGame();
        },
        [view = QPointer(this)] {
            if (view && view->savedGameQuestion_)
                view->StartSavedGame();
        });
}

void SinglePlayerDominoView::StartNewGame()
{
    const GameInfo info = CreateGameInfo(payload_, services_->user->UserId(), *services_->random);
    services_->stage->Table().seats.InitializeSeatsForMm(payload_.playersCount,
                                                         LocalPlayer(*services_->user, *services_->vipUtil));
    gameClient_ = CreateSinglePlayerGameClient(info);
    gameClient_->LoadNewGame();
    services_->banner->Show(services_->stage->Table());
    // The table gets the client before the game is started, so that it is in place when play
    // begins.
    services_->stage->Table().StartGame(gameClient_, QStringLiteral("TRAINING"));
    gameClient_->StartNewGame();
}

void SinglePlayerDominoView::StartSavedGame()
{
    // The number of seats comes from the loaded match, not from payload_, because the player may
    // now have asked for another size.
    services_->stage->Table().seats.InitializeSeatsForMm(gameClient_->GameInfo().configuration.players.count,
                                                         LocalPlayer(*services_->user, *services_->vipUtil));
    services_->banner->Show(services_->stage->Table());
    services_->stage->Table().StartGame(gameClient_, QStringLiteral("TRAINING"));
    gameClient_->StartSavedGame();
}

Base::Task<> SinglePlayerDominoView::ShowInterstitial()
{
    const auto current = services_->navigation->CurrentViewController();
    // An advertisement is shown only while this view is in front with no modal above it. Each
    // early return completes the task normally, so whoever awaits it can go on.
    if (!current || current->GetView() != this || services_->navigation->CurrentModalController())
        co_return;
    if (!services_->reachability->IsReachable() || !services_->adsClient->IsInterstitialReady() ||
        !services_->adsClient->IsInterstitialEnabledFromConfig())
        co_return;
    // Asked last, because it waits for the membership, whereas the checks above answer at once.
    if (const bool mayShow = co_await CheckVipRequirement(); !mayShow)
        co_return;
    try {
        co_await services_->ads->ShowInterstitial(roundEndAd);  // nothing takes turns at a table
        // Reached only if the advertisement was shown without an exception. An
        // InterstitialShowException is logged and the time stays as it was; other exceptions pass
        // on to the caller.
        services_->adsRepository->SetInterstitialShownTime(services_->clock->Now());
    } catch (const Domain::Ads::InterstitialShowException& error) {
        Base::Log::Info(QStringLiteral("[SinglePlayer]: ShowInterstitial failed: ") + error.Message());
    }
}

/// VIP players see no advertisements.
Base::Task<bool> SinglePlayerDominoView::CheckVipRequirement()
{
    const auto membership = co_await services_->memberships->GetMembership().AsTask();
    co_return !services_->vipUtil->IsVip(membership);
}

void SinglePlayerDominoView::GameEnded(const Vantrel::GameResult& result)
{
    const auto mine = std::find_if(result.placements.begin(), result.placements.end(), [this](const auto& placement) {
        return placement.playerId == services_->user->UserId();
    });
    // Without a placement for the player no event is sent and isWinner_ keeps its value.
    if (mine == result.placements.end())
        return;
    isWinner_ = mine->isWinner;
    // Read from the client, not from payload_, so a resumed match is reported with its own mode
    // and points: 74 points counts as quick, 75 as normal.
    const auto& configuration = gameClient_->GameInfo().configuration;
    services_->analytics
        ->SendEvent(QStringLiteral("training"),
                    {{QStringLiteral("singlePlayerState"), QStringLiteral("finish")},
                     {QStringLiteral("gameName"), configuration.gamePoints > quickGamePoints
                                                      ? QStringLiteral("trainingNormalGame")
                                                      : QStringLiteral("trainingQuickGame")},
                     {QStringLiteral("isRematch"), false},
                     {QStringLiteral("matchMode"), configuration.mode},
                     {QStringLiteral("place"), mine->place},
                     {QStringLiteral("playersPerTeam"), configuration.players.perTeam}})
        .Forget();
}

void SinglePlayerDominoView::OnContinueButtonClicked()
{
    // Counts on each press of continue, whether the match was won or lost.
    services_->statistics->IncrementStreakSingleplayerGames();
    GoToHome().Forget();
}

Base::Task<> SinglePlayerDominoView::GoToHome()
{
    // isWinner_ is set in GameEnded, so the result has to be in before the player goes home.
    return services_->navigator->GoToHome({.previousNavigation = Domain::Main::PreviousNavigation::GAME_FINISHED,
                                           .isWinner = isWinner_,
                                           .matchName = QStringLiteral("training")});
}

}  // namespace Norvane::Games::Match

#include "moc_SinglePlayerDominoView.cpp"
