// A match on a touch screen, by a player who is faster than any other.

#include "app/LobbyEvening.h"
#include "screens/bonuses/StampCardStorePopupView.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/profile/ProfilePlaces.h"
#include "screens/store/StoreView.h"
#include "screens/tournaments/EventsView.h"
#include "screens/tournaments/TournamentTile.h"
#include "screens/tutorial/TutorialPickerView.h"

#include <gtest/gtest.h>

namespace Norvane::App {

namespace {

using namespace Games::Tessellar;

/// Puts its finger on the glass, wherever a tile or an open end is seen.
struct TouchPlayer {
    // Scene coordinates are taken as window pixels here: the table maps the point into the scene,
    // and it is rounded to whole pixels for the thumb.
    QPoint InWindow(const QPointF& at) const { return table->mapToScene(at).toPoint(); }
    QPointF PlaceOf(const Tile& tile) const { return Table().cameras->ToCanvas(tile.WorldPosition()); }
    // Keeps a margin of 10 on each side, so a target at the very edge of the table counts as out
    // of view and Act waits for it.
    bool IsInView(const QPointF& at) const { return table->boundingRect().adjusted(10, 10, -10, -10).contains(at); }
    Gameplay& Table() const { return table->Table(); }

    void Tap(const QPointF& at) { thumb.Tap(InWindow(at)); }

    /// Whatever there is to do, at once. Each touch must have done its work.
    void Act()
    {
        Gameplay& game = Table();
        // An open boneyard takes up the whole call, even if nothing can be drawn from it now: the
        // tiles in the hand are not touched before it has closed.
        if (game.boneyard.isOpen()) {
            while (game.boneyard.canDraw && !game.boneyard.Tiles().empty()) {
                // The pile must have shrunk directly after the tap, so a touch that is lost ends
                // the test at once instead of being tried again.
                const std::size_t before = game.boneyard.Tiles().size();
                const QPointF place = PlaceOf(*game.boneyard.Tiles().front());
                // Leaving without a touch is no failure. The loops of the tests call Act again
                // after another 50ms.
                if (!IsInView(place) || !game.boneyard.Tiles().front()->collides)
                    return;  // the pile is on its way
                Tap(place);
                ASSERT_LT(game.boneyard.Tiles().size(), before);
            }
            return;
        }
        // Plays the first tile that has a move, and only with the first of its moves. The return
        // after it matters, since the loop must not go on over a hand that the play has just
        // changed.
        for (Tile* tile : game.seats.MyTiles().Tiles()) {
            if (!tile->collides || !tile->moves || tile->moves->empty())
                continue;
            const Move move = tile->moves->front();
            const Tile* end = game.layout.Branch(move.direction)->GetLastJointTile();
            // Asked anew at each use rather than kept as a point, so that it follows a view that
            // moves between two touches. A branch without a last tile gives null, and then the
            // centre of the layout's borders is the target.
            const auto to = [&] {
                return end ? game.cameras->ToCanvas(end->SidePoint(move.direction)) : game.layout.Borders().center();
            };
            const QString id = tile->id;
            if (!IsInView(to()))
                return;  // the view follows the board
            // Counts only plays that are really tried, as the waits above have returned already.
            // The first play makes this 1 and is done with two taps, the second makes it 2 and is
            // done by dragging, and so on in turn.
            if (++plays % 2 == 0) {
                Tap(PlaceOf(*tile));  // puts it back again
                Tap(PlaceOf(*tile));
                thumb.Rest(500ms);  // nobody grabs a tile that still flies back
                thumb.Drag(InWindow(PlaceOf(*tile)), InWindow(to()));
            } else {
                Tap(PlaceOf(*tile));
                Tap(to());
            }
            // A failed ASSERT leaves only Act, not the test. That is why the loops of the tests
            // also ask for HasFatalFailure.
            ASSERT_FALSE(game.seats.MyTiles().Holds(id))
                << id.toStdString() << " to " << to().x() << ", " << to().y() << " in play " << plays;
            return;
        }
    }

    // Borrowed from the game's TableStage, so the player must not be used after the game is gone.
    TableView* table;
    Thumb thumb;
    int plays = 0;
};

}  // namespace

// Plays a whole match on each of three screen sizes, every time with a fresh evening and game.
// Whether a touch did its work is checked within Act; the test itself only sees to it that the
// match comes to its end.
TEST(TouchScreen, LosesNoTapOfAWholeMatch)
{
    for (const QSize& phone : {QSize(540, 1170), QSize(540, 960), QSize(600, 800)}) {
        SCOPED_TRACE(phone.height());
        Evening evening;
        Game game(evening, Errand{QStringLiteral("draw"), 2, 100, false}, {.size = phone});
        ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
        TouchPlayer player{&game.scope.Resolve<Games::Match::TableStage>()->View(), ThumbOn(game)};
        // 40000 steps of 50ms give the match about 33 minutes of the game's clock, besides what
        // the touches take. A match that hangs thus ends the loop, and the check below it fails.
        for (int i = 0; i < 40000 && !game.Table().endings.canContinue() && !testing::Test::HasFatalFailure(); ++i) {
            QCoreApplication::processEvents();
            game.clock->Advance(50ms);
            player.Act();
        }
        EXPECT_TRUE(game.Table().endings.canContinue());
        // At least six plays mean at least three by taps and three by dragging, so neither way
        // goes untried.
        EXPECT_GT(player.plays, 5);
    }
}

TEST(TouchScreen, ReachesThroughWhatTeachesHim)
{
    Evening evening;
    Game game(evening, {}, {.isNew = true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
    game.ViewOf<UI::Tutorial::TutorialPickerView>().OnChosenTutorial(QStringLiteral("block"));
    ASSERT_TRUE(game.PlayUntil([&] { return game.Screen() == u"Tutorial"; }, 10s));
    UI::Tutorial::GuideView& guide = game.ViewOf<UI::Tutorial::TutorialView>().Guide();
    TouchPlayer player{&game.scope.Resolve<Games::Match::TableStage>()->View(), ThumbOn(game)};
    for (int i = 0; i < 20000 && !game.Table().endings.isMatch() && !testing::Test::HasFatalFailure(); ++i) {
        QCoreApplication::processEvents();
        game.clock->Advance(50ms);
        // As long as the guide holds the hand back, Next is the only way on. With a free hand the
        // player acts while the guide speaks or everything is lit; otherwise this step lets only
        // time pass.
        if (!guide.isHandFree())
            guide.Next();
        else if (guide.isSpeaking() || guide.light() == u"everything")
            player.Act();
    }
    EXPECT_TRUE(game.Table().endings.isMatch());
    // Seven plays are four by taps and three by dragging, so both ways are tried under the guide.
    EXPECT_EQ(player.plays, 7);
}

TEST(TouchScreen, TakesAQuickPairOfTapsForOne)
{
    LobbyEvening evening;
    Thumb thumb = ThumbOn(evening.game);
    // The short wait after each touch makes two calls in a row a quick pair, while a longer Wait
    // between them makes two separate taps.
    const auto tap = [&](const QPoint& at) {
        thumb.Tap(at, 60ms);
        evening.Wait(100ms);
    };
    // What covers the shelves of the store keeps the second tap from them.
    ASSERT_TRUE(evening.Open<UI::Store::StoreView>(UI::Lobby::Places::store, Domain::Store::StorePayload()));
    evening.Wait(2s);
    const auto* card = evening.Find<UI::Bonuses::StampCardStorePopupView>();
    ASSERT_TRUE(card && card->isTutorialShown());
    // Searches within the last child item of the card, so the test depends on the order in which
    // the card creates its children.
    const auto* gotIt = evening.Find<UI::Widgets::ButtonExt>(card->childItems().back());
    ASSERT_TRUE(gotIt);
    // Worked out before the first tap, while the button is still shown, so that both taps fall on
    // the same point.
    const QPoint there = gotIt->mapToScene(gotIt->boundingRect().center()).toPoint();
    const int chips = evening.account->wallet.chips;
    tap(there);
    tap(there);
    EXPECT_FALSE(card->isTutorialShown());
    // Gives a purchase time to reach the wallet; compared at once, the chips could be equal merely
    // because it was too early.
    evening.Wait(2s);
    EXPECT_EQ(evening.account->wallet.chips, chips) << "he has bought what lay below";
    evening.game.Navigation().CloseAllModals(true);

    // The ground around a profile that is still on its way.
    const auto isOpen = [&] { return evening.game.Navigation().IsModalActive(QStringLiteral("MyProfile")); };
    evening.game.Navigation().GoTo(UI::Profile::Places::myProfile, {evening.account->id}).Forget();
    ASSERT_TRUE(evening.game.PlayUntil(isOpen, 5s));
    const QPoint below(evening.game.window.width() / 2, evening.game.window.height() - 10);
    // PlayUntil stops as soon as the modal counts as active, so this tap comes early and must not
    // close it. The same tap a second later must.
    tap(below);
    EXPECT_TRUE(isOpen());
    evening.Wait(1s);
    tap(below);
    EXPECT_FALSE(isOpen());

    // Where a tournament's card was stands the button that takes the entry, as soon as the card is tapped.
    evening.game.Navigation().GoTo(UI::Lobby::Places::events, {}).Forget();
    evening.Wait(3s);
    const auto cards =
        evening.game.ViewOf<UI::Tournaments::EventsView>().findChildren<UI::Tournaments::TournamentTile*>();
    ASSERT_GT(cards.size(), 1);
    const QPoint onSecondCard = cards[1]->mapToScene({cards[1]->width() / 2, 80}).toPoint();
    // The second tap of the pair must not take the entry, so the screen is still the tournament a
    // second later. The third tap at the same point then leads to matchmaking, which proves that
    // the button does lie there.
    tap(onSecondCard);
    tap(onSecondCard);
    evening.Wait(1s);
    ASSERT_EQ(evening.game.Screen(), u"Tournament");
    tap(onSecondCard);
    EXPECT_TRUE(evening.game.PlayUntil([&] { return evening.game.Screen() == u"Matchmaking"; }, 5s));
}

}  // namespace Norvane::App
