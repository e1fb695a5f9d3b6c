// The players' own corner of the lobby.

#include "app/LobbyEvening.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/social/SocialPlayersView.h"
#include "ui/widgets/list/ListScroller.h"

#include <gtest/gtest.h>

#include <QAbstractItemModel>

namespace Norvane::App {

TEST(Social, FindsPlayersHoweverManyThereAre)
{
    LobbyEvening evening;
    constexpr int many = 320;
    // The 320 names from zeb0 to zeb319 share the start that is searched for below, so the search
    // has to bring every one of them.
    for (int i = 0; i < many; ++i)
        evening.backend.accounts.Create().profile.username.currentUsername = QStringLiteral("zeb%1").arg(i);
    evening.game.Navigation().GoTo(UI::Lobby::Places::social).Forget();
    evening.Wait(2s);
    auto* players = evening.Find<UI::Social::SocialPlayersView>();
    ASSERT_TRUE(players);
    const auto* found = players->property("players").value<QAbstractItemModel*>();
    EXPECT_GT(found->rowCount(), players->lastSeen()) << "short pages fill the screen too";
    players->ToggleOnlineOnly();
    evening.Wait(2s);
    evening.game.window.setVisible(true);  // else nobody writes
    auto& field = *players->searchTextInput();
    field.ActivateInputField();
    field.SetText(QStringLiteral("zeb"));
    // Escape drops the typed text without a search. Leaving the field by DeactivateInputField, a
    // few steps on, is what starts one.
    evening.game.PressEscape();
    EXPECT_FALSE(players->isLoading()) << "he has thought better of it";
    field.ActivateInputField();
    field.DeactivateInputField();
    EXPECT_TRUE(players->isLoading());
    evening.Wait(2s);
    auto* list = evening.Find<UI::Widgets::ListScroller>(players);
    EXPECT_TRUE(evening.game.PlayUntil(
        [&] {
            // Going to the end of the list again and again brings in the further pages. The count
            // must be exactly 320: a page added twice would pass it, and the wait would run out.
            list->ScrollTo(Qt::BottomEdge, 0.01);
            return found->rowCount() == many;
        },
        30s));
}

}  // namespace Norvane::App
