#include "base/http/HttpClient.h"

#include <QNetworkProxy>
#include <QNetworkReply>

namespace Norvane::Base::Http {

namespace {

const QByteArray userAgent = QByteArray("Qt/") + qVersion() + " (Android; Android OS) Mobile";

/// A request under way. Lives as long as its reply.
struct Transfer {
    QNetworkReply* reply;
    TaskCompletionSource<HttpResponse> response;
    Disposable timer;
    QString failure;

    void Fail(const QString& reason)
    {
        failure = reason;
        reply->abort();
    }
};

QNetworkRequest ToNetworkRequest(const HttpRequest& request)
{
    QNetworkRequest result(request.url);
    result.setRawHeader("User-Agent", userAgent);
    for (const auto& [name, value] : request.headers)
        result.setRawHeader(name, value);
    if (request.method != "GET" && request.body.isEmpty())
        result.setRawHeader("Content-Length", "0");  // some servers want it said
    result.setAttribute(QNetworkRequest::RedirectPolicyAttribute, request.mayChangeHost
                                                                      ? QNetworkRequest::NoLessSafeRedirectPolicy
                                                                      : QNetworkRequest::SameOriginRedirectPolicy);
    return result;
}

/// Errors that stand for the answer's status are none here.
bool IsTransportError(const QNetworkReply& reply)
{
    const bool isAnswered = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).isValid();
    const auto error = reply.error();
    return !isAnswered || (error != QNetworkReply::NoError && error < QNetworkReply::ContentAccessDenied);
}

HttpResponse ToResponse(QNetworkReply& reply)
{
    HttpResponse response;
    response.status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    response.statusMessage = reply.attribute(QNetworkRequest::HttpReasonPhraseAttribute).toString();
    for (const auto& [name, value] : reply.rawHeaderPairs())
        response.headers.emplace_back(name, value);
    response.body = reply.readAll();
    return response;
}

}  // namespace

QByteArray HttpResponse::Header(const QByteArray& name) const
{
    for (const auto& [known, value] : headers) {
        if (known.compare(name, Qt::CaseInsensitive) == 0)
            return value;
    }
    return {};
}

HttpClient::HttpClient(std::shared_ptr<Clock> clock) : clock_(std::move(clock))
{
    network_.setProxy(QNetworkProxy::NoProxy);
}

Task<HttpResponse> HttpClient::Send(const HttpRequest& request)
{
    // An empty body in place of none would keep the reply from telling when the request has left.
    QNetworkReply* reply = request.body.isEmpty()
                               ? network_.sendCustomRequest(ToNetworkRequest(request), request.method)
                               : network_.sendCustomRequest(ToNetworkRequest(request), request.method, request.body);
    const auto transfer = std::make_shared<Transfer>(Transfer{reply, {}, {}, {}});
    const auto limit = [clock = clock_, weak = std::weak_ptr(transfer)](Milliseconds time, const QString& reason) {
        return clock->After(time, [weak, reason] {
            if (const auto running = weak.lock())
                running->Fail(reason);
        });
    };
    transfer->timer = limit(request.connectTimeout, QStringLiteral("no connection in time"));
    QObject::connect(reply, &QNetworkReply::requestSent, reply, [transfer, limit, timeout = request.timeout] {
        transfer->timer = limit(timeout, QStringLiteral("no answer in time"));
    });
    const auto checkSize = [transfer] {
        const qint64 announced = transfer->reply->header(QNetworkRequest::ContentLengthHeader).toLongLong();
        if (std::max(announced, transfer->reply->bytesAvailable()) > largestBody && transfer->failure.isEmpty())
            transfer->Fail(QStringLiteral("the answer is too large"));
    };
    QObject::connect(reply, &QNetworkReply::metaDataChanged, reply, checkSize);
    QObject::connect(reply, &QNetworkReply::readyRead, reply, checkSize);
    QObject::connect(reply, &QNetworkReply::finished, reply, [transfer] {
        transfer->timer.Dispose();
        transfer->reply->deleteLater();
        if (!transfer->failure.isEmpty())
            transfer->response.TrySetException(HttpException(transfer->failure));
        else if (IsTransportError(*transfer->reply))
            transfer->response.TrySetException(HttpException(transfer->reply->errorString()));
        else
            transfer->response.TrySetResult(ToResponse(*transfer->reply));
    });
    return transfer->response.GetTask();
}

}  // namespace Norvane::Base::Http
