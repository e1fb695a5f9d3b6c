#include <benchmark/benchmark.h>

#include <QElapsedTimer>
#include <QFileInfo>
#include <QProcess>
#include <QTemporaryDir>

namespace Norvane {
namespace {

QString Program(const char* name)
{
    return QFileInfo(QStringLiteral("/proc/self/exe")).symLinkTarget().section(QLatin1Char('/'), 0, -2) +
           QLatin1Char('/') + QLatin1String(name);
}

/// The next line that begins so, without its beginning; empty when none comes.
QByteArray WaitFor(QProcess& process, const QByteArray& beginning)
{
    while (process.canReadLine() || process.waitForReadyRead(5000))
        while (process.canReadLine())
            if (const QByteArray line = process.readLine(); line.startsWith(beginning))
                return line.mid(beginning.size()).trimmed();
    return {};
}

/// A whole process, from its start until it says the word. Against the empty window a first picture may take twice as
/// long, and the lobby eight times as long, with two and a half times the memory.
void Start(benchmark::State& state, const QStringList& arguments, const char* until)
{
    const QTemporaryDir home;
    QProcess backend;
    backend.start(Program("standin-backend"), {QStringLiteral("--attached")});
    const QByteArray address = WaitFor(backend, "listening on ");
    if (address.isEmpty())
        state.SkipWithError("the backend does not start");
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
    environment.insert(QStringLiteral("QT_QPA_PLATFORM"), QStringLiteral("offscreen"));
    environment.insert(QStringLiteral("QT_QUICK_BACKEND"), QStringLiteral("software"));
    environment.insert(QStringLiteral("XDG_DATA_HOME"), home.path());
    environment.insert(QStringLiteral("DOMINOES_BACKEND"), QString::fromLatin1(address));
    for (auto _ : state) {
        QProcess process;
        process.setProcessEnvironment(environment);
        process.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        QElapsedTimer timer;
        timer.start();
        process.start(Program("startup"), arguments);
        const QByteArray memory = WaitFor(process, until);
        state.SetIterationTime(static_cast<double>(timer.nsecsElapsed()) / 1e9);
        if (memory.isEmpty())
            state.SkipWithError("nothing is shown");
        state.counters["MiB"] = memory.toDouble() / 1024;
        process.kill();
        process.waitForFinished();
    }
    backend.closeWriteChannel();
    backend.waitForFinished();
}
BENCHMARK_CAPTURE(Start, EmptyWindow, {QStringLiteral("--empty")}, "picture ")
    ->UseManualTime()
    ->Iterations(10)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Start, FirstPicture, {}, "picture ")->UseManualTime()->Iterations(10)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Start, Lobby, {}, "lobby ")->UseManualTime()->Iterations(10)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Norvane
