#pragma once

#include "base/time/Clock.h"
#include "ui/core/Widget.h"

#include <QElapsedTimer>
#include <QTimer>

namespace Norvane::UI::DevTools {

/// How many pictures a second the game draws, for those who test it; they can have half as many.
class FrameRate : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, areStatsShown, ShowStats)
    /// Pictures in the last second.
    NORVANE_VALUE(int, frames, SetFrames)
    NORVANE_VALUE(int, targetFps, SetTargetFps)

public:
    static constexpr int framerate60 = 60;
    static constexpr int framerate30 = 30;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void ToggleStats();
    Q_INVOKABLE void IncreaseTargetFps() { SetTargetFps(framerate60); }
    Q_INVOKABLE void DecreaseTargetFps() { SetTargetFps(framerate30); }

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    std::shared_ptr<Base::Clock> clock_;
    Base::Disposable counting_;
    int drawn_ = 0;
    QElapsedTimer sinceLast_;
    QTimer next_;
};

}  // namespace Norvane::UI::DevTools
