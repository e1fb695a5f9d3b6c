#pragma once

#include "game/presentation/InGameAvatar.h"

#include <QVariantList>

#include <algorithm>

namespace Norvane::Games::Tessellar {

/// The players' pictures at the table, as a layout hands them over.
class TableAvatars {
public:
    explicit TableAvatars(const QVariantList& avatars)
    {
        for (const QVariant& avatar : avatars)
            if (auto* seated = avatar.value<InGameAvatar*>(); seated && seated->isSeated())
                avatars_.push_back(seated);
    }

    /// None for somebody who does not sit here.
    InGameAvatar* Of(const QString& playerId) const
    {
        return Find(
            [&playerId](const InGameAvatar* avatar) { return !playerId.isEmpty() && avatar->playerId() == playerId; });
    }
    InGameAvatar* Mine() const
    {
        return Find([](const InGameAvatar* avatar) { return avatar->isMe(); });
    }

private:
    template <class Predicate>
    InGameAvatar* Find(Predicate predicate) const
    {
        const auto found = std::find_if(avatars_.begin(), avatars_.end(), predicate);
        return found == avatars_.end() ? nullptr : *found;
    }

    std::vector<InGameAvatar*> avatars_;
};

}  // namespace Norvane::Games::Tessellar
