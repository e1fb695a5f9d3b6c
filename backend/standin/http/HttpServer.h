#pragma once

#include "standin/http/HttpMessages.h"

#include <QTcpServer>
#include <QWebSocketServer>

#include <map>
#include <memory>

namespace Norvane::Standin {

/// A small HTTP/1.1 server on loopback. Requests for a WebSocket on the same port are handed on.
class HttpServer {
public:
    static constexpr qint64 maxHeaderSize = 32 * 1024;
    static constexpr qint64 maxBodySize = 16 * 1024 * 1024;

    HttpServer(std::function<void(HttpRequest, HttpReply)> handleRequest,
               std::function<void(std::unique_ptr<QWebSocket>)> handleWebSocket, std::function<qint64()> timeMs);
    ~HttpServer();

    /// Port 0 takes any that is free.
    bool Listen(quint16 port);
    quint16 Port() const { return server_.serverPort(); }
    QString ErrorText() const { return server_.errorString(); }

    /// Ends every plain connection at once.
    void CutConnections();

private:
    struct Connection;

    void Accept(QTcpSocket* socket);
    void Read(const std::shared_ptr<Connection>& connection);
    bool ReadHeader(Connection& connection);
    void Fail(Connection& connection, int status) const;
    void Write(Connection& connection, const HttpResponse& response) const;

    std::function<void(HttpRequest, HttpReply)> handleRequest_;
    std::function<void(std::unique_ptr<QWebSocket>)> handleWebSocket_;
    std::function<qint64()> timeMs_;
    QTcpServer server_;
    QWebSocketServer webSockets_;
    std::map<QTcpSocket*, std::shared_ptr<Connection>> connections_;
};

}  // namespace Norvane::Standin
