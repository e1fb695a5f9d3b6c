/*
 * Stands in for the notification services where there is nothing to deliver. Methods that act do
 * nothing, tasks are complete when they are returned, and queries give fixed answers, so callers
 * run their usual course without a special case. The one member held is a count that stays at
 * zero.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/notifications/IPushRegistration.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/permissions/INotificationPermission.h"

namespace Norvane::Application::Notifications {

/// The inbox stays empty, and nothing points to anything.
class NoNotifications : public Domain::Notifications::INotificationsRepository,
                        public Domain::Notifications::ITooltipNotificationService {
public:
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    // Gives a subscriber 0 at once, so a display that waits for a first count is not left waiting.
    Base::Observable<int> UnreadNotificationsCount() override { return none_; }
    // A default observable, as no friend request is ever reported from here.
    Base::Observable<Domain::GameSetup::Player::SimpleProfile> FriendRequestAccepted() const override { return {}; }
    void AddNotification(const Domain::Notifications::TooltipNotificationType&) override {}
    void ConsumeNotification(const Domain::Notifications::TooltipNotificationType&, bool) override {}
    void ClearNotifications() override {}

private:
    // Nothing in the class writes to it, so 0 remains its only value.
    Base::BehaviorSubject<int> none_{0};
};

/// This device shows no notifications, so there is nothing to ask the player for.
class NoPush : public Domain::Notifications::IPushNotificationService,
               public Domain::Notifications::ICloudMessagingRepository,
               public Domain::Notifications::IPushNotificationRepository,
               public Domain::Permissions::INotificationPermission {
public:
    // Has to agree with Status() below: both say that permission is there, so callers that ask
    // only when it is missing do not ask.
    bool IsPermissionGranted() const override { return true; }
    void OpenNotificationSettings() override {}
    // False for every id, in keeping with ScheduleNotification, which drops what it is given.
    bool IsNotificationScheduled(int) const override { return false; }
    void ScheduleNotification(const Domain::Notifications::PushNotification&) override {}
    void CancelNotification(int) override {}
    void CancelAllDisplayedNotifications() override {}
    void CancelAllNotification() override {}
    std::optional<Domain::DeepLink::DeepLink> GetNotificationDeeplink() override { return {}; }
    Domain::Permissions::PermissionStatus Status() const override
    {
        return Domain::Permissions::PermissionStatus::Allowed;
    }
    void Request() override {}
    // Follows Status(), so a caller of Request() finds the answer already given and has no pending
    // state to wait for.
    Domain::Permissions::PermissionStatus RequestStatus() const override { return Status(); }
    // The token is a null string, which callers have to tell from a real one; RegisterDeviceToken
    // below would discard it anyway.
    Base::Task<QString> GetDeviceToken() override { return Base::CompletedTask(QString()); }
    Base::Task<> RegisterDeviceToken(QString) override { return Base::CompletedTask(); }
};

}  // namespace Norvane::Application::Notifications
