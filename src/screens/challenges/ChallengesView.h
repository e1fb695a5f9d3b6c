#pragma once

#include "domain/challenges/Challenge.h"
#include "ui/navigation/View.h"
#include "ui/widgets/badge/Badge.h"
#include "ui/widgets/tabs/TabSelector.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}

namespace Norvane::UI::Challenges {

/// What there is to do today and this week, until when, and where a reward waits. `Challenges` draws it.
class ChallengesView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, hasWeekly, SetHasWeekly)
    NORVANE_SETTING(Norvane::UI::Widgets::TabSelector*, tabs, SetTabs)
    NORVANE_SETTING(Norvane::UI::Widgets::Badge*, dailyBadge, SetDailyBadge)
    NORVANE_SETTING(Norvane::UI::Widgets::Badge*, weeklyBadge, SetWeeklyBadge)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, timer, SetTimer)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;

private:
    using List = std::vector<Domain::Challenges::Challenge>;

    bool HasCurrent() const;
    /// Once: on some days there is nothing to do. Without an answer the player is led home.
    Base::Task<> Load();
    void ShowTimeLeft();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges_;
    qint64 ends_[2] = {};  ///< of the day's and the week's challenges, in Unix seconds
};

}  // namespace Norvane::UI::Challenges
