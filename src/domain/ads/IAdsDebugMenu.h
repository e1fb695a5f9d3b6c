#pragma once

namespace Norvane::Domain::Ads {

/// The screen that some services of advertisements have for developers.
class IAdsDebugMenu {
public:
    virtual ~IAdsDebugMenu() = default;
    virtual bool IsAvailable() const = 0;
    virtual void ShowDebugMenu() = 0;
};

}  // namespace Norvane::Domain::Ads
