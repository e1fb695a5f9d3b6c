/*
 * Runs the player's own profile: it follows his data, loads his photos and statistics, and
 * celebrates the rewards he claims. Streams set up in Construct keep level, chips, XP and gallery
 * current, while Start triggers the loading. A claim sends particles flying, and a new level waits
 * in newLevel_ until they have landed. Each flight or level-up animation counts in celebrations_,
 * and the sheet stays fixed until that count is back at zero.
 */
#include "screens/profile/MyProfileView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/gallery/UploadPhotoUseCase.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/store/IStoreRepository.h"
#include "domain/users/IUsersDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/profile/TimeLeftText.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Profile {

using Domain::Gallery::PhotoTarget;
using Domain::Profile::ProfileModel;
using Domain::Profile::XP;
using Domain::Services::PhotoSource;
using Widgets::ParticlesType;

namespace {

PhotoSource SourceOf(bool fromCamera) { return fromCamera ? PhotoSource::Camera : PhotoSource::Library; }

}  // namespace

void MyProfileView::Construct(Base::Scope& scope)
{
    // Has to come first: the Follow methods use the localisation, the navigation and
    // areAchievementsEnabled, which are set there.
    BaseProfileView::Construct(scope);
    // Kept as a plain pointer for later resolving, so the scope has to outlive the view.
    scope_ = &scope;
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    users_ = scope.Resolve<Domain::Users::IUsersDataRepository>();
    gallery_ = scope.Resolve<Domain::Gallery::IGalleryRepository>();
    store_ = scope.Resolve<Domain::Store::IStoreRepository>();
    metagameNavigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    uploadPhoto_ = scope.Resolve<Domain::Gallery::UploadPhotoUseCase>();
    claimLevelUpBonus_ = scope.Resolve<Domain::Bonuses::ClaimLevelUpBonusUseCase>();
    vipUtil_ = scope.Resolve<Domain::Utils::VipUtil>();
    rewardAnimationService_ = scope.Resolve<Widgets::RewardAnimationService>();
    SetHasCamera(scope.Resolve<Domain::Services::IPhotoPicker>()->Has(PhotoSource::Camera));
    FollowPlayer();
    FollowGallery();
    FollowAchievements(*scope.Resolve<Domain::Challenges::IChallengesRepository>());
}

void MyProfileView::FollowPlayer()
{
    Own(user_->Profile().SafeSubscribe([this](const ProfileModel& profile) {
        avatar()->SetData(profile.ToSimpleProfile());
        SetLevel(profile.level);
        SetIsVip(vipUtil_->IsVip(profile.vip));
    }));
    // A new profile switches to its own countdown and drops that of the previous one.
    Own(user_->Profile()
            .SelectSwitch(
                [this](const ProfileModel& profile) { return vipUtil_->GetVipTimeLeftObservable(profile.vip); })
            .SafeSubscribe([this](std::chrono::seconds left) { ShowVipTimeLeft(left); }));
    Own(user_->Wallet().SafeSubscribe([this](const Domain::Profile::Wallet& wallet) {
        SetChips(GetLocalization()->GetLocalizedAmount(wallet.chips));
    }));
    // The level that later ones are measured against, taken before the subscription whose handler
    // compares with it.
    xpBefore_ = user_->Xp().Latest().value_or(XP());
    Own(user_->Xp().SafeSubscribe([this](const XP& xp) { ShowXp(xp); }));
    Own(store_->XpBoostersProductsAvailable().SafeSubscribe(
        [this](bool isOffered) { SetIsBoosterOffered(isOffered && GetNavigation()->Has(Lobby::Places::store)); }));
}

void MyProfileView::ShowXp(const XP& xp)
{
    const double whole = xp.nextLevelAt - xp.previousLevelAt;
    // With levels at 1000 and 1500, 1200 XP give 200 / 500 = 0.4. An empty or negative span gives
    // 0 and avoids the division.
    SetXpShare(whole > 0 ? (xp.currentXp - xp.previousLevelAt) / whole : 0);
    SetIsXpBoosted(user_->XpBoosterActive());
    if (isXpBoosted())
        boosterTimer()->StartTimerFromLong(xp.xpBooster.expiresAt, true);
    RewardNewLevel();
}

void MyProfileView::ShowVipTimeLeft(std::chrono::seconds left)
{
    SetVipTimeLeft(TimeLeftText(vipUtil_->GetVipTimeSpanDeconstructed(left), *GetLocalization()));
}

void MyProfileView::FollowGallery()
{
    // The photos arrive here, not as a result of LoadGallery, which merely prompts the repository
    // to fetch them.
    Own(gallery_->OwnImages().SafeSubscribe([this](const Domain::Gallery::GalleryImages& images) {
        profileGallery()->Init(images, user_->UserId(), true, isIngame());
    }));
    Own(user_->OnRestored().SafeSubscribe([this] { LoadGallery().Forget(); }));
}

void MyProfileView::FollowAchievements(Domain::Challenges::IChallengesRepository& challenges)
{
    if (!areAchievementsEnabled())
        return;
    Own(challenges.GetMyAchievements(false).SafeSubscribe([this](const auto& all) {
        int unclaimed = 0;
        // Three levels completed and one reward taken add 2. A negative difference counts as 0, so
        // that it cannot cancel what other achievements have to offer.
        for (const Domain::Challenges::Challenge& achievement : all)
            unclaimed += std::max(0, achievement.levelsCompleted - achievement.takenRewards);
        SetUnclaimedAchievements(unclaimed);
    }));
    Own(achievements()->OnAchievementClaimed().SafeSubscribe(
        [this](const ClaimedAchievementData& claimed) { OnAchievementClaimed(claimed); }));
}

void MyProfileView::Start()
{
    BaseProfileView::Start();
    if (Payload().isNavigatingFromBrazeBanner && areAchievementsEnabled())
        tabSelector()->SelectTab(1);
    Load().Forget();
}

void MyProfileView::Leave()
{
    BaseProfileView::Leave();
    // The animation lives in a layer of the root and not inside this view, so it has to be closed
    // separately.
    if (levelUp_ && levelUp_->isOpen())
        levelUp_->Close();
    rewardAnimationService_->HideAllParticles();
}

Base::Task<> MyProfileView::Load()
{
    // Not awaited, so slow or failing photos do not delay the rest. Failing user data, by
    // contrast, close the view.
    LoadGallery().Forget();
    const auto data = co_await OrToast(users_->GetNonCachedUserDataById(Payload().id));
    if (!data) {
        Exit();
        co_return;
    }
    ShowUser(*data);
    if (!isIngame())
        scope_->Resolve<Domain::Analytics::IBrazeService>()->SendEvent(QStringLiteral("MyProfileOpened")).Forget();
}

Base::Task<> MyProfileView::LoadGallery()
{
    try {
        co_await gallery_->GetGallery(user_->UserId());
    } catch (const Base::Exception& error) {
        // A profile without photos is still usable, so the failure is logged and not shown.
        Base::Log::Warning(QStringLiteral("no photos: ") + error.Message());
    }
}

void MyProfileView::UploadAvatar(bool fromCamera)
{
    uploadPhoto_->Execute({SourceOf(fromCamera), PhotoTarget::Avatar}).Forget();
}

void MyProfileView::UploadPhoto(bool fromCamera)
{
    uploadPhoto_->Execute({SourceOf(fromCamera), PhotoTarget::Gallery}).Forget();
}

void MyProfileView::OpenBoosters()
{
    // Comes before the modals are closed, so that a store already open stays as it is.
    if (GetNavigation()->IsModalActive(QStringLiteral("Store")))
        return;
    GetNavigation()->CloseAllModals();
    metagameNavigator_->GoToStore(Domain::Store::StoreTabs::Store, Domain::Store::EStoreCategory::Boosters).Forget();
}

// ---- rewards

void MyProfileView::OnAchievementClaimed(const ClaimedAchievementData& claimed)
{
    int xp = claimed.XpAmount;
    // The flight shows the boosted amount, cut to a whole number: 25 XP at a multiplier of 1.5
    // become 37.
    if (user_->XpBoosterActive())
        xp = static_cast<int>(xp * user_->Xp().Latest()->xpBooster.multiplier);
    // Opens the gate in RewardNewLevel, so it has to be set before the call below. The flights
    // also start before that call: they make isCelebrating true, and a new level then waits for
    // them.
    hasCollected_ = true;
    if (claimed.CoinsAmount > 0)
        Fly(ParticlesType::Coin, claimed.CoinsTransform, chipsItem(), claimed.CoinsAmount);
    if (xp > 0)
        Fly(ParticlesType::XP, claimed.XpTransform, xpItem(), xp);
    RewardNewLevel();  // the server may have told of it before it answered
}

void MyProfileView::Fly(ParticlesType type, QQuickItem* from, QQuickItem* to, int amount)
{
    Widgets::RewardAnimationSettings flight;
    flight.type = type;
    flight.startTransform = from;
    flight.endTransform = to;
    flight.renderLayer = Layer::HigherModals;
    flight.rewardAmount = amount;
    flight.hasPad = type == ParticlesType::Coin;
    flight.gravityStrength = type == ParticlesType::XP ? 4 : 2;
    // Something else may end it before it arrives.
    connect(rewardAnimationService_->ShowWithAnimation(flight), &Widgets::ParticlesWithMagnet::particleHidden, this,
            &MyProfileView::EndCelebration);
    // One count for each flight, taken back by EndCelebration when its particles are hidden.
    BeginCelebration();
}

// Needs exactly one EndCelebration for each call. The fixed sheet can be neither dragged nor
// dismissed through ClosePopup meanwhile.
void MyProfileView::BeginCelebration()
{
    ++celebrations_;
    SetIsCelebrating(true);
    sheet()->SetIsFixed(true);
}

void MyProfileView::EndCelebration()
{
    // With coins and XP in flight the count is 2. The first to land leaves 1 and returns; the
    // second leaves 0 and plays a waiting level-up, which raises the count to 1 again until it is
    // closed.
    if (--celebrations_ > 0)
        return;
    if (newLevel_ && !IsLeaving()) {
        PlayLevelUpAnimation();
        return;
    }
    SetIsCelebrating(false);
    // A leaving view keeps the sheet fixed, as Leave has set it.
    if (!IsLeaving())
        sheet()->SetIsFixed(false);
}

// Called both when XP change and when a claim is answered, because either can come first. The
// first call finds one condition missing and returns; the later one goes on.
void MyProfileView::RewardNewLevel()
{
    const XP xp = user_->Xp().Latest().value_or(XP());
    if (!hasCollected_ || xp.level <= xpBefore_.level)
        return;
    // Raised at once, so that another call at the same level returns early and does not take the
    // rewards twice.
    xpBefore_ = xp;
    // Braces evaluate from left to right, so the wallet is read before TakeRewards is called.
    newLevel_ =
        NewLevel{user_->Wallet().Latest().value_or(Domain::Profile::Wallet()), claimLevelUpBonus_->TakeRewards()};
    if (!isCelebrating() && !IsLeaving())
        PlayLevelUpAnimation();
}

void MyProfileView::PlayLevelUpAnimation()
{
    // Coming from EndCelebration the count is 0; this brings it back to 1, so the sheet stays
    // fixed without a gap.
    BeginCelebration();
    // Emptied on taking, or closing the animation would play the same level again. Both callers
    // make sure that a level is there.
    const NewLevel level = *std::exchange(newLevel_, {});
    levelUp_ = scope_->Resolve<QmlHost>()->Create<Games::Match::LevelUpAnimation>(
        QStringLiteral("LevelUp"), *scope_, scope_->Resolve<QmlHost>()->Root().LayerItem(Layer::HigherModals));
    // Subscribed before the animation starts, so its closing cannot be missed and the count left
    // standing.
    Own(levelUp_->OnAnimationClosed().SafeSubscribe([this] { EndCelebration(); }));
    // RewardNewLevel has already moved xpBefore_ to the new level, so the animation gets the new
    // XP together with the earlier wallet.
    levelUp_->PlayAnimation(level.walletBefore, xpBefore_, level.rewards);
}

}  // namespace Norvane::UI::Profile

#include "moc_MyProfileView.cpp"
