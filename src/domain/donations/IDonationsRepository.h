#pragma once

#include "base/json/Record.h"
#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Donations {

/// Gives one of the player's items to somebody else.
struct DonationsRequest {
    QString gameName = QStringLiteral("orrowick");
    QString itemId;
    QString receiverId;
    NORVANE_RECORD(DonationsRequest, gameName, itemId, receiverId)
};

class IDonationsRepository {
public:
    virtual ~IDonationsRepository() = default;
    virtual Base::Task<> DonateProduct(DonationsRequest request) = 0;
};

}  // namespace Norvane::Domain::Donations
