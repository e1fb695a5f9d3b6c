/*
 * Keeps at most one bubble current: showing a new one hides the one before, and so does a change
 * of what is in front. The bubble's own OnHide clears the pointer, so one that is still shrinking
 * no longer counts.
 */
#include "ui/widgets/tooltip/TooltipService.h"

#include "base/injection/Scope.h"
#include "ui/navigation/Front.h"

namespace Norvane::UI::Widgets {

TooltipService::TooltipService(Base::Scope& scope, std::shared_ptr<QmlHost> host)
    : scope_(scope), host_(std::move(host))
{
}

void TooltipService::Show(const QPointF& position, const QString& message, const QString& title)
{
    // Has to come first; after the assignment it would hide the new bubble.
    Hide();
    currentTooltip_ =
        host_->Create<Tooltip>(QStringLiteral("TooltipBubble"), scope_, host_->Root().LayerItem(Layer::HigherModals));
    currentHides_ = currentTooltip_->OnHide().SafeSubscribe([this] { currentTooltip_ = nullptr; });
    currentIsLeft_ =
        Navigation::OnFrontChanged(*scope_.Resolve<Navigation::NavigationService>()).SafeSubscribe([this] { Hide(); });
    currentTooltip_->Show(position, message, title);
}

void TooltipService::Hide()
{
    if (currentTooltip_)
        currentTooltip_->Hide();
}

}  // namespace Norvane::UI::Widgets
