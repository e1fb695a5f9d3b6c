#pragma once

#include "domain/ads/IAdsDebugMenu.h"

namespace Norvane::Infrastructure::Ads {

/// The house's own films need no debugger.
class NoAdsDebugMenu : public Domain::Ads::IAdsDebugMenu {
public:
    bool IsAvailable() const override { return false; }
    void ShowDebugMenu() override {}
};

}  // namespace Norvane::Infrastructure::Ads
