/*
 * Follows the current user's wallet, shows one amount from it and announces a drop. Construct
 * subscribes; OnWalletChanged picks the currency through the virtual AmountIn and passes the old
 * and new amounts to SetAmount. Taps end in the subclasses, which look at the open modal to decide
 * whether GoToStore is called.
 */
#include "ui/widgets/balance/BaseBalance.h"

#include "base/injection/Scope.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Widgets {

namespace {
constexpr QStringView store = u"Store";
}

void BaseBalance::Construct(Base::Scope& scope)
{
    metagameNavigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    currentUserDataRepository_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    rewardAnimationService_ = scope.Resolve<RewardAnimationService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    // GoToStore plays the click itself; with a sound here too, one tap would be heard twice.
    balanceButton()->SetAudioClip(QStringLiteral("none"));
    connect(balanceButton(), &ButtonExt::clicked, this, [this] { OnBalanceButtonClicked(); });
    Own(currentUserDataRepository_->Wallet().SafeSubscribe(
        [this](const Domain::Profile::Wallet& wallet) { OnWalletChanged(wallet); }));
}

void BaseBalance::OnWalletChanged(const Domain::Profile::Wallet& wallet)
{
    // Leaving here keeps balance_ as it was, so a wallet without a user is not taken for spending.
    if (currentUserDataRepository_->UserId().isEmpty())
        return;
    const int amount = AmountIn(wallet);
    // The exchange stores the new amount and yields the old one: going from 500 to 420 passes both
    // on, and 80 is shown as spent.
    SetAmount(std::exchange(balance_, amount), amount);
}

void BaseBalance::SetAmount(int previous, int current)
{
    if (current < previous)
        rewardAnimationService_->ShowWithoutAnimation(previous - current, Currency(), GetBalanceAmountTextPos(), true);
    balanceAmountText()->SetNumber(current);
}

QString BaseBalance::OpenModal() const
{
    const Navigation::ViewControllerPtr modal = navigation_->CurrentModalController();
    return modal ? modal->ControllerName() : QString();
}

void BaseBalance::GoToStore(Domain::Store::StoreTabs tab)
{
    audio_->PlayEffect(QStringLiteral("button_click"));
    navigation_->CloseAllModals(true);
    metagameNavigator_->GoToStore(tab, {}).Forget();
}

void MyBalance::OnBalanceButtonClicked()
{
    // With no modal open, or in the store itself, a tap does nothing.
    if (const QString modal = OpenModal(); !modal.isEmpty() && modal != store)
        GoToStore(Domain::Store::StoreTabs::Store);
}

void SkippiesBalance::Construct(Base::Scope& scope)
{
    setVisible(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->SkippiesEnabled());
    BaseBalance::Construct(scope);
}

void SkippiesBalance::OnBalanceButtonClicked()
{
    // With no modal open the name is empty, so the tap leads to the store, unlike in MyBalance.
    if (OpenModal() == store)
        Q_EMIT onSkippiesBalanceClicked();
    else
        GoToStore(Domain::Store::StoreTabs::Skippies);
}

}  // namespace Norvane::UI::Widgets

#include "moc_BaseBalance.cpp"
