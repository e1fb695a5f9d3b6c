#pragma once

#include "ui/widgets/scroll/ScrollRectEx.h"

namespace Norvane::UI::Widgets {

/// A scroll view whose content fades out at an edge behind which it goes on. `FadingScrollArea` draws it.
class ScrollRectWithHidingMasks : public ScrollRectEx {
    Q_OBJECT
    NORVANE_VALUE(bool, isTopMaskShown, ShowTopMask)
    NORVANE_VALUE(bool, isBottomMaskShown, ShowBottomMask)

public:
    explicit ScrollRectWithHidingMasks(QQuickItem* parent = nullptr) : ScrollRectEx(parent)
    {
        ShowBottomMask(true);
        connect(this, &ScrollRectEx::offsetChanged, this, [this] {
            ShowTopMask(verticalNormalizedPosition() <= 0.99);
            ShowBottomMask(verticalNormalizedPosition() >= 0.01);
        });
    }
};

}  // namespace Norvane::UI::Widgets
