#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "screens/social/SocialElementViewData.h"

#include <map>

namespace Norvane::Domain::Users {
class IUsersDataRepository;
}

namespace Norvane::UI::Chat {

/// The cards of those whom a list names, fetched many at a time.
class PlayerCards : public Base::Owner {
public:
    PlayerCards(std::shared_ptr<Domain::Users::IUsersDataRepository> users, std::shared_ptr<Base::Clock> clock)
        : users_(std::move(users)), clock_(std::move(clock))
    {
    }

    /// Nothing but his id as long as it is not known.
    Social::SocialElementViewData Of(const QString& userId) const;
    /// Asks for those that are missing. Never fails: a list can do without.
    Base::Task<> Learn(std::vector<QString> userIds);
    /// There are more cards, or those that are still missing can be asked for again.
    Base::Observable<Base::Unit> Changed() const { return changed_; }

private:
    std::shared_ptr<Domain::Users::IUsersDataRepository> users_;
    std::shared_ptr<Base::Clock> clock_;
    std::map<QString, Social::SocialElementViewData> cards_;  ///< empty ones of those who are asked for
    Base::Disposable nextTry_;
    Base::Subject<> changed_;
};

}  // namespace Norvane::UI::Chat
