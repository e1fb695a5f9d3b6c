/*
 * Drives the VIP popup in its two forms, invitation and welcome. Construct ties the VIP state and
 * the avatar to their streams and loads the length of the offer in the background. A payload that
 * reports a purchase in the store starts the welcome, with its sounds and its timed ticks.
 * Continue closes the popup in either form, and Leave ends the ambience that a welcome has
 * started.
 */
#include "screens/membership/VipPopupView.h"

#include "base/injection/Scope.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/store/StorePayload.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Membership {

using Domain::Membership::IMembershipRepository;

namespace {

constexpr int day = 86400;
constexpr Base::Milliseconds untilTicks{900};
constexpr Base::Milliseconds betweenTicks{350};

const QString ambience = QStringLiteral("vip_ambient");

}  // namespace

void VipPopupView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    clock_ = scope.Resolve<Base::Clock>();
    audio_ = scope.Resolve<Audio::AudioService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    const auto membership = scope.Resolve<IMembershipRepository>();
    const auto vipUtil = scope.Resolve<Domain::Utils::VipUtil>();
    Own(membership->GetMembership().SafeSubscribe(
        [this, vipUtil](const Domain::Membership::Membership& now) { SetIsVip(vipUtil->IsVip(now)); }));
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->Profile().SafeSubscribe(
        [this](const Domain::Profile::ProfileModel& profile) { avatar()->SetData(profile.ToSimpleProfile()); }));
    // Coming back to the app asks for the membership anew; a changed one arrives through the
    // subscription above.
    Own(scope.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe([membership](bool isPaused) {
        if (!isPaused)
            membership->RequestMembership().Forget();
    }));
    LoadOffer(scope.Resolve<Domain::Store::GetStoreProductsUseCase>()).Forget();
}

Base::Task<> VipPopupView::LoadOffer(std::shared_ptr<Domain::Store::GetStoreProductsUseCase> products)
{
    const auto all = co_await products->Execute();
    // Whole days only: a lifetime of 2,592,000 seconds gives 30, while a missing one, or one under
    // 86,400 seconds, gives 0.
    if (all.vipProduct)
        SetOfferDays(all.vipProduct->item.lifeTime.value_or(0) / day);
}

void VipPopupView::OnPayload(const std::any& payload)
{
    const auto* opened = std::any_cast<Domain::Store::VipPopupPayload>(&payload);
    if (opened && opened->IsBoughtInStore && !isWelcome())
        Welcome().Forget();
}

Base::Task<> VipPopupView::Welcome()
{
    SetIsWelcome(true);
    audio_->PlayEffect(QStringLiteral("vip_explosion"));
    audio_->PlayCachedEffect(ambience, true);
    co_await clock_->Delay(untilTicks);
    // With five benefits the ticks come about 900, 1250, 1600, 1950 and 2300 ms after the start.
    while (tickedBenefits() < benefits) {
        SetTickedBenefits(tickedBenefits() + 1);
        audio_->PlayEffect(QStringLiteral("vip_check"));
        co_await clock_->Delay(betweenTicks);
    }
}

void VipPopupView::Continue()
{
    // Worked out before Exit, while the view's state can still be read. Members, newly welcomed
    // players and those with the store already open are not sent there.
    const bool isInvited = !isWelcome() && !isVip() && !navigation_->IsModalActive(QStringLiteral("Store"));
    const auto navigator = navigator_;  // this closes
    Exit();
    if (isInvited)
        navigator->GoToStore(Domain::Store::StoreTabs::Store, Domain::Store::EStoreCategory::Vip).Forget();
}

void VipPopupView::Leave()
{
    if (isWelcome())
        audio_->StopCachedEffect(ambience, 0.2);
}

}  // namespace Norvane::UI::Membership

#include "moc_VipPopupView.cpp"
