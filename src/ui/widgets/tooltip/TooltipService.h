#pragma once

#include "ui/core/QmlHost.h"
#include "ui/widgets/tooltip/Tooltip.h"

#include <QPointer>

namespace Norvane::UI::Widgets {

/// Shows one explaining bubble at a time. It goes when another screen or modal comes to the front.
class TooltipService {
public:
    TooltipService(Base::Scope& scope, std::shared_ptr<QmlHost> host);

    /// The position is a point of the canvas.
    void Show(const QPointF& position, const QString& message, const QString& title = {});
    void Hide();

private:
    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    QPointer<Tooltip> currentTooltip_;
    Base::Disposable currentHides_;
    Base::Disposable currentIsLeft_;
};

}  // namespace Norvane::UI::Widgets
