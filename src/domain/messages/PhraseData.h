#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Messages {

/// What travels with a phrase: "vip" or "non_vip", twice.
struct PhraseData {
    QString key;
    QString vip;
    NORVANE_RECORD(PhraseData, key, vip)
};

}  // namespace Norvane::Domain::Messages
