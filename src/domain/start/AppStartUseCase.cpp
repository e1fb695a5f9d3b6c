/*
 * Runs the checks of the game's start one after another and answers with the first reason to stop,
 * or with the screen to go on to. Execute looks at the network and turns failures into Fatal;
 * Start holds the order: version, maintenance, configuration, language, link, sign-in. Each step
 * may rely on those before it, so the order is part of the behaviour.
 */
#include "domain/start/AppStartUseCase.h"

#include "base/log/Log.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/authentication/exceptions/SessionRefusal.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/firebase/IRemoteConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/SupportedLanguage.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/services/IReachability.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/AppVersion.h"

#include <QCoreApplication>

namespace Norvane::Domain::Start {

AppStartUseCase::AppStartUseCase(std::shared_ptr<Services::IReachability> reachability,
                                 std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics,
                                 std::shared_ptr<Firebase::IRemoteConfigRepository> remoteConfig,
                                 std::shared_ptr<Maintenance::IMaintenanceRepository> maintenance,
                                 std::shared_ptr<Config::IConfigRepository> config,
                                 std::shared_ptr<Authentication::Sessions::ISessionService> sessions,
                                 std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                 std::shared_ptr<Localization::ILocalizationService> localization,
                                 std::shared_ptr<PersistentData::LanguagePersistentRepository> language,
                                 std::shared_ptr<DeepLink::IDeepLinkService> deepLinks,
                                 std::shared_ptr<Utils::TimeService> time)
    : reachability_(std::move(reachability)),
      analytics_(std::move(analytics)),
      remoteConfig_(std::move(remoteConfig)),
      maintenance_(std::move(maintenance)),
      config_(std::move(config)),
      sessions_(std::move(sessions)),
      user_(std::move(user)),
      localization_(std::move(localization)),
      language_(std::move(language)),
      deepLinks_(std::move(deepLinks)),
      time_(std::move(time))
{
}

Base::Task<AppStartEnd> AppStartUseCase::Execute(AppStartCommand)
{
    if (!reachability_->IsReachable()) {
        analytics_->SendEvent(QStringLiteral("internet_not_available"));
        co_return AppStartEnd::NoInternet;
    }
    analytics_->SendEvent(QStringLiteral("internet_available"));
    try {
        // The co_await must stay inside the try block: were the task handed on without it, a
        // failure in Start would pass by the handler below and Fatal would not be returned.
        co_return co_await Start();
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        co_return AppStartEnd::Fatal;
    }
}

Base::Task<AppStartEnd> AppStartUseCase::Start()
{
    // The version goes first, so a game that is too old stops before it asks for maintenance or
    // configuration.
    const bool isTooOld = co_await CheckForForceUpdate();
    if (isTooOld)
        co_return AppStartEnd::ForceUpdate;
    const Maintenance::MaintenanceResponse maintenance = co_await AskForMaintenance();
    if (maintenance.IsInProgress(*time_))
        co_return AppStartEnd::Maintenance;
    // Must come before SetLanguage, which reads the platform's languages from this repository.
    co_await config_->GetConfig({});
    co_await SetLanguage();
    // A link that needs no login goes ahead of the session check, so no user data is fetched for
    // it here. One that needs a login falls through, and the end is then Main or SignIn.
    if (deepLinks_->HasPendingLink() && !deepLinks_->IsLoginRequired())
        co_return AppStartEnd::Link;
    const bool isSignedIn = co_await IsSignedIn();
    if (isSignedIn)
        co_return AppStartEnd::Main;
    co_return AppStartEnd::SignIn;
}

Base::Task<bool> AppStartUseCase::CheckForForceUpdate()
{
    // Stays as constructed when the fetch fails with a FetchRemoteConfigException, and the
    // comparison below then uses its default version. Other exceptions leave this method and end
    // as Fatal.
    Firebase::FirebaseRemoteConfigResponse flags;
    try {
        flags = co_await remoteConfig_->GetRemoteConfig();
    } catch (const Communication::Exceptions::FetchRemoteConfigException& error) {
        Base::Log::Warning(QStringLiteral("no flags from afar: ") + error.Message());
    }
    const QVersionNumber own = Utils::VersionIn(QCoreApplication::applicationVersion());
    const QVersionNumber lowest = Utils::VersionIn(flags.appVersion);
    Base::Log::Info(QStringLiteral("App Version: %1 Remote Version: %2").arg(own.toString(), lowest.toString()));
    // Compares number by number and not as text: 1.9.0 is lower than 1.10.0 and must be updated,
    // while an equal version may go on.
    co_return own < lowest;
}

Base::Task<Maintenance::MaintenanceResponse> AppStartUseCase::AskForMaintenance()
{
    try {
        co_return co_await maintenance_->GetMaintenance();
    } catch (const Base::Exception& error) {
        // The first failure is only logged, and the request is made once more below. That second
        // call stands outside the try block, so its failure reaches Execute.
        Base::Log::Warning(error.Message());
    }
    co_return co_await maintenance_->GetMaintenance();
}

Base::Task<> AppStartUseCase::SetLanguage()
{
    QString wished = language_->Data().Language.Value();
    // A language saved earlier wins; the localization service is asked only when none is stored.
    if (wished.isEmpty())
        wished = localization_->GetCurrentLanguageIso2();
    return localization_->SetLanguage(Localization::SupportedLanguage(config_->Platform().languages, wished));
}

Base::Task<bool> AppStartUseCase::IsSignedIn()
{
    try {
        // Called for its exception alone: without a session it throws, and the user data is not
        // requested.
        sessions_->GetSession();
        co_await user_->FetchAllUserData();
        co_return true;
    } catch (const Authentication::Sessions::NoSessionFoundException&) {
        Base::Log::Info(QStringLiteral("No TOKEN found..."));
    } catch (const Core::Exceptions::DomainException& refusal) {
        // Only a refused session counts as signed out. Another domain error goes up to Execute and
        // ends as Fatal, with the session left as it was.
        if (!Authentication::Exceptions::IsSessionRefused(refusal))
            throw;
        Base::Log::Info(QStringLiteral("the last sign-in is over: ") + refusal.ErrorCode);
        sessions_->EndSession();
    }
    co_return false;
}

}  // namespace Norvane::Domain::Start
