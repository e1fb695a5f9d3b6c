#pragma once

#include "base/reactive/Subject.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::Domain::Bonuses {
class IStampCardRepository;
}
namespace Norvane::Domain::Membership {
class IMembershipPayment;
class IMembershipRepository;
}  // namespace Norvane::Domain::Membership
namespace Norvane::Domain::PersistentData {
class NotificationsPersistentRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Notifications {

enum class ClientNotificationType { XpBoosterExpire, StampCardExpire, VipExpire };

/// Watches what the player owns for a time. Until he has seen its warning, it is told again every minute.
class EndingSoon : public Base::Owner {
public:
    EndingSoon(std::shared_ptr<Users::ICurrentUserDataRepository> user,
               std::shared_ptr<Membership::IMembershipRepository> memberships,
               std::shared_ptr<Membership::IMembershipPayment> payment,
               std::shared_ptr<Bonuses::IStampCardRepository> stampCards,
               std::shared_ptr<PersistentData::NotificationsPersistentRepository> seen,
               std::shared_ptr<Utils::TimeService> time);

    Base::Observable<ClientNotificationType> OnWarning() const { return onWarning_; }
    /// It may have ended, or been bought anew, since the warning.
    bool IsStillSo(ClientNotificationType type) const;
    void SetSeen(ClientNotificationType type);
    Utils::VipTimeSpanDeconstruct VipTimeLeft() const;

private:
    void Look();
    /// Unless it renews itself.
    Base::Task<> WarnOfVip();
    /// Nothing while that is not known yet.
    std::optional<std::chrono::seconds> TimeLeft(ClientNotificationType type) const;
    /// 0 for what the player has not got, and for what does not end.
    std::optional<qint64> EndOf(ClientNotificationType type) const;
    bool IsSeen(ClientNotificationType type) const;
    void SetSeen(ClientNotificationType type, bool isSeen);

    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Membership::IMembershipRepository> memberships_;
    std::shared_ptr<Membership::IMembershipPayment> payment_;
    std::shared_ptr<Bonuses::IStampCardRepository> stampCards_;
    std::shared_ptr<PersistentData::NotificationsPersistentRepository> seen_;
    std::shared_ptr<Utils::TimeService> time_;
    bool isBoosterSeen_ = true;            ///< one that is about to end when the game starts is no news
    std::optional<qint64> certainVipEnd_;  ///< the server has been asked about it
    Base::Subject<ClientNotificationType> onWarning_;
};

}  // namespace Norvane::Domain::Notifications
