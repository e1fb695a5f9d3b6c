/*
 * Brings the lobby on a gallery page into a busy state, with its buttons enabled and its corners
 * full of news. It finds the widgets by type below the lobby's view and pushes values into the
 * subjects of HomePlayer and LobbyCorners, which it resolves from the given scope. That scope has
 * to have both bound; a page without a lobby is left alone before anything is resolved.
 */
#pragma once

#include "screens/lobby/MetagameView.h"
#include "screens/lobby/TopBarView.h"
#include "support/HomeServices.h"
#include "support/LobbyCorners.h"

namespace Norvane::UI {

/// Gives the lobby something new in every corner, and screens behind all its buttons.
inline void FillLobby(const QQuickItem& page, Base::Scope& scope)
{
    const auto* lobby = page.findChild<Lobby::MetagameView*>();
    if (!lobby)
        return;
    for (auto* button : lobby->findChildren<Widgets::ButtonExt*>())
        button->SetEnable(true);
    // Selects the third toggle in the order of the object tree; the bar needs at least three.
    lobby->findChildren<Widgets::NavigationBarToggle*>()[2]->SetState(Widgets::NavigationBarToggleState::SELECTED);
    lobby->findChild<Widgets::XpIcon*>()->Show();

    scope.Resolve<Home::HomePlayer>()->wallet.OnNext({12843500, 42});
    Lobby::LobbyCorners& corners = *scope.Resolve<Lobby::LobbyCorners>();
    Domain::Challenges::Challenge done;
    done.levelsCompleted = 1;
    corners.daily.OnNext({done, done, done});
    corners.achievements.OnNext({done, done});
    corners.letters.OnNext(12);
    corners.globalChats.OnNext(120);
    corners.video.OnNext(true);
    Domain::Bonuses::VideoShopChips offer;
    offer.requirements.limit = 1;
    corners.shopChips.OnNext(offer);
    Domain::Bonuses::Cashback full;
    // Both amounts are 500, so the cashback is collected up to its limit.
    full.accumulatedAmount = full.maxAccumulatedAmount = 500;
    corners.cashback.OnNext(full);
    const qint64 now = scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS();
    Domain::Bonuses::RegAdventBonusModel calendar;
    calendar.isReady = true;
    calendar.totalDays = 7;
    // Server time in seconds: 400000 of them are 4 days, 15 hours, 6 minutes and 40 seconds from
    // now.
    calendar.expiresAt = now + 400000;
    corners.calendar.OnNext({true, calendar});
}

}  // namespace Norvane::UI
