/*
 * Turns the back key and Escape into one step back for whatever lies uppermost. The filter on the
 * root's window takes both keys; OnBackButtonClicked then tries popups, the global loader, a
 * focused text field, open catchers and at last the navigation, and stops at the first that takes
 * the press. A catcher only gets its signal and has to close its panel itself.
 */
#include "ui/navigation/BackButtonService.h"

#include "ui/navigation/BackCatcher.h"

#include <QKeyEvent>
#include <QQuickWindow>

#include <ranges>

namespace Norvane::UI::Navigation {

namespace {

/// The uppermost one that is open there.
BackCatcher* CatcherIn(QQuickItem* item)
{
    if (!item || !item->isVisible() || !item->isEnabled())
        return nullptr;
    if (auto* catcher = qobject_cast<BackCatcher*>(item))
        return catcher;
    // Later siblings are drawn over earlier ones, so the search runs from the last; the z of an
    // item is not looked at.
    for (QQuickItem* child : item->childItems() | std::views::reverse) {
        if (BackCatcher* catcher = CatcherIn(child))
            return catcher;
    }
    return nullptr;
}

}  // namespace

BackButtonService::BackButtonService(
    std::shared_ptr<QmlHost> host, std::shared_ptr<Widgets::TooltipService> tooltipService,
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService,
    std::shared_ptr<NavigationService> navigation, std::shared_ptr<Widgets::GlobalLoaderService> globalLoaderService)
    : host_(std::move(host)),
      tooltips_(std::move(tooltipService)),
      notifications_(std::move(notificationService)),
      navigation_(std::move(navigation)),
      loader_(std::move(globalLoaderService))
{
    const auto listen = [this](QQuickWindow* window) {
        if (window)
            window->installEventFilter(this);
    };
    listen(host_->Root().window());
    connect(&host_->Root(), &QQuickItem::windowChanged, this, listen);
}

bool BackButtonService::eventFilter(QObject* watched, QEvent* event)
{
    if (event->type() != QEvent::KeyPress)
        return QObject::eventFilter(watched, event);
    const auto* key = static_cast<const QKeyEvent*>(event);
    if (key->key() != Qt::Key_Back && key->key() != Qt::Key_Escape)
        return false;
    // A key held down goes back once, but its repeats are swallowed as well.
    if (!key->isAutoRepeat())
        OnBackButtonClicked();
    return true;
}

void BackButtonService::OnBackButtonClicked()
{
    // Popups lie over the loader too.
    if (BackCatcher* popup = CatcherIn(host_->Root().LayerItem(Layer::Popups))) {
        Q_EMIT popup->back();
        return;
    }
    if (loader_->IsShown())
        return;
    const QQuickWindow* window = host_->Root().window();
    if (QQuickItem* focused = window ? window->activeFocusItem() : nullptr) {
        // Focus is dropped in any case, but only an item that takes text input uses up the press.
        focused->setFocus(false);
        if (focused->flags() & QQuickItem::ItemAcceptsInputMethod)
            return;  // a phone only puts its keyboard away
    }
    tooltips_->Hide();
    if (BackCatcher* catcher = OpenCatcher()) {
        Q_EMIT catcher->back();
        return;
    }
    // An open confirmation is left alone while the front has an interceptor.
    if (!navigation_->HasInterceptor())
        notifications_->HideConfirmation();
    navigation_->GoBack().Forget();
}

BackCatcher* BackButtonService::OpenCatcher() const
{
    if (BackCatcher* lifted = CatcherIn(host_->Root().LayerItem(Layer::HigherModals)))
        return lifted;
    // With a modal open only its view is searched, not the screens beneath; a modal without a view
    // gives null.
    const ViewControllerPtr modal = navigation_->CurrentModalController();
    return CatcherIn(modal ? modal->GetView() : host_->Root().LayerItem(Layer::Screens));
}

}  // namespace Norvane::UI::Navigation

#include "moc_BackButtonService.cpp"
