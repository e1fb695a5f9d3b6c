#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/membership/IMembershipRepository.h"

#include <optional>

namespace Norvane::Application::Membership {

/// Holds what the player's own data say of his membership.
class MembershipRepository : public Domain::Membership::IMembershipRepository {
public:
    Base::Observable<Domain::Membership::Membership> GetMembership() const override
    {
        return membership_.AsObservable().WhereNonNull().Select([](const auto& membership) { return *membership; });
    }
    void SetMembership(const Domain::Membership::Membership& membership) { membership_ = membership; }

private:
    Base::ReactiveProperty<std::optional<Domain::Membership::Membership>> membership_;
};

}  // namespace Norvane::Application::Membership
