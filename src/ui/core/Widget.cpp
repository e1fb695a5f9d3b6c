/*
 * Carries an item on the screen from the end of its layout to its retirement. componentComplete
 * hands it to Construct with the scope found for it and then starts the subscriptions of
 * followed_; Retire ends it together with the widgets in it. In between, itemChange reports a lost
 * visibility to OnSwitchedOff, unless SetCovered was the cause.
 */
#include "ui/core/Widget.h"

#include "base/log/Log.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI {

void Widget::Construct(Base::Scope&) {}

void Widget::Retire()
{
    const auto end = [](const auto& self, QQuickItem* item) -> void {
        if (auto* widget = qobject_cast<Widget*>(item))
            widget->EndLife();
        for (QQuickItem* child : item->childItems())
            self(self, child);
    };
    end(end, this);
    // What it has lifted over other things goes with it.
    for (Widget* part : findChildren<Widget*>()) {
        // Already ended by the walk above; what remains are children whose visual parent lies
        // elsewhere.
        if (isAncestorOf(part))
            continue;
        part->EndLife();
        part->setVisible(false);
    }
    setVisible(false);
    setParentItem(nullptr);
    deleteLater();
}

Base::Disposable Widget::ShowLoading()
{
    SetIsLoading(true);
    return Base::Disposable([this] {
        if (IsAlive())  // else there is nobody left to tell
            SetIsLoading(false);
    });
}

void Widget::ShowFailure(const Base::Exception& error) const
{
    using namespace Domain::Services::NotificationService;
    Base::Log::Exception(error);
    QmlHost::ScopeOf(this)->Resolve<INotificationService>()->ShowToast(ToastType::Error, ToastClass::Error);
}

void Widget::SetCovered(bool isCovered)
{
    isCovered_ = isCovered;
    setVisible(!isCovered);
}

bool Widget::IsOnlyCovered() const
{
    const QQuickItem* hidden = this;
    // Hiding an item hides all below it, so the cause is the highest one of an unbroken hidden
    // row, and only its isCovered_ counts.
    while (hidden->parentItem() && !hidden->parentItem()->isVisible())
        hidden = hidden->parentItem();
    const auto* widget = qobject_cast<const Widget*>(hidden);
    return widget && widget->isCovered_;
}

void Widget::itemChange(ItemChange change, const ItemChangeData& data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged && !data.boolValue && !IsOnlyCovered())
        OnSwitchedOff();
}

void Widget::componentComplete()
{
    QQuickItem::componentComplete();
    if (Base::Scope* scope = QmlHost::ScopeOf(this)) {
        try {
            Construct(*scope);
        } catch (...) {
            QmlHost::OnConstructFailed(std::current_exception());
            return;
        }
        // Only after a Construct that succeeded, since the streams may come from members that it
        // sets.
        for (const auto& follow : std::exchange(followed_, {}))
            Own(follow());
    }
}

}  // namespace Norvane::UI

#include "moc_Widget.cpp"
