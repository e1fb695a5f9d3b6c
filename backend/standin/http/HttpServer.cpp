/*
 * Speaks HTTP/1.1 with plain sockets and passes WebSocket handshakes to QWebSocketServer. Accept
 * files a Connection for each socket in connections_, Read collects a header and its body and
 * hands the request to the handler, and Write sends the reply, after which Read is queued for the
 * next request. Callbacks hold weak pointers and the map decides whether a connection still
 * counts, so a reply that comes after the socket has gone is dropped.
 */
#include "standin/http/HttpServer.h"

#include <QDateTime>
#include <QLocale>
#include <QTcpSocket>
#include <QWebSocket>

#include <algorithm>

namespace Norvane::Standin {

namespace {

QByteArray ReasonPhrase(int status)
{
    switch (status) {
    case 200: return "OK";
    case 400: return "Bad Request";
    case 401: return "Unauthorized";
    case 403: return "Forbidden";
    case 404: return "Not Found";
    case 409: return "Conflict";
    case 411: return "Length Required";
    case 413: return "Payload Too Large";
    case 431: return "Request Header Fields Too Large";
    case 500: return "Internal Server Error";
    case 502: return "Bad Gateway";
    case 503: return "Service Unavailable";
    default: return "Status";
    }
}

}  // namespace

// What is known of one socket between two readyRead signals. A request is held only while its body
// is awaited; busy then lasts until the reply is written.
struct HttpServer::Connection {
    QTcpSocket* socket;
    std::optional<HttpRequest> request;  ///< whose header has come
    qint64 bodySize = 0;
    bool busy = false;    ///< answers go out in the order of their requests
    bool closes = false;  ///< after the next answer
    bool ended = false;
};

HttpServer::HttpServer(std::function<void(HttpRequest, HttpReply)> handleRequest,
                       std::function<void(std::unique_ptr<QWebSocket>)> handleWebSocket, std::function<qint64()> timeMs)
    : handleRequest_(std::move(handleRequest)),
      handleWebSocket_(std::move(handleWebSocket)),
      timeMs_(std::move(timeMs)),
      webSockets_(QStringLiteral("standin"), QWebSocketServer::NonSecureMode)
{
    QObject::connect(&server_, &QTcpServer::newConnection, &server_, [this] {
        while (QTcpSocket* socket = server_.nextPendingConnection())
            Accept(socket);
    });
    QObject::connect(&webSockets_, &QWebSocketServer::newConnection, &webSockets_, [this] {
        while (QWebSocket* socket = webSockets_.nextPendingConnection()) {
            // The socket comes as a child of webSockets_; it must lose that parent before the
            // unique_ptr owns it, or both would delete it.
            socket->setParent(nullptr);
            handleWebSocket_(std::unique_ptr<QWebSocket>(socket));
        }
    });
}

HttpServer::~HttpServer()
{
    // connections_ is destroyed before server_, whose children the sockets are. With the signals
    // cut, no handler can touch the map after that.
    for (const auto& [socket, connection] : connections_)
        socket->disconnect(&server_);
}

bool HttpServer::Listen(quint16 port) { return server_.listen(QHostAddress::LocalHost, port); }

void HttpServer::CutConnections()
{
    // abort() emits disconnected at once, and its handler erases from connections_, so the loop
    // has to run over a copy.
    const auto connections = connections_;
    for (const auto& [socket, connection] : connections)
        socket->abort();
}

void HttpServer::Accept(QTcpSocket* socket)
{
    socket->setSocketOption(QAbstractSocket::LowDelayOption, 1);  // small messages follow each other
    const auto connection = std::make_shared<Connection>(Connection{socket, {}});
    connections_.emplace(socket, connection);
    QObject::connect(socket, &QTcpSocket::readyRead, &server_, [this, weak = std::weak_ptr(connection)] {
        if (const auto alive = weak.lock())
            Read(alive);
    });
    QObject::connect(socket, &QTcpSocket::disconnected, &server_, [this, socket] {
        connections_.erase(socket);
        // The socket is still emitting its signal here, so it cannot be deleted on the spot.
        socket->deleteLater();
    });
    // Bytes that came before readyRead was connected would raise no signal of their own.
    Read(connection);
}

void HttpServer::Read(const std::shared_ptr<Connection>& connection)
{
    // A handler that replies at once has cleared busy by this test, so the next waiting request is
    // read in the same loop. After a later reply the queued call resumes.
    while (!connection->busy && !connection->ended) {
        QTcpSocket* socket = connection->socket;
        if (!connection->request && !ReadHeader(*connection))
            return;
        // The parsed header stays in the connection meanwhile. With a Content-Length of 10 and 4
        // bytes here, the next readyRead comes straight back to this test.
        if (socket->bytesAvailable() < connection->bodySize)
            return;
        HttpRequest request = std::move(*connection->request);
        // A moved-from optional still counts as filled; without the reset the next round would
        // skip ReadHeader.
        connection->request.reset();
        request.body = socket->read(connection->bodySize);
        connection->busy = true;
        handleRequest_(std::move(request), [this, weak = std::weak_ptr(connection)](const HttpResponse& response) {
            const auto alive = weak.lock();
            // Read may still hold the connection further up the stack although its socket has
            // disconnected, so the map is asked too.
            if (!alive || !connections_.contains(alive->socket))
                return;
            Write(*alive, response);
            alive->busy = false;
            // Not inside the handler: a row of waiting requests would nest.
            QMetaObject::invokeMethod(
                &server_,
                [this, weak] {
                    if (const auto waiting = weak.lock())
                        Read(waiting);
                },
                Qt::QueuedConnection);
        });
    }
}

/// Looks at the header before taking it, for a WebSocket's handshake must be found untouched.
bool HttpServer::ReadHeader(Connection& connection)
{
    QTcpSocket* socket = connection.socket;
    const QByteArray text = socket->peek(maxHeaderSize);
    const qsizetype end = text.indexOf("\r\n\r\n");
    if (end < 0) {
        // Fewer bytes than the limit only mean that the rest is still to come; a full 32 KiB
        // without a blank line is refused.
        if (text.size() == maxHeaderSize)
            Fail(connection, 431);
        return false;
    }
    // Splitting at the line feed leaves a carriage return on each line, which the trimming below
    // removes.
    const QList<QByteArray> lines = text.first(end).split('\n');
    const QList<QByteArray> start = lines.first().trimmed().split(' ');
    if (start.size() != 3 || !start[1].startsWith('/') || !start[2].startsWith("HTTP/1.")) {
        Fail(connection, 400);
        return false;
    }
    HttpRequest request;
    request.method = start[0];
    const qsizetype question = start[1].indexOf('?');
    // The query is cut off before decoding, so an encoded question mark stays in the path:
    // "/a%3Fb?c=1" gives the path "/a?b" and the query c=1.
    request.path = QUrl::fromPercentEncoding(start[1].first(question < 0 ? start[1].size() : question));
    if (question >= 0)
        request.query = QUrlQuery(QString::fromUtf8(start[1].sliced(question + 1)));
    for (const QByteArray& line : lines.sliced(1)) {
        const qsizetype colon = line.indexOf(':');
        // Lines without a name before the colon are skipped, and a repeated header keeps its last
        // value.
        if (colon > 0)
            request.headers[line.first(colon).trimmed().toLower()] = line.sliced(colon + 1).trimmed();
    }

    if (request.headers.Get("upgrade").toLower() == "websocket") {
        // Our handlers must go before the socket changes hands, or Read would take bytes meant for
        // the WebSocket. The caller's shared_ptr keeps the connection alive past the erase.
        socket->disconnect(&server_);
        connections_.erase(socket);
        webSockets_.handleConnection(socket);
        return false;
    }
    // The four bytes are the blank line's "\r\n\r\n"; what follows in the socket is the body.
    socket->read(end + 4);
    bool isNumber = true;
    const QByteArray length = request.headers.Get("content-length");
    connection.bodySize = length.isEmpty() ? 0 : length.toLongLong(&isNumber);
    // Chunked bodies are not decoded, so the end of such a body could not be found.
    if (request.headers.Contains("transfer-encoding")) {
        Fail(connection, 411);
        return false;
    }
    if (!isNumber || connection.bodySize < 0 || connection.bodySize > maxBodySize) {
        // A failed conversion gives 0, so "abc" and "-5" answer 400, while 20000000 is over the
        // limit of 16777216 and answers 413.
        Fail(connection, isNumber && connection.bodySize > 0 ? 413 : 400);
        return false;
    }
    connection.closes = request.headers.Get("connection").toLower() == "close";
    connection.request = std::move(request);
    return true;
}

void HttpServer::Fail(Connection& connection, int status) const
{
    // Set before Write, which reads it for the Connection header and for hanging up. After a bad
    // header nobody knows where the next request would begin.
    connection.closes = true;
    Write(connection, ErrorAnswer({}, status));
}

void HttpServer::Write(Connection& connection, const HttpResponse& response) const
{
    const QDateTime now = QDateTime::fromMSecsSinceEpoch(timeMs_(), Qt::UTC);
    // The C locale keeps day and month names English, as HTTP wants them, whatever the system's
    // language.
    const QString date = QLocale::c().toString(now, QStringLiteral("ddd, dd MMM yyyy hh:mm:ss 'GMT'"));
    connection.socket->write("HTTP/1.1 " + QByteArray::number(response.status) + ' ' + ReasonPhrase(response.status) +
                             "\r\nDate: " + date.toLatin1() + "\r\nContent-Type: " + response.contentType +
                             "\r\nContent-Length: " + QByteArray::number(response.body.size()) +
                             (connection.closes ? "\r\nConnection: close" : "") + "\r\n\r\n" + response.body);
    // Stops Read from taking requests that are still buffered; disconnectFromHost() sends what has
    // been written before it closes.
    connection.ended = connection.closes;
    if (connection.ended)
        connection.socket->disconnectFromHost();
}

}  // namespace Norvane::Standin
