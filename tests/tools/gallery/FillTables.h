/*
 * Sets up each table on a gallery page with four players and then plays one scene at it, chosen by
 * the view's object name. The seats and the table's UI come first, as the phrases, emojis and
 * gifts are given to players who sit there. A scene opens either the phrases panel or the gifts
 * panel; with any other name the players talk and hold gifts instead.
 */
#pragma once

#include "game/social/GiftsView.h"
#include "game/social/PhrasesAndEmojisView.h"
#include "game/view/TableView.h"

/// Seats four players at a page's table; its name says what they are doing.
inline void FillTables(const QQuickItem& page)
{
    using namespace Norvane::Games::Tessellar;
    const auto text = [](const char* words) { return QString::fromUtf8(words); };
    for (auto* view : page.findChildren<TableView*>()) {
        Gameplay& table = view->Table();
        std::vector<Norvane::Domain::GameSetup::Player::Seat> seats(4);
        int position = 0;
        for (const char* name : {"Anne", "Calico Jack of the Seven Seas", "Mary", "حسن"}) {
            auto& seat = seats[static_cast<std::size_t>(position)];
            seat.id = position;
            // Seats 0 and 2 belong to "us", seats 1 and 3 to "them".
            seat.teamId = text(position % 2 ? "them" : "us");
            seat.player.emplace();
            seat.player->id = text(name);
            seat.player->profile.username = text(name);
            // The position goes up in the middle of the seat: id and team use the old value,
            // avatar and level the new one. Anne has id 0, picture 01 and level 7; the fourth
            // player has id 3, picture 04 and level 28. Moving these lines would change the
            // numbers.
            seat.player->profile.avatar = text("default-avatar-0%1").arg(++position);
            seat.player->profile.level = 7 * position;
        }
        // The ids are the names themselves, so "Anne" here is the id of the first seat's player,
        // and the phrases below find their speakers the same way.
        table.seats.InitializeSeatsForRematch(seats, text("Anne"));
        table.gameUI.ShowUI();
        table.gameUI.EnableOrDisableUI(true, true);
        table.gameUI.SetIsOnline(true);

        auto* phrases = view->findChild<PhrasesAndEmojisView*>();
        auto* gifts = view->findChild<GiftsView*>();
        const QString scene = view->objectName();
        if (scene == u"phrases" || scene == u"emojis" || scene == u"vip emojis") {
            phrases->Show();
            phrases->SetShowsEmojis(scene != u"phrases");
            phrases->SetIsVip(scene == u"vip emojis");
        } else if (scene == u"gifts" || scene == u"giving") {
            gifts->Show();
            // "giving" goes one step further than "gifts": the panel is open and the crab is
            // already chosen.
            if (scene == u"giving")
                gifts->ChooseProduct(text("crab"));
        } else {
            // When the scene is "loud", all but Mary say the same phrase; otherwise the phrases
            // differ and the fourth player shows an emoji.
            const bool isLoud = scene == u"loud";
            phrases->ShowPhrase(text(isLoud ? "MESSAGE_23" : "MESSAGE_1"), text("Anne"));
            phrases->ShowPhrase(text(isLoud ? "MESSAGE_23" : "MESSAGE_2"), text("Calico Jack of the Seven Seas"));
            phrases->ShowPhrase(text("MESSAGE_22"), text("Mary"));
            if (isLoud)
                phrases->ShowPhrase(text("MESSAGE_23"), text("حسن"));
            else
                phrases->ShowEmoji(text("vip_pirate"), text("حسن"));
            // Counts through the avatars, and each gets the next of four gifts. A fifth avatar
            // would make at() throw, so the list has to grow with the table.
            int gift = 0;
            for (const auto& avatar : table.avatars)
                avatar->SetCurrentGift(
                    text(std::array{"bomb", "smelly_fish", "gem", "crab"}.at(static_cast<std::size_t>(gift++))));
        }
    }
}
