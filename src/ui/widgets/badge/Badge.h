#pragma once

#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// A small count or mark on a button. `CountBadge` draws it.
class Badge : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, badgeText, SetBadgeText)

public:
    explicit Badge(QQuickItem* parent = nullptr) : Widget(parent) { setVisible(false); }

    /// Numbers above 99 are "99+"; an empty message changes nothing.
    Q_INVOKABLE void Show(const QString& message);
    Q_INVOKABLE void Hide() { setVisible(false); }
};

}  // namespace Norvane::UI::Widgets
