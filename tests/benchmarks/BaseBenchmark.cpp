/*
 * Measures the cost of basic building blocks: a frame of many tweens, one value sent to several
 * handlers, and JSON parsing with and without conversion to records. Each benchmark does its setup
 * before the timed loop, so only the repeated step counts. The two JSON benchmarks share one
 * generated document, so their times can be compared directly.
 */
#include "base/json/Serialization.h"
#include "base/reactive/Subject.h"
#include "base/time/ManualClock.h"
#include "base/tween/Tweens.h"

#include <benchmark/benchmark.h>

namespace Norvane::Base {
namespace {

/// One frame of 1,000 running tweens. Wanted: under 0.2 ms.
void TweenFrame(benchmark::State& state)
{
    const auto clock = std::make_shared<ManualClock>();
    Tweens tweens(clock);
    std::vector<double> values(1000);
    for (double& value : values)
        tweens.To([&value] { return value; }, [&value](double next) { value = next; }, 100.0, 1e9);
    for (auto _ : state)
        clock->Advance(Milliseconds(16));
    benchmark::DoNotOptimize(values.data());
}
BENCHMARK(TweenFrame)->Unit(benchmark::kMicrosecond);

/// One value through a subject to ten handlers. Wanted: under 1 microsecond.
void SubjectWithTenHandlers(benchmark::State& state)
{
    const Subject<int> subject;
    // Holds the ten subscriptions for the whole run.
    CompositeDisposable handlers;
    int sum = 0;
    for (int i = 0; i < 10; ++i)
        handlers.Add(subject.SafeSubscribe([&sum](int value) { sum += value; }));
    for (auto _ : state)
        subject.OnNext(1);
    // Keeps the compiler from discarding the additions as unused work.
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(SubjectWithTenHandlers);

struct Price {
    int chips = 0;
    double factor = 0;
    QString currency;
    NORVANE_RECORD(Price, chips, factor, currency)
};

struct Pool {
    QString id, mode, name;
    int bet = 0, players = 0, points = 0;
    bool enabled = false;
    std::vector<Price> prices;
    NORVANE_RECORD(Pool, id, mode, name, bet, players, points, enabled, prices)
};

/// A configuration document of some 200 KB.
const QByteArray& Document()
{
    // Built on the first call and kept. Callers fetch it ahead of their loops, so generating it is
    // not timed.
    static const QByteArray text = [] {
        std::vector<Pool> pools(400);
        for (std::size_t i = 0; i < pools.size(); ++i) {
            Pool& pool = pools[i];
            // The index is padded with zeros to twelve digits: pool 7 ends in 000000000007, so
            // each id is different and equally long.
            pool.id = QStringLiteral("5f0c0b7e-0000-4000-8000-%1").arg(i, 12, 10, QLatin1Char('0'));
            pool.mode = QStringLiteral("all_fives");
            pool.name = QStringLiteral("A table with room for four");
            // Six equal prices in each of 400 pools give 2,400 nested records to read.
            pool.prices.resize(6, {100, 1.5, QStringLiteral("chips")});
        }
        return ToJsonText(pools);
    }();
    return text;
}

void ParseDocument(benchmark::State& state)
{
    const QByteArray& text = Document();
    for (auto _ : state)
        benchmark::DoNotOptimize(ParseJson(text));
    // Total bytes over all iterations, from which the library reports throughput.
    state.SetBytesProcessed(state.iterations() * text.size());
}
BENCHMARK(ParseDocument)->Unit(benchmark::kMicrosecond);

/// Parsing included. Wanted: under twice the time of parsing alone.
void ReadDocumentIntoRecords(benchmark::State& state)
{
    const QByteArray& text = Document();
    for (auto _ : state)
        benchmark::DoNotOptimize(FromJsonText<std::vector<Pool>>(text));
    state.SetBytesProcessed(state.iterations() * text.size());
}
BENCHMARK(ReadDocumentIntoRecords)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Norvane::Base
