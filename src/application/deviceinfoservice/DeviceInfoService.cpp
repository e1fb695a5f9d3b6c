/*
 * Gives the device a random identifier, kept in a file in protected form and held in memory for
 * the run. The first call of GetDeviceIdentifier reads or creates it, and later calls return the
 * one in memory. While isUnkept_ is set, the protected form has not reached the disk, and each
 * KeepIdentifier tries again.
 */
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

QString NewIdentifier() { return QUuid::createUuid().toString(QUuid::Id128); }

}  // namespace

QString DeviceInfoService::GetDeviceIdentifier()
{
    if (!identifier_.isEmpty())
        return identifier_;
    try {
        ReadOrCreate();
    } catch (const Base::ApplicationException& error) {
        Base::Log::Exception(error);
        if (identifier_.isEmpty())
            identifier_ = NewIdentifier();
    }
    return identifier_;
}

void DeviceInfoService::ReadOrCreate()
{
    QString stored;
    saveSystem_->LoadFromPDP(
        fileName, [&stored](const Base::JsonValue& json) { stored = Base::FromJson<DeviceIdentifier>(json).value; });
    const bool isProtected = secrets_->IsProtected(stored);  // it was not always
    identifier_ = isProtected ? secrets_->Reveal(stored).value_or(QString()) : stored;
    if (isProtected && !identifier_.isEmpty())
        return;
    if (identifier_.isEmpty())
        identifier_ = NewIdentifier();
    // Reached with a new identifier and also with one that lay in the file unprotected: both have
    // yet to be written in protected form.
    isUnkept_ = true;
    KeepIdentifier();
}

void DeviceInfoService::KeepIdentifier()
{
    if (!isUnkept_)
        return;
    // A failure here leaves isUnkept_ set and goes no further, so the caller still gets its
    // identifier.
    try {
        const DeviceIdentifier kept{secrets_->Protect(identifier_)};
        isUnkept_ = !saveSystem_->SaveToPDP(Base::ToJson(kept), fileName);
    } catch (const Base::ApplicationException& error) {
        Base::Log::Exception(error);
    }
}

}  // namespace Norvane::Application::DeviceInfoService
