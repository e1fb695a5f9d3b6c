/*
 * Fills error events with the state of the game and decides whether they are sent. Configure
 * installs BeforeSend as the hook in the options, and Init and SetUser supply its sources later,
 * in either order. Each source is checked when an event comes, so the hook can run before both.
 * Events whose exception or message is on a list of expected troubles are dropped.
 */
#include "application/sentry/SentryRuntimeConfiguration.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/config/ApplicationConfigService.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/http/HttpClient.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/persistentdata/ISaveSystem.h"
#include "domain/profile/ProfileModel.h"
#include "domain/services/AppLifecycleService.h"

#include <array>
#include <system_error>

namespace Norvane::Application::Sentry {

using namespace Domain::Communication::Exceptions;

namespace {

QString OrNone(const QString& text) { return text.isEmpty() ? QStringLiteral("N/A") : text; }

/// What the transport logs when a connection breaks.
bool IsExpected(const QString& message)
{
    // Matched as parts of the message, so text around them does no harm, but upper and lower case
    // must agree.
    constexpr std::array expected{u"Cannot write application data on closed", u"Ping ACK isn't received in time!",
                                  u"Unable to write data to the transport connection: The socket has been shut down."};
    return std::any_of(expected.begin(), expected.end(),
                       [&message](const char16_t* part) { return message.contains(QStringView(part)); });
}

// Throws the stored exception again to learn its type. The casts accept subclasses of the listed
// errors as well, and whatever does not derive from std::exception counts as no match. The pointer
// must not be null, since rethrowing a null one is undefined; BeforeSend tests it first.
template <class... Errors>
bool IsAnyOf(const std::exception_ptr& exception)
{
    try {
        std::rethrow_exception(exception);
    } catch (const std::exception& error) {
        return (dynamic_cast<const Errors*>(&error) || ...);
    } catch (...) {
        return false;
    }
}

bool IsExpected(const std::exception_ptr& exception)
{
    // std::system_error covers its subclasses too, such as std::filesystem::filesystem_error.
    return IsAnyOf<BadRequestException, InternetNotAvailableException, FetchRemoteConfigException,
                   Base::ConnectionException, Base::TimeoutException, Base::Http::HttpException,
                   Domain::PersistentData::FileException, std::system_error>(exception);
}

}  // namespace

void SentryRuntimeConfiguration::Configure(SentryOptions& options) const
{
    // The hook keeps a plain pointer to this object, which must therefore outlive the options and
    // their copies.
    options.beforeSend = [this](SentryEvent event) { return BeforeSend(std::move(event)); };
}

void SentryRuntimeConfiguration::Init(std::shared_ptr<Domain::Services::AppLifecycleService> appLifecycleService,
                                      std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository,
                                      std::shared_ptr<Config::ApplicationConfigService> configService,
                                      std::function<QString()> currentControllerName)
{
    appLifecycleService_ = std::move(appLifecycleService);
    bestHttpRepository_ = std::move(bestHttpRepository);
    configService_ = std::move(configService);
    currentControllerName_ = std::move(currentControllerName);
}

void SentryRuntimeConfiguration::SetUser(const Domain::Profile::ProfileModel& profile)
{
    userId_ = profile.id;
    username_ = profile.username.currentUsername;
}

std::optional<SentryEvent> SentryRuntimeConfiguration::BeforeSend(SentryEvent event) const
{
    event.environment = OrNone(configService_ ? configService_->Environment() : QString());
    event.userId = OrNone(userId_);
    event.username = OrNone(username_);
    // Stays empty without the lifecycle service, so the tag has three readings: "True", "False"
    // and "N/A".
    QString isMinimized;
    if (appLifecycleService_)
        isMinimized = appLifecycleService_->IsPaused() ? QStringLiteral("True") : QStringLiteral("False");
    event.tags[QStringLiteral("isMinimized")] = OrNone(isMinimized);
    event.tags[QStringLiteral("viewController")] =
        OrNone(currentControllerName_ ? currentControllerName_() : QString());
    event.tags[QStringLiteral("lastHttpRequestUri")] =
        OrNone(bestHttpRepository_ ? bestHttpRepository_->LastRequestUri() : QString());
    // An exception decides alone, and the message counts only without one. A std::logic_error
    // logged with "Ping ACK isn't received in time!" is still sent.
    if (event.exception ? IsExpected(event.exception) : IsExpected(event.message))
        return std::nullopt;
    // SentryClient puts the machine's name here; it is not sent along.
    event.serverName.clear();
    return event;
}

}  // namespace Norvane::Application::Sentry
