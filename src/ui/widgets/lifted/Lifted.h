#pragma once

#include "ui/core/Widget.h"

#include <QPointer>

namespace Norvane::UI {
class QmlHost;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Widgets {

/// Holds what covers the whole screen while it is open, such as a list that drops down. Then it lies above the screens
/// and their modals, at the same place; closed, it is not seen. When another one comes to the front, it is told to go
/// "back".
class Lifted : public Widget {
    Q_OBJECT
    NORVANE_SETTING(bool, isLifted, SetIsLifted)

public:
    explicit Lifted(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

private:
    void Place();
    void GoBack();

    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    Base::Disposable front_;
    QPointer<QQuickItem> home_;
};

}  // namespace Norvane::UI::Widgets
