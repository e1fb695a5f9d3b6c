/*
 * Runs the backend as a console program. Signals become events of the Qt loop, so that an
 * interrupt leaves exec() in the ordinary way and the backend's destructor runs. Options fill the
 * settings and the clock, then the backend listens, prints its address and serves until something
 * calls quit. Exit code 2 means a bad port, 1 that an exception ended it.
 */
#include "base/log/Log.h"
#include "base/time/EventLoopClock.h"
#include "standin/Backend.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QSocketNotifier>

#include <csignal>
#include <cstdio>

#include <sys/signalfd.h>
#include <unistd.h>

using namespace Norvane;

namespace {

/// A descriptor that can be read once the program shall end: what is to be saved is saved then.
int WatchForEnd()
{
    sigset_t ends;
    sigemptyset(&ends);
    sigaddset(&ends, SIGINT);
    sigaddset(&ends, SIGTERM);
    struct sigaction hangUp = {};
    sigaction(SIGHUP, nullptr, &hangUp);
    if (hangUp.sa_handler != SIG_IGN)  // as under nohup, which outlives its terminal
        sigaddset(&ends, SIGHUP);
    // Blocked signals stay pending and make the descriptor readable; unblocked, their default
    // action would kill the process before anything is saved.
    sigprocmask(SIG_BLOCK, &ends, nullptr);
    return signalfd(-1, &ends, SFD_CLOEXEC);
}

}  // namespace

int main(int argc, char** argv)
{
    // Comes before the application, because threads inherit the signal mask of the thread that
    // starts them. A signal during the setup waits until exec() runs.
    const int end = WatchForEnd();
    const QCoreApplication application(argc, argv);
    const QSocketNotifier notifier(end, QSocketNotifier::Read);
    QObject::connect(&notifier, &QSocketNotifier::activated, &application, &QCoreApplication::quit);
    QCommandLineParser options;
    options.setApplicationDescription(QStringLiteral("A backend for playing and testing, on this machine only."));
    options.addHelpOption();
    const QCommandLineOption port(QStringLiteral("port"), QStringLiteral("to listen on; any free one by default"),
                                  QStringLiteral("number"), QStringLiteral("0"));
    const QCommandLineOption data(QStringLiteral("data"), QStringLiteral("where the accounts are kept"),
                                  QStringLiteral("folder"));
    const QCommandLineOption verbose(QStringLiteral("verbose"), QStringLiteral("write every request to the log"));
    const QCommandLineOption speed(QStringLiteral("speed"), QStringLiteral("how much faster than life its clock runs"),
                                   QStringLiteral("number"), QStringLiteral("1"));
    const QCommandLineOption attached(QStringLiteral("attached"), QStringLiteral("end with the standard input"));
    options.addOptions({port, data, verbose, speed, attached});
    options.process(application);
    bool isPort = false;
    // A failed conversion also yields 0, which would mean any free port, so the flag decides:
    // 70000 and "abc" are refused.
    const ushort portNumber = options.value(port).toUShort(&isPort);
    if (!isPort) {
        std::fprintf(stderr, "--port takes a number up to 65535\n");
        return 2;
    }
    QSocketNotifier input(STDIN_FILENO, QSocketNotifier::Read);
    // A descriptor at its end counts as readable, so this fires when the parent closes the pipe,
    // and also on any input. Without --attached it must stay off.
    input.setEnabled(options.isSet(attached));
    QObject::connect(&input, &QSocketNotifier::activated, &application, &QCoreApplication::quit);
    if (options.isSet(verbose))
        Base::Log::SetTerminalLevel(Base::LogLevel::Debug);

    Standin::BackendSettings settings;
    settings.folder = options.value(data);
    settings.welcomesPlayers = true;
    settings.isLively = true;
    if (qEnvironmentVariableIsSet("STANDIN_API_SECRET"))
        settings.apiSecret = qgetenv("STANDIN_API_SECRET");
    try {
        // Text that is no whole number converts to 0, and the lower bound of 1 keeps the clock
        // running then.
        Standin::Backend backend(settings,
                                 std::make_shared<Base::EventLoopClock>(std::max(1, options.value(speed).toInt())),
                                 std::make_shared<Base::Random>());
        backend.Listen(portNumber);
        // The address is known only after listening, as port 0 is replaced by a real one. Without
        // the flush a parent reading through a pipe would wait for it, since exec() does not
        // return.
        std::printf("listening on %s\n", qPrintable(backend.Address()));
        std::fflush(stdout);
        return QCoreApplication::exec();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
