#pragma once

#include "base/reactive/Subject.h"
#include "domain/challenges/Challenge.h"
#include "ui/core/Widget.h"

#include <QPointer>

namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Profile {

/// What a claim has brought, and from where it flies to the player's balances.
struct ClaimedAchievementData {
    QPointer<QQuickItem> CoinsTransform;
    int CoinsAmount = 0;
    QPointer<QQuickItem> XpTransform;
    int XpAmount = 0;  ///< without the booster's share
};

/// One achievement: the tier that the player has reached, and for himself the way to the next. `Achievement` draws it.
class AchievementItem : public Widget {
    Q_OBJECT
    /// The wire name of its kind.
    NORVANE_SETTING(QString, challengeId, SetChallengeId)
    NORVANE_SETTING(QQuickItem*, coinsItem, SetCoinsItem)
    NORVANE_SETTING(QQuickItem*, xpItem, SetXpItem)

    NORVANE_VALUE(bool, isFilled, SetIsFilled)
    NORVANE_VALUE(int, tier, SetTier)
    NORVANE_VALUE(bool, isMine, SetIsMine)
    NORVANE_VALUE(bool, isCompleted, SetIsCompleted)
    /// A reached goal waits for the player; a match is no place to collect in.
    NORVANE_VALUE(bool, isCollectable, SetIsCollectable)
    NORVANE_VALUE(bool, canCollect, SetCanCollect)
    NORVANE_VALUE(int, progress, SetProgress)
    NORVANE_VALUE(int, goal, SetGoal)
    /// Localised; empty for what there is none of.
    NORVANE_VALUE(QString, coins, SetCoins)
    NORVANE_VALUE(QString, xp, SetXp)
    NORVANE_VALUE(bool, isXpBoosted, SetIsXpBoosted)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void UpdateData(const Domain::Challenges::Challenge& data, bool isMine, bool isInGame);

    Q_INVOKABLE void Collect() { Claim().Forget(); }
    Base::Observable<ClaimedAchievementData> OnClaimed() const { return onClaimed_; }
    /// A higher tier than before.
    Q_SIGNAL void tierReached();

private:
    struct Reward {
        int coins = 0;
        int xp = 0;
    };
    Reward RewardOf(int tier) const;
    void ShowReward();
    Base::Task<> Claim();

    std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    Domain::Challenges::Challenge data_;
    bool isClaiming_ = false;
    Base::Subject<ClaimedAchievementData> onClaimed_;
};

}  // namespace Norvane::UI::Profile
