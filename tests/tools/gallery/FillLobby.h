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
    Domain::Bonuses::Cashback full;
    full.accumulatedAmount = full.maxAccumulatedAmount = 500;
    corners.cashback.OnNext(full);
    const qint64 now = scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS();
    corners.calendar.OnNext({true, Domain::Bonuses::RegAdventBonusModel{true, 2, 7, now + 400000}});
}

}  // namespace Norvane::UI
