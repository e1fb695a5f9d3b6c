/*
 * Carries the top bar's data as a bundle of streams, which the view model builds once and then
 * shows through its public member. It has no methods besides the constructor: whoever draws the
 * bar subscribes to the fields, and later values reach him through them.
 */
#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/IRegAdventBonusRepository.h"
#include "domain/profile/ProfileModel.h"

namespace Norvane::Domain::Ads {
class IAdsService;
}
namespace Norvane::Domain::Bonuses {
class IBonusesRepository;
class ICashbackRepository;
}  // namespace Norvane::Domain::Bonuses
namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}
namespace Norvane::Domain::Notifications {
class INotificationsRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Lobby {

struct CashbackProgress {
    double progress = 0;  ///< 1 for a full one; no number while the server names no maximum
    // Judged by the server's time when a cashback value comes through, not by a timer of its own.
    bool badge = false;
};

/// What the player is and owns.
struct TopBarViewData {
    // The constructor names these fields in its initializer, and C++ wants them there in the order
    // of their declaration: whoever moves one here must move it there too.
    Base::Observable<Domain::Profile::ProfileModel> profile;
    Base::Observable<int> coins;
    Base::Observable<CashbackProgress> cashbackProgress;
    Base::Observable<Domain::Bonuses::RegAdventBonus> regAdventBonus;
    Base::Observable<int> unreadNotificationsCount;
    Base::Observable<bool> videoBonusChipsAvailable;
    // Rewards still to be taken, summed over the achievements; one achievement can add several.
    Base::Observable<int> unclaimedAchievements;
    // New experience is only the occasion to ask the user repository again; its amount is not
    // looked at.
    Base::Observable<bool> xpBoosterActive;
};

class TopBarViewModel {
public:
    TopBarViewModel(std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                    std::shared_ptr<Domain::Bonuses::ICashbackRepository> cashback,
                    std::shared_ptr<Domain::Notifications::INotificationsRepository> notifications,
                    std::shared_ptr<Domain::Bonuses::IRegAdventBonusRepository> regAdventBonus,
                    std::shared_ptr<Domain::Ads::IAdsService> ads,
                    std::shared_ptr<Domain::Bonuses::IBonusesRepository> bonuses,
                    std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges,
                    std::shared_ptr<Domain::Utils::TimeService> time);

    const TopBarViewData Data;
};

}  // namespace Norvane::UI::Lobby
