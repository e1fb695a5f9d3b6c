#include "ui/widgets/loaders/GlobalLoaderService.h"

#include "ui/core/QmlHost.h"

namespace Norvane::UI::Widgets {

void GlobalLoaderService::Show()
{
    if (!IsOnScreen())
        globalLoader_ = host_->Create<GlobalLoader>(QStringLiteral("WaitingScreen"), scope_,
                                                    host_->Root().LayerItem(Layer::Popups));
    globalLoader_->Show();
}

void GlobalLoaderService::Hide(bool instant)
{
    if (IsOnScreen())
        globalLoader_->Hide(instant);
}

}  // namespace Norvane::UI::Widgets
