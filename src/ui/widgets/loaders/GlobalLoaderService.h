#pragma once

#include "ui/widgets/loaders/GlobalLoader.h"

#include <QPointer>

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Widgets {

/// The one loader over everything. Any number of callers may show and hide it.
class GlobalLoaderService {
public:
    GlobalLoaderService(Base::Scope& scope, std::shared_ptr<QmlHost> host) : scope_(scope), host_(std::move(host)) {}

    void Show();
    void Hide(bool instant);

private:
    bool IsOnScreen() const { return globalLoader_ && globalLoader_->IsAlive(); }

    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    QPointer<GlobalLoader> globalLoader_;
};

}  // namespace Norvane::UI::Widgets
