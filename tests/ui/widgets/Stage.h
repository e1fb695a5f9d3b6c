#pragma once

#include "base/time/ManualClock.h"
#include "support/ScreenServices.h"
#include "ui/core/RegisterTypes.h"

#include <QtTest/qtesttouch.h>
#include <QCoreApplication>
#include <QMouseEvent>
#include <QPointingDevice>
#include <QQuickWindow>

namespace Norvane::UI::Widgets {

/// The services that widgets ask for, and a window of one unit a pixel with a finger to touch it.
struct Stage {
    explicit Stage(const Navigation::RouteTable& routes = {})
    {
        [[maybe_unused]] static const bool registered = (RegisterTypes(), true);
        BindScreenServices(scope, clock, device, QStringLiteral("en"), routes);
        host = scope.Resolve<QmlHost>();
        window.resize(1080, 1920);
        host->Root().ShowIn(window);
    }

    /// A widget without a layout, on the screen.
    template <class T>
    void Put(T& widget, QQuickItem& parent, const QRectF& place)
    {
        widget.setParentItem(&parent);
        widget.setPosition(place.topLeft());
        widget.setSize(place.size());
        widget.Construct(scope);
    }

    void Send(QEvent::Type type, const QPointF& at)
    {
        const bool isHeld = type != QEvent::MouseButtonRelease;
        QMouseEvent event(type, at, at, at, type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton,
                          isHeld ? Qt::LeftButton : Qt::NoButton, Qt::NoModifier,
                          QPointingDevice::primaryPointingDevice());
        QCoreApplication::sendEvent(&window, &event);
    }
    void Press(const QPointF& at) { Send(QEvent::MouseButtonPress, at); }
    void Move(const QPointF& to) { Send(QEvent::MouseMove, to); }
    void Release(const QPointF& at) { Send(QEvent::MouseButtonRelease, at); }
    void Tap(const QPointF& at)
    {
        LayOut(host->Root());
        Press(at);
        Release(at);
    }
    /// On a touch screen, where taps come faster than a mouse tells clicks apart.
    void TapByTouch(const QPointF& at)
    {
        static QPointingDevice* const screen = QTest::createTouchDevice();
        LayOut(host->Root());
        QTest::touchEvent(&window, screen).press(0, at.toPoint());
        QTest::touchEvent(&window, screen).release(0, at.toPoint());
    }
    /// What the window does before it draws.
    static void LayOut(QQuickItem& item)
    {
        item.ensurePolished();
        for (QQuickItem* child : item.childItems())
            LayOut(*child);
    }

    void Pass(int milliseconds) { clock->Advance(Base::Milliseconds(milliseconds)); }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<SilentDevice> device = std::make_shared<SilentDevice>();
    Base::Scope scope;
    std::shared_ptr<QmlHost> host;
    QQuickWindow window;
};

}  // namespace Norvane::UI::Widgets
