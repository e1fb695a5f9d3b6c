#pragma once

#include "base/task/Owner.h"
#include "ui/core/Value.h"

#include <QQuickItem>

#include <functional>
#include <vector>

namespace Norvane::Base {
class Scope;
}

namespace Norvane::UI {

/// Base of everything on the screen that has behaviour: C++ decides, and a QML file of the same name draws.
///
/// Lengths are canvas units: the screen is 1080 of them wide. Its coroutines and subscriptions end with it.
class Widget : public QQuickItem, public Base::Owner {
    Q_OBJECT

public:
    explicit Widget(QQuickItem* parent = nullptr) : QQuickItem(parent) {}
    ~Widget() override { EndLife(); }

    /// Receives the services, once, when the layout stands and before it is shown. In a test it is called by hand.
    virtual void Construct(Base::Scope& scope);

    /// Takes it off the screen and ends it with all it holds; its memory goes once the current call is through, so a
    /// button may retire the view that it stands in.
    void Retire();

    /// From the end of `Construct` on; see NORVANE_SHOWN.
    class Followed {
    public:
        Followed(Widget& widget, std::function<Base::Disposable()> subscribe)
        {
            widget.followed_.push_back(std::move(subscribe));
        }
    };

protected:
    /// When it has gone from the screen, by itself or with what it lies in. A screen that is merely covered by another
    /// one goes on as it is.
    virtual void OnSwitchedOff() {}
    /// Hides it, or shows it again, without switching off what lies in it.
    void SetCovered(bool isCovered);

    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void componentComplete() override;

private:
    bool IsOnlyCovered() const;

    std::vector<std::function<Base::Disposable()>> followed_;
    bool isCovered_ = false;
};

}  // namespace Norvane::UI
