/*
 * Keeps a small store of chips for a player, which grows by his deeds at the tables and is paid
 * into his purse through the ledger when it is full. Reading, filling and breaking start from Now,
 * which takes the kept note and brings its cycle up to date, and what clients see of it is shaped
 * by State. Deeds come in through the subscription to Fill, which keeps the new note before it
 * tells the player. The claim route leads to Break, which pays, empties the note and starts a
 * pause before the next claim.
 */
#include "standin/Backend.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

constexpr int whole = 1000;
constexpr int forGame = 50;
// A win of 250 chips adds 250 * 10 / 100 = 25; fractions are dropped, so a win of 9 chips adds
// nothing.
constexpr int shareOfWins = 10;  // percent

struct PiggyNote {
    int chips = 300;  ///< a new player's is not empty
    qint64 cycleEndsAt = 0;
    qint64 sleepsUntil = 0;
    NORVANE_RECORD(PiggyNote, chips, cycleEndsAt, sleepsUntil)
};

/// Fills while its player is at online tables, and can be broken when it is full.
class PiggyBank : public Feature {
public:
    explicit PiggyBank(Backend& backend)
        : backend_(backend),
          notes_(backend.accounts, QStringLiteral("piggyBank")),
          deeds_(backend.deeds.SafeSubscribe([this](const Deed& deed) { Fill(deed); }))
    {
        backend.userData.push_back(
            [this](const Account& account, Base::Json& data) { data["bonuses"]["cashback"] = State(Now(account)); });
        backend.routes.Signed("GET", QStringLiteral("/bonus/cashback"), [this](const Call& call) {
            return HttpResponse(Base::JsonValue(State(Now(*call.account))));
        });
        backend.routes.Signed("POST", QStringLiteral("/bonus/cashback/claim"),
                              [this](const Call& call) { return Break(*call.account); });
    }

private:
    // Works on a copy: a renewed cycle end reaches the kept note with the next Fill or Break, and
    // reading alone stores nothing.
    PiggyNote Now(const Account& account) const
    {
        PiggyNote note = notes_.Of(account);
        const qint64 now = backend_.NowSeconds();
        // The timer is in milliseconds and the note in seconds. At least 1, because a timer
        // shorter than a second would otherwise lead to a division by zero below.
        const qint64 length = std::max(1, backend_.timers.piggyCycle / 1000);
        // Cycles end at multiples of the length, whenever a player began. With a length of 100,
        // second 250 gives (2 + 1) * 100 = 300, and second 300 gives 400, so a new end lies after
        // now.
        if (note.cycleEndsAt <= now)
            note.cycleEndsAt = (now / length + 1) * length;
        return note;
    }

    Base::Json State(const PiggyNote& note) const
    {
        return {{"isReady", note.chips >= whole && note.sleepsUntil <= backend_.NowSeconds()},
                {"isActive", true},
                {"reward", {{"all", Base::Json::array()}, {"current", {{"chips", whole}}}}},
                {"requirements", {{"timeToNextBonus", note.sleepsUntil}}},
                {"custom",
                 {{"accumulatedAmount", note.chips},
                  {"tier", ""},
                  {"multiplier", "0.1"},
                  {"tierLevelChangeAt", 0},
                  {"nextBonusAt", note.cycleEndsAt},
                  {"timers", {{"decayNotificationAt", note.cycleEndsAt - 3600}, {"purchaseCooldownStartsAt", 0}}}}}};
    }

    void Fill(const Deed& deed) const
    {
        const int chips = deed.kind == Deed::Kind::PlayGame   ? forGame
                          : deed.kind == Deed::Kind::WinChips ? deed.amount * shareOfWins / 100
                                                              : 0;
        // The pause after a claim is not looked at here: a sleeping bank still fills, it just
        // cannot be broken yet.
        PiggyNote note = Now(deed.account);
        if (chips == 0 || note.chips >= whole)
            return;
        // Capped, so that 980 chips and a game make 1000 and not 1030. The comparison with the
        // limit below relies on this.
        note.chips = std::min(note.chips + chips, whole);
        notes_.Keep(deed.account, note);
        backend_.TellOfBonus(deed.account, "cashback", State(note));
        // Reached once for a filling, since a bank that was full before has returned above.
        if (note.chips == whole)
            backend_.inbox.Notify(deed.account, QStringLiteral("CashbackRewardAvailable"), nullptr, {},
                                  backend_.NowSeconds());
    }

    HttpResponse Break(Account& account) const
    {
        PiggyNote note = Now(account);
        // The same two conditions as isReady in State; whoever changes one must change the other.
        if (note.chips < whole || note.sleepsUntil > backend_.NowSeconds())
            throw Refusal(QStringLiteral("requirementNotMeet"));
        backend_.ledger.AddChips(account, note.chips, QStringLiteral("piggyBank"));
        note.chips = 0;
        note.sleepsUntil = backend_.NowSeconds() + backend_.timers.piggySleep / 1000;
        notes_.Keep(account, note);
        // Shaped after the note was emptied, so that the player sees the new state and the end of
        // the pause.
        Base::Json answer = State(note);
        backend_.TellOfBonus(account, "cashback", answer);
        answer["collected"] = true;
        return HttpResponse(Base::JsonValue(answer));
    }

    Backend& backend_;
    const Kept<PiggyNote> notes_;
    // Declared after notes_, so it is built when Fill can already use the notes, and is destroyed
    // before them.
    const Base::Disposable deeds_;
};

const RegisteredFeature<PiggyBank> registered;

}  // namespace

}  // namespace Norvane::Standin
