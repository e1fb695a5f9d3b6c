#pragma once

#include "base/exceptions/Exception.h"
#include "domain/persistentdata/IPersistentData.h"

#include <memory>

namespace Norvane::Domain::PersistentData {

class ISaveSystem;

/// A local store: one record, kept in one JSON file. It reads the file when it is created and writes it whole whenever
/// one of the record's auto-saved values changes.
///
/// A file that cannot be opened is left alone: the store says so once, and goes on in memory until the next Load.
///
/// The members are defined in PersistentRepository.cpp, which lists every record.
template <class Record>
class PersistentRepository {
public:
    PersistentRepository(const PersistentRepository&) = delete;
    PersistentRepository& operator=(const PersistentRepository&) = delete;

    /// The current record. Load and Clear put another in its place and end the subscriptions to the old one.
    Record& Data() const { return *data_; }

    QString FileName() const;
    /// Whose file it is: "device", or the player's id. Null while there is nobody whose file it could be; then the
    /// record holds defaults and nothing is saved.
    const QString& FilePathPrefix() const { return filePathPrefix_; }
    QString FilePath() const;

    void Load();
    void Save();
    /// Deletes the file and returns to the defaults. They do not save themselves until the next Load.
    void Clear();

protected:
    PersistentRepository(std::shared_ptr<ISaveSystem> saveSystem, QString filePathPrefix);
    ~PersistentRepository() = default;

    void Open(QString filePathPrefix);

private:
    void Replace(std::shared_ptr<Record> data);
    void GoOnWithoutFile(const Base::ApplicationException& error);

    std::shared_ptr<ISaveSystem> saveSystem_;
    QString filePathPrefix_;
    std::shared_ptr<Record> data_;
    bool isClosed_ = false;
};

}  // namespace Norvane::Domain::PersistentData
