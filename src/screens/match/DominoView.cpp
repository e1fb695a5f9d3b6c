/*
 * Runs one match after another on the same table. A payload brings the game client and starts the
 * game, the table reports its end, and the view model is told so that the summary can follow. Two
 * other ways lead to the same end: a countdown for when the table stays silent after the room has
 * closed it, and a return to a match that was over before the screen opened. The over flag ties
 * them together, and a further match gets a new view model.
 */
#include "screens/match/DominoView.h"

#include "base/injection/Scope.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/performanceanalyzer/PerformanceAnalyzerService.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "screens/match/DominoNavigator.h"
#include "screens/match/DominoViewModel.h"
#include "screens/match/TableBanner.h"
#include "screens/match/TableStage.h"

#include <algorithm>

namespace Norvane::Games::Match {

using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Room::RoomType;
using GameClientPtr = std::shared_ptr<Domain::GameSetup::Game::IGameClient>;

namespace {

/// From the room's end of the table to the end of all that the table has to show.
constexpr Base::Milliseconds longestEnding{15000};

}  // namespace

DominoView::~DominoView() = default;

void DominoView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    stage_ = scope.Resolve<TableStage>();
    banner_ = scope.Instantiate<TableBanner>();
    audioService_ = scope.Resolve<UI::Audio::AudioService>();
    notificationService_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
    match_ = scope.Resolve<Domain::GameSettings::CurrentMatch>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    singlePlayerStatistics_ = scope.Resolve<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository>();
    clock_ = scope.Resolve<Base::Clock>();
    // Holds the scope by reference and is called again for later matches, so the scope must live
    // as long as this view.
    newViewModel_ = [&scope] { return scope.Instantiate<DominoViewModel>(); };
    NewViewModel();
    WatchGameplay();
    navigator_ = scope.Resolve<DominoNavigator>();
    // The value is not looked at: settings left open are closed at a match's end, and also when
    // the next one begins.
    connect(this, &DominoView::isOverChanged, this, [this] { navigator_->CloseGameSettings(); });
    connect(&stage_->View(), &Tessellar::TableView::profileWanted, this,
            [this](const QString& id, bool isMe) { navigator_->GoToProfile(id, isMe).Forget(); });
    connect(&stage_->View(), &Tessellar::TableView::settingsWanted, this,
            [this] { navigator_->GoToGameSettings().Forget(); });
    scope.Resolve<Domain::PerformanceAnalyzer::PerformanceAnalyzerService>()->StartPerformanceAnalyzer();
}

void DominoView::Leave() { navigator_->CloseGameSettings(); }

void DominoView::NewViewModel()
{
    vm_ = newViewModel_();
    // A countdown left over from the last match would otherwise end the new one.
    missedEnd_.Dispose();
    // When the match's last messages are lost, the room's word counts.
    Own(vm_->OnTableEnd().SafeSubscribe([this] {
        // Leaves the table time to play its own ending; if that comes within 15 seconds, the over
        // flag is set and nothing more happens here.
        missedEnd_ = clock_->After(longestEnding, [this] {
            if (isOver())
                return;
            ShowEndOf(vm_->EndedTable());
            vm_->OnGameplayEnd();
        });
    }));
}

void DominoView::WatchGameplay()
{
    const auto notifications = notificationService_;
    // Captures the service and not this view, so the table may call it without asking whether the
    // view still lives.
    stage_->Table().showPlayerTimeout = [notifications](double timeLeftInMs, double maxTimeInMs,
                                                        std::function<void()> returnAction, bool instant) {
        return notifications->ShowPlayerTimeout(timeLeftInMs, maxTimeInMs, std::move(returnAction), instant);
    };
    // The table may outlast this view, hence the look at the life token before anything of the
    // view is touched.
    stage_->Table().onGameplayEnd = [this, life = GetLife()](bool) {
        if (life.expired())
            return;
        banner_->Remove();
        // Set before the view model hears of the end, so that the countdown, should it still run,
        // finds the match already over.
        SetIsOver(true);
        vm_->OnGameplayEnd();
    };
}

void DominoView::OnPayload(const std::any& payload)
{
    if (!vm_)
        return;  // the room was gone before its table opened
    // The next match may begin on the same screen.
    if (gameClient_)
        NewViewModel();
    // The new view model has to be there first: its countdown is cleared by then, and cannot find
    // the flag down and end this match.
    SetIsOver(false);
    // A payload of another type throws here. The client must be stored before the game starts,
    // because KindOfMatch reads the room type from it.
    gameClient_ = std::any_cast<GameClientPtr>(payload);
    banner_->Show(stage_->Table());
    stage_->Table().StartGame(gameClient_, KindOfMatch());
    PlayAmbientAudio();
}

// Needs a game client. Duels and promo tournaments are known by their room; for other rooms the
// player's choice on the home screen decides.
QString DominoView::KindOfMatch() const
{
    switch (gameClient_->GameInfo().roomType) {
    case RoomType::Custom: return QStringLiteral("DOMINO/DUEL");
    case RoomType::PromoTournament: return QStringLiteral("DOMINO/TOURNAMENT_GAME");
    default:
        return home_->IsQuickGameChosen() ? QStringLiteral("MATCHMAKING/QUICK_GAME")
                                          : QStringLiteral("MATCHMAKING/NORMAL_GAME");
    }
}

void DominoView::PlayAmbientAudio()
{
    static const std::map<QString, QString> clips = {{QStringLiteral("beginners"), QStringLiteral("ingame_beginners")},
                                                     {QStringLiteral("rookies"), QStringLiteral("ingame_rookies")},
                                                     {QStringLiteral("advanced"), QStringLiteral("ingame_advanced")},
                                                     {QStringLiteral("default"), QStringLiteral("ingame_duel")}};
    // Only the part before the first colon counts: a preset such as rookies:2 plays the clip for
    // rookies.
    const QString preset = match_->room.presetId.section(QLatin1Char(':'), 0, 0);
    // Tournaments use the beginners' clip whatever their preset says. A preset that is not in the
    // list starts no clip.
    const auto clip = clips.find(match_->IsTournament() ? QStringLiteral("beginners") : preset);
    if (clip != clips.end())
        audioService_->PlayAmbient(clip->second);
}

// Tells two cases apart: a room that is ready has its game started, while a room in rematch with
// no client yet goes straight to the end of its last match.
void DominoView::Start()
{
    if (!vm_)
        return;
    if (vm_->RoomState() == ERoomState::Ready)
        vm_->StartGame().Forget();
    singlePlayerStatistics_->ResetStreakSinglePlayerGames();
    if (!gameClient_ && vm_->RoomState() == ERoomState::Rematch)
        ReturnToRematch();
}

/// The match was over before this screen opened: it shows the end, from which the summary goes on.
void DominoView::ReturnToRematch()
{
    PlayAmbientAudio();
    const auto& tables = vm_->GetRoomModel().tables;
    // The newest table is the one for the rematch, so the ended one stands before it: of 3 tables,
    // index 1. With fewer than 2 there is no result to show, but the end is still announced.
    if (tables.size() > 1)
        ShowEndOf(tables[tables.size() - 2]);
    vm_->OnGameplayEnd();
}

void DominoView::ShowEndOf(const Domain::GameSetup::Table::TableModel& ended)
{
    // Comes before the check, so a match without a result is over all the same, only with nothing
    // to show for it.
    SetIsOver(true);
    if (!ended.gameResult)
        return;
    // The first player stands for his whole side. An empty list, or a player who no longer has a
    // seat, gives an empty team name.
    const auto teamOf = [&ended](const std::vector<QString>& players) {
        const auto seat = std::find_if(ended.seats.begin(), ended.seats.end(), [&players](const auto& taken) {
            return !players.empty() && taken.player && taken.player->id == players.front();
        });
        return seat == ended.seats.end() ? QString() : seat->teamId;
    };
    const QString winner = teamOf(ended.gameResult->winners);
    // These are not the match's real points: 1 and 0 only tell the table which side has won.
    Base::OrderedMap<QString, int> matchPoints{{winner, 1}, {teamOf(ended.gameResult->losers), 0}};
    stage_->Table().ReturnToRematchState(ended.gameInfo.configuration, winner, matchPoints);
}

}  // namespace Norvane::Games::Match

#include "moc_DominoView.cpp"
