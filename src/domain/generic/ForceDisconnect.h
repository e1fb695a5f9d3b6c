#pragma once

#include "base/json/Json.h"
#include "base/json/Record.h"

namespace Norvane::Domain::Generic {

/// With this the server cuts a player off.
struct ForceDisconnect {
    QString reason;
    Base::JsonValue data;
    NORVANE_RECORD(ForceDisconnect, reason, data)
};

struct ClientPreviewUrl {
    QString clientPreviewUrl;
    NORVANE_RECORD(ClientPreviewUrl, clientPreviewUrl)
};

}  // namespace Norvane::Domain::Generic
