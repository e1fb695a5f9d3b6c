#pragma once

#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"

namespace Norvane::Infrastructure::Analytics {

/// Nobody is counting.
class NoAnalytics : public Domain::Analytics::IAnalyticsService {
public:
    Base::Task<> SendEvent(QString, QVariantMap) override { return Base::CompletedTask(); }
};

class NoAttribution : public Domain::Analytics::IAttributionService,
                      public Domain::Analytics::IFirebaseAnalyticsRepository {
public:
    void SendEvent(const QString&, const QVariantMap&) override {}
};

}  // namespace Norvane::Infrastructure::Analytics
