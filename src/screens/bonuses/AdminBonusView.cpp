#include "screens/bonuses/AdminBonusView.h"

#include "base/injection/Scope.h"
#include "base/time/Within.h"
#include "domain/localization/ILocalizationService.h"
#include "screens/bonuses/Claims.h"
#include "screens/bonuses/GiftLooks.h"

namespace Norvane::UI::Bonuses {

using Domain::Bonuses::AdminBonus;
using Domain::Generic::Reward::ItemType;
using namespace Domain::Services::NotificationService;

void AdminBonusView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    clock_ = scope.Resolve<Base::Clock>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    claim_ = scope.Resolve<Domain::Bonuses::ClaimAdminBonusUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    notifications_ = scope.Resolve<INotificationService>();
    overlays_ = scope.Resolve<Domain::Services::Overlay::IOverlayManagerService>();
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
    repository_ = scope.Resolve<Domain::Bonuses::IAdminBonusRepository>();
}

void AdminBonusView::Start()
{
    Own(repository_->GetAdminBonus().SafeSubscribe([this](const AdminBonus& bonus) { ShowGifts(bonus); }));
}

void AdminBonusView::ShowGifts(const AdminBonus& bonus)
{
    if (!bonus.isActive || !bonus.isReady || runner_->IsUnderWay<Domain::Bonuses::ClaimAdminBonusUseCase>()) {
        if (!isClaiming())
            Exit();  // it has been taken already: there is nothing to collect
        return;
    }
    QVariantList gifts;
    for (const Gift& gift : {Gift{ItemType::Vip, bonus.GetVipRewardAmount(), {}},
                             Gift{ItemType::ChipPack, bonus.GetChipsRewardAmount(), {}},
                             Gift{ItemType::SkippiesPack, bonus.GetSkippiesRewardAmount(), {}},
                             Gift{ItemType::Booster, bonus.GetBoosterRewardAmount(), {}}}) {
        if (*gift.amount > 0)
            gifts << LooksOf(gift, Giver::House, *localization_);
    }
    SetGifts(gifts);
    const auto inMyLanguage = [this](const Base::OrderedMap<QString, QString>& texts) {
        const QString* mine = texts.Find(localization_->CurrentLocale().LanguageIso2Letter);
        return mine ? *mine : texts.Get(QStringLiteral("en"));
    };
    SetTitle(inMyLanguage(bonus.reward.customTitle));
    SetMessage(inMyLanguage(bonus.reward.customText));
}

Base::Task<> AdminBonusView::CollectGift(QPointer<QQuickItem> chips, QPointer<QQuickItem> skippies)
{
    if (isClaiming())
        co_return;
    SetIsClaiming(true);
    const auto claim = runner_->Run(claim_);
    const auto answer = Base::Within(clock_, patience, claim);  // there is no other way out
    if (const auto bonus = co_await OrToast(answer); bonus) {   // else it comes again while it is there
        if (chips && bonus->GetChipsRewardAmount() > 0)
            rewards_->FlyToBalance(Widgets::ParticlesType::Coin, *chips,
                                   static_cast<int>(bonus->GetChipsRewardAmount()));
        if (skippies && bonus->GetSkippiesRewardAmount() > 0)
            rewards_->FlyToBalance(Widgets::ParticlesType::Skippies, *skippies, 0);
        if (bonus->GetBoosterRewardAmount() > 0)
            notifications_->ShowXpBoosterActivatedPopup({});
    }
    Exit();
}

}  // namespace Norvane::UI::Bonuses

#include "moc_AdminBonusView.cpp"
