#pragma once

// Heavy: include it in source files only.

#include "base/http/HttpClient.h"
#include "base/json/Serialization.h"

namespace Norvane::Application::Config {
class ApplicationConfigService;
}
namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}
namespace Norvane::Domain::Core::Exceptions {
class IApplicationExceptionFactory;
class IDomainExceptionFactory;
}  // namespace Norvane::Domain::Core::Exceptions
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::Application::BestHttp {

/// The error body of the backend.
struct ApiError {
    QString code;
    NORVANE_RECORD(ApiError, code)
};

/// An empty record when the body is none.
ApiError ToApiError(const Base::Http::HttpResponse& response);

/// A value for a path or a query, whatever characters it holds.
QString Escape(const QString& value);

/// Every call to the backend's JSON API: one request each, never repeated. Answers are read into the record asked for;
/// the forms without one only wait for success.
///
/// A ConnectionException says that no answer came, another ApplicationException that the server failed, a
/// DomainException that it refused.
class BestHttpRepository : public Base::Owner {
public:
    using Fields = Base::OrderedMap<QString, QString>;

    BestHttpRepository(
        std::shared_ptr<Config::ApplicationConfigService> configService,
        std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessionService,
        std::shared_ptr<Domain::Core::Exceptions::IApplicationExceptionFactory> applicationExceptionFactory,
        std::shared_ptr<Domain::Core::Exceptions::IDomainExceptionFactory> domainExceptionFactory,
        std::shared_ptr<Domain::Utils::TimeService> timeService);

    bool IsSending() const { return client_.IsSending(); }

    /// Of the most recent request; "N/A" before the first.
    const QString& LastRequestUri() const { return lastRequestUri_; }

    /// `version` is the API's; the configured one when it is empty.
    template <class T>
    Base::Task<T> Get(QString endPoint, Fields headers = {}, Fields fields = {}, QString version = {})
    {
        return Read<T>(Call("GET", endPoint, headers, fields, version));
    }
    template <class T>
    Base::Task<T> GetWithQueryParams(QString endPoint, Fields headers, Fields queryParams, QString version = {})
    {
        return Read<T>(Call("GET", endPoint + QLatin1Char('?') + Encode(queryParams), headers, {}, version));
    }
    template <class T>
    Base::Task<T> Post(QString endPoint, Fields headers = {}, Fields fields = {}, QString version = {})
    {
        return Read<T>(Call("POST", endPoint, headers, fields, version));
    }
    template <class T, class Data>
    Base::Task<T> PostRawData(QString endPoint, Fields headers, const Data& data, QString version = {})
    {
        return Read<T>(Call("POST", endPoint, headers, {}, version, Base::ToJsonText(data)));
    }
    template <class T>
    Base::Task<T> Delete(QString endPoint, Fields headers = {}, Fields fields = {}, QString version = {})
    {
        return Read<T>(Call("DELETE", endPoint, headers, fields, version));
    }

    Base::Task<> Post(QString endPoint, Fields headers = {}, Fields fields = {}, QString version = {})
    {
        return Wait(Call("POST", endPoint, headers, fields, version));
    }
    template <class Data>
    Base::Task<> PostRawData(QString endPoint, Fields headers, const Data& data, QString version = {})
    {
        return Wait(Call("POST", endPoint, headers, {}, version, Base::ToJsonText(data)));
    }
    Base::Task<> Delete(QString endPoint, Fields headers = {}, Fields fields = {}, QString version = {})
    {
        return Wait(Call("DELETE", endPoint, headers, fields, version));
    }

    /// Any absolute address, without the player's token.
    Base::Task<QByteArray> GetByteDataFromUrl(QString url);

private:
    using Response = Base::Task<Base::Http::HttpResponse>;

    static QString Encode(const Fields& fields);

    Response Call(QByteArray method, QString endPoint, Fields headers, Fields fields, QString version,
                  QByteArray rawData = {});
    Response GetDataFromResponse(Base::Http::HttpRequest request);
    void CheckStatus(const Base::Http::HttpResponse& response, const QString& url) const;

    template <class T>
    Base::Task<T> Read(Response pending)
    {
        const Base::Http::HttpResponse response = co_await pending;
        co_return Base::FromJson<T>(response.body.isEmpty() ? Base::JsonValue() : Base::ParseJson(response.body));
    }
    static Base::Task<> Wait(Response pending) { co_await pending; }

    std::shared_ptr<Config::ApplicationConfigService> configService_;
    std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessionService_;
    std::shared_ptr<Domain::Core::Exceptions::IApplicationExceptionFactory> applicationExceptionFactory_;
    std::shared_ptr<Domain::Core::Exceptions::IDomainExceptionFactory> domainExceptionFactory_;
    std::shared_ptr<Domain::Utils::TimeService> timeService_;
    Base::Http::HttpClient client_;
    QString lastRequestUri_ = QStringLiteral("N/A");
};

}  // namespace Norvane::Application::BestHttp
