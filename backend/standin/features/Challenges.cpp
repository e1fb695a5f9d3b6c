/*
 * Gives players daily and weekly goals and lasting achievements, counts their deeds towards them
 * and pays the rewards. Current is the way in for a player's state: it creates missing categories,
 * replaces those whose time is over and saves the result. Count, Claim and Reroll start from it,
 * change their copy and must save it again. Rewards still open when a period ends move to a second
 * list, from which Claim can pay them.
 */
#include "standin/Backend.h"
#include "standin/players/Kept.h"

#include <algorithm>
#include <functional>

namespace Norvane::Standin {

namespace {

using Domain::Profile::StatsGame;

constexpr std::size_t offered = 3;  ///< challenges of a day, and of a week
constexpr qint64 day = 24 * 60 * 60;

/// A goal that may be set.
struct Goal {
    // Its beginning, daily or weekly, decides the category; other ids are achievements.
    QString id;
    Deed::Kind deed = Deed::Kind::PlayGame;
    QString mode;  ///< counts only there
    // Ascending, and at least one, since the last is taken as the end of the challenge.
    std::vector<int> breakpoints;
    // For the first tier; later tiers multiply it, and likewise xp.
    int chips = 0;
    int xp = 0;
    NORVANE_RECORD(Goal, id, deed, mode, breakpoints, chips, xp)
};

struct ChallengeGame {
    QString game;
    QString mode;
    NORVANE_RECORD(ChallengeGame, game, mode)
};

struct ChallengeReward {
    std::vector<Domain::Store::Item> items;
    NORVANE_RECORD(ChallengeReward, items)
};

struct Challenge {
    QString id;
    QString categoryId;
    // Not set when the deed counts in every mode.
    std::optional<std::vector<ChallengeGame>> games;
    Deed::Kind type = Deed::Kind::PlayGame;
    std::vector<int> breakpoints;
    std::vector<ChallengeReward> rewards;
    int levelsCompleted = 0;
    // How many of the completed levels have been paid, lowest first; it must not exceed
    // levelsCompleted.
    int takenRewards = 0;
    int currentProgress = 0;
    // Unix seconds; stays 0 for achievements, which do not end.
    qint64 expiresAt = 0;
    QString lockStatus;
    QString rerollStatus;
    NORVANE_RECORD(Challenge, id, categoryId, games, type, breakpoints, rewards, levelsCompleted, takenRewards,
                   currentProgress, expiresAt, lockStatus, rerollStatus)

    bool Counts(const Deed& deed) const
    {
        // A challenge at its last breakpoint takes no more, so it causes no further updates.
        return type == deed.kind && currentProgress < breakpoints.back() &&
               (!games || games->front().mode == deed.mode);
    }
    bool HasRewardLeft() const { return takenRewards < levelsCompleted; }
    // Progress stops at the last breakpoint, and the level is the number of breakpoints reached.
    // With 1, 3, 5 and a progress of 1, an amount of 2 gives 3 and level 2; another 4 gives 5, not
    // 7, and level 3.
    void Advance(int amount)
    {
        currentProgress = std::min(currentProgress + amount, breakpoints.back());
        levelsCompleted = static_cast<int>(std::upper_bound(breakpoints.begin(), breakpoints.end(), currentProgress) -
                                           breakpoints.begin());
    }
};

struct Category {
    QString id;
    std::vector<Challenge> challenges;
    NORVANE_RECORD(Category, id, challenges)
};

/// Goals for every day and every week, and the achievements, which stay.
class Challenges : public Feature {
public:
    // Members are built in the order of their declaration, not of this list. The subscription
    // stands last there, so a deed that arrives finds the goals and both stores ready.
    explicit Challenges(Backend& backend)
        : backend_(backend),
          goals_(Base::FromJsonText<std::vector<Goal>>(ReadData(QStringLiteral("challenges.json")))),
          deeds_(backend.deeds.SafeSubscribe([this](const Deed& deed) { Count(deed); }))
    {
        backend.routes.Signed("GET", QStringLiteral("/challenges"), [this](const Call& call) {
            return HttpResponse(Base::Json{{"categories", Base::WriteJson(Current(*call.account))}});
        });
        backend.routes.Signed("GET", QStringLiteral("/challenges/find/{player}"), [this](const Call& call) {
            Account& player = backend_.Player(call[QStringLiteral("player")]);
            // The last category is taken for the achievements, which holds because Current creates
            // general last.
            return HttpResponse(
                Base::ToJson(player.isNeighbour ? AchievementsOf(player) : Current(player).back().challenges));
        });
        backend.routes.Signed("POST", QStringLiteral("/challenges/reward"), [this](const Call& call) {
            const auto form = call.request.Form();
            Claim(*call.account, form.Get(QStringLiteral("categoryId")), form.Get(QStringLiteral("challengeId")));
            return HttpResponse();
        });
        backend.routes.Signed("POST", QStringLiteral("/challenges/rerollChallenge"), [this](const Call& call) {
            Reroll(*call.account, Base::FromJson<RerollRequest>(call.request.Json()));
            return HttpResponse();
        });
    }

private:
    struct RerollRequest {
        QString challengeId;
        QString categoryId;
        bool useSkippies = false;
        NORVANE_RECORD(RerollRequest, challengeId, categoryId, useSkippies)
    };
    using Categories = std::vector<Category>;

    /// What the player has to do now; the achievements stand last.
    Categories Current(Account& account)
    {
        // This is a copy; changes to it are lost until Keep is called.
        Categories categories = kept_.Of(account);
        if (categories.empty())
            categories = {{daily, {}}, {weekly, {}}, {general, {}}};
        for (Category& category : categories) {
            auto& challenges = category.challenges;
            // One end speaks for the whole category, because its challenges are made together and
            // a rerolled one gets the end of the same period. An end equal to the present second
            // is already over.
            const bool isOver =
                category.id != general && !challenges.empty() && challenges.front().expiresAt <= backend_.NowSeconds();
            // This has to come before Make, which overwrites the old challenges and their open
            // rewards.
            if (isOver)
                KeepRewards(account, challenges);
            if (challenges.empty() || isOver)
                challenges = Make(category.id);
        }
        kept_.Keep(account, categories);
        return categories;
    }

    /// A neighbour's follow from what he has done all his life.
    std::vector<Challenge> AchievementsOf(Account& neighbour)
    {
        // Worked out anew at each request and not stored.
        std::vector<Challenge> achievements = Make(general);
        for (Challenge& challenge : achievements) {
            const bool isOfGame = challenge.type == Deed::Kind::WinGame && challenge.games;
            // A goal to win in a mode takes the games won there, or 0 without statistics; other
            // goals take half the likes, so 9 likes count as 4.
            challenge.Advance(isOfGame ? neighbour.StatsIn(challenge.games->front().mode).value_or(StatsGame()).gamesWon
                                       : neighbour.stats.likes / 2);
            // Levels reached count as paid, so nothing looks open to claim.
            challenge.takenRewards = challenge.levelsCompleted;
        }
        return achievements;
    }

    /// What was won can still be claimed after the end.
    void KeepRewards(Account& account, const std::vector<Challenge>& ended)
    {
        // Added to what earlier periods left, so unclaimed rewards pile up until Claim takes them.
        auto left = ended_.Of(account);
        std::copy_if(ended.begin(), ended.end(), std::back_inserter(left), std::mem_fn(&Challenge::HasRewardLeft));
        ended_.Keep(account, left);
    }

    // Achievements all come in the order of the file. Of daily and weekly goals a random three are
    // drawn, or fewer if there are not that many.
    std::vector<Challenge> Make(const QString& categoryId)
    {
        std::vector<Challenge> challenges;
        for (const Goal& goal : goals_) {
            if (CategoryOf(goal) == categoryId)
                challenges.push_back(Make(goal));
        }
        if (categoryId != general) {
            backend_.random->Shuffle(challenges);
            challenges.resize(std::min(challenges.size(), offered));
        }
        return challenges;
    }

    Challenge Make(const Goal& goal) const
    {
        Challenge challenge;
        challenge.id = goal.id;
        challenge.categoryId = CategoryOf(goal);
        if (!goal.mode.isEmpty())
            challenge.games = std::vector<ChallengeGame>{{backend_.configuration.GameId(), goal.mode}};
        challenge.type = goal.deed;
        challenge.breakpoints = goal.breakpoints;
        // One reward per breakpoint, growing with the tier: 100 chips and three breakpoints give
        // 100, 200 and 300. Goals without xp get no item for it.
        for (int tier = 1; tier <= static_cast<int>(goal.breakpoints.size()); ++tier) {
            auto& reward = challenge.rewards.emplace_back();
            reward.items.push_back(RewardItem(chipPack, goal.chips * tier));
            if (goal.xp > 0)
                reward.items.push_back(RewardItem(experience, goal.xp * tier));
        }
        challenge.lockStatus = QStringLiteral("unlocked");
        challenge.rerollStatus = QStringLiteral("disabled");
        if (challenge.categoryId != general) {
            challenge.expiresAt = EndOf(challenge.categoryId);
            // Mode and end make the id differ from one period to the next: daily1 without a mode,
            // ending at 86400, becomes daily1_86400. Claim relies on this to tell an ended
            // challenge from today's one of the same goal, and Reroll on its being the same within
            // a period.
            challenge.id += QStringLiteral("_%1%2").arg(goal.mode).arg(challenge.expiresAt);
            // Only daily and weekly challenges get this, so Reroll turns achievements away.
            challenge.rerollStatus = QStringLiteral("enabled");
        }
        return challenge;
    }

    static Domain::Store::Item RewardItem(const QString& type, int amount)
    {
        Domain::Store::Item item;
        item.id = item.type = type;
        item.durability = QStringLiteral("consumable");
        item.data = Base::Json::object();
        item.amount = amount;
        return item;
    }

    static QString CategoryOf(const Goal& goal)
    {
        return goal.id.startsWith(daily) ? daily : goal.id.startsWith(weekly) ? weekly : general;
    }

    /// The next midnight, or the one before the next Monday.
    qint64 EndOf(const QString& categoryId) const
    {
        // Whole days since the Unix epoch, so midnight is that of UTC.
        const qint64 today = backend_.NowSeconds() / day;
        constexpr qint64 thursday = 3;  // the first day of all, counted from Monday
        // Day 0 was a Thursday: 0 + 7 - 3 is day 4, a Monday. On day 4 the remainder is 0, which
        // gives day 11, so a week that begins today ends in seven days and not at once.
        return day * (categoryId == daily ? today + 1 : today + 7 - (today + thursday) % 7);
    }

    void Count(const Deed& deed)
    {
        if (deed.account.isNeighbour)
            return;
        // Current first replaces what is over, so a late deed counts for the new period.
        Categories categories = Current(deed.account);
        Base::Json updates = Base::Json::array();
        for (Category& category : categories) {
            for (Challenge& challenge : category.challenges) {
                if (!challenge.Counts(deed))
                    continue;
                // Remembered before Advance, because the event shows the client both the old and
                // the new values.
                const int progress = challenge.currentProgress;
                const int levels = challenge.levelsCompleted;
                challenge.Advance(deed.amount);
                updates.push_back(
                    {{"challengeViewModel", Base::WriteJson(challenge)},
                     {"currentProgress", {{"currentValue", challenge.currentProgress}, {"previousValue", progress}}},
                     {"levelsCompleted", {{"currentValue", challenge.levelsCompleted}, {"previousValue", levels}}}});
            }
        }
        // A deed that moved nothing is neither saved nor sent.
        if (updates.empty())
            return;
        kept_.Keep(deed.account, categories);
        backend_.root->Send(deed.account.id, QStringLiteral("challengeProgressUpdatedEvent"),
                            Base::Json{{"challenges", updates}});
    }

    // Serves categories as well as challenges, as both have an id. The reference points into the
    // caller's list, so a change through it reaches the store once that list is saved.
    template <class List>
    static auto& Find(List& list, const QString& id)
    {
        const auto found = std::find_if(list.begin(), list.end(), [&id](const auto& entry) { return entry.id == id; });
        if (found == list.end())
            throw Refusal(QStringLiteral("notFound"), 404);
        return *found;
    }

    void Claim(Account& account, const QString& categoryId, const QString& id)
    {
        // Current has to run before the ended list is read, since it may move challenges there
        // just now.
        Categories categories = Current(account);
        auto ended = ended_.Of(account);
        const auto old = std::find_if(ended.begin(), ended.end(), [&id](const Challenge& one) { return one.id == id; });
        // The ended list is searched first and by id alone, so the category does not matter for an
        // old challenge.
        Challenge& challenge = old != ended.end() ? *old : Find(Find(categories, categoryId).challenges, id);
        if (!challenge.HasRewardLeft())
            throw Refusal(QStringLiteral("requirementNotMeet"));
        // One call pays one tier: with two levels completed and one taken, the index is 1, the
        // second reward, and taken becomes 2.
        const auto tier = static_cast<std::size_t>(challenge.takenRewards++);
        // The items are copied because the erase below may remove the challenge they belong to.
        const auto prizes = challenge.rewards[std::min(tier, challenge.rewards.size() - 1)].items;
        std::erase_if(ended, [](const Challenge& one) { return !one.HasRewardLeft(); });
        // Both lists are saved, as the challenge may have come from either, and before the payout,
        // so the tier is already marked as taken when the ledger is called.
        ended_.Keep(account, ended);
        kept_.Keep(account, categories);
        for (const Domain::Store::Item& prize : prizes) {
            // Whatever is not chips is paid as experience, so a new kind of reward needs a branch
            // of its own.
            if (prize.type == chipPack)
                backend_.ledger.AddChips(account, prize.amount);
            else
                backend_.ledger.AddXp(account, prize.amount);
        }
    }

    /// Another one takes the place of a challenge, once.
    void Reroll(Account& account, const RerollRequest& request)
    {
        Categories categories = Current(account);
        auto& challenges = Find(categories, request.categoryId).challenges;
        Challenge& old = Find(challenges, request.challengeId);
        const auto costs = backend_.configuration.ForClients({}).Get()["content"]["challengesSkippiesCost"];
        // A category without a price in the configuration costs nothing.
        const int cost = request.useSkippies ? costs.value(request.categoryId.toStdString(), 0) : 0;
        // A completed level rules out a swap, since its reward would vanish with the challenge.
        // The status is rerolled after the first time, which fails here too.
        if (old.rerollStatus != u"enabled" || old.levelsCompleted > 0 || account.wallet.skippies < cost)
            throw Refusal(QStringLiteral("requirementNotMeet"));
        std::vector<Challenge> others;
        for (const Goal& goal : goals_) {
            const Challenge other = Make(goal);
            const auto isSame = [&other](const Challenge& known) { return known.id == other.id; };
            // The one being replaced is still in the list, so it cannot be drawn again.
            if (other.categoryId == request.categoryId && std::none_of(challenges.begin(), challenges.end(), isSame))
                others.push_back(other);
        }
        // Written over the old one in place, so the order of the others stays.
        old = others[static_cast<std::size_t>(backend_.random->Next(static_cast<int>(others.size())))];
        // Make has set it to enabled, which would permit another swap.
        old.rerollStatus = QStringLiteral("rerolled");
        kept_.Keep(account, categories);
        backend_.ledger.AddSkippies(account, -cost);
    }

    // These are the category ids and also the prefixes that CategoryOf looks for in the ids of
    // goals.
    static inline const QString daily = QStringLiteral("daily");
    static inline const QString weekly = QStringLiteral("weekly");
    static inline const QString general = QStringLiteral("general");
    static inline const QString chipPack = QStringLiteral("chipPack");
    static inline const QString experience = QStringLiteral("xp");

    Backend& backend_;
    const Kept<Categories> kept_{backend_.accounts, QStringLiteral("challenges")};
    // Challenges of past periods that still have rewards to claim.
    const Kept<std::vector<Challenge>> ended_{backend_.accounts, QStringLiteral("endedChallenges")};
    const std::vector<Goal> goals_;
    const Base::Disposable deeds_;
};

const RegisteredFeature<Challenges> registered;

}  // namespace

}  // namespace Norvane::Standin
