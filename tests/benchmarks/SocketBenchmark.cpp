/*
 * Compares two clients that make the same number of echo calls to the same kind of local server.
 * The first goes through the program's own socket manager and namespace, the second through a
 * script in a process of its own. Both report items processed, so their rates can be set side by
 * side.
 */
#include "application/socketservice/SocketNamespace.h"
#include "base/json/Serialization.h"
#include "base/time/EventLoopClock.h"
#include "socketio/OfficialServer.h"
#include "support/Await.h"

#include <benchmark/benchmark.h>

#include <QCoreApplication>

namespace Norvane::Tests {
namespace {

constexpr int trips = 5000;

// The order of members matters: the application keeps a reference to the count and uses the
// argument array, so both must exist before it and outlive it.
struct Program {
    int count = 1;
    char name[11] = "benchmarks";
    char* arguments[2] = {name, nullptr};
    QCoreApplication application{count, arguments};
};

/// Acknowledged round trips to the official server, one after the other. Wanted: at least as many as below.
void RoundTrips(benchmark::State& state)
{
    const Program program;
    const OfficialServer server;
    const auto clock = std::make_shared<Base::EventLoopClock>();
    Base::SocketIo::SocketOptions options;
    options.address = server.Address();
    const auto manager = std::make_shared<Base::SocketIo::SocketManager>(clock, options);
    const auto root = std::make_shared<Norvane::Application::SocketService::SocketNamespace>(
        clock, manager, QStringLiteral("/"), 1000, true);
    const Base::JsonValue data = Base::ParseJson(R"({"seat": 3, "name": "somebody"})");
    // Awaited ahead of the loop, so that setting up the connection stays out of the timing.
    Await(root->Initialized());
    for (auto _ : state) {
        for (int i = 0; i < trips; ++i)
            Await(root->Rpc(QStringLiteral("echo"), {data}, {}));
    }
    state.SetItemsProcessed(state.iterations() * trips);
    manager->Close();
}
// Real time is used because the thread mostly waits for answers, which processor time would leave
// out. Four passes make 20000 calls.
BENCHMARK(RoundTrips)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(4);

void RoundTripsOfOfficialClient(benchmark::State& state)
{
    const Program program;
    const OfficialServer server;
    const QString address = server.Address().toString(QUrl::RemovePath);
    for (auto _ : state) {
        const QByteArray seconds = RunScript({QStringLiteral("client.mjs"), address, QString::number(trips)});
        // The time is the number of seconds that the script prints, not how long RunScript takes.
        state.SetIterationTime(seconds.trimmed().toDouble());
    }
    state.SetItemsProcessed(state.iterations() * trips);
}
BENCHMARK(RoundTripsOfOfficialClient)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(4);

}  // namespace
}  // namespace Norvane::Tests
