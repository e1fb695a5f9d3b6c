/*
 * Turns game events into JSON and posts them to the collect address. Init must run first: it
 * builds the address from the configuration and then starts the platform's own services. SendEvent
 * drops events while there is no address and otherwise starts Post without waiting for it. Post
 * gathers details of the device, the event and the player from the latest known user data, wraps
 * them in an envelope with the identity of user and session, and turns HTTP failures into log
 * lines.
 */
#include "application/analytics/AnalyticsService.h"

#include "application/config/ApplicationConfigService.h"
#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "base/time/Within.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/analytics/IGameServices.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/performanceanalyzer/IHardware.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <QCoreApplication>
#include <QUuid>

#include <algorithm>

namespace Norvane::Application::Analytics {

namespace {

/// The platform's services have that long to start.
constexpr Base::Milliseconds patience{10000};

const QString tag = QStringLiteral("<color=#998C00>[AnalyticsService]</color>");

// Booleans and numbers keep their JSON type, and other types go through their text. A value
// without text becomes the string "null", not a JSON null, because both branches of the condition
// end up as std::string.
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

/// In the words of those who count.
const char* DeviceType(const Domain::PerformanceAnalyzer::IHardware& hardware)
{
    constexpr double largestPhone = 6;  // inches
    if (!hardware.IsHandheld())
        return "PC";
    const QString model = hardware.DeviceModel();
    // The model's name goes before the size: an iPhone of 6.7 inches is a phone and a small iPad
    // is a tablet. Other handheld devices are judged by the screen alone, so 6.0 inches is still a
    // phone and 6.1 a tablet.
    const bool isPhone =
        model.startsWith(u"iPhone") || (!model.startsWith(u"iPad") && hardware.ScreenInches() <= largestPhone);
    return isPhone ? "MOBILE_PHONE" : "TABLET";
}

}  // namespace

AnalyticsService::AnalyticsService(std::shared_ptr<Config::ApplicationConfigService> build,
                                   std::shared_ptr<Domain::Config::IConfigRepository> config,
                                   std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                   std::shared_ptr<Domain::Ads::IAdsRepository> ads,
                                   std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                                   std::shared_ptr<Domain::Analytics::IGameServices> gameServices,
                                   std::shared_ptr<Domain::PerformanceAnalyzer::IHardware> hardware,
                                   std::shared_ptr<Base::Clock> clock)
    : build_(std::move(build)),
      config_(std::move(config)),
      user_(std::move(user)),
      ads_(std::move(ads)),
      localization_(std::move(localization)),
      gameServices_(std::move(gameServices)),
      hardware_(std::move(hardware)),
      clock_(clock),
      http_(std::move(clock))
{
}

Base::Task<bool> AnalyticsService::Init()
{
    const Domain::Config::DeltaDNAModule& events = config_->Core().tracking.deltadna.events;
    // Joins address and key with a slash. Null marks the switched-off state that SendEvent tests;
    // a joined address is not null even if the key is empty.
    address_ = events.enabled && !events.url.isEmpty() ? events.url + u'/' + events.envKey : QString();
    if (address_.isNull()) {
        Base::Log::Info(tag + QStringLiteral(" is not enabled"));
        co_return false;
    }
    const QString userId = user_->Analytics().Latest().value_or(Domain::Analytics::AnalyticsModel()).userId;
    // Each environment that is not exactly "production" is reported as staging, so a new name for
    // the production build has to be added here.
    const QString environment =
        build_->Environment() == u"production" ? QStringLiteral("production") : QStringLiteral("staging");
    try {
        // The address is already set at this point. If the platform's services fail, Init returns
        // false, yet SendEvent goes on posting to the collect service.
        const auto start = Base::Within(clock_, patience, gameServices_->Initialize(userId, environment));
        co_await start;
        co_return true;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(tag + QStringLiteral(" the platform does not count: ") + error.Message());
    }
    co_return false;
}

Base::Task<> AnalyticsService::SendEvent(QString eventName, QVariantMap eventParams)
{
    // Events sent before Init has set the address are dropped, not queued. The caller gets a
    // finished task at once, so awaiting it says nothing about delivery.
    if (!address_.isNull())
        Post(eventName, eventParams).Forget();
    return Base::CompletedTask();
}

void AnalyticsService::AddDevice(Base::Json& details) const
{
    const auto stats = user_->Stats().Latest();
    const std::vector<QString> ways = user_->Authentications().Latest().value_or(std::vector<QString>());
    // Gives the strings "true" and "false", not JSON booleans as ToJson does for an event's own
    // parameters. Before the ways to log in are known the list is empty, and each role is "false".
    const auto has = [&ways](const char* way) {
        return std::find(ways.begin(), ways.end(), QLatin1StringView(way)) != ways.end() ? "true" : "false";
    };
    const Domain::Localization::Locale locale = localization_->CurrentLocale();
    // Only the region is put in capitals: language "en" and region "us" make the locale "en_US".
    const QString region = locale.RegionIso2Letter.toUpper();
    details["deviceType"] = DeviceType(*hardware_);
    details["clientVersion"] = QCoreApplication::applicationVersion().toStdString();
    details["registeredAt"] = stats ? stats->createdAt : 0;
    details["userRoleEmail"] = has("email");
    details["userRoleMobile"] = has("mobile");
    details["userRoleFacebook"] = has("facebook");
    details["userRoleGoogle"] = has("google");
    details["userRoleApple"] = has("apple");
    details["mobileAAID"] = ads_->GetAdvertisingId().toStdString();
    details["userLanguage"] = locale.LanguageIso2Letter.toStdString();
    details["userLocale"] = (locale.LanguageIso2Letter + u'_' + region).toStdString();
}

void AnalyticsService::AddPlayer(Base::Json& details) const
{
    // Level and experience are those known at the moment of posting, and 0 as long as there are
    // none.
    const auto profile = user_->Profile().Latest();
    const auto xp = user_->Xp().Latest();
    details["platform"] = "ANDROID_MOBILE";
    details["sdkVersion"] = gameServices_->Version().toStdString();
    details["userLevel"] = profile ? profile->level : 0;
    details["userXP"] = xp ? xp->currentXp : 0;
}

// The parameters are taken by value because the coroutine can outlive the call that started it;
// references would dangle after the first suspension.
Base::Task<> AnalyticsService::Post(QString eventName, QVariantMap parameters)
{
    Base::Json details = Base::Json::object();
    if (eventName == u"clientDevice")
        AddDevice(details);
    // The order decides which value wins for the same key. Parameters of the event replace what
    // AddDevice wrote, and AddPlayer, which runs last, replaces both; an event that brings its own
    // "userLevel" is sent with the one from the profile.
    for (auto entry = parameters.begin(); entry != parameters.end(); ++entry)
        details[entry.key().toStdString()] = ToJson(entry.value());
    AddPlayer(details);
    const auto identity = user_->Analytics().Latest().value_or(Domain::Analytics::AnalyticsModel());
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
        // Both 200 and 204, an answer without content, count as received. Other codes are only
        // logged, and the event is not sent again.
        if (response.status != 200 && response.status != 204)
            Base::Log::Info(QStringLiteral("%1 Collect API event error: %2 - %3")
                                .arg(tag, QString::number(response.status), response.statusMessage));
    } catch (const Base::Http::HttpException& error) {
        Base::Log::Info(tag + QStringLiteral(" Exception while sending event request: ") + error.Message());
    }
}

}  // namespace Norvane::Application::Analytics
