#pragma once

#include "domain/notifications/IPushNotificationService.h"
#include "domain/tournaments/Tournament.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::Domain::Tournaments {

/// Calls the player five minutes before a tournament begins, each time that it does.
class TournamentReminders {
public:
    TournamentReminders(std::shared_ptr<Notifications::IPushNotificationService> push,
                        std::shared_ptr<Localization::ILocalizationService> localization,
                        std::shared_ptr<Utils::TimeService> time);

    /// It has yet to begin for the first time, and not so soon that there is nothing to wait for.
    bool CanSet(const TournamentResponse& tournament) const;
    bool AreSet(const TournamentResponse& tournament) const;
    void Set(const TournamentResponse& tournament) const;

private:
    struct Reminder {
        int id;
        int seconds;  ///< from now on
    };

    std::vector<Reminder> RemindersOf(const TournamentResponse& tournament) const;

    std::shared_ptr<Notifications::IPushNotificationService> push_;
    std::shared_ptr<Localization::ILocalizationService> localization_;
    std::shared_ptr<Utils::TimeService> time_;
};

}  // namespace Norvane::Domain::Tournaments
