#pragma once

#include "screens/tournaments/TournamentLooks.h"
#include "screens/tournaments/TournamentStatus.h"
#include "ui/navigation/View.h"
#include "ui/widgets/text/LocalizedTMP.h"

namespace Norvane::Domain::Leaderboards {
struct LimitedLeaderboardResponse;
struct RankModel;
}  // namespace Norvane::Domain::Leaderboards
namespace Norvane::Domain::Tournaments {
class ITournamentsRepository;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Widgets {
class RewardAnimationService;
}

namespace Norvane::UI::Tournaments {

class TournamentNavigator;

/// What a match has changed in its tournament: the points, and the player's way through the ranking.
/// `TournamentSummary` draws it.
class TournamentSummaryView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentLooks*, looks, SetLooks)
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentStatus*, status, SetStatus)
    /// What the match has brought, in words.
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, points, SetPoints)
    /// "won", "lost" or "draw", from when it is known.
    NORVANE_VALUE(QString, outcome, SetOutcome)
    /// The player's place and score, counting.
    NORVANE_VALUE(int, rank, SetRank)
    NORVANE_VALUE(QString, score, SetScore)
    /// Won cups fly from one to the other.
    NORVANE_SETTING(QQuickItem*, cup, SetCup)
    NORVANE_SETTING(QQuickItem*, myRow, SetMyRow)
    /// Players, scores and ranks; an empty row has the rank -1.
    NORVANE_VALUE(QVariantList, rows, SetRows)
    /// The row in the middle; between two of them on the way.
    NORVANE_VALUE(double, middleRow, SetMiddleRow)
    NORVANE_VALUE(bool, isMoving, SetIsMoving)
    NORVANE_VALUE(QVariantMap, me, SetMe)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;

    /// Another row has come into the middle.
    Q_INVOKABLE void OnRowPassed();
    Q_INVOKABLE void PlayAgain();
    Q_INVOKABLE void LeaveForTournament();

private:
    Base::Task<> Load();
    void ShowOutcome(const Domain::Leaderboards::LimitedLeaderboardResponse& response);
    void FlyCups();
    void Move(const Domain::Leaderboards::LimitedLeaderboardResponse& response);
    void ShowMe(const Domain::Leaderboards::RankModel& rank);
    void ShowRows(const std::vector<Domain::Leaderboards::RankModel>& ranks, int middle);
    Base::Task<> SearchAgain();
    Base::Task<> GoToTournament();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments_;
    std::shared_ptr<TournamentNavigator> navigator_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
    std::shared_ptr<Base::Tweens> tweens_;
    QString tournamentId_;
    std::optional<Domain::Leaderboards::RankModel> earlier_;  ///< before the match
};

}  // namespace Norvane::UI::Tournaments
