#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/analytics/IConsentManagerService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/analytics/IPromoOffers.h"

namespace Norvane::Infrastructure::Analytics {

/// Nobody is counting.
class NoAnalytics : public Domain::Analytics::IAnalyticsService {
public:
    // Completes at once with false, so that whoever awaits it is not held up.
    Base::Task<bool> Init() override { return Base::CompletedTask(false); }
    Base::Task<> SendEvent(QString, QVariantMap) override { return Base::CompletedTask(); }
};

// Implements two interfaces, so that one object can be handed out for either of them.
class NoAttribution : public Domain::Analytics::IAttributionService,
                      public Domain::Analytics::IFirebaseAnalyticsRepository {
public:
    void SetUserId(const QString&) override {}
    void SendEvent(const QString&, const QVariantMap&) override {}
    // The same value that AppsflyerAttributionService holds before a link has come.
    QString AcquisitionChannel() const override { return QStringLiteral("ORGANIC"); }
    QString AffiliateId() const override { return QStringLiteral(""); }
    QString ReferralId() const override { return QStringLiteral(""); }
    // No subject stands behind these two, and nothing here sends a path or a token.
    Base::Observable<QString> OnForwardTo() const override { return {}; }
    Base::Observable<QString> OnForgottenPassword() const override { return {}; }
};

/// Nobody wants to know more than the game does.
class NoEngagement : public Domain::Analytics::IBrazeService,
                     public Domain::Analytics::IPromoOffers,
                     public Domain::Analytics::IConsentManagerService {
public:
    Base::Task<> SetUserId(QString) override { return Base::CompletedTask(); }
    Base::Task<> SendEvent(QString, QVariantMap) override { return Base::CompletedTask(); }
    Base::Observable<std::vector<Domain::Analytics::PromoOffer>> StoreBehaviorSubject() const override
    {
        return offers_;
    }
    void OnConversion(const QString&) override {}
    void StartCMP(const QString&, const QString&) override {}
    void ClearLocalData() override {}

private:
    // Begins with an empty list of offers, and no method here replaces it.
    Base::BehaviorSubject<std::vector<Domain::Analytics::PromoOffer>> offers_{{}};
};

}  // namespace Norvane::Infrastructure::Analytics
