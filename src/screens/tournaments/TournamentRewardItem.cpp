/*
 * Shows one tournament prize and lets the player collect it. SetReward stores the prize and opens
 * it for collecting, Write fills in the texts and runs again when the language changes, and
 * CollectReward starts the claim. During a claim canCollect is false; a failed claim or a new
 * SetReward makes it true again.
 */
#include "screens/tournaments/TournamentRewardItem.h"

#include "domain/core/UseCaseRunner.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/tournaments/ClaimTournamentRewardUseCase.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Tournaments {

namespace {

constexpr Base::Milliseconds patience{1000};

/// The loader comes only when the wait lasts.
Base::Disposable ShowLater(Base::Clock& clock, std::shared_ptr<Widgets::GlobalLoaderService> loader)
{
    // The first handle is the timer, the second the loader once it is shown. The callback holds
    // the pair weakly, because the pair owns the timer and a strong pointer would close a cycle.
    const auto handles = std::make_shared<std::pair<Base::Disposable, Base::Disposable>>();
    handles->first = clock.After(patience, [handles = std::weak_ptr(handles), loader] {
        if (const auto waiting = handles.lock())
            waiting->second = loader->Show();
    });
    // Emptying the pair ends whichever is active: after 300 ms the pending timer, after 1500 ms
    // the visible loader.
    return Base::Disposable([handles] { *handles = {}; });
}

}  // namespace

void TournamentRewardItem::Construct(Base::Scope& scope)
{
    scope_ = &scope;
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    claim_ = scope.Resolve<Domain::Tournaments::ClaimTournamentRewardUseCase>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
    Own(localization_->OnLanguageChanged().Skip(1).SafeSubscribe([this] { Write(); }));
}

void TournamentRewardItem::SetReward(const Domain::Tournaments::PromoTournamentReward& reward)
{
    reward_ = reward;
    SetCanCollect(true);
    Write();
}

void TournamentRewardItem::Write()
{
    SetTitle(Domain::Tournaments::TextIn(reward_.tournamentTitle.title,
                                         localization_->CurrentLocale().LanguageIso2Letter,
                                         QStringLiteral("MISSING LOCALIZATION")));
    // The end is stored in seconds since the epoch, and Qt turns it into the device's local time.
    SetDate(localization_->GetLocalizedDate(QDateTime::fromSecsSinceEpoch(reward_.tournamentEndedAt)));
    SetPlace(reward_.placementReward.place);
    SetAmount(localization_->GetLocalizedAmount(reward_.placementReward.chips));
}

void TournamentRewardItem::CollectReward()
{
    if (canCollect())
        Collect().Forget();
}

Base::Task<> TournamentRewardItem::Collect()
{
    // Cleared before the first wait, so a second tap finds canCollect false.
    SetCanCollect(false);
    const Base::Hold wait(*this, ShowLater(*scope_->Resolve<Base::Clock>(), loader_));
    const Domain::Tournaments::ClaimTournamentRewardCommand command{reward_.id};
    try {
        const auto answer = co_await runner_->Run(claim_, command);
        if (answer.collected) {
            // coins is dereferenced here, so it has to be set before a claim succeeds.
            scope_->Resolve<Widgets::RewardAnimationService>()->FlyToBalance(Widgets::ParticlesType::Coin, *coins(),
                                                                             reward_.placementReward.chips);
            co_return;
        }
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the prize could not be collected: ") + error.Message());
    }
    using namespace Domain::Services::NotificationService;
    // An exception and an answer without collected both arrive here; the player sees the error and
    // may try again.
    scope_->Resolve<INotificationService>()->ShowToast(ToastType::Error, ToastClass::Error);
    SetCanCollect(true);
}

}  // namespace Norvane::UI::Tournaments

#include "moc_TournamentRewardItem.cpp"
