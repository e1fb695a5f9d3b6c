/*
 * Offers the exchange of a challenge as one use case: Execute carries out the command, while two
 * const queries tell beforehand whether skippies can be used and what the price is. hasWatched_
 * outlives a single Execute, so a film that is still owed a challenge counts only for as long as
 * the same instance is used again.
 */
#pragma once

#include "base/task/Owner.h"
#include "domain/challenges/ChallengeCommands.h"
#include "domain/core/IUseCase.h"

#include <memory>

namespace Norvane::Base {
// Declaring these types is enough for the shared_ptr members below. Code that calls them must
// include their own headers.
class Clock;
}
namespace Norvane::Domain::Ads {
class IAdsClient;
class IAdsRepository;
}  // namespace Norvane::Domain::Ads
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Services {
class IReachability;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Challenges {

class IChallengesRepository;

/// Exchanges a challenge for another one. The player pays with skippies when he has enough, else by watching a film.
class RerollChallengeRewardUseCase : public Core::IUseCase<RerollChallengeCommand>, public Base::Owner {
public:
    RerollChallengeRewardUseCase(std::shared_ptr<IChallengesRepository> challenges,
                                 std::shared_ptr<Ads::IAdsClient> ads, std::shared_ptr<Ads::IAdsRepository> adTimes,
                                 std::shared_ptr<Config::IConfigRepository> config,
                                 std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                 std::shared_ptr<Services::IReachability> reachability,
                                 std::shared_ptr<Base::Clock> clock);

    Base::Task<> Execute(RerollChallengeCommand command) override;
    bool CanUseSkippies(ChallengesCategoryIds categoryId) const;
    // Takes the category and not the challenge, so at any one moment all challenges of a category
    // cost the same.
    int PriceInSkippies(ChallengesCategoryIds categoryId) const;

private:
    Base::Task<> WatchVideo();

    // Shared ownership keeps what is held here alive for as long as the use case lives.
    std::shared_ptr<IChallengesRepository> challenges_;
    std::shared_ptr<Ads::IAdsClient> ads_;
    std::shared_ptr<Ads::IAdsRepository> adTimes_;
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Services::IReachability> reachability_;
    std::shared_ptr<Base::Clock> clock_;
    bool hasWatched_ = false;  ///< a film that has not brought another challenge yet
};

}  // namespace Norvane::Domain::Challenges
