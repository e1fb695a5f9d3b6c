#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/analytics/IBrazeSdk.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/analytics/IPromoOffers.h"

#include <functional>

namespace Norvane::Domain::Bonuses {
class IsVideoDeltaBannerReadyUseCase;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Analytics {

/// Tells the engagement service what the player does, and sorts what it sends him: offers go into the store, the rest
/// are banners.
class BrazeService : public IBrazeService, public IPromoOffers, public Base::Owner {
public:
    BrazeService(std::shared_ptr<IBrazeSdk> sdk, std::shared_ptr<Users::ICurrentUserDataRepository> user,
                 std::shared_ptr<Config::IConfigRepository> config,
                 std::shared_ptr<Bonuses::IsVideoDeltaBannerReadyUseCase> isVideoReady);

    Base::Task<> SetUserId(QString analyticsId) override;
    /// Ends at once; the work goes on behind it.
    Base::Task<> SendEvent(QString eventName, QVariantMap parameters = {}) override;
    Base::Observable<std::vector<PromoOffer>> StoreBehaviorSubject() const override { return offers_; }
    void OnConversion(const QString& itemId) override;

    /// Events count only while that is so: not before the player has settled in, nor while the lobby shows him
    /// something. Without an answer they do not count.
    void SetListener(std::function<bool()> isPlayerFree) { isPlayerFree_ = std::move(isPlayerFree); }
    Base::Observable<InAppMessage> OnBanner() const { return banners_; }

private:
    Base::Task<> Send(QString eventName, QVariantMap parameters);
    void Receive(const InAppMessage& message);
    void KeepForLater(const InAppMessage& message);
    void AddToPromoOfferList(const InAppMessage& message);

    std::shared_ptr<IBrazeSdk> sdk_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<Bonuses::IsVideoDeltaBannerReadyUseCase> isVideoReady_;
    std::function<bool()> isPlayerFree_;
    Base::BehaviorSubject<std::vector<PromoOffer>> offers_;
    Base::Subject<InAppMessage> banners_;
};

}  // namespace Norvane::Domain::Analytics
