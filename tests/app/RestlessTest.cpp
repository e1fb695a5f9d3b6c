// Somebody who taps whatever he sees, while his line breaks, and at last wants to play again.

#include "app/Evening.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <gtest/gtest.h>

namespace Norvane::App {

namespace {

/// One finger, which mostly finds a button.
class RestlessThumb {
public:
    RestlessThumb(Game& game, int seed) : game_(game), chance_(seed) {}

    void Act()
    {
        const int choice = chance_.Next(20);
        if (choice == 0)
            game_.PressEscape();
        else if (choice < 3)
            thumb_.Drag(Anywhere(), Anywhere());
        else if (choice < 5)
            thumb_.Tap(Anywhere());
        else if (const auto places = Buttons(); !places.empty())
            thumb_.Tap(places[static_cast<std::size_t>(chance_.Next(static_cast<int>(places.size())))]);
    }

private:
    QPoint Anywhere() { return {chance_.Next(game_.window.width()), chance_.Next(game_.window.height())}; }

    std::vector<QPoint> Buttons()
    {
        std::vector<QPoint> places;
        const QRectF glass(QPointF(), QSizeF(game_.window.size()));
        for (const auto* button : game_.window.contentItem()->findChildren<UI::Widgets::ButtonExt*>()) {
            const QPointF middle = button->mapToScene(button->boundingRect().center());
            if (button->isVisible() && button->isEnabled() && glass.contains(middle))
                places.push_back(middle.toPoint());
        }
        return places;
    }

    Game& game_;
    Base::Random chance_;
    Thumb thumb_ = ThumbOn(game_);
};

void Disturb(Standin::Backend& backend, Base::Random& chance)
{
    using Kind = Standin::TroubleRule::Kind;
    const std::vector<Kind> kinds{Kind::Delay, Kind::Drop, Kind::Repeat, Kind::Refuse};
    Standin::TroubleRule rule;
    rule.what = chance.Next(2) == 0 ? QStringLiteral("GET *") : QStringLiteral("*");
    rule.kind = kinds[static_cast<std::size_t>(chance.Next(4))];
    rule.ms = 3000;
    backend.trouble.Add(rule);
    if (chance.Next(4) == 0)
        backend.sockets.Cut({});
}

}  // namespace

TEST(RestlessPlayer, IsNeverLockedOut)
{
    const int evenings = qEnvironmentVariableIntValue("EVENINGS") + 2;
    const int first = qEnvironmentVariableIntValue("FIRST");
    for (int seed = first; seed < first + evenings && !testing::Test::HasFailure(); ++seed) {
        SCOPED_TRACE(seed);
        Evening evening{{.welcomesPlayers = true}};
        Game game(evening);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
        Base::Random chance(seed);
        RestlessThumb thumb(game, seed);
        for (int step = 0; step < 300; ++step) {
            thumb.Act();
            if (chance.Next(15) == 0)
                Disturb(evening.backend, chance);
            game.PlayUntil([] { return false; }, Base::Milliseconds(chance.Next(1500)));
        }
        evening.backend.trouble.Clear();
        game.PlayUntil([] { return false; }, 2min);
        EXPECT_FALSE(game.scope.Resolve<UI::Widgets::GlobalLoaderService>()->IsShown());
        game.Start();
        const QStringList ends{QStringLiteral("Home"), QStringLiteral("Events"), QStringLiteral("Login")};
        const auto isFree = [&] {
            if (game.Screen().endsWith(u"Summary"))  // he was in a match, which has ended
                game.PressEscape();
            return ends.contains(game.Screen());
        };
        EXPECT_TRUE(game.Reaches(isFree, 30min)) << game.Screen().toStdString();
    }
}

}  // namespace Norvane::App
