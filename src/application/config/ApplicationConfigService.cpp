/*
 * Loads the packaged JSON configurations from the Qt resources and picks the one that the build's
 * environment names. The constructor copies that one, so the overrides that follow change the
 * service's own copy and leave the shared assets as they were. In development the address from
 * DOMINOES_BACKEND is laid over the copy first; the tester's stored addresses come last and so
 * win.
 */
#include "application/config/ApplicationConfigService.h"

#include "base/json/Serialization.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"

#include <QFile>
#include <QUrl>

namespace Norvane::Application::Config {

namespace {

template <class T>
T ReadAsset(const char* name)
{
    QFile file(QStringLiteral(":/config/%1.json").arg(QLatin1StringView(name)));
    if (!file.open(QIODevice::ReadOnly))
        throw Base::ApplicationException(QStringLiteral("the build lacks its configuration: ") + file.fileName());
    return Base::FromJsonText<T>(file.readAll());
}

const ApplicationConfig& ConfigOf(const ConfigAssets& assets)
{
    if (assets.environmentConfig.environment == u"development")
        return assets.developmentConfig;
    if (assets.environmentConfig.environment == u"qa")
        return assets.qaConfig;
    // A name that is neither of the two above, be it misspelt or empty, gets the production
    // backend too.
    return assets.productionConfig;
}

/// A tester who fills one box leaves the other empty. With what is no address at all, as in a damaged file, the game
/// would not start any more.
void Override(QString& address, const QString& own)
{
    // QUrl finds no host in an empty text or in one without a scheme, such as "example.com/api";
    // the address then stays as it was.
    if (!QUrl(own).host().isEmpty())
        address = own;
}

}  // namespace

ConfigAssets ConfigAssets::Packaged()
{
    return {ReadAsset<ApplicationEnvironmentConfig>("environment"), ReadAsset<ApplicationConfig>("development"),
            ReadAsset<ApplicationConfig>("qa"), ReadAsset<ApplicationConfig>("production"),
            ReadAsset<DeveloperToolsConfig>("developertools")};
}

ApplicationConfigService::ApplicationConfigService(
    std::shared_ptr<Domain::PersistentData::DeveloperSettingsPersistentRepository> settings,
    std::shared_ptr<const ConfigAssets> assets)
    : environment_(assets->environmentConfig.environment),
      config_(ConfigOf(*assets)),
      developerTools_(assets->developerTools)
{
    if (environment_ == u"development") {
        const QString backend = qEnvironmentVariable("DOMINOES_BACKEND");
        Override(config_.baseUrl, backend);
        Override(config_.socketUrl, backend);
        if (!backend.isEmpty())
            config_.helpshiftApiUrl = backend + QStringLiteral("/desk");
    }
    // Runs in every environment, production too. The settings are read just here, so an address
    // changed later counts only for a service made after that.
    Override(config_.baseUrl, settings->Data().BaseUrl.Value());
    Override(config_.socketUrl, settings->Data().SocketUrl.Value());
}

}  // namespace Norvane::Application::Config
