/*
 * Declares the cache of other players' data. The task methods pass through Ask and the observable
 * ones through Follow, each with a flag that says whether a recent answer will do. Both work on a
 * shared Entry per player id, which Fetch fills.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/core/Id.h"
#include "domain/users/IUsersDataRepository.h"

#include <map>

namespace Norvane::Domain::Utils {
class TimeService;
}
namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Users {

/// Asks for each player once, however many want to know at the same time.
class UsersDataRepository : public Domain::Users::IUsersDataRepository, public Base::Owner {
public:
    using UserByIdDataResponse = Domain::Users::UserByIdDataResponse;

    UsersDataRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                        std::shared_ptr<Domain::Utils::TimeService> timeService);

    Base::Task<UserByIdDataResponse> GetUserDataById(QString id) override { return Ask(id, false); }
    Base::Observable<UserByIdDataResponse> GetUserDataByIdObservable(QString id) override { return Follow(id, false); }
    // Forced means that a finished answer isn't reused, however recent; a request already under
    // way still is.
    Base::Task<UserByIdDataResponse> GetNonCachedUserDataById(QString id) override { return Ask(id, true); }
    Base::Observable<UserByIdDataResponse> GetNonCachedUserDataByIdObservable(QString id) override
    {
        return Follow(id, true);
    }
    Base::Task<std::vector<Domain::GameSetup::Player::SimpleProfile>> GetUsersDataByIdBulk(
        std::vector<QString> userIds) override;
    void ForgetUser(const QString& id) override;

private:
    using Answer = Base::Task<UserByIdDataResponse>;

    // Task and data are apart because they end differently: a failed fetch replaces the answer,
    // while the data keep the last success.
    struct Entry {
        // Null until a fetch has succeeded once; Follow filters that out.
        Base::ReactiveProperty<std::optional<UserByIdDataResponse>> data;
        std::optional<Answer> answer;  ///< the last one, also while it is awaited
        qint64 answeredAt = 0;         ///< the server's time in seconds; 0 for a failure that may be over
    };
    using EntryPtr = std::shared_ptr<Entry>;

    EntryPtr EntryOf(const QString& id);
    Answer Ask(const QString& id, bool isForced);
    Base::Observable<UserByIdDataResponse> Follow(const QString& id, bool isForced);
    Answer Fetch(QString id, EntryPtr entry);

    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::Utils::TimeService> timeService_;
    // ForgetUser clears an entry's answer but leaves the entry here, so observers of its data stay
    // connected to later fetches.
    std::map<Domain::Core::UserId, EntryPtr> entries_;
};

}  // namespace Norvane::Application::Users
