#pragma once

#include "base/task/Task.h"

#include <QString>

#include <vector>

namespace Norvane::Domain::Social::Likes {

/// Whom the player has liked in this session. A player can be liked once a day.
class ILikesRepository {
public:
    virtual ~ILikesRepository() = default;
    /// Fails with a BadRequestException when the server knows of a like already.
    virtual Base::Task<> LikeAccount(QString userId) = 0;
    virtual void UpdateLikedUsers(const QString& userId) = 0;
    virtual const std::vector<QString>& GetLikedUsers() const = 0;
};

}  // namespace Norvane::Domain::Social::Likes
