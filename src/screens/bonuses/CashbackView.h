#pragma once

#include "domain/bonuses/ClaimCashbackUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "ui/navigation/View.h"
#include "ui/widgets/balance/BaseBalance.h"
#include "ui/widgets/rewards/RewardAnimationService.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::UI::Bonuses {

enum class CashbackState { Empty, Accumulating, Full, Early, Cooldown };

/// The piggy bank, which three taps break when it is ready; in Arabic it is a jar. `Cashback` draws it.
class CashbackView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, isArabic, SetIsArabic)
    NORVANE_VALUE(bool, isAsleep, SetIsAsleep)
    /// It is full, or ready: it glows.
    NORVANE_VALUE(bool, isFull, SetIsFull)
    NORVANE_VALUE(bool, isClaimable, SetIsClaimable)
    /// The blows that it has taken; the third one breaks it.
    NORVANE_VALUE(int, hits, SetHits)
    NORVANE_VALUE(bool, isProgressShown, SetIsProgressShown)
    NORVANE_VALUE(QString, progressText, SetProgressText)
    /// From 0 to 1.
    NORVANE_VALUE(double, progress, SetProgress)
    /// A key path, and the share that it names.
    NORVANE_VALUE(QString, description, SetDescription)
    NORVANE_VALUE(QString, percentage, SetPercentage)
    NORVANE_VALUE(bool, isTutorialShown, SetIsTutorialShown)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, timer, SetTimer)
    NORVANE_SETTING(Norvane::UI::Widgets::MyBalance*, myBalance, SetMyBalance)
    /// Where the coins fly from.
    NORVANE_SETTING(QQuickItem*, money, SetMoney)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;
    void Leave() override;

    /// A tap that does not count shakes it all the same.
    Q_SIGNAL void knocked();

    Q_INVOKABLE void Tap();
    Q_INVOKABLE void FinishTutorial();

private:
    void ShowCashback(const Domain::Bonuses::Cashback& cashback);
    /// The server tells only who asks that a rest or a cycle is over.
    void AskWhenDue();
    CashbackState StateOf(const Domain::Bonuses::Cashback& cashback) const;
    void ShowState(CashbackState state);
    void CountDown();
    void PlayHit(const char* hit);
    Base::Task<> ClaimCashback();

    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Domain::Bonuses::ICashbackRepository> repository_;
    std::shared_ptr<Domain::Bonuses::ClaimCashbackUseCase> claim_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding_;
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
    Domain::Bonuses::Cashback cashback_;
    CashbackState state_ = CashbackState::Empty;
    bool isBreaking_ = false;  ///< that it was full, or is empty now, is no news then
    Base::Milliseconds readyForTapAt_{0};
    Base::Disposable snoring_;
};

}  // namespace Norvane::UI::Bonuses
