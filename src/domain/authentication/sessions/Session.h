#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Authentication::Sessions {

/// The sign-in on this device.
struct Session {
    struct SessionToken {
        QString value;
        bool operator==(const SessionToken&) const = default;
        NORVANE_RECORD(SessionToken, value)
    };

    SessionToken token;
    QString userId;  ///< often null: the token alone says who it is
    bool operator==(const Session&) const = default;
    NORVANE_RECORD(Session, token, userId)
};

}  // namespace Norvane::Domain::Authentication::Sessions
