#pragma once

#include "base/task/Task.h"
#include "domain/store/StoreTabs.h"

#include <optional>

namespace Norvane::Domain::Main {

/// Moves between the lobby's screens and popups. Each move ends when the player is there.
class IMetagameNavigator {
public:
    virtual ~IMetagameNavigator() = default;
    /// Opens the store on a tab, and scrolls to a category when one is named.
    virtual Base::Task<> GoToStore(Store::StoreTabs tab, std::optional<Store::EStoreCategory> category) = 0;
    virtual Base::Task<> GoToVipPopup(bool isBoughtInStore) = 0;
};

}  // namespace Norvane::Domain::Main
