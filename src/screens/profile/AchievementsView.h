#pragma once

#include "domain/challenges/Challenge.h"
#include "screens/profile/AchievementItem.h"

namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Profile {

/// A player's achievements, one item for each kind that the game knows. `Achievements` draws it.
class AchievementsView : public Widget {
    Q_OBJECT
    /// The signed-in player's own, which he can collect.
    NORVANE_VALUE(bool, areMine, SetAreMine)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void Init(const QString& userId, bool isInGame);

    Base::Observable<ClaimedAchievementData> OnAchievementClaimed() const { return onAchievementClaimed_; }

private:
    using List = std::vector<Domain::Challenges::Challenge>;

    Base::Task<> LoadOthers(QString userId);
    void ShowAchievements(const List& achievements);

    std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    QString userId_;
    bool isInGame_ = false;
    Base::Disposable following_;
    Base::Subject<ClaimedAchievementData> onAchievementClaimed_;
};

}  // namespace Norvane::UI::Profile
