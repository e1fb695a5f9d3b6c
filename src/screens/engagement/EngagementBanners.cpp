/*
 * Connects campaign messages with the lobby: a banner signal leads to ShowPopUpBanner, a tap on a
 * message to HandleBannerClickAction. The tap's action text is split into a kind and an argument,
 * which pick a video claim, a navigation or a purchase. These run as forgotten tasks, so nobody
 * awaits them and failures that are caught end in a toast or the log. The match check is made anew
 * at each entry, and again after the wait for the ads, because the player may have moved on.
 */
#include "screens/engagement/EngagementBanners.h"

#include "base/time/Within.h"
#include "domain/ads/IAdsService.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/bonuses/ClaimVideoDeltaBannerUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/store/IStoreRepository.h"
#include "screens/bonuses/Claims.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/profile/ProfilePlaces.h"
#include "screens/store/Cashier.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

#include <QUrl>

#include <algorithm>

namespace Norvane::UI::Engagement {

using namespace Domain::Services::NotificationService;

EngagementBanners::EngagementBanners(
    std::shared_ptr<Domain::Analytics::BrazeService> engagement, std::shared_ptr<Domain::Analytics::IBrazeSdk> sdk,
    std::shared_ptr<Domain::Ads::IAdsService> ads,
    std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding,
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
    std::shared_ptr<Domain::PersistentData::DeveloperSettingsPersistentRepository> settings,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
    std::shared_ptr<Domain::Core::UseCaseRunner> runner,
    std::shared_ptr<Domain::Bonuses::ClaimVideoDeltaBannerUseCase> claimVideo,
    std::shared_ptr<Domain::Store::IStoreRepository> store, std::shared_ptr<Store::Cashier> cashier,
    std::shared_ptr<INotificationService> notifications, std::shared_ptr<Navigation::NavigationService> navigation,
    std::shared_ptr<Widgets::GlobalLoaderService> loader, std::shared_ptr<Widgets::RewardAnimationService> rewards,
    std::shared_ptr<Base::Clock> clock)
    : engagement_(std::move(engagement)),
      sdk_(std::move(sdk)),
      ads_(std::move(ads)),
      settings_(std::move(settings)),
      user_(std::move(user)),
      runner_(std::move(runner)),
      claimVideo_(std::move(claimVideo)),
      store_(std::move(store)),
      cashier_(std::move(cashier)),
      notifications_(std::move(notifications)),
      navigation_(std::move(navigation)),
      loader_(std::move(loader)),
      rewards_(std::move(rewards)),
      clock_(std::move(clock))
{
    // Asked for a yes or no: yes needs the tutorials done and no board animation running. Both
    // repositories are captured by value, so the listener itself keeps them alive until Dispose
    // replaces it.
    engagement_->SetListener([onboarding, home] {
        return onboarding->AreOnBoardingsTutorialsDone() && !home->Data().IsCurrentlyPlayingGameBoardAnimation.Value();
    });
    Own(engagement_->OnBanner().SafeSubscribe([this] { ShowPopUpBanner().Forget(); }));
    Own(sdk_->OnMessageClicked().SafeSubscribe(
        [this](const Domain::Analytics::InAppMessageClick& click) { HandleBannerClickAction(click); }));
}

bool EngagementBanners::IsInMatch() const
{
    // Without a current view controller the player counts as not in a match.
    const auto current = navigation_->CurrentViewController();
    return current && Navigation::IsInGame(current->ControllerName());
}

Base::Task<> EngagementBanners::ShowPopUpBanner()
{
    if (!settings_->Data().BrazeBannersEnabled.Value() || IsInMatch())
        co_return;
    // The ads' start can take a while or end with false; in that case no message is displayed for
    // this signal.
    const Base::Task<bool> initialized = ads_->OnInitialized();
    const bool areAdsThere = co_await initialized;
    if (!areAdsThere || IsInMatch())  // a match may have begun meanwhile
        co_return;
    sdk_->DisplayNextInAppMessage();
}

// ---- what he taps in them

void EngagementBanners::HandleBannerClickAction(const Domain::Analytics::InAppMessageClick& click)
{
    // "path::FreeCoins" gives the kind "path" and the argument "FreeCoins". A split yields at
    // least one part even for an empty text, so parts[0] exists, while value(1) gives an empty
    // string for a plain "video". Text after a second "::" is ignored.
    const QStringList parts = click.action.split(QStringLiteral("::"));
    const QString argument = parts.value(1);
    if (IsInMatch())
        return;
    // Only "video" works without an argument. An unknown kind, or a path or offer without its
    // argument, does nothing.
    if (parts[0] == u"video")
        ClaimVideo().Forget();
    else if (parts[0] == u"path" && !argument.isEmpty())
        Navigate(argument).Forget();
    else if (parts[0] == u"offer" && !argument.isEmpty())
        BuyProduct(argument, click.message.Extra(QStringLiteral("campaignName"))).Forget();
}

Base::Task<> EngagementBanners::Navigate(QString path)
{
    // Decoded before the comparisons, so that "Tournament%2F42" is recognised as "Tournament/42".
    path = QUrl::fromPercentEncoding(path.toUtf8());
    navigation_->CloseAllModals();
    // The tests are case-sensitive and the first one that fits wins, so their order matters for a
    // path that contains several of these words.
    if (path.contains(u"MyAchievements"))
        return navigation_->GoTo(Profile::Places::myProfile, {user_->UserId(), false, true});
    if (path.contains(u"FreeCoins"))
        return navigation_->GoTo(Lobby::Places::bonuses, {});
    // The last section is the argument: "Tournament/42" opens the tournament "42".
    if (path.contains(u"Tournament/"))
        return navigation_->GoTo(Lobby::Places::tournament, {path.section(u'/', -1)});
    return navigation_->NavigateFromOutside(path);
}

// The strings are taken by value: the caller forgets the task and returns at the first wait, when
// the click they came from may be gone.
Base::Task<> EngagementBanners::BuyProduct(QString itemId, QString campaignName)
{
    const std::optional<Domain::Store::StoreProduct> product = co_await FindProduct(itemId);
    // An unknown product and a failed request look the same here, as FindProduct answers both with
    // none.
    if (!product) {
        notifications_->ShowToast(ToastType::PurchaseFailed, ToastClass::Error);
        co_return;
    }
    const auto purchase = cashier_->Buy(*product, Domain::Store::PurchaseSource::Campaign(campaignName));
    co_await purchase;
}

Base::Task<std::optional<Domain::Store::StoreProduct>> EngagementBanners::FindProduct(QString itemId)
{
    // Lives as long as this coroutine, so the loader covers only the search and not the purchase
    // that follows.
    const Base::Hold wait(*this, loader_->Show());
    try {
        const auto catalogue = co_await store_->GetStoreProducts();
        const auto product = std::find_if(catalogue.begin(), catalogue.end(),
                                          [&itemId](const auto& known) { return known.item.id == itemId; });
        // Returns a copy, since the catalogue ends with this coroutine.
        if (product != catalogue.end())
            co_return *product;
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
    }
    co_return std::nullopt;
}

Base::Task<> EngagementBanners::ClaimVideo()
{
    // A second tap during a running claim is dropped here, before it can bring up another loader.
    if (runner_->IsUnderWay<Domain::Bonuses::ClaimVideoDeltaBannerUseCase>())
        co_return;
    const Base::TaskCompletionSource<> answered;
    // Runs on each way out, whether the claim succeeds, no video is ready or something fails, so
    // that ShowLoader stops waiting.
    const Base::Finally end(*this, [answered] { answered.TrySetResult(); });
    // Not awaited: the loader runs beside the claim and may end before it.
    ShowLoader(answered.GetTask()).Forget();
    try {
        const auto claim = runner_->Run(claimVideo_);
        const int chips = co_await claim;
        rewards_->ShowWithoutAnimation(chips, Widgets::ParticlesType::Coin, nullptr, false);
    } catch (const Domain::Ads::RewardedVideoNotReadyException&) {
        notifications_->ShowToast(ToastType::RewardedVideoNotReady, ToastClass::Warning);
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    }
}

/// Without a connection a claim waits by itself, and the player goes on.
Base::Task<> EngagementBanners::ShowLoader(Base::Task<> until)
{
    const Base::Hold wait(*this, loader_->Show());
    // Ends with the claim or when the patience runs out, whichever is first. The timeout is
    // swallowed because it ends only the loader; ClaimVideo goes on and still shows its chips or
    // its toast.
    const auto end = Base::Within(clock_, Bonuses::patience, until);
    try {
        co_await end;
    } catch (const Base::TimeoutException&) {
    }
}

}  // namespace Norvane::UI::Engagement
