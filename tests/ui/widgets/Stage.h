/*
 * Gives a widget test its bound services, a window, and a clock that the test moves on by itself.
 * A test puts a widget on the screen, sends it mouse or touch input, then lets time pass on the
 * same clock that was bound for the services. Both kinds of tap lay out the whole item tree first,
 * so that they land on items where polishing has put them.
 */
#pragma once

#include "base/time/ManualClock.h"
#include "support/ScreenServices.h"
#include "support/Thumb.h"
#include "ui/core/RegisterTypes.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QPointingDevice>
#include <QQuickWindow>

namespace Norvane::UI::Widgets {

/// The services that widgets ask for, and a window of one unit a pixel with a finger to touch it.
struct Stage {
    explicit Stage(const Navigation::RouteTable& routes = {})
    {
        // The static makes the registration run once a process, however many stages the tests
        // build.
        [[maybe_unused]] static const bool registered = (RegisterTypes(), true);
        // Binding comes first, because the host below is resolved from this same scope.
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
        // By Qt's rules a move names no button as its cause but still lists the left one as held,
        // while a release names the left one and lists none.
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
        const Base::Milliseconds time = TapTime(hand);
        const QPointF trembling = at + QPointF(hand.Next(-2, 3), hand.Next(-2, 3));
        LayOut(host->Root());
        Press(at);
        // Half the tap passes on each side of the small move, so a widget sees a finger that
        // trembles while it is down.
        clock->Advance(time / 2);
        Move(trembling);
        clock->Advance(time / 2);
        Release(trembling);
    }
    /// On a touch screen, where taps come faster than a mouse tells clicks apart.
    void TapByTouch(const QPointF& at)
    {
        LayOut(host->Root());
        thumb.Tap(at.toPoint(), Base::Milliseconds(60));
    }
    /// What the window does before it draws.
    static void LayOut(QQuickItem& item)
    {
        item.ensurePolished();
        // The children are read after their parent is polished, since polishing may add or resize
        // them.
        for (QQuickItem* child : item.childItems())
            LayOut(*child);
    }

    void Pass(int milliseconds) { clock->Advance(Base::Milliseconds(milliseconds)); }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<SilentDevice> device = std::make_shared<SilentDevice>();
    Base::Scope scope;
    std::shared_ptr<QmlHost> host;
    QQuickWindow window;
    Base::Random hand{1};
    Thumb thumb{window, [this](Base::Milliseconds time) { clock->Advance(time); }};
};

}  // namespace Norvane::UI::Widgets
