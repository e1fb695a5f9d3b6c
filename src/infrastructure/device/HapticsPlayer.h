#pragma once

#include "domain/haptics/IHapticsPlayer.h"

#include <QDBusConnection>

namespace Norvane::Infrastructure::Device {

/// Asks a Linux phone's feedback service to tremble. Where there is none, as on a desktop, nothing happens.
class HapticsPlayer : public Domain::Haptics::IHapticsPlayer {
public:
    explicit HapticsPlayer(const QDBusConnection& bus = QDBusConnection::sessionBus()) : bus_(bus) {}

    void Play(Domain::Haptics::HapticPreset preset) override;
    void SetEnabled(bool isEnabled) override { isEnabled_ = isEnabled; }

private:
    QDBusConnection bus_;
    bool isEnabled_ = true;
};

}  // namespace Norvane::Infrastructure::Device
