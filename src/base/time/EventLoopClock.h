#pragma once

#include "base/time/Clock.h"

#include <QElapsedTimer>
#include <QTimer>

namespace Norvane::Base {

/// The app's clock: real time, driven by the event loop; 60 frames a second while anybody wants them.
class EventLoopClock : public Clock {
public:
    EventLoopClock();

    Milliseconds Now() const override { return Milliseconds(elapsed_.elapsed()); }
    qint64 DeviceTimeMs() const override;

private:
    void OnDemandChanged() override;
    void Arm();
    void RunDue();
    void OnFrame();

    QElapsedTimer elapsed_;
    QTimer timer_;
    QTimer frameTimer_;
    qint64 lastFrameNs_ = 0;
    bool running_ = false;
};

}  // namespace Norvane::Base
