/*
 * Answers three leaderboard routes: the richest, the most liked and those who won the most chips.
 * Wealth is read straight from the wallets. Chips and likes are counted as deeds come in and
 * stored with the number of their week, so an old count lapses without being reset. Each request
 * builds its board afresh.
 */
#include "standin/Backend.h"
#include "standin/players/Board.h"
#include "standin/players/Kept.h"

#include <QUuid>

namespace Norvane::Standin {

namespace {

constexpr qint64 week = 7 * 24 * 60 * 60;
// Unix time began on a Thursday, so four days and one minute later is Monday, 00:01.
constexpr qint64 mondayPastMidnight = 4 * 24 * 60 * 60 + 60;  ///< the first one

/// Who is the richest, and who has won the most chips and likes this week.
class Leaderboards : public Feature {
public:
    explicit Leaderboards(Backend& backend)
        : backend_(backend), rivals_(backend.accounts), deeds_(backend.deeds.SafeSubscribe([this](const Deed& deed) {
              if (deed.kind == Deed::Kind::WinChips)
                  Count(earned_, deed);
              else if (deed.kind == Deed::Kind::EarnLike)
                  Count(likes_, deed);
          }))
    {
        // Keeps make itself, not a finished board, so each request sees the scores of that moment.
        const auto board = [&backend](const QString& name, auto make) {
            backend.routes.Signed("GET", QStringLiteral("/leaderboard/unite/") + name, [make](const Call& call) {
                return HttpResponse(make().Head(call.account->profile));
            });
        };
        board(QStringLiteral("richest"), [this] {
            return MakeBoard(Board::Tab::Richest, [](const Account& account) { return account.wallet.chips; });
        });
        board(QStringLiteral("likes"), [this] {
            return MakeBoard(Board::Tab::Likes, [this](const Account& account) { return LikesOf(account); });
        });
        board(QStringLiteral("earnedchips"), [this] {
            // The only board that starts with rows from rivals_, to which the accounts are added.
            return MakeBoard(
                Board::Tab::EarnedChips, [this](const Account& account) { return ThisWeek(earned_, account).amount; },
                rivals_.At(ShareOfWeek(), 400000, 190, Week()));
        });
    }

private:
    /// What a player has got in one week.
    struct Gain {
        qint64 week = 0;
        int amount = 0;
        NORVANE_RECORD(Gain, week, amount)
    };

    // A week's number changes on Monday at 00:01, and ShareOfWeek starts again from 0 then; on
    // Thursday at 12:01 it is 0.5.
    qint64 Week() const { return (backend_.NowSeconds() - mondayPastMidnight) / week; }
    double ShareOfWeek() const
    {
        return static_cast<double>((backend_.NowSeconds() - mondayPastMidnight) % week) / week;
    }

    template <class Score>
    Board MakeBoard(Board::Tab tab, Score score, std::vector<Board::Row> rows = {}) const
    {
        for (const auto& [id, account] : backend_.accounts.All()) {
            // Whoever has a score of zero is left off the board.
            if (const int reached = score(account); reached > 0)
                rows.push_back({account.profile, Board::Row::unranked, reached});
        }
        return Board(tab, std::move(rows));
    }

    Gain ThisWeek(const Kept<Gain>& gains, const Account& account) const
    {
        const Gain gain = gains.Of(account);
        // A gain from another week reads as 0. If 500 was stored in week 10, week 11 starts from
        // nothing, and a deed of 200 then stores 200 for week 11.
        return gain.week == Week() ? gain : Gain{Week(), 0};
    }

    void Count(const Kept<Gain>& gains, const Deed& deed) const
    {
        Gain gain = ThisWeek(gains, deed.account);
        gain.amount += deed.amount;
        gains.Keep(deed.account, gain);
    }

    /// The neighbours like each other too, every week others.
    int LikesOf(const Account& account) const
    {
        const int likes = ThisWeek(likes_, account).amount;
        if (!account.isNeighbour)
            return likes;
        // Seeded with the account and the week, so the draw stays the same between requests while
        // the total grows with the week. With 800 likes, a draw of 0.5 and half the week gone, 50
        // are added.
        Base::Random random(QUuid(account.id).data1 + static_cast<quint32>(Week()));
        return likes + static_cast<int>(account.stats.likes * random.NextDouble() * ShareOfWeek() / 4);
    }

    Backend& backend_;
    const Kept<Gain> earned_{backend_.accounts, QStringLiteral("chipsOfWeek")};
    const Kept<Gain> likes_{backend_.accounts, QStringLiteral("likesOfWeek")};
    const Rivals rivals_;
    // Declared last, so the counters its callback uses are built before it and outlive it.
    const Base::Disposable deeds_;
};

const RegisteredFeature<Leaderboards> registered;

}  // namespace

}  // namespace Norvane::Standin
