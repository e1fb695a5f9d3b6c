/*
 * Fetches the remote flags through the client and turns them into one typed response.
 * GetRemoteConfig takes a task from response_, starts Fetch without waiting for it and then waits
 * for the task. Fetch completes that source with the flags or with FetchRemoteConfigException.
 * After a success the source stays in response_ for later requests; after a failure a new one
 * takes its place.
 */
#include "application/firebaselib/FirebaseRemoteConfigRepository.h"

#include "application/config/ApplicationConfigService.h"
#include "application/firebaselib/IRemoteConfigClient.h"
#include "base/json/Serialization.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/services/IReachability.h"

#include <QCoreApplication>

namespace Norvane::Application::FirebaseLib {

using Domain::Communication::Exceptions::FetchRemoteConfigException;
using Domain::Communication::Exceptions::InternetNotAvailableException;
using Domain::Firebase::FirebaseRemoteConfigResponse;

namespace {

// Fetch sets a default under each of these keys and ReadResponse reads it back, so both must use
// the same constant.
const QString bannerEnabled = QStringLiteral("banner_enabled");
const QString excludeRam = QStringLiteral("exclude_ram_for_ads");
const QString excludeRamAmount = QStringLiteral("exclude_ram_amount_for_ads");
const QString excludeDevices = QStringLiteral("exclude_devices_for_ads");
const QString excludeDevicesList = QStringLiteral("exclude_devices_list_for_ads");

}  // namespace

// The environment settles the key of the version: production reads "app_version" and the others
// "app_version_dev", so the two can differ. The config service is not kept after that.
FirebaseRemoteConfigRepository::FirebaseRemoteConfigRepository(
    std::shared_ptr<Config::ApplicationConfigService> configService, std::shared_ptr<IRemoteConfigClient> client,
    std::shared_ptr<Domain::Services::IReachability> reachability)
    : client_(std::move(client)),
      reachability_(std::move(reachability)),
      appVersionKey_(configService->Environment() == u"production" ? QStringLiteral("app_version")
                                                                   : QStringLiteral("app_version_dev"))
{
}

Base::Task<FirebaseRemoteConfigResponse> FirebaseRemoteConfigRepository::GetRemoteConfig()
{
    // Offline, the request fails before any fetch begins, and response_ stays as it was.
    if (!reachability_->IsReachable())
        throw InternetNotAvailableException();
    // Taken before Fetch starts, since a fetch that fails at once replaces response_; a task taken
    // afterwards would belong to a source that this fetch does not complete.
    const auto response = response_.GetTask();
    Fetch().Forget();
    co_return co_await response;
}

Base::Task<> FirebaseRemoteConfigRepository::Fetch()
{
    // The running version is its own default, so without that flag the response names the version
    // in use. The types must suit what ReadResponse parses.
    const IRemoteConfigClient::Values defaults{{appVersionKey_, Base::ToJson(QCoreApplication::applicationVersion())},
                                               {bannerEnabled, Base::ToJson(true)},
                                               {excludeRam, Base::ToJson(false)},
                                               {excludeRamAmount, Base::ToJson(0)},
                                               {excludeDevices, Base::ToJson(false)},
                                               {excludeDevicesList, Base::ToJson(QStringLiteral(""))}};
    try {
        co_await client_->SetDefaults(defaults);
        co_await client_->FetchAndActivate();
        // Reading stands inside the try, so a flag that cannot be parsed fails the request just as
        // a failed fetch does.
        response_.TrySetResult(ReadResponse());
    } catch (const std::exception& error) {
        Base::Log::Warning(QStringLiteral("the remote configuration cannot be had: ") + Base::Describe(error));
        // Replaced before the waiters hear of the failure, so one that asks again at once does not
        // get the failed source.
        const auto failed = std::exchange(response_, {});  // the next request tries again
        failed.TrySetException(FetchRemoteConfigException());
    }
}

FirebaseRemoteConfigResponse FirebaseRemoteConfigRepository::ReadResponse() const
{
    FirebaseRemoteConfigResponse response;
    response.appVersion = Base::FromJson<QString>(client_->GetValue(appVersionKey_));
    response.bannerEnabled = Base::FromJson<bool>(client_->GetValue(bannerEnabled));
    response.excludeByRam = Base::FromJson<bool>(client_->GetValue(excludeRam));
    response.excludeByRamThreshold = Base::FromJson<double>(client_->GetValue(excludeRamAmount));
    response.excludeDevices = Base::FromJson<bool>(client_->GetValue(excludeDevices));
    // A text with commas: "Abc 1, XYZ" gives "abc 1" and "xyz". A device's model has to be put in
    // lower case before it is compared with these.
    for (const QString& model : Base::FromJson<QString>(client_->GetValue(excludeDevicesList)).split(QLatin1Char(',')))
        response.excludeDevicesList.push_back(model.trimmed().toLower());
    return response;
}

}  // namespace Norvane::Application::FirebaseLib
