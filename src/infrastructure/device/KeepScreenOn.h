#pragma once

#include <QDBusConnection>

namespace Norvane::Infrastructure::Device {

/// The screen neither dims nor sleeps while the game runs: a player may think for long.
void KeepScreenOn(const QDBusConnection& bus = QDBusConnection::sessionBus());

}  // namespace Norvane::Infrastructure::Device
