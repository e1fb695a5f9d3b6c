/*
 * Declares the widget behind the reminder button: the drawing side reads three flags and calls
 * Ask, while the owner hands in the tournament after Construct. The services are only forward
 * declared, as the header needs no more than shared pointers to them.
 */
#pragma once

#include "domain/tournaments/Tournament.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Notifications {
class IPushNotificationService;
}
namespace Norvane::Domain::Tournaments {
class TournamentReminders;
}
namespace Norvane::UI::Bonuses {
class RemindersOffer;
}

namespace Norvane::UI::Tournaments {

/// "Notify me" for a tournament that has yet to begin. `ReminderButton` draws it.
class TournamentReminder : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isOffered, SetIsOffered)
    /// The player will be called.
    NORVANE_VALUE(bool, isSet, SetIsSet)
    NORVANE_VALUE(bool, isAsking, SetIsAsking)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void SetTournament(const Domain::Tournaments::TournamentResponse& tournament);
    // Doesn't wait for the coroutine: progress shows in isAsking, which also turns away a second
    // request meanwhile.
    Q_INVOKABLE void Ask() { Enable().Forget(); }

private:
    void Look();
    void SayAnew();
    Base::Task<> Enable();

    std::shared_ptr<Domain::Tournaments::TournamentReminders> reminders_;
    std::shared_ptr<Domain::Notifications::IPushNotificationService> push_;
    std::shared_ptr<Bonuses::RemindersOffer> permission_;
    // Empty until the first SetTournament; until then Look, SayAnew and Enable do nothing.
    std::optional<Domain::Tournaments::TournamentResponse> tournament_;
};

}  // namespace Norvane::UI::Tournaments
