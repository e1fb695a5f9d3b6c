/*
 * Declares the answers about the machine that the performance analysis asks for; the class keeps
 * no state of its own between calls.
 */
#pragma once

#include "domain/performanceanalyzer/IHardware.h"

namespace Norvane::Infrastructure::Device {

class Hardware : public Domain::PerformanceAnalyzer::IHardware {
public:
    bool IsAndroid() const override;
    bool IsHandheld() const override;
    QString DeviceModel() const override;
    double ScreenInches() const override;
    int MemoryMegabytes() const override;
    QString OperatingSystem() const override;
};

}  // namespace Norvane::Infrastructure::Device
