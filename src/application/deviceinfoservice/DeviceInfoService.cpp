#include "application/deviceinfoservice/DeviceInfoService.h"

#include "base/json/Serialization.h"
#include "domain/persistentdata/ISaveSystem.h"
#include "domain/persistentdata/ISecretStore.h"

#include <QUuid>

namespace Norvane::Application::DeviceInfoService {

namespace {

struct DeviceIdentifier {
    QString value;
    NORVANE_RECORD(DeviceIdentifier, value)
};

const QString fileName = QStringLiteral("/device-Identifier.json");

}  // namespace

QString DeviceInfoService::GetDeviceIdentifier()
{
    if (identifier_.isEmpty())
        Load();
    if (identifier_.isEmpty()) {
        identifier_ = QUuid::createUuid().toString(QUuid::Id128);
        Save();
    }
    return identifier_;
}

void DeviceInfoService::Load()
{
    QString stored;
    try {
        saveSystem_->LoadFromPDP(fileName, [&stored](const Base::JsonValue& json) {
            stored = Base::FromJson<DeviceIdentifier>(json).value;
        });
    } catch (const Base::ApplicationException& error) {
        Base::Log::Exception(error);
    }
    if (secrets_->IsProtected(stored)) {
        identifier_ = secrets_->Reveal(stored).value_or(QString());
    } else if (!stored.isEmpty()) {  // from before it was kept like a secret
        identifier_ = stored;
        Save();
    }
}

void DeviceInfoService::Save() const
{
    try {
        saveSystem_->SaveToPDP(Base::ToJson(DeviceIdentifier{secrets_->Protect(identifier_)}), fileName);
    } catch (const Base::ApplicationException& error) {
        Base::Log::Exception(error);
    }
}

}  // namespace Norvane::Application::DeviceInfoService
