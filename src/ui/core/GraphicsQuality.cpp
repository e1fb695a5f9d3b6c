/*
 * Passes the stored quality level to the graphics and lets them rest when input stays away. Input
 * events of the window go through eventFilter to Wake, which notes the time and starts a timer if
 * none runs. RestIfUntouched then rests the graphics or waits again.
 */
#include "ui/core/GraphicsQuality.h"

#include <QEvent>
#include <QQuickWindow>

namespace Norvane::UI {

GraphicsQuality::GraphicsQuality(
    const std::shared_ptr<QmlHost>& host,
    const std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository>& settings,
    std::shared_ptr<Base::Clock> clock)
    : clock_(std::move(clock)),
      graphics_(host->Engine().singletonInstance<Graphics*>(qmlTypeId("Norvane", 1, 0, "Graphics"))),
      lastTouch_(clock_->Now())
{
    Own(settings->Data().QualityLevel.SafeSubscribe([this](int level) { graphics_->SetQualityLevel(level); }));
    if (QQuickWindow* window = host->Root().window())
        window->installEventFilter(this);
    Wake();
}

bool GraphicsQuality::eventFilter(QObject* watched, QEvent* event)
{
    if (event->isInputEvent())
        Wake();
    return QObject::eventFilter(watched, event);
}

void GraphicsQuality::Wake()
{
    lastTouch_ = clock_->Now();
    graphics_->Rest(false);
    if (!resting_)
        resting_ = clock_->After(timeToRest, [this] { RestIfUntouched(); });
}

void GraphicsQuality::RestIfUntouched()
{
    resting_ = {};
    // A touch 15 s after the timer began does not move it: at 20 s it finds 15 s left.
    const Base::Milliseconds left = lastTouch_ + timeToRest - clock_->Now();
    if (left > Base::Milliseconds(0))
        resting_ = clock_->After(left, [this] { RestIfUntouched(); });
    else
        graphics_->Rest(true);
}

}  // namespace Norvane::UI

#include "moc_GraphicsQuality.cpp"
