/*
 * Runs the socket.io server as a child process and learns its port from a line it prints. The
 * constructor returns once that line is read; after a restart AwaitStart must be called again to
 * take in the new one.
 */
#include "socketio/OfficialServer.h"

#include <stdexcept>

namespace Norvane::Tests {

namespace {

constexpr int installTimeMs = 120000;  // the first start fetches the packages

void Start(QProcess& process, const QStringList& scriptAndArguments)
{
    process.setProcessChannelMode(QProcess::ForwardedErrorChannel);
    process.start(QStringLiteral(SOCKETIO_RUN), QStringList{QStringLiteral(SOCKETIO_FOLDER)} + scriptAndArguments);
}

}  // namespace

OfficialServer::OfficialServer()
{
    Start(process_, {QStringLiteral("server.mjs")});
    AwaitStart();
}

void OfficialServer::AwaitStart()
{
    // A line that is already buffered is taken first, since waitForReadyRead waits for new data
    // and could otherwise use up the whole limit.
    if (process_.canReadLine() || process_.waitForReadyRead(installTimeMs))
        port_ = process_.readLine().trimmed().toInt();
    if (port_ == 0)
        throw std::runtime_error("the official socket.io server does not start");
}

OfficialServer::~OfficialServer()
{
    process_.closeWriteChannel();
    process_.waitForFinished();
}

QUrl OfficialServer::Address() const { return QUrl(QStringLiteral("http://127.0.0.1:%1/socket.io/").arg(port_)); }

QByteArray RunScript(const QStringList& scriptAndArguments)
{
    QProcess process;
    Start(process, scriptAndArguments);
    process.waitForFinished(installTimeMs);
    return process.readAllStandardOutput();
}

}  // namespace Norvane::Tests
