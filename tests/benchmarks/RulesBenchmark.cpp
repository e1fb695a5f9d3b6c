#include "../rules/Matches.h"

#include <benchmark/benchmark.h>

namespace Norvane::Games::Tessellar::Vantrel {
namespace {

/// A whole match of four, with every seat's messages as the text that would go over the line. Wanted: under 2 ms.
void WholeMatchEncoded(benchmark::State& state, const char* mode)
{
    const GameInfo info = MatchOf(QString::fromLatin1(mode), BotTeams(4));
    quint32 seed = 0;
    qint64 messages = 0;
    for (auto _ : state) {
        const auto clock = std::make_shared<Base::ManualClock>();
        Domino match(info, clock, std::make_shared<Base::Random>(++seed));
        match.SendMessage = [&messages](const QString&, const ServerMessage& message) {
            benchmark::DoNotOptimize(Domain::Domino::Encode(message));
            ++messages;
        };
        match.StartGame();
        clock->AdvanceUntil([&match] { return match.HasEnded(); }, std::chrono::hours(10));
    }
    state.counters["messages"] = static_cast<double>(messages) / static_cast<double>(state.iterations());
}
BENCHMARK_CAPTURE(WholeMatchEncoded, draw, "draw")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(WholeMatchEncoded, block, "block")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(WholeMatchEncoded, all_fives, "all_fives")->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Norvane::Games::Tessellar::Vantrel
