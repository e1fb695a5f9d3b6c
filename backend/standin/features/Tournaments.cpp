/*
 * Runs tournaments that repeat by the clock. Periods are worked out from a plan and the current
 * time, and are stored just as part of a player's entry. Deeds in a pool that bears a plan's id
 * create entries and change their points, and BoardOf ranks these players among the rivals for a
 * given moment. When a period has ended, a timer or a request for the rewards settles it through
 * Pay, which puts a reward on the player's list. The chips come later, with Claim.
 */
#include "domain/tournaments/Tournament.h"
#include "standin/Backend.h"
#include "standin/players/Board.h"
#include "standin/players/Kept.h"
#include "standin/players/Scenery.h"

#include <QUuid>

#include <algorithm>

namespace Norvane::Standin {

using namespace Domain::Tournaments;
using Domain::Config::DynamicPoolSettingsConfig;
using Domain::Config::TimePeriod;

namespace {

// Plans count in minutes and the clock in seconds; these turn one into the other.
constexpr qint64 minute = 60;
constexpr qint64 day = 24 * 60 * minute;

/// A tournament that comes again and again. Spans are in minutes.
struct Plan {
    QString id;
    QString color;
    QString picture;  ///< a painted one; of its sponsor too
    std::vector<Localizable> title;
    std::vector<Localizable> rules;
    std::vector<Localizable> glory;  ///< what the best gets besides coins
    QString mode;
    int players = 2;
    int gamePoints = 0;
    int bet = 0;
    int minLevel = 1;
    // From one beginning to the next. Must be above zero, since Latest divides by it.
    int every = 0;
    int start = 0;  ///< of the first period, after the first midnight of all
    // If shorter than every, there is a gap between periods in which nobody can play.
    int lasts = 0;
    int ahead = 0;  ///< later periods that are announced
    int pointsPerWin = 10;
    int pointsPerLoss = 0;
    int bestWins = 0;  ///< of the best rival
    // By place, the first one at index 0. Its length is also the number of places that win
    // something.
    std::vector<int> chips;
    NORVANE_RECORD(Plan, id, color, picture, title, rules, glory, mode, players, gamePoints, bet, minLevel, every,
                   start, lasts, ahead, pointsPerWin, pointsPerLoss, bestWins, chips)

    /// The period that has begun last.
    TimePeriod Latest(qint64 now) const
    {
        // Whole division finds the last beginning. With every 60 and start 15, minute 200 gives
        // (200 - 15) / 60 = 3 and 3 * 60 + 15 = 195. If it lasts 30, the period is 195 to 225,
        // returned as seconds 11700 to 13500. At minute 230 the answer is the same, although that
        // period is over, so callers have to compare its end with the time.
        const qint64 from = (now / minute - start) / every * every + start;
        return {from * minute, (from + lasts) * minute};
    }
    std::vector<TimePeriod> Announced(qint64 now) const
    {
        std::vector<TimePeriod> periods{Latest(now)};
        for (int i = 1; i <= ahead; ++i)
            periods.push_back({periods.front().from + i * every * minute, periods.front().to + i * every * minute});
        // A period that is over is dropped only if later ones follow. The list therefore has at
        // least one period, and callers may take its front.
        if (ahead > 0 && periods.front().to <= now)
            periods.erase(periods.begin());
        return periods;
    }
};

/// A player's part in one period.
struct Entry {
    QString tournamentId;
    TimePeriod period;
    int points = 0;
    int lostLast = 0;  ///< by the last match, until it turns out to be won
    // Settled, with or without a prize.
    bool isPaid = false;
    NORVANE_RECORD(Entry, tournamentId, period, points, lostLast, isPaid)
};

/// Tournaments that begin and end by the clock, with rivals whose scores grow, and prizes for the best.
class Tournaments : public Feature {
public:
    explicit Tournaments(Backend& backend)
        : backend_(backend),
          plans_(Base::FromJsonText<std::vector<Plan>>(ReadData(QStringLiteral("tournaments.json")))),
          rivals_(backend.accounts),
          deeds_(backend.deeds.SafeSubscribe([this](const Deed& deed) { Count(deed); }))
    {
        // The id of the pool is the id of the plan. For other ids PoolFor gives nothing.
        backend.pools.push_back([this](const Account& account, const QString& id) { return PoolFor(account, id); });
        backend.routes.Signed("GET", QStringLiteral("/games/tournaments/promo"), [this](const Call& call) {
            // Without an id all plans are described; an unknown one gives an empty list.
            const QString id = call.request.query.queryItemValue(QStringLiteral("ids[]"), QUrl::FullyDecoded);
            std::vector<TournamentResponse> all;
            for (const Plan& plan : plans_) {
                if (id.isEmpty() || id == plan.id)
                    all.push_back(Describe(plan, *call.account));
            }
            return HttpResponse(Base::ToJson(all));
        });
        backend.routes.Signed("GET", QStringLiteral("/games/tournaments/promo/rewards"), [this](const Call& call) {
            // Settles first, so that a prize is on the list even if the timer has not run since
            // the end.
            Pay(*call.account);
            return HttpResponse(Base::ToJson(rewards_.Of(*call.account)));
        });
        backend.routes.Signed(
            "POST", QStringLiteral("/games/tournaments/promo/rewards/claim"), [this](const Call& call) {
                return Claim(*call.account, call.request.query.queryItemValue(QStringLiteral("rewardId")));
            });
        backend.routes.Signed("GET", QStringLiteral("/leaderboard/unite/tournament"), [this](const Call& call) {
            return HttpResponse(BoardAskedFor(call).Head(call.account->profile));
        });
        backend.routes.Signed("GET", QStringLiteral("/leaderboard/limited/tournament"), [this](const Call& call) {
            // A missing or unreadable number becomes 0.
            const int earlier = call.request.query.queryItemValue(QStringLiteral("cachedPosition")).toInt();
            return HttpResponse(BoardAskedFor(call).Around(call.account->profile, earlier));
        });
        backend.routes.Open("GET", QStringLiteral("/content/tournaments/{name}"), [](const Call& call) {
            return HttpResponse("image/jpeg", DrawScenery(call[QStringLiteral("name")], false));
        });
        AwaitNextEnd();
    }

private:
    const Plan* Find(const QString& id) const
    {
        // The pointer stays good, because plans_ does not change after construction.
        const auto plan =
            std::find_if(plans_.begin(), plans_.end(), [&id](const Plan& candidate) { return candidate.id == id; });
        return plan == plans_.end() ? nullptr : &*plan;
    }

    static const Entry* EntryIn(const std::vector<Entry>& entries, const QString& id, const TimePeriod& period)
    {
        // A period is known by its beginning alone. A plan with another start or rhythm thus no
        // longer matches old entries, while one that merely lasts longer does. The result points
        // into the given list: with a temporary one it may be tested for null, but not kept.
        const auto entry = std::find_if(entries.begin(), entries.end(), [&](const Entry& candidate) {
            return candidate.tournamentId == id && candidate.period.from == period.from;
        });
        return entry == entries.end() ? nullptr : &*entry;
    }

    // ---- what players see

    DynamicPoolSettingsConfig MakePool(const Plan& plan, bool isRegistered) const
    {
        // Starts as a copy of the first configured pool, which has to exist. Whatever is not set
        // below is taken over from there.
        DynamicPoolSettingsConfig pool = backend_.configuration.Games().dynamicPools.front();
        // Deeds come back with this id, and Count finds the plan by it.
        pool.id = plan.id;
        pool.activeHours = plan.Announced(backend_.NowSeconds());
        pool.customSettings.clear();
        auto& room = pool.roomSettings;
        room.presetId = plan.id;
        room.trackingId = QStringLiteral("tournament-") + plan.id;
        room.type = Domain::GameSetup::Room::RoomType::PromoTournament;
        room.rematch = room.botsRematch = false;
        room.transactions = {isRegistered ? 0 : plan.bet, {}};
        room.leaderboard = {true, QStringLiteral("tournament"), plan.id, plan.pointsPerWin, plan.pointsPerLoss};
        room.requirements.minLevel = plan.minLevel;
        room.players.count = plan.players;
        room.game.mode = plan.mode;
        room.game.players = {plan.players, plan.players / 2, {}};
        room.game.gamePoints = plan.gamePoints;
        return pool;
    }

    TournamentResponse Describe(const Plan& plan, const Account& account) const
    {
        const qint64 now = backend_.NowSeconds();
        TournamentResponse tournament;
        tournament.id = plan.id;
        tournament.backgroundColor = plan.color;
        tournament.backgroundImage = plan.picture;
        auto& content = tournament.info.tileData;
        content.sponsorLogo = plan.picture;
        if (!plan.glory.empty())
            content.rewards = {{1, plan.glory}};
        content.tournamentTitle = plan.title;
        content.description = plan.rules;
        // Between periods the front is the coming one if later ones are announced, so a player of
        // the last period no longer counts as registered.
        content.registered = EntryIn(entries_.Of(account), plan.id, plan.Announced(now).front()) != nullptr;
        // Shows the full bet even to those who have paid it. PoolFor is where it is waived.
        content.poolSettings = MakePool(plan, false);
        for (std::size_t i = 0; i < plan.chips.size(); ++i)
            content.placementRewards.push_back({static_cast<int>(i) + 1, plan.chips[i]});
        auto rows = BoardOf(plan, content.poolSettings.activeHours.front(), now).Rows();
        // Three rows at most; the minimum keeps resize from adding empty ones to a shorter board.
        rows.resize(std::min<std::size_t>(rows.size(), 3));
        content.leaderboard = {Board::Tab::Tournament, std::move(rows)};
        return tournament;
    }

    /// He pays once for the whole period.
    std::optional<DynamicPoolSettingsConfig> PoolFor(const Account& account, const QString& id) const
    {
        const Plan* plan = Find(id);
        const qint64 now = backend_.NowSeconds();
        // Asks for the latest period and not the announced ones: in the gap before the next
        // beginning there is no pool to play in.
        if (!plan || plan->Latest(now).to <= now)
            return std::nullopt;
        // An entry for this period means that the bet has been paid, so the pool then costs
        // nothing.
        return MakePool(*plan, EntryIn(entries_.Of(account), id, plan->Latest(now)));
    }

    Board BoardOf(const Plan& plan, const TimePeriod& period, qint64 now) const
    {
        // The part of the period that has passed: 900 seconds into an hour give 0.25. Pay passes
        // the end as now and gets 1, the final state of the rivals, however late it runs.
        const double share = static_cast<double>(now - period.from) / static_cast<double>(period.to - period.from);
        auto rows = rivals_.At(share, plan.bestWins * plan.pointsPerWin, plan.pointsPerWin, period.from + plan.every);
        for (const auto& [id, account] : backend_.accounts.All()) {
            // Kept in a variable, because the entry found below points into it.
            const auto entries = entries_.Of(account);
            if (const Entry* entry = EntryIn(entries, plan.id, period))
                rows.push_back({account.profile, Board::Row::unranked, entry->points});
        }
        return Board(Board::Tab::Tournament, std::move(rows));
    }

    Board BoardAskedFor(const Call& call) const
    {
        const Plan* plan = Find(call.request.query.queryItemValue(QStringLiteral("secondId"), QUrl::FullyDecoded));
        if (!plan)
            throw Refusal(QStringLiteral("notFound"), 404);
        const qint64 now = backend_.NowSeconds();
        // Between two periods this is still the board of the one that has ended.
        return BoardOf(*plan, plan->Latest(now), now);
    }

    // ---- what they do

    void Count(const Deed& deed)
    {
        // Deeds from other pools have no plan and end here.
        const Plan* plan = Find(deed.poolId);
        if (!plan)
            return;
        auto entries = entries_.Of(deed.account);
        const TimePeriod period = plan->Latest(backend_.NowSeconds());
        const bool isLeft = deed.kind == Deed::Kind::LeaveGame;  // perhaps before it has begun, but it is paid
        // The entry is made when the first match of a period begins and not again for later ones,
        // which is what makes the bet a single one.
        if ((deed.kind == Deed::Kind::BeginGame || isLeft) && !EntryIn(entries, plan->id, period))
            entries.push_back({plan->id, period, 0, 0, false});
        // A match that ends too late changes nothing.
        for (Entry& entry : entries) {
            if (entry.tournamentId != plan->id || entry.period.to <= backend_.NowSeconds())
                continue;
            if (deed.kind == Deed::Kind::PlayGame || isLeft) {
                // Each match counts as lost first, and a win takes that back, so PlayGame has to
                // come before WinGame. With -4 per loss, 10 per win and 3 points, min(3, 4) = 3 is
                // taken and 0 remain; a win then gives 0 + 3 + 10 = 13. The minimum keeps points
                // from falling below zero.
                entry.lostLast = std::min(entry.points, -plan->pointsPerLoss);
                entry.points -= entry.lostLast;
            } else if (deed.kind == Deed::Kind::WinGame) {
                entry.points += std::exchange(entry.lostLast, 0) + plan->pointsPerWin;
            }
        }
        entries_.Keep(deed.account, entries);
    }

    // ---- the end

    void AwaitNextEnd()
    {
        const qint64 now = backend_.NowSeconds();
        // Wakes at least once a day, even without plans.
        qint64 next = now + day;
        for (const Plan& plan : plans_) {
            const TimePeriod period = plan.Latest(now);
            // In a gap the latest end has passed, so the end of the period after it counts. The
            // wait is thus longer than zero.
            next = std::min(next, period.to > now ? period.to : period.to + plan.every * minute);
        }
        nextEnd_ = backend_.clock->After(std::chrono::seconds(next - now), [this] {
            // The ids are gathered first, so that Pay does not write to accounts or send messages
            // in the middle of a walk over them.
            std::vector<QString> players;
            for (const auto& [id, account] : backend_.accounts.All())
                players.push_back(id);
            for (const QString& id : players)
                Pay(*backend_.accounts.Find(id));
            AwaitNextEnd();
        });
    }

    /// For all that has ended.
    void Pay(Account& account)
    {
        auto entries = entries_.Of(account);
        if (entries.empty())
            return;
        const qint64 now = backend_.NowSeconds();
        for (Entry& entry : entries) {
            const Plan* plan = Find(entry.tournamentId);
            // What is settled is skipped, so the timer and a request for rewards may both come
            // here without paying twice.
            if (entry.isPaid || entry.period.to > now)
                continue;
            entry.isPaid = true;
            // Ranks within the period of the entry, which need not be the latest one. Without its
            // plan the place is 0.
            const int place = plan ? BoardOf(*plan, entry.period, entry.period.to).RowOf(account.profile).position : 0;
            // The first test also catches a missing plan, so it has to stay ahead of the one that
            // reads plan->chips.
            if (place < 1 || place > static_cast<int>(plan->chips.size()))
                continue;
            const PromoTournamentReward reward{QUuid::createUuid().toString(QUuid::WithoutBraces),
                                               plan->id,
                                               backend_.configuration.GameId(),
                                               {place, plan->chips[static_cast<std::size_t>(place) - 1]},
                                               {plan->title},
                                               entry.period.to};
            // On the list before the message goes out, so that whoever hears of the reward can
            // claim it.
            auto rewards = rewards_.Of(account);
            rewards.push_back(reward);
            rewards_.Keep(account, rewards);
            backend_.root->Send(account.id, QStringLiteral("promoTournamentRewardAvailable"), Base::ToJson(reward));
        }
        // Entries stay for 14 days after their end, since BoardOf needs them to rank players who
        // are settled later. Unpaid ones are not removed.
        std::erase_if(entries, [now](const Entry& entry) { return entry.isPaid && entry.period.to < now - 14 * day; });
        entries_.Keep(account, entries);
    }

    HttpResponse Claim(Account& account, const QString& rewardId)
    {
        auto rewards = rewards_.Of(account);
        const auto reward = std::find_if(rewards.begin(), rewards.end(),
                                         [&rewardId](const PromoTournamentReward& one) { return one.id == rewardId; });
        const bool isThere = reward != rewards.end();
        // Read before the erase, after which reward is no longer valid.
        const int chips = isThere ? reward->placementReward.chips : 0;
        if (isThere) {
            // Off the list before the chips are given. A second claim finds nothing and is told so
            // with collected false and 0 chips, not with an error.
            rewards.erase(reward);
            rewards_.Keep(account, rewards);
            backend_.ledger.AddChips(account, chips);
        }
        return Base::JsonValue(Base::Json{{"rewardId", rewardId.toStdString()},
                                          {"collected", isThere},
                                          {"reward", {{"chips", chips}, {"gems", 0}, {"skippies", 0}}}});
    }

    Backend& backend_;
    const Kept<std::vector<Entry>> entries_{backend_.accounts, QStringLiteral("tournaments")};
    const Kept<std::vector<PromoTournamentReward>> rewards_{backend_.accounts, QStringLiteral("tournamentRewards")};
    const std::vector<Plan> plans_;
    const Rivals rivals_;
    // Comes after entries, plans and rivals, so that all of them are ready when Count hears the
    // first deed.
    const Base::Disposable deeds_;
    Base::Disposable nextEnd_;
};

const RegisteredFeature<Tournaments> registered;

}  // namespace

}  // namespace Norvane::Standin
