#pragma once

#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Navigation {

/// On the reward of a tutorial "back" is its button: the way home, once all is counted.
class LeaveTutorialSummaryInterceptor : public GoBackInterceptor {
public:
    explicit LeaveTutorialSummaryInterceptor(std::shared_ptr<NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<InterceptorResult> Execute() override;
    void Cancel() override {}

private:
    std::shared_ptr<NavigationService> navigation_;
};

}  // namespace Norvane::UI::Navigation
