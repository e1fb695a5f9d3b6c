#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Analytics {
class IAttributionService;
class IFirebaseAnalyticsRepository;
}  // namespace Norvane::Domain::Analytics
namespace Norvane::Domain::Authentication {
class IAuthenticationNavigator;
}
namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Authentication::Login {

/// What all ways to sign in have in common.
class GameEntry : public Base::Owner {
public:
    /// What an account remembers of how its player has come.
    struct Origin {
        QString lang;
        QString affiliateId;
        QString referralId;
    };

    GameEntry(std::shared_ptr<Sessions::ISessionService> session,
              std::shared_ptr<Users::ICurrentUserDataRepository> user,
              std::shared_ptr<IAuthenticationNavigator> navigator,
              std::shared_ptr<Localization::ILocalizationService> localization,
              std::shared_ptr<Analytics::IAttributionService> attribution,
              std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics);

    /// Begins the session, loads the player's data and opens the game. A session that the server refuses is over.
    Base::Task<> Enter(QString token);

    Origin OriginOfPlayer() const;
    /// Once a new player has entered.
    void ReportRegistration();

private:
    std::shared_ptr<Sessions::ISessionService> session_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<IAuthenticationNavigator> navigator_;
    std::shared_ptr<Localization::ILocalizationService> localization_;
    std::shared_ptr<Analytics::IAttributionService> attribution_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics_;
};

}  // namespace Norvane::Domain::Authentication::Login
