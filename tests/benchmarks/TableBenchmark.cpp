#include "game/ScriptedTable.h"
#include "game/view/RegisterTypes.h"
#include "game/view/TableView.h"
#include "support/PopupServices.h"
#include "support/TableServices.h"
#include "ui/core/RegisterTypes.h"

#include <QGuiApplication>
#include <QQuickWindow>

#include <benchmark/benchmark.h>

namespace Norvane::Games::Tessellar {
namespace {

constexpr Base::Milliseconds frame{16};
constexpr int framesOfShuffle = 40;

/// A screen that nobody sees, painted without a graphics card.
struct OffscreenApplication {
    OffscreenApplication()
    {
        qputenv("QT_QPA_PLATFORM", "offscreen");
        qputenv("QT_QUICK_BACKEND", "software");
        Base::Log::SetTerminalLevel(Base::LogLevel::Warning);
        application.emplace(count, arguments);
    }
    int count = 1;
    char name[11] = "benchmarks";
    char* arguments[2] = {name, nullptr};
    std::optional<QGuiApplication> application;
};

/// A new deal every now and then: all 28 tiles are under way all the time.
void DealAgain(ScriptedTable& match)
{
    using namespace Domain::Domino;
    match.Tell(ServerMessageType::ROUND_INIT, RoundInitData());
    match.Tell(ServerMessageType::DEAL, DealData{{QStringLiteral("61"), QStringLiteral("20")}});
}

/// The table's own work for a frame, with all its tiles in motion. Wanted: under 1 ms.
void MoveAllTiles(benchmark::State& state)
{
    const OffscreenApplication application;
    ScriptedTable match(QStringLiteral("draw"), 4, {QStringLiteral("61")});
    int frames = 0;
    for (auto _ : state) {
        if (frames++ % framesOfShuffle == 0)
            DealAgain(match);
        match.clock->Advance(frame);
    }
}
BENCHMARK(MoveAllTiles)->Unit(benchmark::kMicrosecond);

/// The same with the whole picture, at 540x960. Wanted: under 8 ms.
void PaintAllTiles(benchmark::State& state)
{
    const OffscreenApplication application;
    [[maybe_unused]] static const bool registered = (UI::RegisterTypes(), RegisterTypes(), true);
    ScriptedTable match(QStringLiteral("draw"), 4, {QStringLiteral("61")});
    UI::BindPopupServices(match.scope);
    Tests::BindTableServices(match.scope);
    const auto host = match.scope.Resolve<UI::QmlHost>();
    QQuickWindow window;
    window.resize(540, 960);
    host->Root().ShowIn(window);
    auto* view =
        host->Create<TableView>(QStringLiteral("Table"), match.scope, host->Root().LayerItem(UI::Layer::Screens));
    view->setSize(host->Root().size());
    match.table.reset();
    match.Begin(view->Table(), {QStringLiteral("61")});
    window.grabWindow();
    int frames = 0;
    for (auto _ : state) {
        if (frames++ % framesOfShuffle == 0)
            DealAgain(match);
        match.clock->Advance(frame);
        benchmark::DoNotOptimize(window.grabWindow());
    }
}
BENCHMARK(PaintAllTiles)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Norvane::Games::Tessellar
