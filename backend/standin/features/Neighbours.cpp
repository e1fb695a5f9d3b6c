/*
 * Makes the neighbours act towards real players, either by a timer or at once on request. In a
 * lively town LookAround runs each minute, counts how long each player has been online and picks a
 * visit by that count. Both ways end in Send, which lets the town choose the neighbour and then
 * changes the player's account, his inbox or the rooms.
 */
#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

namespace {

enum class Visit { Like, Gift, Duel };
NORVANE_ENUM(Visit, {Visit::Like, "Like", "like"}, {Visit::Gift, "Gift", "gift"}, {Visit::Duel, "Duel", "duel"})

struct VisitRequest {
    QString player;
    // A like is what remains when nothing else is set.
    Visit visit = Visit::Like;
    NORVANE_RECORD(VisitRequest, player, visit)
};

/// In a lively town neighbours like the players who are there, give them something and challenge them to duels.
/// `POST /standin/visit` sends one right away.
class Neighbours : public Feature {
public:
    explicit Neighbours(Backend& backend) : backend_(backend)
    {
        backend.routes.Open("POST", QStringLiteral("/standin/visit"), [this](const Call& call) {
            const auto request = Base::FromJson<VisitRequest>(call.request.Json());
            Send(request.visit, backend_.Player(request.player));
            return HttpResponse();
        });
        if (backend.settings.isLively)
            minutes_ = backend.clock->Every(std::chrono::minutes(1), [this] { LookAround(); });
    }

private:
    void LookAround()
    {
        for (const auto& [id, account] : backend_.accounts.All()) {
            if (account.isNeighbour || !backend_.IsOnline(account))
                continue;
            // The count goes up just in minutes when the player is found online, and it lives in
            // memory, so it begins anew with the backend.
            const int minute = ++stays_[id];
            // The loop sees the accounts as const; Send needs one it can change, hence the second
            // lookup.
            Account& player = backend_.Player(id);
            if (minute == 2)
                Send(Visit::Like, player);
            else if (minute == 5)
                Send(Visit::Gift, player);
            else if (minute % 10 == 8 && !backend_.rooms.RoomOf(id) &&
                     account.wallet.chips >= backend_.configuration.Duel().transactions.bet)
                Send(Visit::Duel, player);
        }
    }

    // It does not ask whether the player is online, free or able to pay: those tests belong to
    // LookAround, and a visit sent by the route goes without them.
    void Send(Visit visit, Account& player)
    {
        const Account& neighbour = backend_.town.Meet(player);
        switch (visit) {
        case Visit::Like:
            ++player.stats.likes;
            backend_.deeds.OnNext({player, Deed::Kind::EarnLike, 1, {}, {}});
            backend_.inbox.Notify(player, QStringLiteral("LikeRecieved"), &neighbour, {}, backend_.NowSeconds());
            break;
        case Visit::Gift: Give(neighbour, player); break;
        case Visit::Duel:
            backend_.rooms.Make(backend_.configuration.Duel(), {}, {neighbour.id, player.id})->InviteAll();
            break;
        }
    }

    void Give(const Account& neighbour, Account& player)
    {
        Domain::Items::Item chips;
        chips.id = QStringLiteral("chips-500");
        chips.amount = 500;
        // The chips are given before the notice goes out, and the same item describes both, so the
        // amounts agree.
        backend_.ledger.Give(player, chips);
        backend_.inbox.Notify(player, QStringLiteral("GiftPackageRecieved"), &neighbour, Inbox::OfGift(chips),
                              backend_.NowSeconds());
    }

    Backend& backend_;
    std::map<QString, int> stays_;  ///< in minutes
    // Declared last and so destroyed first, before stays_, which the timer's callback writes to.
    Base::Disposable minutes_;
};

const RegisteredFeature<Neighbours> registered;

}  // namespace

}  // namespace Norvane::Standin
