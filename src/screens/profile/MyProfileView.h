#pragma once

#include "domain/generic/reward/Reward.h"
#include "domain/profile/XP.h"
#include "screens/profile/BaseProfileView.h"
#include "screens/profile/ProfileGallery.h"
#include "ui/widgets/avatar/Avatar.h"
#include "ui/widgets/rewards/RewardAnimationSettings.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

#include <QPointer>

namespace Norvane::Domain::Bonuses {
class ClaimLevelUpBonusUseCase;
}
namespace Norvane::Domain::Gallery {
class IGalleryRepository;
class UploadPhotoUseCase;
}  // namespace Norvane::Domain::Gallery
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Store {
class IStoreRepository;
}
namespace Norvane::Domain::Users {
class IUsersDataRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}
namespace Norvane::Games::Match {
class LevelUpAnimation;
}
namespace Norvane::UI::Widgets {
class RewardAnimationService;
}

namespace Norvane::UI::Profile {

/// The signed-in player himself: his name and picture, which he can change, his level, and what his achievements bring.
/// `MyProfile` draws it.
class MyProfileView : public BaseProfileView {
    Q_OBJECT
    NORVANE_VALUE(int, level, SetLevel)
    /// How much of the level is done, from 0 to 1.
    NORVANE_VALUE(double, xpShare, SetXpShare)
    NORVANE_VALUE(bool, isXpBoosted, SetIsXpBoosted)
    /// He could have more experience than he gets now: the store has boosters.
    NORVANE_VALUE(bool, isBoosterOffered, SetIsBoosterOffered)
    NORVANE_VALUE(QString, vipTimeLeft, SetVipTimeLeft)
    NORVANE_VALUE(int, unclaimedAchievements, SetUnclaimedAchievements)
    /// A reward is on its way to him: the profile stays until it is there.
    NORVANE_VALUE(bool, isCelebrating, SetIsCelebrating)
    NORVANE_VALUE(bool, hasCamera, SetHasCamera)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, boosterTimer, SetBoosterTimer)
    NORVANE_SETTING(Norvane::UI::Profile::ProfileGallery*, profileGallery, SetProfileGallery)
    NORVANE_SETTING(QQuickItem*, chipsItem, SetChipsItem)
    NORVANE_SETTING(QQuickItem*, xpItem, SetXpItem)

public:
    using BaseProfileView::BaseProfileView;

    void Construct(Base::Scope& scope) override;
    void Start() override;
    void Leave() override;

    // Photos come from the camera or from those that the device keeps.
    Q_INVOKABLE void UploadAvatar(bool fromCamera);
    Q_INVOKABLE void UploadPhoto(bool fromCamera);

    Q_INVOKABLE void OpenBoosters();

private:
    void FollowPlayer();
    void FollowGallery();
    void FollowAchievements(Domain::Challenges::IChallengesRepository& challenges);
    void ShowXp(const Domain::Profile::XP& xp);
    void ShowVipTimeLeft(std::chrono::seconds left);
    Base::Task<> Load();
    Base::Task<> LoadGallery();

    void OnAchievementClaimed(const ClaimedAchievementData& claimed);
    void Fly(Widgets::ParticlesType type, QQuickItem* from, QQuickItem* to, int amount);
    void BeginCelebration();
    void EndCelebration();
    /// The rewards are his at once, whether or not he stays for the celebration.
    void RewardNewLevel();
    void PlayLevelUpAnimation();

    /// One that he has reached here, and has not seen celebrated yet.
    struct NewLevel {
        Domain::Profile::Wallet walletBefore;
        Base::Task<std::vector<Domain::Generic::Reward::RewardItem>> rewards;
    };

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Users::IUsersDataRepository> users_;
    std::shared_ptr<Domain::Gallery::IGalleryRepository> gallery_;
    std::shared_ptr<Domain::Store::IStoreRepository> store_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> metagameNavigator_;
    std::shared_ptr<Domain::Gallery::UploadPhotoUseCase> uploadPhoto_;
    std::shared_ptr<Domain::Bonuses::ClaimLevelUpBonusUseCase> claimLevelUpBonus_;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil_;
    std::shared_ptr<Widgets::RewardAnimationService> rewardAnimationService_;
    Domain::Profile::XP xpBefore_;  ///< as it was when he came, or at his last new level
    bool hasCollected_ = false;     ///< levels that are won elsewhere are celebrated there
    std::optional<NewLevel> newLevel_;
    QPointer<Games::Match::LevelUpAnimation> levelUp_;
    int celebrations_ = 0;
};

}  // namespace Norvane::UI::Profile
