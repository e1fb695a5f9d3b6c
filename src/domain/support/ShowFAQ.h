/*
 * Declares the two commands that lead to the desk's answers: one goes by the notification
 * permission and sends the player's data along, the other shows a fixed section and reports it to
 * analytics. Both work through the same kind of desk service, which must have been initialised
 * before anything appears.
 */
#pragma once

#include "domain/support/FAQCommands.h"

#include <QVariantMap>

namespace Norvane::Domain::Analytics {
// Declared only: the members are shared pointers, so the full types are needed in the source file
// and not by those who include this header.
class IFirebaseAnalyticsRepository;
}
namespace Norvane::Domain::Membership {
class IMembershipRepository;
}
namespace Norvane::Domain::Notifications {
class DeviceRegistration;
class IPushNotificationService;
}  // namespace Norvane::Domain::Notifications
namespace Norvane::Domain::Permissions {
class PermissionService;
}
namespace Norvane::Domain::PersistentData {
class PurchasesPersistentRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::Domain::Support {

class HelpshiftService;

/// Opens the desk with what it should know of the player, once it knows where its notifications reach him.
class ShowFAQ : public ShowFAQUseCase, public Base::Owner {
public:
    ShowFAQ(std::shared_ptr<HelpshiftService> desk, std::shared_ptr<Users::ICurrentUserDataRepository> user,
            std::shared_ptr<Membership::IMembershipRepository> membership, std::shared_ptr<Utils::VipUtil> vipUtil,
            std::shared_ptr<PersistentData::PurchasesPersistentRepository> purchases,
            std::shared_ptr<Notifications::IPushNotificationService> notifications,
            std::shared_ptr<Notifications::DeviceRegistration> registration,
            std::shared_ptr<Permissions::PermissionService> permission);

    Base::Task<> Execute(ShowFAQCommand command) override;

private:
    // Reads the latest known values without waiting, so the result can differ from one opening to
    // the next.
    QVariantMap GetCustomDataDictionary() const;
    // Collects the data afresh each time; called once the question of permission is settled.
    void Open() const;
    // Runs on after Execute has ended, so its failures do not reach the sender of the command.
    Base::Task<> OpenWhenAnswered();

    // The class and not IHelpshiftService, which has no way to show the answers.
    std::shared_ptr<HelpshiftService> desk_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Membership::IMembershipRepository> membership_;
    std::shared_ptr<Utils::VipUtil> vipUtil_;
    std::shared_ptr<PersistentData::PurchasesPersistentRepository> purchases_;
    // Tells whether the permission is there and opens the settings; asking for it goes through
    // permission_.
    std::shared_ptr<Notifications::IPushNotificationService> notifications_;
    std::shared_ptr<Notifications::DeviceRegistration> registration_;
    std::shared_ptr<Permissions::PermissionService> permission_;
};

// Needs no permission and sends nothing about the player.
class ShowWhatsNewFAQ : public ShowWhatsNewFAQUseCase {
public:
    ShowWhatsNewFAQ(std::shared_ptr<HelpshiftService> desk,
                    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase)
        : desk_(std::move(desk)), firebase_(std::move(firebase))
    {
    }
    Base::Task<> Execute(ShowWhatsNewFAQCommand command) override;

private:
    std::shared_ptr<HelpshiftService> desk_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase_;
};

}  // namespace Norvane::Domain::Support
