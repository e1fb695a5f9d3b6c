#pragma once

#include "base/task/Task.h"
#include "base/time/Clock.h"

#include <QUrl>

namespace Norvane::Base::Http {

using Headers = std::vector<std::pair<QByteArray, QByteArray>>;

struct HttpRequest {
    QByteArray method = "GET";
    QUrl url;
    Headers headers;
    QByteArray body;
    Milliseconds connectTimeout{20000};
    Milliseconds timeout{60000};  ///< from the established connection to the end of the answer
    bool mayChangeHost = false;   ///< whether a redirect to another host is followed: never with a credential
};

struct HttpResponse {
    int status = 0;
    QString statusMessage;
    Headers headers;
    QByteArray body;

    /// The first header of that name, in whatever case; null when there is none.
    QByteArray Header(const QByteArray& name) const;
};

/// No answer came: no connection, a wrong certificate, a time-out, an answer without end.
class HttpException : public Exception {
public:
    using Exception::Exception;
};

/// Sends requests; each is tried once, and any number run side by side. An answer of any status is an answer.
class HttpClient {
public:
    /// An answer that is larger fails: nothing that the game asks for comes near it.
    static constexpr qint64 largestBody = 8 * 1024 * 1024;

    explicit HttpClient(std::shared_ptr<Clock> clock);
    ~HttpClient();

    Task<HttpResponse> Send(const HttpRequest& request);

    /// Whether a request is still on its way out.
    bool IsSending() const;

private:
    struct Transfer;
    struct Connections;

    void AwaitConnection(const std::shared_ptr<Transfer>& transfer, const QString& host, Milliseconds timeout);
    /// Ends a transfer that has waited too long. Its connection may be dead without a word, as after a change of
    /// networks, and the others with it: later requests go over new ones.
    void TimeOut(Transfer& transfer, const QString& reason);

    std::shared_ptr<Clock> clock_;
    std::vector<std::unique_ptr<Connections>> connections_;  ///< new requests use the last; the others run out
    qint64 sentAt_;  ///< the last request, by the device's time
};

}  // namespace Norvane::Base::Http
