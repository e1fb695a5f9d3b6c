/*
 * Sends requests through Qt and settles each task with an answer or an HttpException. The handlers
 * on a reply share its Transfer: requestSent moves it from waiting to under way and starts the
 * time for the answer, timers and size checks may abort it, and finished settles the task.
 * Requests are grouped into Connections, each with a network manager of its own. A long rest or a
 * time-out opens a new group, and a later Send drops the old ones that have no replies left.
 */
#include "base/http/HttpClient.h"

#include <QNetworkAccessManager>
#include <QNetworkProxy>
#include <QNetworkReply>

#include <algorithm>

namespace Norvane::Base::Http {

namespace {

/// Without it an endless answer comes faster than its size is looked at. Qt stops reading a little before it is full.
constexpr qint64 readBufferSize = HttpClient::largestBody + 1024 * 1024;

/// Servers and networks close connections that rest, and a device that sleeps does not hear of it.
constexpr Milliseconds longestRest = std::chrono::minutes(1);

const QByteArray userAgent = QByteArray("Qt/") + qVersion() + " (Android; Android OS) Mobile";

/// A body that can be read only once. Else Qt would send a request again when its connection ends without an answer,
/// and a command would be carried out twice.
class Body : public QIODevice {
public:
    explicit Body(const QByteArray& data) : data_(data) { open(ReadOnly | Unbuffered); }
    bool isSequential() const override { return true; }
    bool reset() override { return false; }

protected:
    qint64 readData(char* to, qint64 maxSize) override
    {
        const qint64 size = std::min<qint64>(maxSize, data_.size() - read_);
        std::copy_n(data_.constData() + read_, size, to);
        read_ += size;
        // For a sequential device -1 means the end; 0 would only mean that nothing is there yet.
        return size > 0 ? size : -1;
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    const QByteArray data_;
    qint64 read_ = 0;
};

}  // namespace

struct HttpClient::Connections {
    Connections() { network.setProxy(QNetworkProxy::NoProxy); }

    QHash<QString, int> underWay;   ///< requests that have left and are not answered, by host
    int waiting = 0;                ///< those that have not left
    QNetworkAccessManager network;  ///< owns its replies
};

/// Lives as long as its reply.
struct HttpClient::Transfer {
    QNetworkReply* reply;
    Connections* connections;
    TaskCompletionSource<HttpResponse> response;
    Disposable timer;
    QString failure;
    bool hasLeft = false;

    void Fail(const QString& reason)
    {
        // Set before the abort, which can emit finished during the call; that handler reads the
        // reason.
        failure = reason;
        reply->abort();
    }
};

namespace {

// Anything but a GET has a body, even an empty one: a DELETE without data goes out with a
// Content-Length of 0.
bool HasBody(const HttpRequest& request) { return request.method != "GET" || !request.body.isEmpty(); }

QNetworkRequest ToNetworkRequest(const HttpRequest& request)
{
    QNetworkRequest result(request.url);
    result.setRawHeader("User-Agent", userAgent);
    for (const auto& [name, value] : request.headers)
        result.setRawHeader(name, value);
    if (HasBody(request)) {
        // A sequential body does not tell its size, and Qt needs the length when it may not buffer
        // the upload.
        result.setRawHeader("Content-Length", QByteArray::number(request.body.size()));
        result.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
    }
    result.setAttribute(QNetworkRequest::RedirectPolicyAttribute, request.mayChangeHost
                                                                      ? QNetworkRequest::NoLessSafeRedirectPolicy
                                                                      : QNetworkRequest::SameOriginRedirectPolicy);
    return result;
}

/// Errors that only repeat the answer's status are none here.
bool IsTransportError(const QNetworkReply& reply)
{
    const int status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    const auto error = reply.error();
    const bool isBroken = error != QNetworkReply::NoError && error <= QNetworkReply::UnknownNetworkError;
    // From 400 on, Qt reports the status itself as an error: 404 comes with ContentNotFoundError,
    // which lies above the network errors and so counts as an answer. A 200 whose connection
    // breaks off is a failure, and so is having no status at all.
    return status < 400 ? status == 0 || error != QNetworkReply::NoError
                        : isBroken || error == QNetworkReply::ProtocolFailure;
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

HttpClient::HttpClient(std::shared_ptr<Clock> clock) : clock_(std::move(clock)), sentAt_(clock_->DeviceTimeMs())
{
    // From here on the list is never empty; Send and TimeOut rely on back().
    connections_.push_back(std::make_unique<Connections>());
}

// Defined here because the header does not know the complete Connections that the list has to
// delete.
HttpClient::~HttpClient() = default;

void HttpClient::TimeOut(Transfer& transfer, const QString& reason)
{
    // Only the first time-out in the newest group opens another; those that follow from the same
    // group find it replaced. It is opened before the failure is told, so that a repeated request
    // already uses it.
    if (transfer.connections == connections_.back().get())
        connections_.push_back(std::make_unique<Connections>());
    transfer.Fail(reason);
}

/// Only so many requests to a host are carried out at once. One that waits for its turn has not failed to connect.
void HttpClient::AwaitConnection(const std::shared_ptr<Transfer>& transfer, const QString& host, Milliseconds timeout)
{
    // While other requests to the host are under way in this group, the wait starts again in full.
    // With 20 seconds and a host busy for 50, it looks after 20 and 40 and gives up at 60. The
    // pointer is weak because the transfer itself holds the timer.
    transfer->timer = clock_->After(timeout, [this, weak = std::weak_ptr(transfer), host, timeout] {
        const auto waiting = weak.lock();
        if (waiting && waiting->connections->underWay[host] > 0)
            AwaitConnection(waiting, host, timeout);
        else if (waiting)
            TimeOut(*waiting, QStringLiteral("no connection in time"));
    });
}

bool HttpClient::IsSending() const
{
    constexpr int atOnce = 6;  // to one host; whatever is more waits for an answer
    // Six under way to one host and a seventh waiting give false; five under way and one waiting
    // give true.
    return std::any_of(connections_.begin(), connections_.end(), [](const auto& known) {
        const auto& underWay = known->underWay;
        const bool isFull = std::any_of(underWay.begin(), underWay.end(), [](int count) { return count >= atOnce; });
        return known->waiting > 0 && !isFull;
    });
}

Task<HttpResponse> HttpClient::Send(const HttpRequest& request)
{
    const qint64 now = clock_->DeviceTimeMs();
    // The difference is taken without its sign, as the device's time may be set back. 61 seconds
    // after the last request a new group is opened, after exactly 60 it is not.
    if (std::abs(now - std::exchange(sentAt_, now)) > longestRest.count())
        connections_.push_back(std::make_unique<Connections>());
    Connections* const connections = connections_.back().get();
    // Transfers point to their group, so it must outlast its replies. The current group stays even
    // when idle.
    std::erase_if(connections_, [connections](const auto& known) {
        return known.get() != connections && !known->network.template findChild<QNetworkReply*>();
    });
    Body* const body = HasBody(request) ? new Body(request.body) : nullptr;
    QNetworkReply* reply = connections->network.sendCustomRequest(ToNetworkRequest(request), request.method, body);
    reply->setReadBufferSize(readBufferSize);
    // Qt reads the body while it sends, so the body belongs to the reply and is deleted with it.
    if (body)
        body->setParent(reply);
    const auto transfer = std::make_shared<Transfer>(Transfer{reply, connections, {}, {}, {}});
    const QString host = request.url.authority();
    const auto awaitAnswer = [this, weak = std::weak_ptr(transfer)](Milliseconds timeout) {
        // The lock outside this callback cannot fail: the caller, Send or the requestSent handler,
        // holds the transfer.
        weak.lock()->timer = clock_->After(timeout, [this, weak] {
            if (const auto running = weak.lock())
                TimeOut(*running, QStringLiteral("no answer in time"));
        });
    };
    ++connections->waiting;
    // One timer then covers both phases, 80 seconds with the default times.
    if (body && request.body.isEmpty())  // Qt does not tell when such a request has left
        awaitAnswer(request.connectTimeout + request.timeout);
    else
        AwaitConnection(transfer, host, request.connectTimeout);
    QObject::connect(reply, &QNetworkReply::requestSent, reply,
                     [transfer, host, awaitAnswer, timeout = request.timeout] {
                         // Qt may emit requestSent more than once, but a transfer moves between
                         // the counters only once.
                         if (!std::exchange(transfer->hasLeft, true)) {
                             --transfer->connections->waiting;
                             ++transfer->connections->underWay[host];
                         }
                         awaitAnswer(timeout);
                     });
    const auto checkSize = [transfer] {
        // The announced length stops a large answer before its body comes, the bytes at hand one
        // that announces none. Exactly 8 MiB still passes. A transfer that has failed is not
        // aborted again.
        const qint64 announced = transfer->reply->header(QNetworkRequest::ContentLengthHeader).toLongLong();
        if (std::max(announced, transfer->reply->bytesAvailable()) > largestBody && transfer->failure.isEmpty())
            transfer->Fail(QStringLiteral("the answer is too large"));
    };
    QObject::connect(reply, &QNetworkReply::metaDataChanged, reply, checkSize);
    QObject::connect(reply, &QNetworkReply::readyRead, reply, checkSize);
    QObject::connect(reply, &QNetworkReply::finished, reply, [transfer, host] {
        transfer->timer.Dispose();
        --(transfer->hasLeft ? transfer->connections->underWay[host] : transfer->connections->waiting);
        // Deleting the reply at once would destroy this handler while it runs.
        transfer->reply->deleteLater();
        // The transfer's own reason comes first, since after an abort the reply only says that it
        // was cancelled.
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
