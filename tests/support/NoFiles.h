/*
 * Reports each save as done but keeps nothing, so a later load returns false without calling its
 * reader.
 */
#pragma once

#include "domain/persistentdata/ISaveSystem.h"

namespace Norvane::Tests {

/// Remembers nothing.
struct NoFiles : Domain::PersistentData::ISaveSystem {
    bool SaveToPDP(const Base::JsonValue&, const QString&) override { return true; }
    bool LoadFromPDP(const QString&, const Reader&) override { return false; }
    bool DeletePDP(const QString&) override { return false; }
};

}  // namespace Norvane::Tests
