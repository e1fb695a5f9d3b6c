/*
 * Asks the server for the player's membership and publishes each answer through SetMembership.
 * RequestMembership is for the time just after a purchase and waits before it asks; RenewsByItself
 * asks at once and also judges from the payment record whether the subscription goes on. Both post
 * to the same end point and read the same profile.
 */
#include "application/membership/MembershipRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "domain/socketservice/Connected.h"

namespace Norvane::Application::Membership {

namespace {

/// What was bought outside takes a moment to reach the server.
constexpr Base::Milliseconds untilRequest{2500};

const auto endPoint = QStringLiteral("/users/profile/memberships");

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

struct Payment {
    std::optional<Subscription> subscription;
    NORVANE_RECORD(Payment, subscription)
};

// False when there is no subscription, or when it is on hold or cancelled. A record that cannot be
// read also gives false, with a warning in the log, so it does not make RenewsByItself fail.
bool RunsOn(const Base::JsonValue& payment)
{
    try {
        const auto subscription = Base::FromJson<Payment>(payment).subscription;
        return subscription && subscription->state != SubscriptionState::OnHold &&
               subscription->state != SubscriptionState::Canceled;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("how the membership is paid cannot be read: ") + error.Message());
        return false;
    }
}

// The payment stays raw JSON here, so its odd forms are met in RunsOn and do not spoil the reading
// of the membership itself.
struct OwnMembership : Domain::Membership::Membership {
    Base::JsonValue custom;  ///< a Payment
    NORVANE_RECORD_OF(Domain::Membership::Membership, OwnMembership, custom)
};

struct MembershipOfProfile {
    OwnMembership vip;
    NORVANE_RECORD(MembershipOfProfile, vip)
};

}  // namespace

MembershipRepository::MembershipRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                           std::shared_ptr<Domain::SocketService::ISocketService> socketService,
                                           std::shared_ptr<Base::Clock> clock)
    : repository_(std::move(repository)), socketService_(std::move(socketService)), clock_(std::move(clock))
{
}

Base::Task<Domain::Membership::Membership> MembershipRepository::RequestMembership()
{
    // The pause comes first and the wait for the socket second, so the request goes out no sooner
    // than 2.5 s after the call, and later if the connection takes longer.
    co_await clock_->Delay(untilRequest);
    co_await Domain::SocketService::Connected(socketService_);
    const auto profile = co_await repository_->Post<MembershipOfProfile>(endPoint);
    // Only the Membership part is copied; custom stays behind in the local profile and does not
    // reach the observers.
    SetMembership(profile.vip);
    co_return profile.vip;
}

Base::Task<bool> MembershipRepository::RenewsByItself()
{
    const auto profile = co_await repository_->Post<MembershipOfProfile>(endPoint);
    // Published before the payment is looked at, so observers get the new membership even if the
    // payment cannot be read.
    SetMembership(profile.vip);
    co_return RunsOn(profile.vip.custom);
}

}  // namespace Norvane::Application::Membership
