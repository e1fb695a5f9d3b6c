/*
 * Keeps what campaign links have told and offers it in two ways: the channel and the ids as plain
 * values that can be read at any time, the rest as observables. Calls from the game go out through
 * the SDK, links come in through OnLink. Whether any of this happens is settled once, in the
 * constructor.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "domain/analytics/IAttributionService.h"
#include "infrastructure/analytics/IAttributionSdk.h"

namespace Norvane::Domain::Analytics {
class IBrazeSdk;
}
namespace Norvane::Infrastructure {
struct BuildKeys;
}

namespace Norvane::Infrastructure::Analytics {

/// Follows which campaign has brought the player, in production only.
class AppsflyerAttributionService : public Domain::Analytics::IAttributionService, public Base::Owner {
public:
    // The keys are read during construction and not kept, so a later change to them has no effect.
    AppsflyerAttributionService(std::shared_ptr<BuildKeys> keys, std::shared_ptr<IAttributionSdk> sdk,
                                std::shared_ptr<Domain::Analytics::IBrazeSdk> engagement,
                                std::shared_ptr<Base::Clock> clock);

    void SetUserId(const QString& userId) override;
    void SendEvent(const QString& name, const QVariantMap& parameters = {}) override;
    void LogAdRevenue(const Domain::Ads::AdImpression& impression);

    QString AcquisitionChannel() const override { return acquisitionChannel_; }
    QString AffiliateId() const override { return affiliateId_; }
    QString ReferralId() const override { return referralId_; }
    Base::Observable<QString> OnForwardTo() const override { return forwardTo_; }
    Base::Observable<QString> OnForgottenPassword() const override { return forgottenPassword_; }
    /// What the last link has told of its campaign, under the names that reports use.
    Base::Observable<QVariantMap> ConversionData() const { return conversionData_; }

private:
    Base::Task<> Start(QString developerKey);
    void OnLink(const AttributionLink& link);
    // Adds the affiliate to the record as its channel, if the query names one.
    void ReadOwnData(const QString& query, QVariantMap& record);

    std::shared_ptr<IAttributionSdk> sdk_;
    std::shared_ptr<Domain::Analytics::IBrazeSdk> engagement_;
    std::shared_ptr<Base::Clock> clock_;
    // True needs both a production build and a key for attribution.
    bool isEnabled_ = false;
    // Stands until a link that was found brings a status or a source.
    QString acquisitionChannel_ = QStringLiteral("ORGANIC");
    QString affiliateId_ = QStringLiteral("");
    QString referralId_ = QStringLiteral("");
    Base::Subject<QString> forwardTo_;
    Base::Subject<QString> forgottenPassword_;
    Base::ReactiveProperty<QVariantMap> conversionData_;
};

}  // namespace Norvane::Infrastructure::Analytics
