/*
 * Works out which ways to sign in can be shown, by checking the method names in the configuration
 * against what this device supports. Both public queries share that check and read the
 * configuration anew on each call. The list falls back to a fixed pair when nothing passes, the
 * preferred method to a null string.
 */
#include "domain/authentication/LoginProviders.h"

#include "domain/authentication/IAppleAuthenticationService.h"
#include "domain/authentication/IFacebookService.h"
#include "domain/authentication/IPlayGamesService.h"
#include "domain/config/IConfigRepository.h"

#include <algorithm>

namespace Norvane::Domain::Authentication {

namespace {

/// The server keeps one list for all phones.
Config::PlatformRegistrationConfig Offered(const Config::IConfigRepository& config)
{
    return config.Platform().registrationConfig.platformsConfig.Get(QStringLiteral("android"));
}

}  // namespace

LoginProviders::LoginProviders(std::shared_ptr<Config::IConfigRepository> config,
                               std::shared_ptr<IPlayGamesService> google, std::shared_ptr<IFacebookService> facebook,
                               std::shared_ptr<IAppleAuthenticationService> apple)
    : config_(std::move(config)), google_(std::move(google)), facebook_(std::move(facebook)), apple_(std::move(apple))
{
}

bool LoginProviders::IsAvailable(const QString& provider) const
{
    // A name that matches none of the five gives false, so a method unknown here is left out.
    return provider == Provider::mobile || provider == Provider::email ||
           (provider == Provider::google && google_->IsAvailable()) ||
           (provider == Provider::facebook && facebook_->IsAvailable()) ||
           (provider == Provider::apple && apple_->IsAvailable());
}

std::vector<QString> LoginProviders::Available() const
{
    std::vector<QString> available;
    for (const QString& provider : Offered(*config_).availableMethods) {
        // With Google available, the names google, email, google become google, email: repeats are
        // dropped and the first place counts.
        if (IsAvailable(provider) && std::find(available.begin(), available.end(), provider) == available.end())
            available.push_back(provider);
    }
    if (available.empty())
        available = {Provider::mobile, Provider::email};
    return available;
}

QString LoginProviders::Preferred() const
{
    const auto focused = Offered(*config_).focusedMethods;
    // Only the first name is looked at; a second one is not tried when the first is unavailable.
    return !focused.empty() && IsAvailable(focused.front()) ? focused.front() : QString();
}

}  // namespace Norvane::Domain::Authentication
