#pragma once

#include "base/json/OrderedMap.h"
#include "base/json/Record.h"
#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication::Linking {

struct AccountMergeRequest {
    QString name;    ///< the provider's
    QString userId;  ///< the signed-in player's
    Base::OrderedMap<QString, QString> credentials;
    NORVANE_RECORD(AccountMergeRequest, name, userId, credentials)
};

class IAccountMergeRepository {
public:
    virtual ~IAccountMergeRepository() = default;

    /// From now on these credentials lead to the player's account too.
    virtual Base::Task<> MergeAccount(AccountMergeRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication::Linking
