/*
 * Asks the player once about push notifications and acts on his answer. Make decides whether to
 * ask and hands Enable to the popup as its callback; Enable runs the use case and, on a refusal,
 * opens a second popup that leads to the device's settings.
 */
#include "screens/bonuses/RemindersOffer.h"

namespace Norvane::UI::Bonuses {

using namespace Domain::Services::NotificationService;

RemindersOffer::RemindersOffer(
    std::shared_ptr<Domain::Notifications::IPushNotificationService> push,
    std::shared_ptr<Domain::Notifications::EnablePushNotificationsUseCase> enable,
    std::shared_ptr<Domain::PersistentData::BonusesPermissionPopUpPersistentRepository> asked,
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications)
    : push_(std::move(push)),
      enable_(std::move(enable)),
      asked_(std::move(asked)),
      notifications_(std::move(notifications))
{
}

void RemindersOffer::Make()
{
    auto& wasAsked = asked_->Data().BonusesPushNotficationPermissionRequested;
    if (push_->IsPermissionGranted() || wasAsked.Value())
        return;
    notifications_->ShowConfirmation({ConfirmationType::BonusRequestPushNotificationPermission,
                                      [this] { return Enable(); },
                                      {},
                                      PopupButtonTypes::Red,
                                      PopupButtonTypes::Green});
    // Set as soon as the popup has been requested, whatever the player answers, so turning it down
    // also counts as asked.
    wasAsked = true;
}

Base::Task<> RemindersOffer::Enable()
{
    bool isRefused = false;
    try {
        co_await enable_->Execute();
    } catch (const Domain::Notifications::PermissionNotGrantedException&) {
        // Only a refused permission is dealt with here; other exceptions leave through the task.
        isRefused = true;
    }
    if (isRefused)
        notifications_->ShowConfirmation({ConfirmationType::PushNotificationPermissionDenied,
                                          [push = push_] {
                                              // push is captured by value, so the callback does
                                              // not depend on this object.
                                              push->OpenNotificationSettings();
                                              return Base::CompletedTask();
                                          },
                                          {},
                                          PopupButtonTypes::Red,
                                          PopupButtonTypes::Green});
}

}  // namespace Norvane::UI::Bonuses
