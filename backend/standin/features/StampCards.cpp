/*
 * Gives each account a stamp card that fills with purchases and pays chips when full. The deed
 * subscription, the routes and the user data all read the card through Current, which first
 * replaces one that has run out. What is stored is a count and an end; the card players see is
 * built from these and the plan each time.
 */
#include "domain/bonuses/StampCard.h"
#include "standin/Backend.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

using namespace Domain::Bonuses;

struct StampCardPlan {
    int stamps = 0;
    std::vector<int> chests;
    int prize = 0;
    NORVANE_RECORD(StampCardPlan, stamps, chests, prize)
};

struct Plans {
    StampCardPlan stampCard;
    NORVANE_RECORD(Plans, stampCard)
};

// The goal is not stored, so a changed plan also holds for cards already begun. An all-zero note
// counts as run out and is replaced at its first reading.
struct StampsNote {
    int stamps = 0;
    qint64 endsAt = 0;
    NORVANE_RECORD(StampsNote, stamps, endsAt)
};

/// A stamp for each purchase, and chests for a full card.
class StampCards : public Feature {
public:
    explicit StampCards(Backend& backend)
        : backend_(backend),
          notes_(backend.accounts, QStringLiteral("stampCard")),
          deeds_(backend.deeds.SafeSubscribe([this](const Deed& deed) {
              if (deed.kind == Deed::Kind::BuyItem)
                  Stamp(deed.account);
          }))
    {
        const auto write = [this](Account& account) {
            return Base::Json{{"isActive", true}, {"stampCardModel", Base::WriteJson(Card(Current(account)))}};
        };
        backend.userData.push_back([this, write](const Account& account, Base::Json& data) {
            // Current may have to write a new card, which the const account does not allow, so the
            // account is looked up again by its id.
            data["bonuses"]["stampCard"] = write(backend_.Player(account.id));
        });
        backend.routes.Signed("GET", QStringLiteral("/bonus/stampCard"), [write](const Call& call) {
            return HttpResponse(Base::JsonValue(write(*call.account)));
        });
        backend.routes.Signed("POST", QStringLiteral("/bonus/stampCard/claim"), [this](const Call& call) {
            if (Current(*call.account).stamps < plan_.stamps)
                throw Refusal(QStringLiteral("requirementNotMeet"));
            backend_.ledger.AddChips(*call.account, plan_.prize, QStringLiteral("stampCard"));
            // Back to no stamps, so a second claim is refused.
            Change(*call.account, Fresh());
            return HttpResponse();
        });
    }

private:
    // The timer is in milliseconds. 500 would give 0 seconds and a card that has run out at once,
    // hence at least 1.
    StampsNote Fresh() const { return {0, backend_.NowSeconds() + std::max(1, backend_.timers.stampCard / 1000)}; }

    /// A new card is written down as soon as he is told of it, so that its end stays where it is. A full one waits for
    /// him.
    StampsNote Current(Account& account) const
    {
        StampsNote note = notes_.Of(account);
        if (note.endsAt <= backend_.NowSeconds() && note.stamps < plan_.stamps) {
            note = Fresh();
            notes_.Keep(account, note);
        }
        return note;
    }

    void Stamp(Account& account) const
    {
        // With a goal of 5, a card with 3 stamps that has run out becomes a new one with 1, not 4.
        StampsNote note = Current(account);
        note.stamps = std::min(note.stamps + 1, plan_.stamps);
        Change(account, note);
    }

    void Change(Account& account, const StampsNote& note) const
    {
        notes_.Keep(account, note);
        backend_.TellOfBonus(account, "stampCard", Base::WriteJson(Card(note)));
    }

    StampCardModel Card(const StampsNote& note) const
    {
        StampCardModel card;
        card.collectedStamps = note.stamps;
        card.stampsToCollect = plan_.stamps;
        card.status = note.stamps < plan_.stamps ? StampCardStatusType::Pending : StampCardStatusType::Ready;
        card.expiresAt = note.endsAt;
        card.reward.miniGame.id = QStringLiteral("Chests");
        for (const int chips : plan_.chests)
            card.reward.miniGame.rewards.push_back(Chips(chips));
        card.reward.miniGame.reward = Chips(plan_.prize);
        return card;
    }

    static StampCardItem Chips(int amount)
    {
        return {{}, QStringLiteral("chips"), QStringLiteral("chipPack"), QStringLiteral("consumable"), amount};
    }

    Backend& backend_;
    const Kept<StampsNote> notes_;
    const StampCardPlan plan_ = Base::FromJsonText<Plans>(ReadData(QStringLiteral("bonuses.json"))).stampCard;
    // Declared last, so that notes and plan are ready before the first deed comes.
    const Base::Disposable deeds_;
};

const RegisteredFeature<StampCards> registered;

}  // namespace

}  // namespace Norvane::Standin
