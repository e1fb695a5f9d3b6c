#pragma once

#include "base/reactive/Observable.h"
#include "domain/users/UserByIdDataResponse.h"

namespace Norvane::Domain::Users {

/// What is known of other players. A player's data are kept for 15 minutes, and so is the refusal when one of the two
/// has blocked the other.
class IUsersDataRepository {
public:
    virtual ~IUsersDataRepository() = default;

    virtual Base::Task<UserByIdDataResponse> GetUserDataById(QString id) = 0;
    /// The data as above, then every newer record that anybody has asked for.
    virtual Base::Observable<UserByIdDataResponse> GetUserDataByIdObservable(QString id) = 0;

    // The same, asking the server in any case.
    virtual Base::Task<UserByIdDataResponse> GetNonCachedUserDataById(QString id) = 0;
    virtual Base::Observable<UserByIdDataResponse> GetNonCachedUserDataByIdObservable(QString id) = 0;

    /// The cards of many players, in the server's order. They are not kept.
    virtual Base::Task<std::vector<GameSetup::Player::SimpleProfile>> GetUsersDataByIdBulk(
        std::vector<QString> userIds) = 0;

    /// What was known of him does not hold any more.
    virtual void ForgetUser(const QString& id) = 0;
};

}  // namespace Norvane::Domain::Users
