/*
 * Fills the lobby's top bar from the streams of TopBarViewModel and leads its buttons to their
 * screens. Construct resolves the services, connects the buttons and then subscribes, so that
 * values flow from the view model to the widgets and clicks flow to the navigator. The balance is
 * the one value remembered here: ShowCoins needs the former amount to count from, and a change of
 * language needs the present one to write it again.
 */
#include "screens/lobby/TopBarView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/lobby/LeadTo.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/lobby/TopBarViewModel.h"
#include "screens/profile/ProfilePlaces.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Lobby {

namespace {
constexpr double countingTime = 0.8;  // seconds
constexpr std::chrono::seconds xpShineTime(4);
}  // namespace

void TopBarView::Construct(Base::Scope& scope)
{
    vm_ = scope.Instantiate<TopBarViewModel>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    tooltips_ = scope.Resolve<Domain::Notifications::ITooltipNotificationService>();
    clock_ = scope.Resolve<Base::Clock>();
    ConnectButtons(scope);

    // Named by the constant of RewardAnimationService and not by a literal, so that the two cannot
    // drift apart.
    coinsText()->setObjectName(QLatin1StringView(Widgets::RewardAnimationService::coinsTag));
    // Writes the same number again for the new language. Before the first balance arrives there is
    // nothing to write.
    Own(scope.Resolve<Domain::Localization::ILocalizationService>()->OnLanguageChanged().SafeSubscribe([this] {
        if (coins_)
            coinsText()->SetNumber(*coins_);
    }));
    Own(vm_->Data.coins.SafeSubscribe([this](int coins) { ShowCoins(coins); }));
    // The avatar is given a stream, not one value, so later changes of the profile can reach it
    // too.
    avatar()->SetData(
        vm_->Data.profile.Select([](const Domain::Profile::ProfileModel& me) { return me.ToSimpleProfile(); }));
    Own(vm_->Data.cashbackProgress.SafeSubscribe(
        [this](const CashbackProgress& cashback) { cashbackButton()->SetData(cashback); }));
    Own(vm_->Data.regAdventBonus.SafeSubscribe(
        [this](const Domain::Bonuses::RegAdventBonus& bonus) { regAdventBonusButton()->SetData(bonus); }));
    Own(vm_->Data.unreadNotificationsCount.SafeSubscribe([this](int count) {
        SetUnreadNotifications(count);
        // A count of 0 still updates the number shown, but adds no tooltip.
        if (count > 0)
            tooltips_->AddNotification(Domain::Notifications::TooltipNotificationType::NEW_NOTIFICATION());
    }));
    Own(vm_->Data.videoBonusChipsAvailable.SafeSubscribe([this](bool isThere) { SetHasVideoBonus(isThere); }));
    Own(vm_->Data.unclaimedAchievements.SafeSubscribe([this](int count) { SetUnclaimedAchievements(count); }));
    Own(vm_->Data.xpBoosterActive.SafeSubscribe([this](bool isActive) { ShowXpBooster(isActive); }));
}

void TopBarView::ConnectButtons(Base::Scope& scope)
{
    const auto& navigation = *scope.Resolve<Navigation::NavigationService>();
    // Shared by the balance and the button beside it: both open the store at its Store tab without
    // a category.
    const auto toStore = [this] { return navigator_->GoToStore(Domain::Store::StoreTabs::Store, {}); };
    LeadTo(Places::store, navigation, *balanceButton(), toStore);
    LeadTo(Places::store, navigation, *buyCoinsButton(), toStore);
    LeadTo(Places::inbox, navigation, *inboxButton(), [this] { return navigator_->GoToInbox(); });
    LeadTo(Places::cashback, navigation, *cashbackButton(), [this] { return navigator_->GoToCashback(); });
    LeadTo(Places::regAdventBonus, navigation, *regAdventBonusButton(),
           [this] { return navigator_->GoToRegAdventBonusView(); });
    LeadTo(Profile::Places::myProfile, navigation, *avatar()->avatarButton(),
           [this, user = scope.Resolve<Domain::Users::ICurrentUserDataRepository>()] {
               // The id is asked for at the click and not when the bar is built, so it is the one
               // current at that moment.
               return navigator_->GoToMyProfile(user->UserId());
           });
}

void TopBarView::ShowCoins(int coins)
{
    // Stores the new amount and hands back the old one. The first balance is written at once,
    // since there is nothing to count from. After that, 500 to 800 is counted up, while a repeated
    // 800 is just written.
    const std::optional<int> before = std::exchange(coins_, coins);
    if (before && *before != coins)
        coinsText()->Animate(*before, coins, countingTime);
    else
        coinsText()->SetNumber(coins);
}

void TopBarView::ShowXpBooster(bool isActive)
{
    if (!isActive) {
        xpIcon()->Hide();
        return;
    }
    // It rests then: a phone that shows the lobby should not grow warm.
    xpIcon()->Show();
    // After four seconds only the particles are hidden, and the icon itself stays. The handle is
    // kept because the callback uses this view.
    xpShine_ = clock_->After(xpShineTime, [this] { xpIcon()->HideParticles(); });
}

}  // namespace Norvane::UI::Lobby

#include "moc_TopBarView.cpp"
