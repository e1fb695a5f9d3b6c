#pragma once

#include "base/reactive/Disposable.h"
#include "ui/navigation/View.h"

namespace Norvane::UI::Navigation {

/// Whoever leads out of a screen holds this meanwhile: the screen that the item stands in takes no further taps, so the
/// first way out wins. It wakes again when that way has failed.
inline Base::Disposable TakeWayOut(QQuickItem* item)
{
    while (item && !qobject_cast<View*>(item))
        item = item->parentItem();
    if (!item)
        return {};
    item->setEnabled(false);
    return Base::Disposable([screen = QPointer<QQuickItem>(item)] {
        if (screen)
            screen->setEnabled(true);
    });
}

}  // namespace Norvane::UI::Navigation
