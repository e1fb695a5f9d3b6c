#pragma once

#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/performanceanalyzer/IHardware.h"
#include "domain/performanceanalyzer/IRenderer.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"

namespace Norvane::Domain::PerformanceAnalyzer {

/// How much the game draws.
namespace QualityLevel {
inline constexpr int extraLow = 0;
inline constexpr int low = 1;
inline constexpr int medium = 2;
inline constexpr int high = 3;
}  // namespace QualityLevel

/// Chooses the quality of the graphics once for each installation: from the device, or else from the pictures a second
/// that the first table gets. What the player chooses after that holds.
class PerformanceAnalyzerService : public Base::Owner {
public:
    static constexpr int windowSize = 120;  ///< pictures

    PerformanceAnalyzerService(std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings,
                               std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics,
                               std::shared_ptr<IHardware> hardware, std::shared_ptr<IRenderer> renderer);

    void StartAndroidOSAnalyzer();
    /// A table has opened.
    void StartPerformanceAnalyzer();

private:
    void SetExtraLowQuality(const QString& reason);
    void AnalyzePerformance();

    std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics_;
    std::shared_ptr<IHardware> hardware_;
    std::shared_ptr<IRenderer> renderer_;
    std::vector<double> fpsWindow_;
    Base::Disposable measuring_;
};

}  // namespace Norvane::Domain::PerformanceAnalyzer
