/*
 * Shows a player's level, balance and experience, and animates their changes. Initialize takes the
 * profile once, after Construct has fetched the services and found the avatar; later values come
 * in through the setters. The bar and the balance each have their own tween, so one can restart
 * without stopping the other. Gained levels are played as a chain in which each full bar starts
 * the next run.
 */
#include "ui/widgets/profile/ProfileWidgetView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/widgets/avatar/Avatar.h"

namespace Norvane::UI::Widgets {

namespace {

constexpr double fillDuration = 0.2;
constexpr double balanceDuration = 0.1;
constexpr double pressedBalance = 0.75;

}  // namespace

ProfileWidgetView::ProfileWidgetView(QQuickItem* parent) : Widget(parent) { SetBalanceScale(1); }

void ProfileWidgetView::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    avatar_ = findChild<Avatar*>();
}

void ProfileWidgetView::Initialize()
{
    // Disposing right after subscribing leaves just a profile that arrives during the subscription
    // itself. Later changes do not reach the card from here.
    user_->Profile()
        .Take(1)
        .SafeSubscribe([this](const Domain::Profile::ProfileModel& profile) {
            ShowLevel(profile.level);
            avatar_->SetData(profile.ToSimpleProfile());
        })
        .Dispose();
    SetIsBoosted(user_->XpBoosterActive());
}

void ProfileWidgetView::SetLevel(int level)
{
    ShowLevel(level);
    avatar_->SetLevel(level);
}

void ProfileWidgetView::SetBalance(int newBalance, bool instant)
{
    // A pulse stopped halfway would leave the number small, so the scale goes back to 1 before
    // anything else.
    pulse_.Kill();
    SetBalanceScale(1);
    const QString text = localization_->GetLocalizedAmount(newBalance);
    if (instant) {
        ShowBalance(text);
        return;
    }
    // The number changes while it is small.
    pulse_ = tweens_->FromTo([this](double scale) { SetBalanceScale(scale); }, 1.0, pressedBalance, balanceDuration)
                 .OnComplete([this, text] {
                     ShowBalance(text);
                     // Kept in the same field as the shrinking half, so that the next SetBalance
                     // can stop the growing half too.
                     pulse_ = tweens_
                                  ->FromTo([this](double scale) { SetBalanceScale(scale); }, pressedBalance, 1.0,
                                           balanceDuration)
                                  .BindTo(*this);
                 })
                 .BindTo(*this);
}

Base::Tween ProfileWidgetView::FillTo(double end)
{
    filling_.Kill();
    filling_ = tweens_->To([this] { return xpFill(); }, [this](double fill) { SetXpFill(fill); }, end, fillDuration)
                   .BindTo(*this);
    return filling_;
}

void ProfileWidgetView::SetExperience(double exp, double totalExp, int deltaLevel, bool instant,
                                      std::function<void()> onComplete)
{
    // 150 of 200 fills the bar to 0.75. A total of 0 or less gives an empty bar instead of a
    // division by zero, and experience beyond the total stops at 1.
    const double fill = totalExp > 0 ? std::clamp(exp / totalExp, 0.0, 1.0) : 0;
    if (instant) {
        SetXpFill(fill);
        SetLevel(currentLevel() + deltaLevel);
        ToggleExperienceParticles(false);
        return;
    }
    if (deltaLevel < 1) {
        FillTo(fill).OnComplete([onComplete = std::move(onComplete)] {
            if (onComplete)
                onComplete();
        });
        return;
    }
    // Each round takes one level off deltaLevel. From level 4 with deltaLevel 2 and 30 of 120, the
    // bar fills and empties at level 5, fills and empties at level 6, then fills to 0.25 and calls
    // onComplete.
    FillTo(1).OnComplete([this, exp, totalExp, deltaLevel, onComplete = std::move(onComplete)] {
        onLevelUp_.OnNext();
        SetLevel(currentLevel() + 1);
        SetXpFill(0);
        SetExperience(exp, totalExp, deltaLevel - 1, false, onComplete);
    });
}

}  // namespace Norvane::UI::Widgets

#include "moc_ProfileWidgetView.cpp"
