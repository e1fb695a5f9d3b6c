#pragma once

#include "base/exceptions/ConnectionExceptions.h"
#include "base/json/Json.h"

#include <functional>

namespace Norvane::Domain::PersistentData {

/// A file that cannot be opened or created.
NORVANE_APPLICATION_EXCEPTION(FileException)

/// JSON files in the persistent-data folder. File names begin with "/".
class ISaveSystem {
public:
    using Reader = std::function<void(const Base::JsonValue&)>;

    virtual ~ISaveSystem() = default;

    /// Replaces the file as a whole: whatever goes wrong, the last good one stays. A failed write is logged and gives
    /// false; a file that cannot be created is a FileException.
    virtual bool SaveToPDP(const Base::JsonValue& data, const QString& fileName) = 0;

    /// False when there is no such file, or when it is damaged: no JSON, or nothing that the reader can read. A damaged
    /// file is logged and kept under another name. A file that cannot be opened is a FileException.
    virtual bool LoadFromPDP(const QString& fileName, const Reader& read) = 0;

    /// Deletes the file, and what was kept of a damaged one. False when there is none or it cannot be deleted.
    virtual bool DeletePDP(const QString& fileName) = 0;
};

}  // namespace Norvane::Domain::PersistentData
