#include "ui/navigation/BackButtonService.h"

#include "ui/widgets/lifted/Lifted.h"

#include <QKeyEvent>
#include <QQuickWindow>

namespace Norvane::UI::Navigation {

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
    if (!key->isAutoRepeat())
        OnBackButtonClicked();
    return true;
}

void BackButtonService::OnBackButtonClicked()
{
    if (loader_->IsShown())
        return;
    const QQuickWindow* window = host_->Root().window();
    if (QQuickItem* focused = window ? window->activeFocusItem() : nullptr) {
        focused->setFocus(false);
        if (focused->flags() & QQuickItem::ItemAcceptsInputMethod)
            return;  // a phone only puts its keyboard away
    }
    tooltips_->Hide();
    if (Widgets::Lifted::GoBack(*host_))
        return;
    if (!navigation_->HasInterceptor())
        notifications_->HideConfirmation();
    navigation_->GoBack().Forget();
}

}  // namespace Norvane::UI::Navigation

#include "moc_BackButtonService.cpp"
