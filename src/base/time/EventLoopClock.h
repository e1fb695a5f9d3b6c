#pragma once

#include "base/time/Clock.h"

#include <QElapsedTimer>
#include <QTimer>

namespace Norvane::Base {

/// The app's clock: real time, driven by the event loop; 60 frames a second while anybody wants them. It may run faster
/// than life, for those who only look on.
class EventLoopClock : public Clock {
public:
    explicit EventLoopClock(int speed = 1);

    Milliseconds Now() const override { return Milliseconds(elapsed_.elapsed() * speed_); }
    qint64 DeviceTimeMs() const override;

private:
    void OnDemandChanged() override;
    void Arm();
    void RunDue();
    void OnFrame();

    const int speed_;
    QElapsedTimer elapsed_;
    QTimer timer_;
    QTimer frameTimer_;
    bool areFramesWanted_ = false;
    qint64 lastFrameNs_ = 0;
    qint64 movedUntilNs_ = 0;  ///< what changes over time stands still while nobody wants frames
    bool running_ = false;
};

}  // namespace Norvane::Base
