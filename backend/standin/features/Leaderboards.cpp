#include "standin/Backend.h"
#include "standin/players/Board.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

constexpr qint64 week = 7 * 24 * 60 * 60;
constexpr qint64 mondayPastMidnight = 4 * 24 * 60 * 60 + 60;  ///< the first one

/// Who is the richest, who has won the most chips this week, and who is liked best.
class Leaderboards : public Feature {
public:
    explicit Leaderboards(Backend& backend)
        : backend_(backend), rivals_(backend.accounts), deeds_(backend.deeds.SafeSubscribe([this](const Deed& deed) {
              if (deed.kind == Deed::Kind::WinChips)
                  Count(deed);
          }))
    {
        const auto board = [&backend](const QString& name, auto make) {
            backend.routes.Signed("GET", QStringLiteral("/leaderboard/unite/") + name, [make](const Call& call) {
                return HttpResponse(make().Head(call.account->profile));
            });
        };
        board(QStringLiteral("richest"), [this] {
            return MakeBoard(Board::Tab::Richest, [](const Account& account) { return account.wallet.chips; });
        });
        board(QStringLiteral("likes"), [this] {
            return MakeBoard(Board::Tab::Likes, [](const Account& account) { return account.stats.likes; });
        });
        board(QStringLiteral("earnedchips"), [this] {
            const double share = static_cast<double>((backend_.NowSeconds() - mondayPastMidnight) % week) / week;
            return MakeBoard(
                Board::Tab::EarnedChips, [this](const Account& account) { return EarnedBy(account).chips; },
                rivals_.At(share, 400000, 190));
        });
    }

private:
    /// What a player has won in one week.
    struct Earned {
        qint64 week = 0;
        int chips = 0;
        NORVANE_RECORD(Earned, week, chips)
    };

    template <class Score>
    Board MakeBoard(Board::Tab tab, Score score, std::vector<Board::Row> rows = {}) const
    {
        for (const auto& [id, account] : backend_.accounts.All())
            rows.push_back({account.profile, Board::Row::unranked, score(account)});
        return Board(tab, std::move(rows));
    }

    Earned EarnedBy(const Account& account) const
    {
        const qint64 now = (backend_.NowSeconds() - mondayPastMidnight) / week;
        const auto earned = earned_.Of(account);
        return earned.week == now ? earned : Earned{now, 0};
    }

    void Count(const Deed& deed) const
    {
        Earned earned = EarnedBy(deed.account);
        earned.chips += deed.amount;
        earned_.Keep(deed.account, earned);
    }

    Backend& backend_;
    const Kept<Earned> earned_{backend_.accounts, QStringLiteral("earnedChips")};
    const Rivals rivals_;
    const Base::Disposable deeds_;
};

const RegisteredFeature<Leaderboards> registered;

}  // namespace

}  // namespace Norvane::Standin
