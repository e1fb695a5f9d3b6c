#pragma once

#include "domain/persistentdata/ISaveSystem.h"

namespace Norvane::Application::Utils {

class SaveSystem : public Domain::PersistentData::ISaveSystem {
public:
    explicit SaveSystem(QString dataFolder) : dataFolder_(std::move(dataFolder)) {}

    bool SaveToPDP(const Base::JsonValue& data, const QString& fileName) override;
    bool LoadFromPDP(const QString& fileName, const Reader& read) override;
    bool DeletePDP(const QString& fileName) override;

    // The same with a full path.
    static bool Save(const Base::JsonValue& data, const QString& pathFileName);
    static bool Load(const QString& pathFileName, const Reader& read);
    static bool Delete(const QString& pathFileName);

private:
    QString dataFolder_;
};

}  // namespace Norvane::Application::Utils
