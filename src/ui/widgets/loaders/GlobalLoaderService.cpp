/*
 * Counts the holders of one shared loader, makes it when none is alive, and hides it when the last
 * holder lets go.
 */
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include "ui/core/QmlHost.h"

namespace Norvane::UI::Widgets {

Base::Disposable GlobalLoaderService::Show()
{
    if (!IsOnScreen())
        globalLoader_ = host_->Create<GlobalLoader>(QStringLiteral("WaitingScreen"), scope_,
                                                    host_->Root().LayerItem(Layer::Popups));
    globalLoader_->Show();
    ++*holders_;
    // The count dies with the service, so a handle disposed later finds no count and does not
    // touch `this`.
    return Base::Disposable([this, weak = std::weak_ptr(holders_)] {
        const auto holders = weak.lock();
        if (holders && --*holders == 0)
            Hide();
    });
}

void GlobalLoaderService::Hide()
{
    if (IsOnScreen())
        globalLoader_->Hide(false);
}

}  // namespace Norvane::UI::Widgets
