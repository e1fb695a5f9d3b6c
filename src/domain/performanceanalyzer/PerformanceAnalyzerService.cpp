/*
 * Picks the graphics quality for this device and stores it with the settings. A check of the
 * Android hardware can settle on the lowest level at once; otherwise the frame rate is measured
 * over a window of pictures and the average decides. Both ways set the same stored flag, which
 * keeps StartPerformanceAnalyzer from measuring again. The hardware check should therefore run
 * first: it does not stop a measurement under way, whose result would replace its own.
 */
#include "domain/performanceanalyzer/PerformanceAnalyzerService.h"

#include "base/log/Log.h"

#include <algorithm>
#include <array>
#include <numeric>

namespace Norvane::Domain::PerformanceAnalyzer {

namespace {

// Compared with <=, so exactly 2048 still counts as weak.
constexpr int ramThreshold = 2048;  // megabytes
// Inclusive as well: 34 is the first level that passes.
constexpr int lastWeakApiLevel = 33;

// Must be written in lower case, because the model is lowered before the comparison, and must
// match it as a whole.
const std::array<QString, 9> lowQualityDevices{
    QStringLiteral("redmi tapas"),    QStringLiteral("tecno tecno-bf7"), QStringLiteral("motorola cancunf"),
    QStringLiteral("xiaomi ginkgo"),  QStringLiteral("redmi spes"),      QStringLiteral("redmi fire"),
    QStringLiteral("samsung a3core"), QStringLiteral("samsung a12"),     QStringLiteral("honor hnwdy-m")};

/// -1 when the text does not tell.
int ApiLevel(const QString& operatingSystem)
{
    const QString mark = QStringLiteral("API-");
    const qsizetype start = operatingSystem.indexOf(mark);
    if (start < 0)
        return -1;
    bool isNumber = false;
    // Takes what stands between the mark and the next space: "Android OS 14 / API-34 (...)" gives
    // "34" and so 34.
    const int level = operatingSystem.mid(start + mark.size()).section(QLatin1Char(' '), 0, 0).toInt(&isNumber);
    return isNumber ? level : -1;
}

struct Choice {
    double above;  ///< pictures a second
    int level;
    const char* event;
};
// Ordered from the highest bound down, since the first match wins. The last entry is the fallback
// and its bound is never tested.
constexpr std::array choices{
    Choice{45, QualityLevel::high, "quality_set_high"}, Choice{35, QualityLevel::medium, "quality_set_medium"},
    Choice{24, QualityLevel::low, "quality_set_low"}, Choice{0, QualityLevel::extraLow, "quality_set_extra_low"}};

const QString reasonKey = QStringLiteral("reason");

}  // namespace

PerformanceAnalyzerService::PerformanceAnalyzerService(
    std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings,
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics, std::shared_ptr<IHardware> hardware,
    std::shared_ptr<IRenderer> renderer)
    : settings_(std::move(settings)),
      analytics_(std::move(analytics)),
      hardware_(std::move(hardware)),
      renderer_(std::move(renderer))
{
}

void PerformanceAnalyzerService::StartAndroidOSAnalyzer()
{
    auto& stored = settings_->Data();
    if (stored.HasAndroidVersionBeenChecked.Value() && stored.HasAndroidRAMBeenChecked.Value())
        return;
    // Set before the platform is looked at, so other systems are not checked again either.
    stored.HasAndroidVersionBeenChecked = true;
    stored.HasAndroidRAMBeenChecked = true;
    if (!hardware_->IsAndroid())
        return;
    const QString model = hardware_->DeviceModel();
    const int memory = hardware_->MemoryMegabytes();
    const int apiLevel = ApiLevel(hardware_->OperatingSystem());
    Base::Log::Info(QStringLiteral("Performance analyzer check - Android OS Version: %1").arg(apiLevel));
    Base::Log::Info(QStringLiteral("Performance analyzer check - Device Model: ") + model);
    Base::Log::Info(QStringLiteral("Performance analyzer check - RAM: %1").arg(memory));
    // A level that could not be read is -1 and thus falls under this condition too.
    if (memory <= ramThreshold || apiLevel <= lastWeakApiLevel)
        SetExtraLowQuality(QStringLiteral("AndroidVersion"));
    else if (std::find(lowQualityDevices.begin(), lowQualityDevices.end(), model.toLower()) != lowQualityDevices.end())
        SetExtraLowQuality(QStringLiteral("DeviceModel"));
}

void PerformanceAnalyzerService::SetExtraLowQuality(const QString& reason)
{
    Base::Log::Info(QStringLiteral("Performance analyzer check - sets low quality with reason: ") + reason);
    // Makes a later StartPerformanceAnalyzer return at once, so that no measurement overrides this
    // level.
    settings_->Data().HasPerformanceBeenMeasured = true;
    settings_->Data().QualityLevel = QualityLevel::extraLow;
    analytics_->SendEvent(QStringLiteral("quality_set_extra_low"), {{reasonKey, reason}});
}

void PerformanceAnalyzerService::StartPerformanceAnalyzer()
{
    // The second condition keeps a call during a running measurement from subscribing twice and
    // clearing the window.
    if (settings_->Data().HasPerformanceBeenMeasured.Value() || measuring_)
        return;
    fpsWindow_.clear();
    measuring_ = renderer_->OnFrame().SafeSubscribe([this](double seconds) {
        // Turns the duration of a picture into a rate: 0.02 s becomes 50 pictures a second.
        fpsWindow_.push_back(1 / seconds);
        if (fpsWindow_.size() == windowSize)
            AnalyzePerformance();
    });
}

void PerformanceAnalyzerService::AnalyzePerformance()
{
    // Ends the listening first, so that no further picture enters the window while it is evaluated
    // and the renderer need not go on drawing for it.
    measuring_.Dispose();
    const auto [lowest, highest] = std::minmax_element(fpsWindow_.begin(), fpsWindow_.end());
    // The mean of the single rates, not pictures divided by total time: 0.01 s and 0.03 s count as
    // 100 and 33.3 and average 66.7.
    const double average = std::accumulate(fpsWindow_.begin(), fpsWindow_.end(), 0.0) / windowSize;
    // Stopping one short of the end makes the search return the last entry when nothing matches.
    // The bounds are exclusive: an average of 45 gives medium, and 24 gives extra low.
    const auto choice =
        std::find_if(choices.begin(), choices.end() - 1, [average](const Choice& one) { return average > one.above; });
    settings_->Data().QualityLevel = choice->level;
    analytics_->SendEvent(QString::fromLatin1(choice->event), {{reasonKey, QStringLiteral("FPS")},
                                                               {QStringLiteral("averateFPS"), average},
                                                               {QStringLiteral("highestFPS"), *highest},
                                                               {QStringLiteral("lowestFPS"), *lowest}});
    settings_->Data().HasPerformanceBeenMeasured = true;
}

}  // namespace Norvane::Domain::PerformanceAnalyzer
