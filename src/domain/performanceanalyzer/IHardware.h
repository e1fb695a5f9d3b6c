#pragma once

#include <QString>

namespace Norvane::Domain::PerformanceAnalyzer {

/// What the game runs on.
class IHardware {
public:
    virtual ~IHardware() = default;
    virtual bool IsAndroid() const = 0;
    /// A phone or tablet.
    virtual bool IsHandheld() const = 0;
    virtual QString DeviceModel() const = 0;
    /// The screen's diagonal.
    virtual double ScreenInches() const = 0;
    virtual int MemoryMegabytes() const = 0;
    /// On Android with its API level: "Android OS 14 / API-34 (...)".
    virtual QString OperatingSystem() const = 0;
};

}  // namespace Norvane::Domain::PerformanceAnalyzer
