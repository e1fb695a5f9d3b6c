/*
 * Reads facts about the machine from Qt and, for the memory, from the system's page counts.
 */
#include "infrastructure/device/Hardware.h"

#include <QGuiApplication>
#include <QScreen>
#include <QSysInfo>

#include <cmath>

#include <unistd.h>

namespace Norvane::Infrastructure::Device {

bool Hardware::IsAndroid() const { return QSysInfo::productType() == u"android"; }

bool Hardware::IsHandheld() const { return IsAndroid() || QSysInfo::productType() == u"ios"; }

QString Hardware::DeviceModel() const { return QSysInfo::machineHostName(); }

double Hardware::ScreenInches() const
{
    constexpr double millimetersPerInch = 25.4;
    const QScreen* screen = QGuiApplication::primaryScreen();
    // The size is in millimeters, and its diagonal is what counts: 300 by 400 gives 500, or about
    // 19.7 inches. Without a screen the result is 0.
    const QSizeF size = screen ? screen->physicalSize() : QSizeF();
    return screen ? std::hypot(size.width(), size.height()) / millimetersPerInch : 0;
}

int Hardware::MemoryMegabytes() const
{
    constexpr long megabyte = 1024 * 1024;
    // Dividing by the pages per megabyte avoids a product in bytes that could overflow: 2097152
    // pages of 4096 bytes are 2097152 / 256 = 8192.
    return static_cast<int>(sysconf(_SC_PHYS_PAGES) / (megabyte / sysconf(_SC_PAGESIZE)));
}

QString Hardware::OperatingSystem() const { return QSysInfo::prettyProductName(); }

}  // namespace Norvane::Infrastructure::Device
