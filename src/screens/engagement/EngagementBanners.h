/*
 * Declares the link between campaign messages and the rest of the app. The constructor does the
 * wiring: it sets a listener on the engagement service and subscribes to banners and clicks, so
 * the object works from then on without further calls. The subscriptions belong to the Owner base,
 * while the listener has to be taken back by Dispose.
 */
#pragma once

#include "base/time/Clock.h"
#include "domain/analytics/BrazeService.h"
#include "domain/store/StoreProduct.h"

namespace Norvane::Domain::Ads {
// Forward declarations are enough here, as shared_ptr members can be declared with incomplete
// types; the source file includes the full ones.
class IAdsService;
}
namespace Norvane::Domain::Bonuses {
class ClaimVideoDeltaBannerUseCase;
}
namespace Norvane::Domain::Core {
class UseCaseRunner;
}
namespace Norvane::Domain::PersistentData {
class DeveloperSettingsPersistentRepository;
class HomePersistentRepository;
class OnboardingPersistentRepository;
}  // namespace Norvane::Domain::PersistentData
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Store {
class IStoreRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}
namespace Norvane::UI::Store {
class Cashier;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
class RewardAnimationService;
}  // namespace Norvane::UI::Widgets

namespace Norvane::UI::Engagement {

/// Lets the messages of campaigns pop up in the lobby, and carries out what the player taps in them. In a match there
/// are none, and a tap does nothing but close them.
class EngagementBanners : public Base::Owner, public Base::IDisposable {
public:
    // The onboarding and home repositories do not become members; they live on only in the
    // listener set here.
    EngagementBanners(std::shared_ptr<Domain::Analytics::BrazeService> engagement,
                      std::shared_ptr<Domain::Analytics::IBrazeSdk> sdk, std::shared_ptr<Domain::Ads::IAdsService> ads,
                      std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding,
                      std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                      std::shared_ptr<Domain::PersistentData::DeveloperSettingsPersistentRepository> settings,
                      std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                      std::shared_ptr<Domain::Core::UseCaseRunner> runner,
                      std::shared_ptr<Domain::Bonuses::ClaimVideoDeltaBannerUseCase> claimVideo,
                      std::shared_ptr<Domain::Store::IStoreRepository> store, std::shared_ptr<Store::Cashier> cashier,
                      std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications,
                      std::shared_ptr<Navigation::NavigationService> navigation,
                      std::shared_ptr<Widgets::GlobalLoaderService> loader,
                      std::shared_ptr<Widgets::RewardAnimationService> rewards, std::shared_ptr<Base::Clock> clock);

    // An empty listener replaces the one from the constructor, and with it go the repositories it
    // captured.
    void Dispose() override { engagement_->SetListener({}); }

private:
    bool IsInMatch() const;
    // Started by each banner signal. It checks for a match before and after waiting for the ads.
    Base::Task<> ShowPopUpBanner();

    // Drops the tap in a match; otherwise starts one of the tasks below without awaiting it.
    void HandleBannerClickAction(const Domain::Analytics::InAppMessageClick& click);
    Base::Task<> Navigate(QString path);
    // The campaign name goes along as the source of the purchase.
    Base::Task<> BuyProduct(QString itemId, QString campaignName);
    /// None when the store does not sell it, or cannot be asked.
    Base::Task<std::optional<Domain::Store::StoreProduct>> FindProduct(QString itemId);
    // Allows one claim at a time, judged by what the runner says is under way.
    Base::Task<> ClaimVideo();
    // Shows the loader until the given task ends or the patience is over, without cancelling that
    // task.
    Base::Task<> ShowLoader(Base::Task<> until);

    std::shared_ptr<Domain::Analytics::BrazeService> engagement_;
    std::shared_ptr<Domain::Analytics::IBrazeSdk> sdk_;
    std::shared_ptr<Domain::Ads::IAdsService> ads_;
    std::shared_ptr<Domain::PersistentData::DeveloperSettingsPersistentRepository> settings_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    // Runs the claim and also tells whether one is still running.
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Bonuses::ClaimVideoDeltaBannerUseCase> claimVideo_;
    std::shared_ptr<Domain::Store::IStoreRepository> store_;
    std::shared_ptr<Store::Cashier> cashier_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    // Serves the taps and also answers which screen is open, on which IsInMatch rests.
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
    // Measures the patience in ShowLoader.
    std::shared_ptr<Base::Clock> clock_;
};

}  // namespace Norvane::UI::Engagement
