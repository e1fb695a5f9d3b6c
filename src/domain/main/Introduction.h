/*
 * Declares the object that tells outside services who the player is after sign-in. Its one public
 * call returns void, so the caller can neither wait for the services nor learn how they fared. The
 * awaited part is a private task that the call starts. The object keeps shared pointers to the
 * services and no copy of the player's data, which are read afresh from the repository at each
 * call.
 */
#pragma once

#include "base/task/Task.h"

#include <memory>

namespace Norvane::Domain::Ads {
// Forward declarations are enough for the shared pointers below; the implementation includes the
// full headers.
class IAdsClient;
}
namespace Norvane::Domain::Analytics {
class IAnalyticsService;
class IAttributionService;
class IBrazeService;
class IFirebaseAnalyticsRepository;
}  // namespace Norvane::Domain::Analytics
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Notifications {
class DeviceRegistration;
class IPushNotificationService;
}  // namespace Norvane::Domain::Notifications
namespace Norvane::Domain::Support {
class IHelpshiftService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Main {

/// Tells the services of others who is playing. The player never waits for them.
class Introduction : public Base::Owner {
public:
    // Takes shared ownership of what it is given and calls none of it yet. Nothing is sent until
    // Introduce.
    Introduction(std::shared_ptr<Users::ICurrentUserDataRepository> user,
                 std::shared_ptr<Localization::ILocalizationService> localization,
                 std::shared_ptr<Analytics::IAnalyticsService> analytics,
                 std::shared_ptr<Analytics::IBrazeService> braze,
                 std::shared_ptr<Analytics::IAttributionService> attribution,
                 std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase,
                 std::shared_ptr<Ads::IAdsClient> ads, std::shared_ptr<Support::IHelpshiftService> support,
                 std::shared_ptr<Notifications::IPushNotificationService> push,
                 std::shared_ptr<Notifications::DeviceRegistration> registration);

    /// Once the player's data are there.
    void Introduce();

private:
    // Sets the user first, then initialises analytics, then sends the opening events, one after
    // another. Takes its own copy of the id, since the caller does not wait for it.
    Base::Task<> TellAnalytics(QString analyticsId);

    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Localization::ILocalizationService> localization_;
    std::shared_ptr<Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Analytics::IBrazeService> braze_;
    std::shared_ptr<Analytics::IAttributionService> attribution_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase_;
    std::shared_ptr<Ads::IAdsClient> ads_;
    std::shared_ptr<Support::IHelpshiftService> support_;
    std::shared_ptr<Notifications::IPushNotificationService> push_;
    std::shared_ptr<Notifications::DeviceRegistration> registration_;
};

}  // namespace Norvane::Domain::Main
