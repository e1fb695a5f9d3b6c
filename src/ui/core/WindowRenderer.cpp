/*
 * Measures the seconds between two swapped frames of the window, with a timer for each subscriber.
 * The first swap only starts the timer, so values begin with the second.
 */
#include "ui/core/WindowRenderer.h"

#include <QElapsedTimer>
#include <QQuickWindow>

namespace Norvane::UI {

Base::Observable<double> WindowRenderer::OnFrame()
{
    return Base::Observable<double>([host = host_](const auto& sink) {
        QQuickWindow* window = host->Root().window();
        // Without a window at subscription, the stream stays silent even if one comes later.
        if (!window)
            return Base::Disposable();
        const auto next = [sink, window, timer = QElapsedTimer()]() mutable {
            if (timer.isValid())
                sink->Next(static_cast<double>(timer.nsecsElapsed()) / 1e9);
            timer.start();
            window->update();  // a picture in which nothing moves would be drawn only when something does
        };
        const auto drawing = QObject::connect(window, &QQuickWindow::frameSwapped, window, next);
        window->update();
        return Base::Disposable([drawing] { QObject::disconnect(drawing); });
    });
}

}  // namespace Norvane::UI
