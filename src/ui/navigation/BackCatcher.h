#pragma once

#include <QQuickItem>

namespace Norvane::UI::Navigation {

/// Stands in what covers a screen from within, such as a panel. While it is visible, the back key closes that, and the
/// player stays on the screen.
class BackCatcher : public QQuickItem {
    Q_OBJECT

public:
    using QQuickItem::QQuickItem;

Q_SIGNALS:
    void back();
};

}  // namespace Norvane::UI::Navigation
