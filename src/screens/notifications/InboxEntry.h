#pragma once

#include "base/json/Record.h"

#include <QVariant>

namespace Norvane::UI::Notifications {

/// What the inbox shows of a notification.
struct InboxEntry {
    QString id;
    QString kind;  ///< the notification's type
    QString date;
    QString words;  ///< a key path; without one the sender's name says it
    QVariantList wordsValues;
    QString userId;
    QString username;
    QString avatar;
    int level = 0;
    bool isOnline = false;
    qint64 vipExpireAt = 0;
    bool isLiked = false;
    bool isBusy = false;  ///< an answer is on its way
    bool operator==(const InboxEntry&) const = default;
    NORVANE_RECORD(InboxEntry, id, kind, date, words, wordsValues, userId, username, avatar, level, isOnline,
                   vipExpireAt, isLiked, isBusy)
};

}  // namespace Norvane::UI::Notifications
