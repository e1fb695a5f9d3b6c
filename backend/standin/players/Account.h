#pragma once

#include "base/json/Json.h"
#include "domain/profile/ProfileModel.h"
#include "domain/profile/Settings.h"
#include "domain/profile/Stats.h"
#include "domain/profile/Wallet.h"
#include "domain/profile/XP.h"

namespace Norvane::Standin {

/// What features keep, each under its name. See Kept.h.
using Notes = Base::OrderedMap<QString, Base::JsonValue>;

/// All that the backend knows of one player.
struct Account {
    QString id;
    std::vector<QString> credentials;      ///< "mobile:" and the like, then a digest; never the secret itself
    QString password;                      ///< salted and derived; null without an e-mail sign-in
    std::vector<QString> authentications;  ///< linked providers
    Domain::Profile::ProfileModel profile;
    Domain::Profile::Wallet wallet;
    Domain::Profile::XP xp;
    Domain::Profile::Settings settings;
    Domain::Profile::Stats stats;
    std::vector<QString> completedTutorials;
    int remainingUsernameChanges = 1;
    int claimedLevel = 1;  ///< whose reward was collected last
    Notes notes;
    bool isNeighbour = false;  ///< lives here; whom nobody has had to do with is made anew at every start
    NORVANE_RECORD(Account, id, credentials, password, authentications, profile, wallet, xp, settings, stats,
                   completedTutorials, remainingUsernameChanges, claimedLevel, notes)

    /// By the mode's name on the wire; empty when he has never played it.
    std::optional<Domain::Profile::StatsGame>& StatsIn(const QString& mode);
    /// As others see him at a table.
    Domain::GameSetup::Player::Profile TableProfile(qint64 nowSeconds) const
    {
        return {id, profile.username.currentUsername, xp.level, profile.avatar, profile.vip.GetExpireAt() > nowSeconds};
    }
};

}  // namespace Norvane::Standin
