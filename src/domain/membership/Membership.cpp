/*
 * Decides from the JSON in a membership's custom part whether a subscription renews it. The
 * private records mirror just the piece that matters, the subscription and its state, and
 * RenewsByItself parses into them and tests the state. A Base::Exception from reading is logged
 * and answered with false.
 */
#include "domain/membership/Membership.h"

#include "base/json/Serialization.h"

namespace Norvane::Domain::Membership {

namespace {

enum class SubscriptionState { Pending, Trial, Active, Paused, OnHold, Canceled, Expired, Revoked, Deferred };
NORVANE_ENUM(SubscriptionState, {SubscriptionState::Pending, "Pending", "pending"},
             {SubscriptionState::Trial, "Trial", "trial"}, {SubscriptionState::Active, "Active", "active"},
             {SubscriptionState::Paused, "Paused", "paused"}, {SubscriptionState::OnHold, "OnHold", "onHold"},
             {SubscriptionState::Canceled, "Canceled", "canceled"}, {SubscriptionState::Expired, "Expired", "expired"},
             {SubscriptionState::Revoked, "Revoked", "revoked"}, {SubscriptionState::Deferred, "Deferred", "deferred"})

struct Subscription {
    SubscriptionState state = SubscriptionState::Pending;
    NORVANE_RECORD(Subscription, state)
};

struct Custom {
    std::optional<Subscription> subscription;
    NORVANE_RECORD(Custom, subscription)
};

}  // namespace

bool RenewsByItself(const Membership& membership)
{
    try {
        const auto subscription = Base::FromJson<Custom>(membership.custom).subscription;
        // The test works by exclusion: Trial or Active gives true, OnHold or Canceled gives false,
        // and so does a missing subscription. A state added to the enum counts as renewing unless
        // it is named here.
        return subscription && subscription->state != SubscriptionState::OnHold &&
               subscription->state != SubscriptionState::Canceled;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("how the membership is paid cannot be read: ") + error.Message());
        return false;
    }
}

}  // namespace Norvane::Domain::Membership
