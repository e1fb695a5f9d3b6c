/*
 * One object serves two interfaces, analytics and crash reports, over a single SDK. SetUserId
 * feeds both sides, so the crash reports and the events carry the same player.
 */
#pragma once

#include "domain/analytics/ICrashReports.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"

#include <memory>

namespace Norvane::Domain::PersistentData {
class MainSettingsPersistentRepository;
}
namespace Norvane::Infrastructure {
struct BuildKeys;
}

namespace Norvane::Infrastructure::Analytics {

class IFirebaseSdk;

/// Counts in production only.
class FirebaseAnalyticsRepository : public Domain::Analytics::IFirebaseAnalyticsRepository,
                                    public Domain::Analytics::ICrashReports {
public:
    // The keys are read here and not kept; the SDK and the settings are shared and held.
    FirebaseAnalyticsRepository(std::shared_ptr<BuildKeys> keys, std::shared_ptr<IFirebaseSdk> sdk,
                                std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings);

    void SetUserId(const QString& userId) override;
    void SetCustomKey(const QString& key, const QString& value) override;
    void SendEvent(const QString& name, const QVariantMap& parameters = {}) override;

private:
    // Fixed at construction. Each public method looks at it before it touches the SDK or the
    // settings.
    const bool isEnabled_;
    std::shared_ptr<IFirebaseSdk> sdk_;
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings_;
};

}  // namespace Norvane::Infrastructure::Analytics
