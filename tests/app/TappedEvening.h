#pragma once

#include "app/LobbyEvening.h"
#include "ui/widgets/buttons/ButtonExt.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace Norvane::App {

/// A player in the lobby who taps on the glass, and so reaches only what nothing lies over.
struct TappedEvening : LobbyEvening {
    using ButtonExt = UI::Widgets::ButtonExt;

    explicit TappedEvening(Standin::BackendSettings settings = {}, const Phone& phone = {})
        : LobbyEvening(std::move(settings), phone)
    {
        game.window.setVisible(qEnvironmentVariableIsSet("PICTURES"));  // drawing takes most of the time
    }

    /// Lets the time pass until it is so.
    bool Until(const std::function<bool()>& isSo, Base::Milliseconds limit = 20s)
    {
        const Base::Milliseconds end = clock->Now() + limit;
        for (game.Arrive(); !isSo(); game.Arrive()) {
            if (clock->Now() >= end)
                return false;
            clock->Advance(250ms);
        }
        return true;
    }
    void Pass(Base::Milliseconds time)
    {
        Until([] { return false; }, time);
    }
    /// What must come; null when it does not.
    template <class T>
    T* Await()
    {
        Until([this] { return Find<T>() != nullptr; });
        return Find<T>();
    }

    QQuickItem& Root() { return game.scope.Resolve<UI::QmlHost>()->Root(); }
    static void Polish(QQuickItem& item)
    {
        for (QQuickItem* child : item.childItems())
            Polish(*child);
        item.ensurePolished();
    }
    void Tap(const QPointF& at)
    {
        thumb.Tap(at.toPoint());
        Pass(500ms);
    }
    /// What would feel a tap there.
    static const QQuickItem* TopmostAt(const QPointF& place, const QQuickItem& within)
    {
        QList<QQuickItem*> items = within.childItems();
        std::stable_sort(items.begin(), items.end(), [](auto* below, auto* above) { return below->z() < above->z(); });
        for (auto item = items.rbegin(); item != items.rend(); ++item) {
            const bool isThere = (*item)->isVisible() && (*item)->isEnabled();
            if (const QQuickItem* found = isThere ? TopmostAt(place, **item) : nullptr)
                return found;
        }
        const bool feels = within.acceptedMouseButtons() != Qt::NoButton;
        return feels && within.contains(within.mapFromScene(place)) ? &within : nullptr;
    }
    /// As soon as it is in sight and nothing lies over it there; the place is a share of its size. What moves into
    /// sight by a layout's own motion does so in real time, so the wait may take some.
    void Tap(const QQuickItem* item, const QPointF& share = {0.5, 0.5})
    {
        ASSERT_TRUE(item);
        QPointF place;
        ASSERT_TRUE(game.Reaches(
            [&] {
                Polish(Root());  // what lies in rows and columns is in its place before the next picture
                place = item->mapToScene({item->width() * share.x(), item->height() * share.y()});
                const QQuickItem* topmost = TopmostAt(place, Root());
                return QRectF({}, game.window.size()).contains(place) &&
                       (topmost == item || item->isAncestorOf(topmost));
            },
            1s));
        Tap(place);
    }

    /// The first of the wanted buttons that can be tapped.
    template <class Wanted>
    ButtonExt* Button(const QQuickItem* within, const Wanted& isWanted)
    {
        for (QQuickItem* item : within->childItems()) {
            if (!item->isVisible())
                continue;
            auto* button = qobject_cast<ButtonExt*>(item);
            if (button && button->isOn() && button->isEnabled() && isWanted(*item))
                return button;
            if (ButtonExt* inside = Button(item, isWanted))
                return inside;
        }
        return nullptr;
    }
    ButtonExt* Button(const QQuickItem* within)
    {
        return Button(within, [](const QQuickItem&) { return true; });
    }
    /// By its words or its picture.
    ButtonExt* Button(const QQuickItem* within, const char* face)
    {
        return Button(within, [face = QLatin1String(face)](const QQuickItem& button) {
            return button.property("label").toString() == face || button.property("icon").toString() == face;
        });
    }

    Thumb thumb = ThumbOn(game);
    QPointingDevice* screen = thumb.screen;
};

}  // namespace Norvane::App
