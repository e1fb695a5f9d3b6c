#include "application/analytics/AnalyticsService.h"

#include "application/config/ApplicationConfigService.h"
#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/analytics/IGameServices.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <QCoreApplication>
#include <QUuid>

#include <algorithm>

namespace Norvane::Application::Analytics {

namespace {

const QString tag = QStringLiteral("<color=#998C00>[AnalyticsService]</color>");

Base::Json ToJson(const QVariant& value)
{
    switch (value.typeId()) {
    case QMetaType::Bool: return value.toBool();
    case QMetaType::Int:
    case QMetaType::LongLong: return value.toLongLong();
    case QMetaType::Double: return value.toDouble();
    default: return value.toString().isNull() ? "null" : value.toString().toStdString();
    }
}

}  // namespace

AnalyticsService::AnalyticsService(std::shared_ptr<Config::ApplicationConfigService> build,
                                   std::shared_ptr<Domain::Config::IConfigRepository> config,
                                   std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                   std::shared_ptr<Domain::Ads::IAdsRepository> ads,
                                   std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                                   std::shared_ptr<Domain::Analytics::IGameServices> gameServices,
                                   std::shared_ptr<Base::Clock> clock)
    : build_(std::move(build)),
      config_(std::move(config)),
      user_(std::move(user)),
      ads_(std::move(ads)),
      localization_(std::move(localization)),
      gameServices_(std::move(gameServices)),
      http_(std::move(clock))
{
}

Base::Task<bool> AnalyticsService::Init()
{
    const Domain::Config::DeltaDNAModule& events = config_->Core().tracking.deltadna.events;
    address_ = events.enabled && !events.url.isEmpty() ? events.url + u'/' + events.envKey : QString();
    if (address_.isNull()) {
        Base::Log::Info(tag + QStringLiteral(" is not enabled"));
        co_return false;
    }
    const QString userId = user_->Analytics().Latest().value_or(Domain::Analytics::AnalyticsModel()).userId;
    const QString environment =
        build_->Environment() == u"production" ? QStringLiteral("production") : QStringLiteral("staging");
    try {
        co_await gameServices_->Initialize(userId, environment);
        co_return true;
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(tag + QStringLiteral(" the platform does not count: ") + error.Message());
    }
    co_return false;
}

Base::Task<> AnalyticsService::SendEvent(QString eventName, QVariantMap eventParams)
{
    if (!address_.isNull())
        Post(eventName, eventParams).Forget();
    return Base::CompletedTask();
}

void AnalyticsService::AddDevice(QVariantMap& parameters) const
{
    const auto stats = user_->Stats().Latest();
    const std::vector<QString> ways = user_->Authentications().Latest().value_or(std::vector<QString>());
    const auto has = [&ways](const char* way) {
        const bool isThere = std::find(ways.begin(), ways.end(), QLatin1StringView(way)) != ways.end();
        return isThere ? QStringLiteral("true") : QStringLiteral("false");
    };
    const Domain::Localization::Locale locale = localization_->CurrentLocale();
    parameters.insert(QVariantMap{
        {QStringLiteral("deviceType"), QStringLiteral("PC")},
        {QStringLiteral("clientVersion"), QCoreApplication::applicationVersion()},
        {QStringLiteral("registeredAt"), stats ? stats->createdAt : 0},
        {QStringLiteral("userRoleEmail"), has("email")},
        {QStringLiteral("userRoleMobile"), has("mobile")},
        {QStringLiteral("userRoleFacebook"), has("facebook")},
        {QStringLiteral("userRoleGoogle"), has("google")},
        {QStringLiteral("userRoleApple"), has("apple")},
        {QStringLiteral("mobileAAID"), ads_->GetAdvertisingId()},
        {QStringLiteral("userLanguage"), locale.LanguageIso2Letter},
        {QStringLiteral("userLocale"), locale.LanguageIso2Letter + u'_' + locale.RegionIso2Letter.toUpper()}});
}

void AnalyticsService::AddPlayer(QVariantMap& parameters) const
{
    const auto profile = user_->Profile().Latest();
    const auto xp = user_->Xp().Latest();
    parameters.insert(QStringLiteral("platform"), QStringLiteral("ANDROID_MOBILE"));
    parameters.insert(QStringLiteral("sdkVersion"), gameServices_->Version());
    parameters.insert(QStringLiteral("userLevel"), profile ? profile->level : 0);
    parameters.insert(QStringLiteral("userXP"), xp ? xp->currentXp : 0);
}

Base::Task<> AnalyticsService::Post(QString eventName, QVariantMap parameters)
{
    if (eventName == u"clientDevice")
        AddDevice(parameters);
    AddPlayer(parameters);
    const auto identity = user_->Analytics().Latest().value_or(Domain::Analytics::AnalyticsModel());
    Base::Json details = Base::Json::object();
    for (auto entry = parameters.begin(); entry != parameters.end(); ++entry)
        details[entry.key().toStdString()] = ToJson(entry.value());
    const Base::Json envelope{{"eventName", eventName.toStdString()},
                              {"eventUUID", QUuid::createUuid().toString(QUuid::WithoutBraces).toStdString()},
                              {"userID", identity.userId.toStdString()},
                              {"sessionID", identity.sessionId.toStdString()},
                              {"eventParams", details}};

    Base::Http::HttpRequest request;
    request.method = "POST";
    request.url = QUrl(address_);
    request.headers = {{"Content-Type", "application/json; charset=UTF-8"}};
    request.body = QByteArray::fromStdString(envelope.dump(2));
    request.connectTimeout = Base::Milliseconds(5000);
    request.timeout = Base::Milliseconds(20000);
    Base::Log::Info(tag + QStringLiteral(" Sending Event: ") + eventName);
    try {
        const Base::Http::HttpResponse response = co_await http_.Send(request);
        if (response.status != 200 && response.status != 204)
            Base::Log::Info(QStringLiteral("%1 Collect API event error: %2 - %3")
                                .arg(tag, QString::number(response.status), response.statusMessage));
    } catch (const Base::Http::HttpException& error) {
        Base::Log::Info(tag + QStringLiteral(" Exception while sending event request: ") + error.Message());
    }
}

}  // namespace Norvane::Application::Analytics
