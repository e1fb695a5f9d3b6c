#pragma once

#include "domain/notifications/EnablePushNotificationsUseCase.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/persistentdata/BonusesPermissionPopUpPersistentRepository.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::UI::Bonuses {

/// Offers to remind the player of his free coins.
class RemindersOffer : public Base::Owner {
public:
    RemindersOffer(std::shared_ptr<Domain::Notifications::IPushNotificationService> push,
                   std::shared_ptr<Domain::Notifications::EnablePushNotificationsUseCase> enable,
                   std::shared_ptr<Domain::PersistentData::BonusesPermissionPopUpPersistentRepository> asked,
                   std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications);

    /// Once for each player, and not when the device reminds him already.
    void Make();
    /// Asks the device for its permission; when the player refuses, he is shown where he can change his mind.
    Base::Task<> Enable();

private:
    std::shared_ptr<Domain::Notifications::IPushNotificationService> push_;
    std::shared_ptr<Domain::Notifications::EnablePushNotificationsUseCase> enable_;
    std::shared_ptr<Domain::PersistentData::BonusesPermissionPopUpPersistentRepository> asked_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
};

}  // namespace Norvane::UI::Bonuses
