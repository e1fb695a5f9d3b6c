#pragma once

#include "domain/leaderboards/LeaderboardTimerService.h"
#include "screens/leaderboards/LeaderboardView.h"
#include "ui/navigation/View.h"
#include "ui/widgets/tabs/TabSelector.h"
#include "ui/widgets/text/LocalizedTMP.h"

namespace Norvane::Domain::Leaderboards {
class ILeaderboardsRepository;
}

namespace Norvane::UI::Leaderboards {

/// Who has won most this week, and who is the richest of all. `Leaderboards` draws it.
class LeaderboardsView : public Navigation::View {
    Q_OBJECT
    /// This week, and all time.
    NORVANE_SETTING(Norvane::UI::Widgets::TabSelector*, tabs, SetTabs)
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, description, SetDescription)
    NORVANE_SETTING(Norvane::UI::Leaderboards::LeaderboardView*, board, SetBoard)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;

private:
    using Response = Domain::Leaderboards::LeaderboardResponse;

    /// Asks again, now and then, until there is an answer.
    Base::Task<> Load(int tab);
    void ShowTab(int tab);
    void Describe();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Leaderboards::ILeaderboardsRepository> leaderboards_;
    std::shared_ptr<Domain::Leaderboards::LeaderboardTimerService> timer_;
    std::optional<Response> responses_[2];  ///< by tab
    bool isLoading_[2] = {};
};

}  // namespace Norvane::UI::Leaderboards
