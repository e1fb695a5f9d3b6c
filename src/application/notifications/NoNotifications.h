#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/notifications/IPushRegistration.h"
#include "domain/notifications/ITooltipNotificationService.h"

namespace Norvane::Application::Notifications {

/// The inbox stays empty, and nothing points to anything.
class NoNotifications : public Domain::Notifications::INotificationsRepository,
                        public Domain::Notifications::ITooltipNotificationService {
public:
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Observable<int> UnreadNotificationsCount() override { return none_; }
    Base::Observable<Domain::GameSetup::Player::SimpleProfile> FriendRequestAccepted() const override { return {}; }
    void AddNotification(const Domain::Notifications::TooltipNotificationType&) override {}
    void ConsumeNotification(const Domain::Notifications::TooltipNotificationType&, bool) override {}
    void ClearNotifications() override {}

private:
    Base::BehaviorSubject<int> none_{0};
};

/// The device may not show notifications.
class NoPush : public Domain::Notifications::IPushNotificationService,
               public Domain::Notifications::ICloudMessagingRepository,
               public Domain::Notifications::IPushNotificationRepository {
public:
    bool IsPermissionGranted() const override { return false; }
    bool IsNotificationScheduled(int) const override { return false; }
    void ScheduleNotification(const Domain::Notifications::PushNotification&) override {}
    void CancelNotification(int) override {}
    void CancelAllDisplayedNotifications() override {}
    void CancelAllNotification() override {}
    std::optional<Domain::DeepLink::DeepLink> GetNotificationDeeplink() override { return {}; }
    Base::Task<QString> GetDeviceToken() override { return Base::CompletedTask(QString()); }
    Base::Task<> RegisterDeviceToken(QString) override { return Base::CompletedTask(); }
};

}  // namespace Norvane::Application::Notifications
