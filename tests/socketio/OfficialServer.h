#pragma once

#include <QProcess>
#include <QUrl>

namespace Norvane::Tests {

/// The official socket.io server in a process of its own, which ends with this object.
class OfficialServer {
public:
    OfficialServer();
    ~OfficialServer();

    QUrl Address() const;
    /// Waits until it listens (again).
    void AwaitStart();

private:
    QProcess process_;
    int port_ = 0;
};

/// Runs a script beside the server's, to its end; gives what it printed.
QByteArray RunScript(const QStringList& scriptAndArguments);

}  // namespace Norvane::Tests
