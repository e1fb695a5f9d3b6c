/*
 * Counts the frames that the window swaps and can hold it to about 30 a second by filtering its
 * UpdateRequest events. Construct hooks into the window, so without one nothing is counted or held
 * back.
 */
#include "screens/devtools/FrameRate.h"

#include "base/injection/Scope.h"

#include <QEvent>
#include <QQuickWindow>

namespace Norvane::UI::DevTools {

void FrameRate::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    SetTargetFps(framerate60);
    next_.setSingleShot(true);
    if (!window())
        return;
    window()->installEventFilter(this);
    connect(&next_, &QTimer::timeout, window(), &QWindow::requestUpdate);
    connect(window(), &QQuickWindow::frameSwapped, this, [this] { ++drawn_; });
}

void FrameRate::ToggleStats()
{
    ShowStats(!areStatsShown());
    counting_ = {};
    drawn_ = 0;
    if (areStatsShown())
        counting_ = clock_->Every(std::chrono::seconds(1), [this] { SetFrames(std::exchange(drawn_, 0)); });
}

/// A picture that would come too early waits for its time.
bool FrameRate::eventFilter(QObject* watched, QEvent* event)
{
    if (event->type() != QEvent::UpdateRequest || targetFps() == framerate60)
        return Widget::eventFilter(watched, event);
    // At 30 a second the gap is 1000 / 30 = 33 ms. If 20 have passed, 13 are left: the event is
    // swallowed, and next_ requests another after that time. The first frame passes at once.
    const qint64 rest = sinceLast_.isValid() ? 1000 / targetFps() - sinceLast_.elapsed() : 0;
    if (rest > 0) {
        next_.start(static_cast<int>(rest));
        return true;
    }
    sinceLast_.start();
    return false;
}

}  // namespace Norvane::UI::DevTools

#include "moc_FrameRate.cpp"
