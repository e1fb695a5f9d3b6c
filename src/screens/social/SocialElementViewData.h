/*
 * Carries what a list row needs of a player and converts it from and to the domain's
 * SimpleProfile. The way back is partial, because a row doesn't hold all that a profile does.
 */
#pragma once

#include "domain/gamesetup/player/SimpleProfile.h"

namespace Norvane::UI::Social {

/// A player in a list.
struct SocialElementViewData {
    QString userId;
    QString username;
    QString avatar;
    int level = 0;
    bool isOnline = false;
    qint64 vipExpireAt = 0;  ///< Unix seconds
    // Compares member by member, so two records of the same player differ as soon as his level or
    // online state does.
    bool operator==(const SocialElementViewData&) const = default;
    NORVANE_RECORD(SocialElementViewData, userId, username, avatar, level, isOnline, vipExpireAt)

    static SocialElementViewData Of(const Domain::GameSetup::Player::SimpleProfile& card)
    {
        return {card.id, card.username.currentUsername, card.avatar, card.level, card.online, card.vip.GetExpireAt()};
    }
    Domain::GameSetup::Player::SimpleProfile ToSimpleProfile() const
    {
        // The values go by position. The id is given twice, for the profile and for its vip part,
        // and the empty braces leave default what the row doesn't carry.
        return {userId, {username, {}}, {userId, vipExpireAt}, level, avatar, isOnline, {}};
    }
};

}  // namespace Norvane::UI::Social
