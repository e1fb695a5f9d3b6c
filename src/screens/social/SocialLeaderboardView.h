#pragma once

#include "domain/leaderboards/LeaderboardTimerService.h"
#include "screens/leaderboards/LeaderboardView.h"
#include "ui/widgets/text/LocalizedTMP.h"

namespace Norvane::Domain::Leaderboards {
class ILeaderboardsRepository;
}

namespace Norvane::UI::Social {

/// Who has got the most likes this week. `SocialLeaderboard` draws it.
class SocialLeaderboardView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, description, SetDescription)
    NORVANE_SETTING(Norvane::UI::Leaderboards::LeaderboardView*, board, SetBoard)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    /// Asks again, now and then, until there is an answer.
    Base::Task<> Load();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Leaderboards::ILeaderboardsRepository> leaderboards_;
    std::shared_ptr<Domain::Leaderboards::LeaderboardTimerService> timer_;
    bool isLoading_ = false;
};

}  // namespace Norvane::UI::Social
