/*
 * Measures how long a confirmation takes from the request to its first rendered frame, in an
 * offscreen window painted in software. The set-up runs outside the timed loop: services go into a
 * scope, and the host's root is shown in a window. Each pass then shows the popup, moves the
 * manual clock by one frame and grabs the window, while hiding and clean-up happen with the timer
 * paused.
 */
#include "base/time/ManualClock.h"
#include "support/PopupServices.h"
#include "ui/core/RegisterTypes.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QQuickWindow>

#include <benchmark/benchmark.h>

namespace Norvane::UI {
namespace {

/// Asking a question, up to the first frame that shows it. Wanted: under 16 ms, the very first one too, for which
/// fonts are loaded.
void OpenConfirmation(benchmark::State& state)
{
    using namespace Domain::Services::NotificationService;
    int count = 1;
    char name[] = "benchmarks";
    char* arguments[] = {name, nullptr};
    // Both variables must be set before the application is built, as Qt picks its platform plugin
    // there.
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
    const QGuiApplication application(count, arguments);
    [[maybe_unused]] static const bool registered = (RegisterTypes(), true);
    const auto clock = std::make_shared<Base::ManualClock>();
    Base::Scope scope;
    BindScreenServices(scope, clock, std::make_shared<SilentDevice>(), QStringLiteral("en"));
    BindPopupServices(scope);
    QQuickWindow window;
    window.resize(540, 960);
    scope.Resolve<QmlHost>()->Root().ShowIn(window);
    const auto popups = scope.Resolve<INotificationService>();
    // Grabbed once ahead of the loop, so that the window's own first rendering is not charged to
    // the popup.
    window.grabWindow();
    for (auto _ : state) {
        QElapsedTimer time;
        time.start();
        popups->ShowConfirmation({ConfirmationType::QuitGame, {}, {}});
        clock->Advance(Base::Milliseconds(16));
        benchmark::DoNotOptimize(window.grabWindow());
        state.PauseTiming();
        // The counters are empty only in the first pass, so later passes do not overwrite its
        // time.
        if (state.counters.empty())
            state.counters["first_ms"] = static_cast<double>(time.nsecsElapsed()) / 1e6;
        popups->HideConfirmation();
        clock->Advance(std::chrono::seconds(2));
        // No event loop runs here, so objects given to deleteLater would pile up unless their
        // deletion is delivered by hand.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenConfirmation)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Norvane::UI
