/*
 * Checks how the quality level is chosen, first from the phone's hardware and system, then from
 * the frame rate of the first table played. A fake phone supplies the hardware facts and the
 * frames and records the analytics events. The tests read the outcome from the stored settings,
 * which live in memory over a file system without files. Clearing those settings makes the
 * analyzer decide anew.
 */
#include "base/reactive/Subject.h"
#include "domain/performanceanalyzer/PerformanceAnalyzerService.h"
#include "domain/persistentdata/ISaveSystem.h"
#include "support/NoFiles.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::PerformanceAnalyzer {

namespace {

// One object plays all three roles, so a test can change the hardware, send frames and read events
// in one place.
struct Phone : IHardware, IRenderer, Analytics::IFirebaseAnalyticsRepository {
    bool IsAndroid() const override { return isAndroid; }
    bool IsHandheld() const override { return true; }
    QString DeviceModel() const override { return model; }
    double ScreenInches() const override { return 6; }
    int MemoryMegabytes() const override { return memory; }
    QString OperatingSystem() const override { return system; }
    Base::Observable<double> OnFrame() override { return frames; }
    void SetUserId(const QString&) override {}
    void SendEvent(const QString& name, const QVariantMap& parameters) override
    {
        // Name and reason are joined into one text, so that a case can state its whole event as a
        // single string.
        events << name + u' ' + parameters.value(QStringLiteral("reason")).toString();
    }

    bool isAndroid = true;
    QString model = QStringLiteral("acme one");
    int memory = 4096;
    QString system = QStringLiteral("Android OS 14 / API-34 (UP1A)");
    Base::Subject<double> frames;
    QStringList events;
};

struct PerformanceTest : testing::Test {
    // Starts an analysis and fills exactly one window with equal frames. A frame is given as its
    // length in seconds, so 40 per second sends 0.025 each time.
    void PlayAt(double framesPerSecond)
    {
        analyzer.StartPerformanceAnalyzer();
        for (int i = 0; i < PerformanceAnalyzerService::windowSize; ++i)
            phone->frames.OnNext(1 / framesPerSecond);
    }
    PersistentData::MainSettingsData& Stored() { return settings->Data(); }

    std::shared_ptr<Phone> phone = std::make_shared<Phone>();
    std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings =
        std::make_shared<PersistentData::MainSettingsPersistentRepository>(std::make_shared<Tests::NoFiles>());
    // Declared last because it is built from the settings and the phone, and members are
    // initialised in the order of declaration.
    PerformanceAnalyzerService analyzer{settings, phone, phone, phone};
};

}  // namespace

TEST_F(PerformanceTest, WeakPhonesDrawLittleFromTheStart)
{
    const Phone strong;
    struct Case {
        const char* name;
        bool isAndroid;
        QString model;
        int memory;
        QString system;
        QString event;
    };
    const QString version = QStringLiteral("quality_set_extra_low AndroidVersion");
    // The limits are tried from both sides: 2049 MB passes and 2048 does not, API 34 passes and 33
    // does not. A system text without an API number counts as too old. Too little memory is
    // reported under the same reason as an old version, and a desktop is left alone even with 1024
    // MB.
    for (const Case& one : {Case{"strong", true, strong.model, 2049, strong.system, {}},
                            Case{"memory", true, strong.model, 2048, strong.system, version},
                            Case{"version", true, strong.model, 4096, QStringLiteral("Android / API-33 (T)"), version},
                            Case{"unknown", true, strong.model, 4096, QStringLiteral("Android"), version},
                            Case{"model", true, QStringLiteral("Samsung A12"), 4096, strong.system,
                                 QStringLiteral("quality_set_extra_low DeviceModel")},
                            Case{"desktop", false, strong.model, 1024, QStringLiteral("Debian"), {}}}) {
        SCOPED_TRACE(one.name);
        settings->Clear();
        phone->events.clear();
        phone->isAndroid = one.isAndroid;
        phone->model = one.model;
        phone->memory = one.memory;
        phone->system = one.system;
        analyzer.StartAndroidOSAnalyzer();
        // The second call must send no second event, since the list is compared as a whole.
        analyzer.StartAndroidOSAnalyzer();
        EXPECT_EQ(phone->events, one.event.isEmpty() ? QStringList() : QStringList{one.event});
        EXPECT_EQ(Stored().QualityLevel.Value(), one.event.isEmpty() ? 3 : 0);
    }
}

TEST_F(PerformanceTest, TheFirstTableDecidesUntilThePlayerDoes)
{
    for (const auto& [rate, level] : {std::pair(60.0, 3), {45.0, 2}, {35.0, 1}, {24.0, 0}, {5.0, 0}}) {
        SCOPED_TRACE(rate);
        settings->Clear();
        PlayAt(rate);
        EXPECT_EQ(Stored().QualityLevel.Value(), level);
        // A second table at 40 would give another level in most cases, but the first decision
        // stands.
        PlayAt(40);
        EXPECT_EQ(Stored().QualityLevel.Value(), level);
    }
    // One event for each of the five rates: the repeated tables send none.
    EXPECT_EQ(phone->events.size(), 5);
    settings->Clear();
    // In the first round nothing is decided yet, so the slow table lowers the 2 to 0. In the
    // second the decision has been made, so the 2 set afterwards stays.
    for (const int level : {0, 2}) {
        Stored().QualityLevel = 2;
        PlayAt(10);
        EXPECT_EQ(Stored().QualityLevel.Value(), level);
    }
}

}  // namespace Norvane::Domain::PerformanceAnalyzer
