// What stands round a match: what lies over its screens, how it is left, and what the lobby asks afterwards.

#include "app/TappedEvening.h"
#include "base/task/MainThread.h"
#include "domain/ads/IAdNetwork.h"
#include "domain/persistentdata/RateUsPersistentRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/services/IUrlService.h"
#include "screens/match/DominoRepository.h"
#include "screens/match/DominoView.h"
#include "screens/match/MatchSummaryView.h"
#include "screens/match/MatchmakingView.h"
#include "screens/profile/ProfilePlaces.h"
#include "ui/popups/RateUsPopupView.h"

namespace Norvane::App {

namespace {

using Domain::Ads::AdEvent;
using UI::Popups::RateUsPopupView;

/// Has a film for every moment, which runs until the test ends it.
struct Films : Domain::Ads::IAdNetwork {
    const Domain::Ads::AdUnits& Units() const override { return units; }
    Base::Observable<AdEvent> Events() const override { return events; }
    void Initialize(const QString&, const std::vector<QString>&) override { Tell(AdEvent::Kind::Initialized, {}); }
    // Posted rather than told at once, so that Loaded arrives after Load has returned.
    void Load(const QString& unit) override
    {
        Base::MainThread::Post([this, unit] { Tell(AdEvent::Kind::Loaded, unit); });
    }
    bool IsReady(const QString&) const override { return true; }
    void Show(const QString& unit, const QString& placement) override
    {
        shown << placement;
        onScreen = unit;
    }
    bool IsOnScreen() const override { return !onScreen.isEmpty(); }
    void LoadBanner(const QString&) override {}
    void ShowBanner(const QString&) override {}
    void DestroyBanner(const QString&) override {}
    double BannerHeight() const override { return 0; }
    void Tell(AdEvent::Kind kind, const QString& unit)
    {
        AdEvent event;
        event.kind = kind;
        event.unit = unit;
        events.OnNext(event);
    }
    // The exchange empties onScreen before the event goes out: a listener that asks IsOnScreen
    // hears no, while the event still names the unit that was shown.
    void End() { Tell(AdEvent::Kind::Hidden, std::exchange(onScreen, {})); }

    const Domain::Ads::AdUnits units{{QStringLiteral("old"), QStringLiteral("new")}, {}, {}};
    Base::Subject<AdEvent> events;
    QStringList shown;
    QString onScreen;
};

Phone With(const std::shared_ptr<Films>& films)
{
    return {.install = [films](Base::Scope& scope) { scope.BindInstance<Domain::Ads::IAdNetwork>(films); }};
}

// The true at the end asks for an online table, reached through Matchmaking and shown as Domino.
// Errands without it lead to SinglePlayerDomino.
Errand Match(const char* mode, int players = 2) { return {QString::fromLatin1(mode), players, 50, true}; }

}  // namespace

// Plays match after match until one is won, so the number of turns is open. The question must stay
// away before the first match and after each lost one, and must have come after the win.
TEST(Rating, IsAskedOfWhoeverHasWonAndMayBeAnsweredWithALetter)
{
    QCoreApplication::setApplicationVersion(QStringLiteral("2.14.3"));
    TappedEvening evening;
    auto& offers = evening.game.Get<Domain::PersistentData::RateUsPersistentRepository>()->Data().RateUsTimesOpened;
    evening.account->stats.games.pellworth.gamesWon = 5;
    const auto hasWon = [&evening] {
        // A match without a result counts as not won.
        return evening.game.Get<Games::Match::DominoRepository>()->isWinner.value_or(false);
    };
    // The checks at the top run again after each loss, which is how a lost match is shown to bring
    // neither the question nor a counted offer. The five seconds at the end give the popup time to
    // appear before the next turn or the checks below.
    do {
        EXPECT_FALSE(evening.Modal<RateUsPopupView>());
        EXPECT_EQ(offers.Value(), 0);
        evening.game.errand = Match("block");
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("MatchSummary")));
        evening.Wait(1s);
        evening.game.PressEscape();
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 5s));
        evening.Wait(5s);
    } while (!hasWon());

    auto* question = evening.Modal<RateUsPopupView>();
    ASSERT_TRUE(question);
    EXPECT_EQ(offers.Value(), 1);
    evening.Show(QStringLiteral("rating"));
    // A no does not close the popup: the same object goes on to the page with the letter, so the
    // pointer is used further.
    evening.Tap(evening.Button(question, "BUTTON/NO"));
    evening.Show(QStringLiteral("letter"));
    EXPECT_TRUE(evening.Button(question, "RATE_US/SUBMIT")) << "an empty letter says something too";
    auto* field = question->findChild<QQuickItem*>(QStringLiteral("letter"));
    ASSERT_TRUE(field);
    field->setProperty("text", QStringLiteral("More skulls"));
    evening.Tap(evening.Button(question, "RATE_US/SUBMIT"));
    // The support desk has a line of its own, which may lag behind the clock.
    EXPECT_TRUE(evening.game.Reaches([&] { return !evening.Modal<RateUsPopupView>(); }, 5s));
    // The version belongs to the whole process, so it is cleared for the tests that run after this
    // one.
    QCoreApplication::setApplicationVersion({});
}

// Gives the same yes on two phones. Where a store can be opened, its address is called once and no
// toast appears; where none is bound, a toast gives thanks instead.
TEST(Rating, LeadsToTheStoreAndThanksWhereThereIsNone)
{
    struct PhoneWithStore : Domain::Services::IUrlService {
        void OpenUrl(const QString& url) override { opened << url; }
        QStringList opened;
    };
    const auto phone = std::make_shared<PhoneWithStore>();
    // Each call has an evening of its own, so the toasts it returns come from that device alone.
    // In both cases the popup must be gone after the answer.
    const auto sayYes = [](const Phone& device) {
        TappedEvening evening({}, device);
        evening.Tap(evening.Button(evening.Open<RateUsPopupView>(UI::Lobby::Places::rateUs), "BUTTON/YES"));
        EXPECT_FALSE(evening.Modal<RateUsPopupView>());
        return evening.game.Toasts();
    };
    const auto bind = [phone](Base::Scope& scope) { scope.BindInstance<Domain::Services::IUrlService>(phone); };
    EXPECT_EQ(sayYes({.install = bind}), QString());
    EXPECT_EQ(phone->opened, QStringList{QStringLiteral("market://details?id=com.norvane.domino")});
    EXPECT_TRUE(sayYes({}).contains(u"Thanks"));
}

// Opens a neighbour's profile over the search and later over the table. Nobody closes it, so each
// change of screen has to take it away by itself.
TEST(Match, OpensUncoveredAndSoDoesTheLobbyAfterIt)
{
    TappedEvening evening;
    // Checks that the profile is really open; otherwise the later checks that nothing lies over
    // the screen would prove nothing.
    const auto read = [&evening] {
        const UI::Profile::NavigateToProfileData neighbour{evening.Neighbour().id, true};
        evening.game.Navigation().GoTo(UI::Profile::Places::othersProfile, neighbour).Forget();
        evening.Pass(1s);
        EXPECT_TRUE(evening.game.Navigation().CurrentModalController());
    };
    evening.game.Begin(Match("draw", 4));
    ASSERT_TRUE(evening.Until([&] { return evening.game.Screen() == u"Matchmaking"; }));
    read();
    ASSERT_TRUE(evening.Until([&] { return evening.game.Screen() == u"Domino"; }, 1min));
    evening.Pass(1s);
    EXPECT_FALSE(evening.game.Navigation().CurrentModalController());

    // He reads on until his seat is lost.
    read();
    // Nothing here asks to go home: the screen has to change while the profile still lies over the
    // table.
    ASSERT_TRUE(evening.Until([&] { return evening.game.Screen() == u"Home"; }, 10min));
    EXPECT_FALSE(evening.game.Navigation().CurrentModalController());
}

// Begins a search in the very moment of waking, when the connection has just been cut. The first
// pass takes the search back and must stay at home; the second lets it run and must reach a table.
TEST(Match, IsFoundAlsoByWhoeverPlaysAsSoonAsHisPhoneWakesUp)
{
    LobbyEvening evening;
    const auto lifecycle = evening.game.Get<Domain::Services::AppLifecycleService>();
    for (const bool changesHisMind : {true, false}) {
        // The clock moves on by an hour and the sockets are cut while the game is paused, so that
        // it wakes to both at once and is asked for a match before any time has passed.
        lifecycle->SetPaused(true);
        evening.clock->SetDeviceTimeMs(evening.clock->DeviceTimeMs() + Base::Milliseconds(1h).count());
        evening.backend.sockets.Cut({});
        lifecycle->SetPaused(false);
        evening.game.Begin(Match("draw"));
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Matchmaking"), 1s));
        if (changesHisMind) {
            evening.game.ViewOf<Games::Match::MatchmakingView>().Cancel();
            ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 2s));
            // As long as the second search gets to reach its table below, so a cancelled one that
            // still ran on would show itself here.
            evening.Wait(1min);
            EXPECT_EQ(evening.game.Screen(), u"Home");
        }
    }
    // The second pass left its search running, and this waits for it. No toast may have complained
    // about the cut line in either pass.
    EXPECT_TRUE(evening.game.ComesTo(QStringLiteral("Domino"), 1min));
    EXPECT_EQ(evening.game.Toasts(), QString());
}

// Two things can happen to a match while the player is cut off: he loses his seat, which a sheet
// tells him on his return, or the whole room is gone, which brings him home without one. Between
// the two he leaves a match himself, which must not colour the second return.
TEST(Match, ThatWasLostInATunnelIsAccountedFor)
{
    LobbyEvening evening;
    // The line is cut before the room changes, so the game cannot learn of the change as it
    // happens and has to find out when it connects again.
    const auto comeBackTo = [&evening](const std::function<void(Standin::Room&)>& whatHasHappened) {
        evening.game.errand = Match("draw", 4);
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Domino"), 1min));
        evening.Wait(3s);
        const auto room = evening.backend.rooms.RoomOf(evening.account->id);
        evening.backend.sockets.Cut({});
        whatHasHappened(*room);
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 1min));
        evening.Wait(2s);
    };
    comeBackTo([&](Standin::Room& room) { room.RemovePlayer(evening.account->id); });
    ASSERT_TRUE(evening.game.Sheet());
    EXPECT_EQ(evening.game.Sheet()->title(), u"We Missed You");
    // The sheet has to be gone before the next match, or the later checks would meet this one.
    evening.game.Sheet()->ClickButton(0);
    evening.Wait(2s);

    // A match that he leaves himself has nothing to do with the next one, which a bot plays to its end for him.
    evening.game.errand = Match("draw", 4);
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Domino"), 1min));
    evening.Wait(3s);
    evening.game.PressEscape();
    evening.Wait(1s);
    ASSERT_TRUE(evening.game.Sheet());
    evening.game.Sheet()->ClickButton(0);
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 10s));
    evening.Wait(2s);
    comeBackTo([&](Standin::Room& room) { evening.backend.rooms.Remove(room.Model().id); });
    // Neither the lost seat of the first match nor the leaving of the second may be brought up
    // again here.
    EXPECT_FALSE(evening.game.Sheet());
}

// Breaks the line as soon as the table is over and, in a second match, 250 ms later. Both times
// the summary has to open, and only once.
TEST(Match, LeadsToItsSummaryAlsoWhenTheLineBreaksAsItEnds)
{
    LobbyEvening evening;
    for (const auto wait : {0ms, 250ms}) {
        evening.game.errand = Match("block");
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Domino"), 1min));
        const auto& table = evening.game.ViewOf<Games::Match::DominoView>();
        ASSERT_TRUE(evening.game.PlayUntil([&] { return table.isOver(); }));
        evening.Wait(wait);
        evening.backend.sockets.Cut({});
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("MatchSummary"), 1min)) << wait.count();
        // Remembers which object the summary is. Three seconds later the address must be the same,
        // so a summary opened anew after the reconnection would be noticed.
        const auto* summary = &evening.game.ViewOf<Games::Match::MatchSummaryView>();
        evening.Wait(3s);
        EXPECT_EQ(&evening.game.ViewOf<Games::Match::MatchSummaryView>(), summary) << "it opens once";
        evening.game.PressEscape();
        ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 5s));
    }
}

// The film runs until End is called, so the test decides how long the rematch has to wait.
TEST(Rematch, WaitsForTheEndOfItsFilm)
{
    const auto films = std::make_shared<Films>();
    LobbyEvening evening({}, With(films));
    evening.game.errand = Match("block");
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("MatchSummary")));
    auto& summary = evening.game.ViewOf<Games::Match::MatchSummaryView>();
    // The offer of a rematch may come later than the screen itself, so it gets up to five seconds.
    ASSERT_TRUE(evening.game.PlayUntil([&] { return summary.hasRematch(); }, 5s));
    summary.OnRematchButtonClick();
    ASSERT_TRUE(evening.game.PlayUntil([&] { return films->shown.contains(QStringLiteral("rematch")); }, 5s));
    // Here the time is meant to run out: false says that the summary stayed for the whole 20
    // seconds of the film.
    EXPECT_FALSE(evening.game.PlayUntil([&] { return evening.game.Screen() != u"MatchSummary"; }, 20s));
    films->End();
    EXPECT_TRUE(evening.game.ComesTo(QStringLiteral("Domino"), 10s));
    // Tiles on the board show that the new match is really played and not merely opened.
    EXPECT_TRUE(evening.game.PlayUntil([&] { return evening.game.TilesOnBoard() > 0; }, 1min));
}

// Lets a training match run on under an open profile, where the film between rounds must stay
// away, and then closes the profile.
TEST(Training, ShowsNoFilmOverWhatHeReads)
{
    const auto films = std::make_shared<Films>();
    LobbyEvening evening({}, With(films));
    const QString betweenRounds = QStringLiteral("singlePlayerRoundEnd");
    evening.game.Begin({QStringLiteral("block"), 2, 500});
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("SinglePlayerDomino"), 10s));
    const UI::Profile::NavigateToProfileData me{evening.account->id, true};
    evening.game.Navigation().GoTo(UI::Profile::Places::myProfile, me).Forget();
    int rounds = 0;
    bool isBoardEmpty = true;
    const auto hasPlayedTwoRounds = [&] {
        if (std::exchange(isBoardEmpty, evening.game.TilesOnBoard() == 0) != isBoardEmpty && isBoardEmpty)
            ++rounds;
        return rounds > 1;
    };
    ASSERT_TRUE(evening.game.PlayUntil(hasPlayedTwoRounds));
    EXPECT_FALSE(films->shown.contains(betweenRounds));
    evening.game.Navigation().CloseAllModals();
    // The same match now brings the film, so it was the profile that had held it back and not a
    // lack of films.
    EXPECT_TRUE(evening.game.PlayUntil([&] { return films->shown.contains(betweenRounds); }));
}

}  // namespace Norvane::App
