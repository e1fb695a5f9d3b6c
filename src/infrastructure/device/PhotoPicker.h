#pragma once

#include "domain/services/IPhotoPicker.h"

#include <QDBusConnection>
#include <QObject>

#include <optional>

namespace Norvane::Infrastructure::Device {

/// Lets the player choose a file in the window that his desktop has for that. There is no camera.
class PhotoPicker : public QObject, public Domain::Services::IPhotoPicker {
    Q_OBJECT

public:
    using PhotoSource = Domain::Services::PhotoSource;

    explicit PhotoPicker(const QDBusConnection& bus = QDBusConnection::sessionBus()) : bus_(bus) {}

    bool Has(PhotoSource source) const override { return source == PhotoSource::Library; }
    Domain::Services::PhotoPermission CheckPermission(PhotoSource) const override
    {
        return Domain::Services::PhotoPermission::Granted;
    }
    Base::Task<bool> RequestPermission(PhotoSource) override { return Base::CompletedTask(true); }
    void OpenSettings() override {}
    /// Fails when the desktop has no such window.
    Base::Task<QString> Pick(PhotoSource source) override;

private:
    Q_SLOT void OnResponse(uint response, const QVariantMap& results);

    QDBusConnection bus_;
    std::optional<Base::TaskCompletionSource<QString>> chosen_;
};

}  // namespace Norvane::Infrastructure::Device
