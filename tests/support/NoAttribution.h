/*
 * Answers for attribution and analytics in one object: user ids and events are dropped, so a test
 * cannot read them back, and neither observable has a subject here that a test could push into.
 */
#pragma once

#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"

namespace Norvane::Tests {

/// Nobody is counting.
class NoAttribution : public Domain::Analytics::IAttributionService,
                      public Domain::Analytics::IFirebaseAnalyticsRepository {
public:
    void SetUserId(const QString&) override {}
    void SendEvent(const QString&, const QVariantMap&) override {}
    // A fixed channel, so code that branches on it takes the same path in each test.
    QString AcquisitionChannel() const override { return QStringLiteral("ORGANIC"); }
    QString AffiliateId() const override { return QStringLiteral(""); }
    QString ReferralId() const override { return QStringLiteral(""); }
    Base::Observable<QString> OnForwardTo() const override { return {}; }
    Base::Observable<QString> OnForgottenPassword() const override { return {}; }
};

}  // namespace Norvane::Tests
