#pragma once

#include "base/reactive/Observable.h"
#include "base/task/Task.h"

#include <QString>

#include <memory>

namespace Norvane::Domain::Services::Overlay {

/// Something that the game puts before the player by itself, and that ends.
class IOverlayAction {
public:
    virtual ~IOverlayAction() = default;
    /// Completes when it has ended; at once for one that has already.
    virtual Base::Observable<Base::Unit> OnAfterHide() const = 0;
    virtual Base::Task<> Show() = 0;
    virtual void Hide() = 0;
    /// The modal that it opens, and with which it ends; null for one that ends by itself.
    virtual QString Modal() const = 0;
};

/// Lets what the game wants to show by itself take turns, and keeps it out of the player's matches.
class IOverlayManagerService {
public:
    virtual ~IOverlayManagerService() = default;

    /// In a match the action is dropped: it ends without having been shown.
    virtual void AddAction(std::shared_ptr<IOverlayAction> action) = 0;
    /// Forgets all actions. The one on the screen stays there.
    virtual void ClearQueue() = 0;
    virtual void StartQueue() = 0;
    /// Ends the action on the screen, if there is one.
    virtual void ClearCurrentAction() = 0;
};

}  // namespace Norvane::Domain::Services::Overlay
