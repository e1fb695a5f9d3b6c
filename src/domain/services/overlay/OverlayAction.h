#pragma once

#include "base/reactive/Subject.h"
#include "domain/services/overlay/IOverlayManagerService.h"

#include <functional>

namespace Norvane::Domain::Services::Overlay {

/// An action that is shown by a function, mostly a navigation to a popup. Without one it ends at once.
class OverlayAction : public IOverlayAction {
public:
    explicit OverlayAction(std::function<Base::Task<>()> onShow = {}, const QString& modal = {})
        : onShow_(std::move(onShow)), modal_(modal)
    {
    }

    Base::Observable<Base::Unit> OnAfterHide() const override { return ready_; }
    Base::Task<> Show() override
    {
        if (onShow_)
            return onShow_();
        Hide();
        return Base::CompletedTask();
    }
    void Hide() override { ready_.OnCompleted(); }
    QString Modal() const override { return modal_; }

private:
    std::function<Base::Task<>()> onShow_;
    QString modal_;
    Base::Subject<> ready_;
};

}  // namespace Norvane::Domain::Services::Overlay
