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

/// Where the game's processes find their backend and their data.
struct Home {
    explicit Home(benchmark::State& state)
    {
        backend.start(Program("standin-backend"), {QStringLiteral("--attached")});
        const QByteArray address = WaitFor(backend, "listening on ");
        if (address.isEmpty())
            state.SkipWithError("the backend does not start");
        environment.insert(QStringLiteral("QT_QPA_PLATFORM"), QStringLiteral("offscreen"));
        environment.insert(QStringLiteral("QT_QUICK_BACKEND"), QStringLiteral("software"));
        environment.insert(QStringLiteral("XDG_DATA_HOME"), folder.path());
        environment.insert(QStringLiteral("DOMINOES_BACKEND"), QString::fromLatin1(address));
    }
    ~Home()
    {
        backend.closeWriteChannel();
        backend.waitForFinished();
    }
    /// What the game tells behind that word; empty when it does not come so far.
    QByteArray Play(const QStringList& arguments, const char* until) const
    {
        QProcess process;
        process.setProcessEnvironment(environment);
        process.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        process.start(Program("startup"), arguments);
        const QByteArray told = WaitFor(process, until);
        process.kill();
        process.waitForFinished();
        return told;
    }

    /// The first start signs a guest in, and the second one paints what all later ones find.
    void Settle() const
    {
        Play({}, "settled ");
        Play({}, "settled ");
    }

    QTemporaryDir folder;
    QProcess backend;
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
};

/// A whole process, from its start until it says the word. Wanted against the empty window: a first picture in three
/// times the time, and the lobby in six times, with two and a half times the memory.
void Start(benchmark::State& state, const QStringList& arguments, const char* until)
{
    const Home home(state);
    home.Settle();
    for (auto _ : state) {
        QElapsedTimer timer;
        timer.start();
        const QByteArray memory = home.Play(arguments, until);
        state.SetIterationTime(static_cast<double>(timer.nsecsElapsed()) / 1e9);
        if (memory.isEmpty())
            state.SkipWithError("nothing is shown");
        state.counters["MiB"] = memory.toDouble() / 1024;
    }
}
BENCHMARK_CAPTURE(Start, EmptyWindow, {QStringLiteral("--empty")}, "picture ")
    ->UseManualTime()
    ->Iterations(10)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Start, FirstPicture, {}, "picture ")->UseManualTime()->Iterations(10)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Start, Lobby, {}, "lobby ")->UseManualTime()->Iterations(10)->Unit(benchmark::kMillisecond);

/// What the store takes of the main thread's time, from the tap to its first picture, and for each picture while it
/// scrolls. Wanted: under 100 ms, and under 8 ms.
void Store(benchmark::State& state, const char* until)
{
    const Home home(state);
    home.Settle();
    for (auto _ : state) {
        const QByteArray microseconds = home.Play({QStringLiteral("--store")}, until);
        if (microseconds.isEmpty())
            state.SkipWithError("the store does not open");
        state.SetIterationTime(microseconds.toDouble() / 1e6);
    }
}
BENCHMARK_CAPTURE(Store, Open, "store ")->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Store, Scroll, "scroll ")->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Norvane
