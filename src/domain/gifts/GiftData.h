#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Gifts {

/// Tells the table that a player has given another one something.
struct GiftData {
    QString giftId;
    QString giftURL;
    QString id;
    QString receiverId;
    QString senderId;
    double timeout = 0;
    NORVANE_RECORD(GiftData, giftId, giftURL, id, receiverId, senderId, timeout)
};

}  // namespace Norvane::Domain::Gifts
