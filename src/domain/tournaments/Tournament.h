#pragma once

#include "domain/config/Config.h"
#include "domain/leaderboards/Leaderboard.h"

namespace Norvane::Domain::Tournaments {

/// A text of the server's own in one language.
struct Localizable {
    QString lang;  ///< two letters
    QString value;
    NORVANE_RECORD(Localizable, lang, value)
};

/// The text in that language; there is no other one to fall back on.
QString TextIn(const std::vector<Localizable>& texts, const QString& language, const QString& missing);

/// What a place wins, in words.
struct TournamentReward {
    int place = 0;
    std::vector<Localizable> value;
    NORVANE_RECORD(TournamentReward, place, value)
};

struct PromoTournamentPlacementReward {
    int place = 0;  ///< from 1
    int chips = 0;
    NORVANE_RECORD(PromoTournamentPlacementReward, place, chips)
};

struct PromoTournamentTileRoom {
    std::vector<TournamentReward> rewards;
    QString sponsorLogo;  ///< a picture's name on the content server, or nothing
    std::vector<Localizable> tournamentTitle;
    std::vector<Localizable> description;        ///< the rules
    bool registered = false;                     ///< the player has paid his entry
    Leaderboards::LeaderboardModel leaderboard;  ///< its head
    Config::PoolSettings poolSettings;
    std::vector<PromoTournamentPlacementReward> placementRewards;
    NORVANE_RECORD(PromoTournamentTileRoom, rewards, sponsorLogo, tournamentTitle, description, registered, leaderboard,
                   poolSettings, placementRewards)
};

struct TournamentTileData {
    PromoTournamentTileRoom tileData;
    NORVANE_RECORD(TournamentTileData, tileData)
};

/// Where a tournament stands in its course, and the period that counts.
struct TournamentPhase {
    enum class Kind { Running, Upcoming, Ended };

    Kind kind = Kind::Ended;
    Config::TimePeriod period;

    /// The moment of the next change; of the end when there is none.
    qint64 Turn() const { return kind == Kind::Upcoming ? period.from : period.to; }
};

struct TournamentResponse {
    QString id;  ///< of its matches' pool and preset too
    QString backgroundImage;
    QString backgroundColor;  ///< such as "#3a6ea5"
    TournamentTileData info;
    NORVANE_RECORD(TournamentResponse, id, backgroundImage, backgroundColor, info)

    const GameSetup::Room::RoomSettings& Room() const { return info.tileData.poolSettings.roomSettings; }
    /// Unix seconds. One without periods has ended.
    TournamentPhase PhaseAt(qint64 now) const;
    bool IsActive(qint64 now) const { return PhaseAt(now).kind == TournamentPhase::Kind::Running; }
    /// The chips for all places together.
    qint64 PrizeMoney() const;
};

struct PromoTournamentTitle {
    std::vector<Localizable> title;
    NORVANE_RECORD(PromoTournamentTitle, title)
};

/// What a tournament has brought the player, until he takes it.
struct PromoTournamentReward {
    QString id;
    QString tournamentId;
    QString gameId;
    PromoTournamentPlacementReward placementReward;
    PromoTournamentTitle tournamentTitle;
    qint64 tournamentEndedAt = 0;  ///< Unix seconds
    NORVANE_RECORD(PromoTournamentReward, id, tournamentId, gameId, placementReward, tournamentTitle, tournamentEndedAt)
};

struct PromoTournamentRewardCollected {
    QString rewardId;
    bool collected = false;
    NORVANE_RECORD(PromoTournamentRewardCollected, rewardId, collected)
};

}  // namespace Norvane::Domain::Tournaments
