#pragma once

#include "domain/challenges/Challenge.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}

namespace Norvane::UI::Challenges {

class ChallengeBox;

/// The challenges of a day, or of a week, one below the other. `ChallengesTab` draws it.
class ChallengesTabView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(bool, isWeekly, SetIsWeekly)
    /// Nothing is shown, and so counts as seen, before the player looks at it first.
    NORVANE_SETTING(bool, isSelected, SetIsSelected)
    NORVANE_SETTING(QQuickItem*, column, SetColumn)
    NORVANE_VALUE(bool, areAllCompleted, SetAreAllCompleted)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    using List = std::vector<Domain::Challenges::Challenge>;

    void Follow();
    void OnChallengesChanged(const List& challenges);

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges_;
    std::vector<ChallengeBox*> boxes_;
    bool isFollowing_ = false;
};

}  // namespace Norvane::UI::Challenges
