#pragma once

#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// Something that tells the player to wait.
class LoaderBase : public Widget {
    Q_OBJECT

public:
    using Widget::Widget;

    Q_INVOKABLE virtual void Show() = 0;
    Q_INVOKABLE virtual void Hide(bool instant) = 0;
};

}  // namespace Norvane::UI::Widgets
