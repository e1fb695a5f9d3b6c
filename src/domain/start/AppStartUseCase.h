/*
 * Declares the use case that decides how the game goes on after launch. A caller passes an empty
 * command to Execute and gets one AppStartEnd back; the private steps share the services below and
 * keep no results of their own between calls.
 */
#pragma once

#include "domain/core/IUseCase.h"
#include "domain/maintenance/IMaintenanceRepository.h"

#include <memory>

namespace Norvane::Domain::Analytics {
// The shared_ptr members and parameters need no more than the names of these classes, so their
// headers are included by the source file. The maintenance header is needed here for the response
// type that a private method returns.
class IFirebaseAnalyticsRepository;
}
namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::DeepLink {
class IDeepLinkService;
}
namespace Norvane::Domain::Firebase {
class IRemoteConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::PersistentData {
class LanguagePersistentRepository;
}
namespace Norvane::Domain::Services {
class IReachability;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Start {

// Empty, since all that the start needs comes through the constructor; it fills the command
// parameter of IUseCase.
struct AppStartCommand {};

/// Where the game goes on from its very beginning.
enum class AppStartEnd { NoInternet, ForceUpdate, Maintenance, Fatal, SignIn, Link, Main };

/// Finds out whether the game can be played now and who is signed in, and gets the texts in his language.
class AppStartUseCase : public Core::IUseCase<AppStartCommand, AppStartEnd>, public Base::Owner {
public:
    AppStartUseCase(std::shared_ptr<Services::IReachability> reachability,
                    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics,
                    std::shared_ptr<Firebase::IRemoteConfigRepository> remoteConfig,
                    std::shared_ptr<Maintenance::IMaintenanceRepository> maintenance,
                    std::shared_ptr<Config::IConfigRepository> config,
                    std::shared_ptr<Authentication::Sessions::ISessionService> sessions,
                    std::shared_ptr<Users::ICurrentUserDataRepository> user,
                    std::shared_ptr<Localization::ILocalizationService> localization,
                    std::shared_ptr<PersistentData::LanguagePersistentRepository> language,
                    std::shared_ptr<DeepLink::IDeepLinkService> deepLinks, std::shared_ptr<Utils::TimeService> time);

    /// Never fails.
    Base::Task<AppStartEnd> Execute(AppStartCommand command) override;

private:
    // May throw; call it through Execute, which catches.
    Base::Task<AppStartEnd> Start();
    // True when the running version is lower than the one in the remote flags.
    Base::Task<bool> CheckForForceUpdate();
    // Tries twice at most and throws when the second attempt fails too.
    Base::Task<Maintenance::MaintenanceResponse> AskForMaintenance();
    // Needs the configuration to be loaded already.
    Base::Task<> SetLanguage();
    /// A sign-in that the server refuses is over.
    Base::Task<bool> IsSignedIn();

    std::shared_ptr<Services::IReachability> reachability_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics_;
    std::shared_ptr<Firebase::IRemoteConfigRepository> remoteConfig_;
    std::shared_ptr<Maintenance::IMaintenanceRepository> maintenance_;
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<Authentication::Sessions::ISessionService> sessions_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Localization::ILocalizationService> localization_;
    // Its stored language goes before the one that localization_ reports.
    std::shared_ptr<PersistentData::LanguagePersistentRepository> language_;
    std::shared_ptr<DeepLink::IDeepLinkService> deepLinks_;
    // Handed to the maintenance response, which needs it to tell whether maintenance is in
    // progress.
    std::shared_ptr<Utils::TimeService> time_;
};

}  // namespace Norvane::Domain::Start
