#include "infrastructure/device/Hardware.h"

#include <QSysInfo>

#include <unistd.h>

namespace Norvane::Infrastructure::Device {

bool Hardware::IsAndroid() const { return QSysInfo::productType() == u"android"; }

QString Hardware::DeviceModel() const { return QSysInfo::machineHostName(); }

int Hardware::MemoryMegabytes() const
{
    constexpr long megabyte = 1024 * 1024;
    return static_cast<int>(sysconf(_SC_PHYS_PAGES) / (megabyte / sysconf(_SC_PAGESIZE)));
}

QString Hardware::OperatingSystem() const { return QSysInfo::prettyProductName(); }

}  // namespace Norvane::Infrastructure::Device
