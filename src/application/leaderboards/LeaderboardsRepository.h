/*
 * Declares the repository for the three leaderboards: richest, earned chips and likes. Each public
 * call only picks a tab and hands over to Get, which does the request, so a further board needs a
 * tab and one more such line. Nothing is cached in this class.
 */
#pragma once

#include "domain/leaderboards/ILeaderboardsRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Leaderboards {

class LeaderboardsRepository : public Domain::Leaderboards::ILeaderboardsRepository, public Base::Owner {
public:
    using LeaderboardResponse = Domain::Leaderboards::LeaderboardResponse;
    using LeaderboardsTab = Domain::Leaderboards::LeaderboardsTab;

    LeaderboardsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                           std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user);

    Base::Task<LeaderboardResponse> GetRichestLeaderboard() override { return Get(LeaderboardsTab::Richest); }
    Base::Task<LeaderboardResponse> GetEarnedChipsLeaderboard() override { return Get(LeaderboardsTab::EarnedChips); }
    Base::Task<LeaderboardResponse> GetLikesLeaderboard() override { return Get(LeaderboardsTab::Likes); }

private:
    // Asks the server at each call and needs the current user's profile for it, so it waits as
    // long as the profile does.
    Base::Task<LeaderboardResponse> Get(LeaderboardsTab tab);

    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Application::Leaderboards
