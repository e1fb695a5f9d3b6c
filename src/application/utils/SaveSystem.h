#pragma once

#include "base/injection/Scope.h"
#include "domain/persistentdata/ISaveSystem.h"

#include <QMutex>
#include <QThreadPool>

#include <set>

namespace Norvane::Application::Utils {

/// A thread of its own writes what is saved later. Whatever still waits is written before the game ends.
class SaveSystem : public Domain::PersistentData::ISaveSystem, public Base::IDisposable {
public:
    explicit SaveSystem(QString dataFolder);
    ~SaveSystem() override;

    bool SaveToPDP(const Base::JsonValue& data, const QString& fileName) override;
    void SaveLater(const Base::JsonValue& data, const QString& fileName) override;
    bool LoadFromPDP(const QString& fileName, const Reader& read) override;
    bool DeletePDP(const QString& fileName) override;

    /// Waits until all that was saved is on the disk.
    void Flush();
    /// With the application, whoever still holds this.
    void Dispose() override { Flush(); }

    // The same with a full path.
    static bool Save(const Base::JsonValue& data, const QString& pathFileName);
    static bool Load(const QString& pathFileName, const Reader& read);
    static bool Delete(const QString& pathFileName);

private:
    void WriteUnlessClosed(const QByteArray& text, const QString& pathFileName);
    bool IsWaiting(const QString& pathFileName);

    QString dataFolder_;
    QThreadPool writer_;
    QMutex mutex_;                    ///< for what follows
    std::multiset<QString> waiting_;  ///< files that are still to be written
    std::set<QString> closed_;        ///< files that cannot be created, until they are loaded again
};

}  // namespace Norvane::Application::Utils
