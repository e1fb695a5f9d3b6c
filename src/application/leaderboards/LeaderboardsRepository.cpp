/*
 * Fetches one leaderboard from the server for the current user. The tab selects the path and the
 * type, and the user's id comes from the profile, which is awaited first.
 */
#include "application/leaderboards/LeaderboardsRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/leaderboards/OnlyAnswer.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Application::Leaderboards {

using namespace Domain::Leaderboards;

LeaderboardsRepository::LeaderboardsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                                               std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user)
    : http_(std::move(http)), user_(std::move(user))
{
}

Base::Task<LeaderboardResponse> LeaderboardsRepository::Get(LeaderboardsTab tab)
{
    const auto profile = co_await user_->Profile().AsTask();
    // Both %1 become the tab. One arg call with two values replaces them in a single pass, so
    // percent signs in the escaped id are not taken for placeholders.
    const QString path = QStringLiteral("/leaderboard/unite/%1?type=%1&cache=true&userId=%2")
                             .arg(Base::EnumUtils::EnumToString(tab), BestHttp::Escape(profile.id));
    const auto answer = co_await http_->Get<OnlyAnswer<LeaderboardResponse>>(path);
    // An answer without the entry gives an empty leaderboard, not an error; the tab is set as its
    // id in both cases.
    LeaderboardResponse response = answer.first.value_or(LeaderboardResponse());
    response.leaderboard.id = tab;
    co_return response;
}

}  // namespace Norvane::Application::Leaderboards
