#pragma once

#include "base/task/Task.h"
#include "ui/core/Value.h"

#include <QQuickItem>

#include <functional>
#include <vector>

namespace Norvane::Base {
class Scope;
}

namespace Norvane::UI {

template <class T>
using OrNothing = std::conditional_t<std::is_void_v<T>, bool, std::optional<T>>;

/// Base of everything on the screen that has behaviour: C++ decides, and a QML file of the same name draws.
///
/// Lengths are canvas units: the screen is 1080 of them wide. Its coroutines and subscriptions end with it.
class Widget : public QQuickItem, public Base::Owner {
    Q_OBJECT
    /// Whether it waits for what it shows; a layout says so with a WaitingDomino.
    NORVANE_VALUE(bool, isLoading, SetIsLoading)

public:
    explicit Widget(QQuickItem* parent = nullptr) : QQuickItem(parent) {}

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
    /// It is loading until the handle ends:
    ///
    ///     const Base::Hold wait(*this, ShowLoading());
    Base::Disposable ShowLoading();

    /// What the task gives, or nothing when it fails, after a toast has told the player. Of a task that gives no value:
    /// whether it has succeeded.
    ///
    ///     if (const auto books = co_await OrToast(shelf_->GetBooks()); books)
    template <class T>
    Base::Task<OrNothing<T>> OrToast(Base::Task<T> task)
    {
        try {
            if constexpr (std::is_void_v<T>) {
                co_await task;
                co_return true;
            } else {
                co_return co_await task;
            }
        } catch (const Base::Exception& error) {
            ShowFailure(error);
        }
        co_return OrNothing<T>();
    }

    /// When it has gone from the screen, by itself or with what it lies in. A screen that is merely covered by another
    /// one goes on as it is.
    virtual void OnSwitchedOff() {}
    /// Hides it, or shows it again, without switching off what lies in it.
    void SetCovered(bool isCovered);

    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void componentComplete() override;

private:
    void ShowFailure(const Base::Exception& error) const;
    bool IsOnlyCovered() const;

    std::vector<std::function<Base::Disposable()>> followed_;
    bool isCovered_ = false;
};

}  // namespace Norvane::UI
