/*
 * Builds, sends and judges HTTP requests. Call makes an API request from configuration, session
 * token, headers and fields, while GetByteDataFromUrl makes a bare one for an arbitrary address;
 * both go through GetDataFromResponse, which sends it, logs the answer and lets CheckStatus throw
 * for error statuses. The first usable Date header of a backend answer also sets TimeService. The
 * template methods in the header then read the body or discard it.
 */
#include "application/besthttp/BestHttpRepository.h"

#include "application/config/ApplicationConfigService.h"
#include "application/utils/CredentialMask.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/core/exceptions/IExceptionFactories.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Application::BestHttp {

using Base::Http::HttpRequest;
using Base::Http::HttpResponse;

namespace {

constexpr Base::Milliseconds CONNECTION_TIMEOUT{5000};
constexpr Base::Milliseconds TIMEOUT{20000};
constexpr QLatin1StringView TAG("<color=#9d00ffff>HTTP repository: </color>");
constexpr auto formType = "application/x-www-form-urlencoded";

/// Codes of the server's storage.
bool IsCouchbaseCode(const QString& code) { return code == u"11" || code == u"12" || code == u"23"; }

QUrl ToAbsoluteUrl(const QString& text)
{
    const QUrl url(text);
    if (!url.isValid() || url.isRelative() || url.host().isEmpty())
        throw Base::ArgumentException(QStringLiteral("this is no absolute address: ") + text);
    return url;
}

/// What the device's calendar showed when its timers began: another time once it has slept or was set.
Base::Milliseconds StartOf(const Base::Clock& clock) { return Base::Milliseconds(clock.DeviceTimeMs()) - clock.Now(); }

QString UrlText(const HttpRequest& request) { return request.url.toString(QUrl::FullyEncoded); }

bool IsImage(const QString& url) { return url.endsWith(u".jpeg") || url.endsWith(u".jpg") || url.endsWith(u".png"); }

QString HeaderText(const HttpRequest& request, const char* name)
{
    for (const auto& [known, value] : request.headers) {
        if (known == name)
            return Utils::IsCredential(QString::fromLatin1(name)) ? QString(Utils::CredentialMask)
                                                                  : QString::fromUtf8(value);
    }
    return {};
}

void LogRequestData(const HttpRequest& request, const BestHttpRepository::Fields& fields)
{
    if (!Base::Log::IsWanted(Base::LogLevel::Debug))
        return;
    QString text =
        TAG + QStringLiteral("[%1] request to %2").arg(QString::fromLatin1(request.method), UrlText(request));
    // The body is printed just when there are no fields. With fields it is their encoded form, and
    // printing it would reveal the credentials masked in the loop below.
    if (fields.empty() && !request.body.isEmpty())
        text += QStringLiteral("\n\t rawData: ") + Utils::LogExcerpt(request.body);
    for (const auto& [name, value] : fields)
        text += QStringLiteral("\n\t") + name + QStringLiteral(": ") +
                (Utils::IsCredential(name) ? QString(Utils::CredentialMask) : value);
    text += QStringLiteral("\n\t authorization: ") + HeaderText(request, "authorization");
    text += QStringLiteral("\n\t vnk-sig: ") + HeaderText(request, "vnk-sig");
    Base::Log::Debug(text);
}

void LogResponse(const HttpResponse& response, const QString& url)
{
    if (!Base::Log::IsWanted(Base::LogLevel::Debug))
        return;
    const QString body = IsImage(url) ? QStringLiteral("image data") : Utils::LogExcerpt(response.body);
    Base::Log::Debug(TAG + QStringLiteral("[response] from ") + url + QStringLiteral(": ") +
                     QString::number(response.status) + QStringLiteral(", ") + response.statusMessage +
                     QStringLiteral(", ") + body);
}

}  // namespace

ApiError ToApiError(const HttpResponse& response)
{
    try {
        return Base::FromJsonText<ApiError>(response.body);
    } catch (const Base::JsonException&) {
        // An HTML error page or other text that is no JSON ends in an empty code, so CheckStatus
        // can still judge by the status.
        return {};
    }
}

QString Escape(const QString& value) { return QString::fromLatin1(QUrl::toPercentEncoding(value)); }

BestHttpRepository::BestHttpRepository(
    std::shared_ptr<Config::ApplicationConfigService> configService,
    std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessionService,
    std::shared_ptr<Domain::Core::Exceptions::IApplicationExceptionFactory> applicationExceptionFactory,
    std::shared_ptr<Domain::Core::Exceptions::IDomainExceptionFactory> domainExceptionFactory,
    std::shared_ptr<Domain::Utils::TimeService> timeService)
    : configService_(std::move(configService)),
      sessionService_(std::move(sessionService)),
      applicationExceptionFactory_(std::move(applicationExceptionFactory)),
      domainExceptionFactory_(std::move(domainExceptionFactory)),
      timeService_(std::move(timeService)),
      client_(timeService_->GetClock())
{
}

// Names and values are escaped before joining, so separators inside them survive: lang=en and
// q=a&b become "lang=en&q=a%26b". The result is plain ASCII, which makes toLatin1 in Call
// lossless.
QString BestHttpRepository::Encode(const Fields& fields)
{
    QStringList pairs;
    for (const auto& [name, value] : fields)
        pairs << Escape(name) + QLatin1Char('=') + Escape(value);
    return pairs.join(QLatin1Char('&'));
}

// Parameters are taken by value because a coroutine can outlive the call expression; references to
// temporaries would dangle after the first suspension.
BestHttpRepository::Response BestHttpRepository::Call(QByteArray method, QString endPoint, Fields headers,
                                                      Fields fields, QString version, QByteArray rawData)
{
    const Config::ApplicationConfig& config = configService_->Config();
    HttpRequest request;
    request.method = method;
    // An explicit version gets a slash put before it, the configured one is joined as it stands:
    // version "v2" and end point "/x" give baseUrl + "/v2/x".
    request.url =
        ToAbsoluteUrl(config.baseUrl + (version.isEmpty() ? config.version : QLatin1Char('/') + version) + endPoint);
    request.connectTimeout = CONNECTION_TIMEOUT;
    request.timeout = TIMEOUT;
    // The type must match the body chosen below: form fields win, and rawData is sent just when
    // there are none.
    request.headers.emplace_back("Content-Type", fields.empty() ? "application/json; charset=UTF-8" : formType);
    try {
        // GetSession throws before emplace_back runs, so a signed-out request has no authorization
        // header from here at all, not an empty one.
        request.headers.emplace_back("authorization", sessionService_->GetSession().token.value.toUtf8());
    } catch (const Domain::Core::Exceptions::DomainException&) {
        // Nobody is signed in: so be it.
    }
    for (const auto& [name, value] : headers)
        request.headers.emplace_back(name.toUtf8(), value.toUtf8());
    request.body = fields.empty() ? rawData : Encode(fields).toLatin1();
    LogRequestData(request, fields);
    co_return co_await GetDataFromResponse(request);
}

Base::Task<QByteArray> BestHttpRepository::GetByteDataFromUrl(QString url)
{
    HttpRequest request;
    request.url = ToAbsoluteUrl(url);
    request.mayChangeHost = true;
    LogRequestData(request, {});
    const HttpResponse response = co_await GetDataFromResponse(request);
    co_return response.body;
}

BestHttpRepository::Response BestHttpRepository::GetDataFromResponse(HttpRequest request)
{
    const QString url = UrlText(request);
    // Set before sending, so that a failed request is named too. When requests overlap, this holds
    // the one started last.
    lastRequestUri_ = url;
    // Kept to notice a sleep or a clock change during the wait. If the device clock gains 70 s
    // while the timer clock gains 10 s, the start shifts by 60 s and isOfNow turns false; a shift
    // below 2 s leaves it true.
    const Base::Milliseconds start = StartOf(*timeService_->GetClock());
    HttpResponse response;
    try {
        response = co_await client_.Send(request);
    } catch (const Base::Http::HttpException& error) {
        throw Base::ConnectionException(QStringLiteral("Request to ") + url + QStringLiteral(" failed: ") +
                                        error.Message());
    }
    LogResponse(response, url);
    // Comes after logging, so refused answers are logged as well, and before the date is read, so
    // an answer that makes it throw never sets the time.
    CheckStatus(response, url);
    // Pictures come from anywhere: only the backend tells the time.
    const QByteArray date = request.mayChangeHost ? QByteArray() : response.Header("date");
    // An answer that has lain there while the device slept tells the time of its arrival.
    const bool isOfNow = std::chrono::abs(StartOf(*timeService_->GetClock()) - start) < std::chrono::seconds(2);
    if (isOfNow && !date.isEmpty() && !timeService_->DateHeaderSet()) {
        Base::Log::Debug(TAG + QStringLiteral("date header: ") + QString::fromLatin1(date));
        timeService_->SetDateHeaderValue(QString::fromLatin1(date));
    }
    co_return response;
}

// Statuses below 400 pass. From 500 up the status alone picks the exception; from 400 to 499 the
// body's code is read too.
void BestHttpRepository::CheckStatus(const HttpResponse& response, const QString& url) const
{
    if (response.status < 400)
        return;
    if (response.status >= 500) {
        if (response.status == 502)
            Base::Log::Warning(TAG + QStringLiteral("GOT 502 while requesting: ") + url);
        std::rethrow_exception(applicationExceptionFactory_->CreateException(response.status));
    }
    const QString code = ToApiError(response).code;
    try {
        domainExceptionFactory_->HandleException(response.status, code);
    } catch (const Base::OutOfRangeException&) {
        // If the factory finds status 404 with code "12" out of range, a CouchbaseException
        // replaces its exception; with a code not listed, the OutOfRangeException rises unchanged.
        if (IsCouchbaseCode(code))
            throw Base::CouchbaseException();
        throw;
    }
}

}  // namespace Norvane::Application::BestHttp
