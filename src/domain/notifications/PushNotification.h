#pragma once

#include <QString>

#include <optional>

namespace Norvane::Domain::Notifications {

/// The kinds of reminders that the game itself lets the device show.
enum class PushNotificationType {
    SocialBonus,
    VideoBonus,
    Tournament,
    VipExpire,
    Challenges,
    Cashback,
    StampCard,
    InactivityDay
};

/// The ids of reminders. A new one takes the place of the last one with its id.
namespace PushNotificationId {
inline constexpr int socialBonus = 2;
inline constexpr int videoBonus = 3;
inline constexpr int vipExpiresInFiveDays = 4;
inline constexpr int vipExpiresInOneDay = 5;
inline constexpr int challenges = 6;
inline constexpr int cashback = 7;
inline constexpr int stampCard = 8;
inline constexpr int inactivity = 9999;  ///< and the number of days
}  // namespace PushNotificationId

/// A reminder. What is left out follows from its type.
struct PushNotification {
    PushNotificationType type;
    int seconds = 0;  ///< from now on
    std::optional<int> id = {};
    QString payload = {};
    QString argument = {};
    QString title = {};
    QString body = {};
};

}  // namespace Norvane::Domain::Notifications
