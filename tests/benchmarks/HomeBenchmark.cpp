#include "screens/home/HomeStage.h"
#include "support/GameTexts.h"

#include <QGuiApplication>

#include <benchmark/benchmark.h>

namespace Norvane::UI::Home {
namespace {

/// A frame of the home's boards on their way from one to the next, at 540x960 and without a graphics card. Wanted:
/// under 6 ms.
void TurnCarousel(benchmark::State& state)
{
    int count = 1;
    char name[] = "benchmarks";
    char* arguments[] = {name, nullptr};
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
    Base::Log::SetTerminalLevel(Base::LogLevel::Warning);
    const QGuiApplication application(count, arguments);
    HomeStage stage;
    stage.window.resize(540, 960);
    stage.Open();
    stage.window.grabWindow();
    int board = 3;
    int frames = 0;
    for (auto _ : state) {
        if (frames++ % 25 == 0)
            stage.Boards().MoveToBoard(board = board == 3 ? 1 : board + 1);
        stage.Pass(16);
        benchmark::DoNotOptimize(stage.window.grabWindow());
    }
    stage.Close();
}
BENCHMARK(TurnCarousel)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Norvane::UI::Home
