#include "application/deviceinfoservice/DeviceInfoService.h"

#include "base/json/Serialization.h"
#include "domain/persistentdata/ISaveSystem.h"

#include <QCryptographicHash>
#include <QMessageAuthenticationCode>
#include <QSysInfo>
#include <QUuid>

namespace Norvane::Application::DeviceInfoService {

namespace {

struct DeviceIdentifier {
    QString value;
    NORVANE_RECORD(DeviceIdentifier, value)
};

QString NewIdentifier()
{
    // The machine's id is confidential: other programs know it too.
    const QByteArray machine = QSysInfo::machineUniqueId();
    if (machine.isEmpty())
        return QUuid::createUuid().toString(QUuid::Id128);
    return QString::fromLatin1(
        QMessageAuthenticationCode::hash("Norvane device", machine, QCryptographicHash::Sha256).toHex().left(32));
}

}  // namespace

QString DeviceInfoService::GetDeviceIdentifier()
{
    if (!identifier_.isEmpty())
        return identifier_;
    const QString fileName = QStringLiteral("/device-Identifier.json");
    saveSystem_->LoadFromPDP(
        fileName, [this](const Base::JsonValue& json) { identifier_ = Base::FromJson<DeviceIdentifier>(json).value; });
    if (identifier_.isEmpty()) {
        identifier_ = NewIdentifier();
        saveSystem_->SaveToPDP(Base::ToJson(DeviceIdentifier{identifier_}), fileName);
    }
    return identifier_;
}

}  // namespace Norvane::Application::DeviceInfoService
