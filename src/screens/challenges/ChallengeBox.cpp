/*
 * Drives one challenge card: playing towards the challenge, exchanging it for another and claiming
 * its reward. SetData hands a challenge to the base class's Display, which answers through
 * OnDisplayed once the bar stands; claiming and going on are opened there. While a claim runs, new
 * data goes no further than latest_, and BecomeFree shows it when the card is released. Construct
 * has to come first, since the other methods use the services it resolves.
 */
#include "screens/challenges/ChallengeBox.h"

#include "base/json/EnumUtils.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/challenges/ChallengeTexts.h"
#include "domain/challenges/ClaimChallengeRewardUseCase.h"
#include "domain/challenges/RerollChallengeRewardUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/gamesettings/IGameSettingsRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/WayOut.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Challenges {

using namespace Domain::Challenges;
using Domain::GameSettings::GameModeEnum;
using Domain::Services::NotificationService::ToastClass;
using Domain::Services::NotificationService::ToastType;

namespace {

constexpr int soloPlayers = 2;
constexpr Base::Milliseconds flightTime{2200};

}  // namespace

void ChallengeBox::Construct(Base::Scope& scope)
{
    ChallengeDisplay::Construct(scope);
    scope_ = &scope;
    claim_ = scope.Resolve<ClaimChallengeRewardUseCase>();
    reroll_ = scope.Resolve<RerollChallengeRewardUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    gameSettings_ = scope.Resolve<Domain::GameSettings::IGameSettingsRepository>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    notifications_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
    rewardAnimations_ = scope.Resolve<Widgets::RewardAnimationService>();
    // The price and the offer depend on more than the challenge, so both are worked out again
    // here. Either signal may come before the first SetData; UpdateReroll then returns because
    // Data() is empty.
    Own(user_->Wallet().SafeSubscribe([this] { UpdateReroll(); }));
    Own(runner_->OnEnded().SafeSubscribe([this] { UpdateReroll(); }));
}

// ---- what it shows

void ChallengeBox::SetData(const Challenge& challenge)
{
    // Stored ahead of the early return, so that what arrives during a claim is still there for
    // BecomeFree.
    latest_ = challenge;
    // During an exchange the lists may bring the old challenge again. The same id with the same
    // reroll status means that the new one has not come yet, so the card keeps waiting; a change
    // in either ends the wait.
    const bool isSame = isRerolling() && Data()->id == challenge.id && Data()->rerollStatus == challenge.rerollStatus;
    if (isBusy_ || isSame)
        return;
    SetIsRerolling(false);
    SetIsTaken(false);
    setVisible(!challenge.IsTaken());
    if (challenge.IsTaken())
        return;
    SetIsLocked(challenge.lockStatus == u"locked");
    // Both are reset before Display, not after it: with no progress to count, Display calls
    // OnDisplayed at once, and a later reset would undo what it sets.
    SetCanGo(false);
    SetIsReady(false);
    Display(challenge);
    UpdateReroll();
    ModifyGoButton();
}

void ChallengeBox::Clear()
{
    latest_.reset();
    // A busy card stays visible, because its coins still start from it. BecomeFree hides it later,
    // as latest_ is empty by then.
    if (!isBusy_)
        setVisible(false);
}

void ChallengeBox::OnDisplayed()
{
    const Challenge& challenge = *Data();
    SetIsReady(challenge.IsClaimable());
    SetClaimButtonEnabled(challenge.IsClaimable());
    SetCanGo(!isLocked());
}

/// One at a time, also when the screen was left and opened again meanwhile.
void ChallengeBox::UpdateReroll()
{
    if (!Data())
        return;
    SetUsesSkippies(reroll_->CanUseSkippies(Data()->categoryId));
    SetPriceInSkippies(reroll_->PriceInSkippies(Data()->categoryId));
    // Progress within the first level does not matter here, but one completed level ends the
    // offer.
    const bool isOffered = !isLocked() && Data()->levelsCompleted == 0 && Data()->rerollStatus == u"enabled";
    // IsUnderWay asks by the type of the use case, not by challenge, so an exchange begun on
    // another card through the same runner blocks this one too.
    SetCanReroll(isOffered && !runner_->IsUnderWay<RerollChallengeRewardUseCase>());
}

void ChallengeBox::ModifyGoButton()
{
    const auto& keys = scope_->Resolve<Domain::Localization::ILocalizationService>()->Keys();
    if (ChallengeTexts::DailyKindOf(Data()->id) == ChallengeId::DailyLikeSent) {
        SetGoLabel(keys.CHALLENGES.SEND_LIKES);
        SetModeLabel({});
        return;
    }
    const auto& chosen = home_->Data();
    // A count of 2 reads as solo, 3 or more as partners.
    const bool isSolo = chosen.PlayerCount.Value() <= soloPlayers;
    SetGoLabel(isSolo ? keys.CHALLENGES.PLAY_SOLO : keys.CHALLENGES.PLAY_PARTNERS);
    // front() needs at least one game whenever IsModeRelated() holds. A mode name that does not
    // parse is labelled as Draw.
    const QString mode = Data()->IsModeRelated() ? Data()->games->front().mode : chosen.GameMode.Value();
    switch (Base::EnumUtils::TryStringToEnum<GameModeEnum>(mode).value_or(GameModeEnum::Draw)) {
    case GameModeEnum::AllFives: SetModeLabel(keys.GAME_MODE.ALL_FIVES); break;
    case GameModeEnum::Block: SetModeLabel(keys.GAME_MODE.BLOCK); break;
    case GameModeEnum::Draw: SetModeLabel(keys.GAME_MODE.DRAW); break;
    }
}

// ---- playing for it

void ChallengeBox::OnGoButtonClick()
{
    rewardAnimations_->HideAllParticles();
    Go().Forget();
}

Base::Task<> ChallengeBox::Go()
{
    // Lives in the coroutine's frame, so it is held until the awaited navigation has ended.
    const Base::Hold leaving(*this, Navigation::TakeWayOut(this));
    if (ChallengeTexts::DailyKindOf(Data()->id) == ChallengeId::DailyLikeSent)
        co_await navigator_->GoToSocial();
    else
        co_await Play();
}

Base::Task<> ChallengeBox::Play()
{
    // A challenge bound to a mode overwrites the mode chosen at home, and nothing here puts the
    // old one back. A name that does not parse leaves the choice alone.
    const QString mode = Data()->IsModeRelated() ? Data()->games->front().mode : QString();
    if (Base::EnumUtils::TryStringToEnum<GameModeEnum>(mode))
        home_->Data().GameMode = mode;
    const auto search = gameSettings_->GenerateRoomSearchArgs({});
    if (!search) {
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        co_return;
    }
    const int fee = gameSettings_->GetEntranceFee(search->poolId);
    const auto wallet = user_->Wallet().Latest();
    // With a fee of 500 and 320 chips, 180 are missing and the player is led to the coins view;
    // with exactly 500 the result is 0 and the search begins. A wallet that is not known yet
    // counts as 0 chips.
    const int missing = fee - (wallet ? wallet->chips : 0);
    if (missing > 0)
        co_await navigator_->GoToNotEnoughCoinsView(missing);
    else
        co_await navigator_->GoToMatchmakingGame(*search);
}

// ---- exchanging it

void ChallengeBox::OnRerollButtonClick()
{
    // The runner is observed for ends, not for starts, so canReroll may be stale when the tap
    // comes.
    UpdateReroll();
    if (!isRerolling() && !isBusy_ && canReroll())
        Reroll().Forget();
}

/// The new challenge comes with the lists.
Base::Task<> ChallengeBox::Reroll()
{
    SetIsRerolling(true);
    const RerollChallengeCommand command{Data()->id, Data()->categoryId};
    auto toast = std::pair(ToastType::Error, ToastClass::Error);
    try {
        co_await runner_->Run(reroll_, command);
        // isRerolling stays on after a success; SetData turns it off when the new challenge
        // arrives.
        co_return;
    } catch (const Domain::Ads::RewardedVideoNotReadyException&) {
        toast = {ToastType::RewardedVideoNotReady, ToastClass::Warning};
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the challenge could not be exchanged: ") + error.Message());
    }
    // Has to be off before SetData below, which would otherwise take the unchanged challenge for
    // one still being exchanged and return.
    SetIsRerolling(false);
    notifications_->ShowToast(toast.first, toast.second);
    if (latest_)
        SetData(*latest_);
}

// ---- taking its reward

void ChallengeBox::OnClaimButtonClick()
{
    if (!isBusy_ && isReady())
        Claim().Forget();
}

Base::Task<> ChallengeBox::Claim()
{
    // Set before the first wait, so that a second tap is ignored and SetData leaves the challenge
    // being claimed in place.
    isBusy_ = true;
    SetClaimButtonEnabled(false);
    const ClaimChallengeCommand command{Data()->id, Data()->categoryId};
    const int amount = Data()->RewardAmount();
    // A failed claim frees the card at once, while a successful one keeps it busy until the timer
    // in FlyCoins fires.
    if (const bool isTaken = co_await OrToast(runner_->Run(claim_, command)); !isTaken) {
        BecomeFree();
        co_return;
    }
    SetIsTaken(true);
    FlyCoins(amount);
}

void ChallengeBox::FlyCoins(int amount)
{
    Widgets::RewardAnimationSettings flight;
    flight.startTransform = coins();
    flight.endTransform = scope_->Resolve<QmlHost>()->Root().findChild<QQuickItem*>(
        QLatin1StringView(Widgets::RewardAnimationService::coinsTag));
    flight.rewardAmount = amount;
    flight.gravityStrength = 3;
    flight.hasPad = true;
    // Without a target in the scene no coins fly, but the timer below still runs and releases the
    // card after 2.2 seconds.
    if (flight.endTransform)
        rewardAnimations_->ShowWithAnimation(flight);
    farewell_ = scope_->Resolve<Base::Clock>()->After(flightTime, [this] { BecomeFree(); });
}

void ChallengeBox::BecomeFree()
{
    // Must fall before SetData, which stores and returns while the card is busy.
    isBusy_ = false;
    if (latest_)
        SetData(*latest_);
    else
        setVisible(false);
}

}  // namespace Norvane::UI::Challenges

#include "moc_ChallengeBox.cpp"
