/*
 * Declares a listener that works from its construction on and has no other public method of its
 * own: the subscription made there calls Ask.
 */
#pragma once

#include "base/task/Owner.h"

#include <memory>

namespace Norvane::Domain::Analytics {
class IConsentManagerService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Engagement {

/// Lets the consent platform ask the player once he stands in the lobby.
class ConsentQuestion : public Base::Owner {
public:
    ConsentQuestion(std::shared_ptr<Domain::Analytics::IConsentManagerService> consent,
                    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                    std::shared_ptr<Navigation::NavigationService> navigation);

private:
    // May be called repeatedly; after the first start it has no further effect.
    void Ask();

    std::shared_ptr<Domain::Analytics::IConsentManagerService> consent_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    // Kept in memory only, so a new object starts out as not having asked.
    bool isAsked_ = false;
};

}  // namespace Norvane::UI::Engagement
