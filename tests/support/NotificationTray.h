/*
 * Keeps a device's notifications in two plain lists that a test can read: those scheduled and
 * those tapped but not yet collected. Scheduling and cancelling change the first; Tap fills the
 * second and signals, and TakeTapped empties it.
 */
#pragma once

#include "base/reactive/Subject.h"
#include "domain/notifications/IDeviceNotifications.h"

#include <algorithm>

namespace Norvane::UI {

/// The notifications of a device that is not there. Nobody's desktop sees them.
struct NotificationTray : Domain::Notifications::IDeviceNotifications {
    using Notification = Domain::Notifications::DeviceNotification;

    void CreateChannel(const Domain::Notifications::NotificationChannel&) override {}
    void Schedule(const Notification& notification) override
    {
        // Dropping the old one first keeps each id in the list at most once: scheduling id 5 twice
        // leaves only the later notification, now at the end.
        Cancel(notification.id);
        all.push_back(notification);
    }
    bool IsScheduled(int id) const override
    {
        return std::any_of(all.begin(), all.end(), [id](const Notification& one) { return one.id == id; });
    }
    void Cancel(int id) override
    {
        std::erase_if(all, [id](const Notification& one) { return one.id == id; });
    }
    void CancelAllDisplayed() override {}
    void CancelAll() override { all.clear(); }
    void OpenSettings() override {}
    // Hands over the taps and leaves the list empty, so a second call without a new tap returns
    // none.
    std::vector<Notification> TakeTapped() override { return std::exchange(tapped, {}); }
    Base::Observable<Base::Unit> OnTapped() const override { return onTapped; }

    // Null if the id is not scheduled. The pointer leads into the vector, so do not keep it across
    // Schedule or a cancel.
    const Notification* Find(int id) const
    {
        const auto found = std::find_if(all.begin(), all.end(), [id](const Notification& one) { return one.id == id; });
        return found == all.end() ? nullptr : &*found;
    }
    void Tap(const Notification& notification)
    {
        // Stored before the signal, so a listener that calls TakeTapped at once finds the tap.
        tapped.push_back(notification);
        onTapped.OnNext();
    }

    std::vector<Notification> all;
    std::vector<Notification> tapped;
    Base::Subject<> onTapped;
};

}  // namespace Norvane::UI
