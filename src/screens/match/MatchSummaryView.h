#pragma once

#include "base/random/Random.h"
#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "domain/generic/reward/Reward.h"
#include "domain/profile/Wallet.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::Analytics {
class IAttributionService;
class IFirebaseAnalyticsRepository;
}  // namespace Norvane::Domain::Analytics
namespace Norvane::Domain::Bonuses {
class ILevelUpBonusRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Challenges {
class InGameChallengeBoard;
}
namespace Norvane::UI::Widgets {
class ProfileWidgetView;
class RewardAnimationService;
}  // namespace Norvane::UI::Widgets
namespace Norvane::Games::Tessellar {
class PlayerSeat;
}

namespace Norvane::Games::Match {

class LevelUpAnimation;
class MatchSummaryViewModel;
class TableStage;

/// What an online match has brought, over the table where it was played: chips and experience fly to the player's card,
/// a new level is celebrated, and the others show whether they stay for another match.
class MatchSummaryView : public UI::Navigation::View {
    Q_OBJECT
    /// The players' pictures: InGameAvatar.
    NORVANE_VALUE(QVariantList, avatars, SetAvatars)
    // What has come up so far.
    NORVANE_VALUE(bool, isProfileShown, SetIsProfileShown)
    NORVANE_VALUE(bool, isRewardsTextShown, SetIsRewardsTextShown)
    NORVANE_VALUE(bool, isCoinsRewardShown, SetIsCoinsRewardShown)
    NORVANE_VALUE(bool, isXpRewardShown, SetIsXpRewardShown)
    NORVANE_VALUE(bool, areButtonsShown, SetAreButtonsShown)
    NORVANE_VALUE(QString, coinsReward, SetCoinsReward)
    NORVANE_VALUE(QString, xpReward, SetXpReward)
    NORVANE_VALUE(bool, isXpBoosted, SetIsXpBoosted)
    // Collected rewards are ticked off.
    NORVANE_VALUE(bool, areCoinsCollected, SetAreCoinsCollected)
    NORVANE_VALUE(bool, isXpCollected, SetIsXpCollected)

    NORVANE_VALUE(bool, hasRematch, SetHasRematch)
    NORVANE_VALUE(bool, canRematch, EnableRematchButton)
    NORVANE_VALUE(QString, rematchPrice, SetRematchPrice)
    NORVANE_VALUE(bool, isRematchTooDear, SetIsRematchTooDear)
    NORVANE_VALUE(bool, canContinue, EnableContinueButton)
    NORVANE_VALUE(bool, isTournament, SetIsTournament)
    NORVANE_VALUE(QString, autoLeaveTimer, SetAutoLeaveTimer)

public:
    using UI::Navigation::View::View;
    ~MatchSummaryView() override;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void OnRematchButtonClick();
    Q_INVOKABLE void OnContinueButtonClick();

private:
    using MatchSummaryViewPayload = Domain::GameSetup::Game::MatchSummaryViewPayload;

    void SeatPlayers();
    void FollowRematch();
    Base::Task<> Run();
    Base::Task<> ReadNumbers();
    Base::Task<> ReadLevelUpRewards();
    Base::Task<> ShowEachElement();
    void CollectCoins();
    void CollectXp();
    void OnXpParticle(int count);
    void OnXpCollected();
    void ShowLevelUp();
    void UpdateProfile();

    void OnRematchAvailable(bool isAvailable);
    void OnAutoLeaveTimerUpdate(const QString& value);
    void OnPlayerRematched(const QString& id);
    void OnPlayerLeft(const QString& id);
    void UpdateRematchButton();
    Tessellar::PlayerSeat* SeatOf(const QString& id) const;
    Base::Task<> Rematch();
    Base::Task<> Continue();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<MatchSummaryViewModel> vm_;
    std::shared_ptr<TableStage> stage_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
    std::shared_ptr<UI::Audio::AudioService> audioService_;
    std::shared_ptr<UI::Widgets::RewardAnimationService> rewardAnimationService_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> userRepository_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localizationService_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService_;
    std::shared_ptr<Domain::Bonuses::ILevelUpBonusRepository> levelUpBonusRepository_;
    std::shared_ptr<Domain::Analytics::IAttributionService> attributionService_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> firebaseAnalyticsRepository_;
    UI::Widgets::ProfileWidgetView* profileWidgetView_ = nullptr;
    UI::Challenges::InGameChallengeBoard* challengeBoard_ = nullptr;

    MatchSummaryViewPayload payload_;
    Domain::Profile::Wallet wallet_;         ///< as it is now
    Domain::Profile::Wallet currentWallet_;  ///< after the match, without the rewards of a new level
    std::vector<Domain::Generic::Reward::RewardItem> rewards_;
    int myLevel_ = 0;
    int deltaLevel_ = 0;
    int gameChipsReward_ = 0;
    int xpWonFromMatch_ = 0;
    int totalXpBar_ = 0;
    int currentXpBarProgress_ = 0;
    int xpBarProgressBeforeMatch_ = 0;
    bool isRematchButtonClickable_ = true;
    Base::Disposable autoLeave_;
    std::map<QString, Base::Disposable> botRematchTimers_;
    QPointer<LevelUpAnimation> levelUpAnimation_;
};

}  // namespace Norvane::Games::Match
