#pragma once

#include "base/reactive/Observable.h"

#include <QString>

namespace Norvane::Domain::Notifications {

/// Something new that a bubble in the lobby points to. The weightiest is shown first.
struct TooltipNotificationType {
    QString id;
    int weight = 0;
    bool operator==(const TooltipNotificationType&) const = default;

    static TooltipNotificationType TOURNAMENT_REWARD() { return {QStringLiteral("tournamentReward"), 100}; }
    static TooltipNotificationType ACTIVE_TOURNAMENT(const QString& id)
    {
        return {QStringLiteral("activeTournament-") + id, 90};
    }
    static TooltipNotificationType MISSION_REWARD() { return {QStringLiteral("missionReward"), 80}; }
    static TooltipNotificationType NEW_MESSAGE() { return {QStringLiteral("newMessage"), 60}; }
    static TooltipNotificationType NEW_NOTIFICATION() { return {QStringLiteral("newNotification"), 50}; }
    static TooltipNotificationType NEW_MISSION() { return {QStringLiteral("newMission"), 20}; }
    static TooltipNotificationType CASHBACK() { return {QStringLiteral("cashback"), 10}; }
};

class ITooltipNotificationService {
public:
    virtual ~ITooltipNotificationService() = default;
    /// What the lobby points to now, or nothing.
    virtual Base::Observable<std::optional<TooltipNotificationType>> GetNotificationObservable() const = 0;
    /// One that was consumed for good is ignored.
    virtual void AddNotification(const TooltipNotificationType& type) = 0;
    /// It has been seen, or is no longer so. With `persist` it never comes again.
    virtual void ConsumeNotification(const TooltipNotificationType& type, bool persist) = 0;
    virtual void ClearNotifications() = 0;
};

}  // namespace Norvane::Domain::Notifications
