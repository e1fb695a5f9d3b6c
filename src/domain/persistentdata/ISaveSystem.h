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

    /// The same for whoever need not wait for the disk. Files are written in the order of these calls, and before any
    /// other call on them; what goes wrong is logged.
    virtual void SaveLater(const Base::JsonValue& data, const QString& fileName) { SaveToPDP(data, fileName); }

    /// False when there is no such file, or when it is damaged: no JSON, or nothing that the reader can read. A damaged
    /// file is logged and kept under another name. A file that cannot be opened is a FileException, and so is one that
    /// the reader cannot read for another file's sake.
    virtual bool LoadFromPDP(const QString& fileName, const Reader& read) = 0;

    /// Deletes the file, and what was kept of a damaged one. False when there is none or it cannot be deleted.
    virtual bool DeletePDP(const QString& fileName) = 0;
};

}  // namespace Norvane::Domain::PersistentData
