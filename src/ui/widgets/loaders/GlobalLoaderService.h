#pragma once

#include "ui/widgets/loaders/GlobalLoader.h"

#include <QPointer>

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Widgets {

/// The one loader over everything. It is there while anybody holds it.
class GlobalLoaderService {
public:
    GlobalLoaderService(Base::Scope& scope, std::shared_ptr<QmlHost> host) : scope_(scope), host_(std::move(host)) {}

    Base::Disposable Show();
    bool IsShown() const { return *holders_ > 0; }

private:
    void Hide();
    bool IsOnScreen() const { return globalLoader_ && globalLoader_->IsAlive(); }

    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<int> holders_ = std::make_shared<int>(0);
    QPointer<GlobalLoader> globalLoader_;
};

}  // namespace Norvane::UI::Widgets
