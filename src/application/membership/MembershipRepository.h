/*
 * Declares the one holder of the player's membership, seen through two interfaces: one for the
 * membership itself, one for the way it is paid. Values come in through SetMembership, from
 * outside or from the two requests, and go out through GetMembership.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "domain/membership/IMembershipPayment.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/socketservice/ISocketService.h"

#include <optional>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Membership {

/// Holds what the player's own data say of his membership, and what the server tells of it when asked.
class MembershipRepository : public Domain::Membership::IMembershipRepository,
                             public Domain::Membership::IMembershipPayment,
                             public Base::Owner {
public:
    MembershipRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                         std::shared_ptr<Domain::SocketService::ISocketService> socketService,
                         std::shared_ptr<Base::Clock> clock);

    Base::Observable<Domain::Membership::Membership> GetMembership() const override
    {
        // The filter must stand before the Select, which dereferences the optional. Subscribers
        // therefore get nothing, rather than an empty membership, until the first value is set.
        return membership_.AsObservable().WhereNonNull().Select([](const auto& membership) { return *membership; });
    }
    Base::Task<Domain::Membership::Membership> RequestMembership() override;
    Base::Task<bool> RenewsByItself() override;
    // Not part of either interface, so a caller needs this class itself to put in a membership
    // that came by another way.
    void SetMembership(const Domain::Membership::Membership& membership) { membership_ = membership; }

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::SocketService::ISocketService> socketService_;
    std::shared_ptr<Base::Clock> clock_;
    // Empty until the first SetMembership; nothing here sets it back to empty.
    Base::ReactiveProperty<std::optional<Domain::Membership::Membership>> membership_;
};

}  // namespace Norvane::Application::Membership
