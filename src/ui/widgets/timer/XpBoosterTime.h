#pragma once

#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::UI::Widgets {

/// The timer tells how long the player's experience booster still works; without one it is hidden.
inline void ShowXpBoosterTime(FormattedCountDownTimer& timer,
                              const std::shared_ptr<Domain::Users::ICurrentUserDataRepository>& user)
{
    timer.Own(user->Xp().SafeSubscribe([&timer, user](const Domain::Profile::XP& xp) {
        if (user->XpBoosterActive())
            timer.StartTimerFromLong(xp.xpBooster.expiresAt, true);
        else
            timer.HideTimer();
    }));
    timer.Own(timer.OnCompleted().SafeSubscribe([&timer] { timer.HideTimer(); }));
}

}  // namespace Norvane::UI::Widgets
