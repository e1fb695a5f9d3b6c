/*
 * Gives players a present at a certain number of wins or on request, and a calendar with one
 * reward a day. The rewards themselves come from one plan read at the start, while the notes kept
 * for an account hold just its progress. A present is a flag that Put sets and Unpack clears; the
 * calendar is put together by CalendarOf from the kept progress and the plan, and OpenDay moves it
 * on. Changes are kept before the player is told, because Present and Calendar read the stored
 * state again.
 */
#include "domain/bonuses/AdminBonus.h"
#include "domain/bonuses/RegAdventBonus.h"
#include "standin/Backend.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

using Domain::Bonuses::AdminBonusReward;
using Domain::Bonuses::RegAdventBonusModel;
using Domain::Bonuses::RegAdventBonusReward;

constexpr int winsForPresent = 10;

// The contents of bonuses.json, the same for every player.
struct PresentsPlan {
    std::vector<RegAdventBonusReward> calendar;
    AdminBonusReward present;
    NORVANE_RECORD(PresentsPlan, calendar, present)
};

// hasPresent is a flag and not a count: a present put while another one waits adds nothing. wins
// goes on counting after a present was given.
struct PresentsNote {
    int wins = 0;
    bool hasPresent = false;
    NORVANE_RECORD(PresentsNote, wins, hasPresent)
};

struct PresentFor {
    QString player;
    NORVANE_RECORD(PresentFor, player)
};

/// What the house gives by itself: a calendar for a player's first days, and a present now and then.
class Presents : public Feature {
public:
    explicit Presents(Backend& backend)
        : backend_(backend),
          notes_(backend.accounts, QStringLiteral("presents")),
          calendars_(backend.accounts, QStringLiteral("calendar")),
          deeds_(backend.deeds.SafeSubscribe([this](const Deed& deed) { CountWins(deed); }))
    {
        // The handlers registered here hold this, so the object has to stay where it is for as
        // long as the backend may call them.
        backend.userData.push_back([this](const Account& account, Base::Json& data) {
            data["bonuses"]["adminBonus"] = Present(account);
            data["bonuses"]["registrationAdventBonus"] = Calendar(account);
        });
        backend.routes.Signed("GET", QStringLiteral("/bonus/admin-bonus"), [this](const Call& call) {
            return HttpResponse(Base::JsonValue(Present(*call.account)));
        });
        backend.routes.Signed("GET", QStringLiteral("/bonus/registrationAdventBonus"), [this](const Call& call) {
            return HttpResponse(Base::JsonValue(Calendar(*call.account)));
        });
        backend.routes.Signed("POST", QStringLiteral("/bonus/admin-bonus/claim"),
                              [this](const Call& call) { return Unpack(*call.account); });
        backend.routes.Signed("POST", QStringLiteral("/bonus/registrationAdventBonus/claim"),
                              [this](const Call& call) { return OpenDay(*call.account); });
        backend.routes.Open("POST", QStringLiteral("/standin/present"), [this](const Call& call) {
            // The player is named in the body here and not taken from the call's account; an id
            // without an account ends in a 404.
            Account* account = backend_.accounts.Find(Base::FromJson<PresentFor>(call.request.Json()).player);
            if (!account)
                throw Refusal(QStringLiteral("notFound"), 404);
            Put(*account);
            return HttpResponse();
        });
    }

private:
    void CountWins(const Deed& deed) const
    {
        if (deed.kind != Deed::Kind::WinGame)
            return;
        PresentsNote note = notes_.Of(deed.account);
        ++note.wins;
        // Kept before Put, which reads the note anew and writes it back. The other way round, this
        // older copy would wipe out the flag that Put has just set.
        notes_.Keep(deed.account, note);
        // Equality, and the count is not set back: the tenth win brings a present, the eleventh
        // and the twentieth do not.
        if (note.wins == winsForPresent)
            Put(deed.account);
    }

    // Shared by the tenth win and the route that gives a present on request.
    void Put(Account& account) const
    {
        PresentsNote note = notes_.Of(account);
        note.hasPresent = true;
        notes_.Keep(account, note);
        backend_.TellOfBonus(account, "adminBonus", Present(account));
    }

    Base::Json Present(const Account& account) const
    {
        const bool isThere = notes_.Of(account).hasPresent;
        // Without a present the reward is null, and both flags are false.
        return {{"isActive", isThere},
                {"isReady", isThere},
                {"reward", isThere ? Base::Json{{"current", Base::WriteJson(plan_.present)}} : Base::Json()}};
    }

    HttpResponse Unpack(Account& account) const
    {
        PresentsNote note = notes_.Of(account);
        if (!note.hasPresent)
            throw Refusal(QStringLiteral("alreadyProcessed"));
        // The flag is cleared and kept before the items are given, so a second claim finds nothing
        // to unpack and is refused.
        note.hasPresent = false;
        notes_.Keep(account, note);
        for (const auto& item : plan_.present.items)
            backend_.ledger.Give(account, item, QStringLiteral("present"));
        backend_.TellOfBonus(account, "adminBonus", Present(account));
        return HttpResponse();
    }

    // The length of a calendar day in seconds, from a timer in milliseconds. At least 1, because
    // OpenDay divides by it.
    qint64 Day() const { return std::max(1, backend_.timers.calendarDay / 1000); }

    // The kept model supplies the days collected, the next reward's time and the expiry; the
    // number of days, the readiness and the rewards are worked out anew at each call, so a changed
    // plan takes effect at once.
    RegAdventBonusModel CalendarOf(const Account& account) const
    {
        RegAdventBonusModel model = calendars_.Of(account);
        // Zero means that no expiry has been kept yet. A player has twice as many days as there
        // are rewards: 7 rewards and days of 86400 seconds give 2 * 86400 * 7 = 1209600 seconds
        // after he was created. The first OpenDay stores the result.
        if (model.expiresAt == 0)
            model.expiresAt = account.stats.createdAt + 2 * Day() * static_cast<qint64>(plan_.calendar.size());
        model.totalDays = static_cast<int>(plan_.calendar.size());
        // The first condition also guards the index in OpenDay, as totalDays is the size of the
        // calendar.
        model.isReady = model.daysCollected < model.totalDays && model.nextRewardAt <= backend_.NowSeconds();
        model.rewardConfig = plan_.calendar;
        return model;
    }

    Base::Json Calendar(const Account& account) const
    {
        const RegAdventBonusModel model = CalendarOf(account);
        // A calendar that is finished, expired or switched off by the settings is shown as
        // inactive, with null instead of the model.
        const bool isOpen = backend_.settings.welcomesPlayers && model.daysCollected < model.totalDays &&
                            backend_.NowSeconds() < model.expiresAt;
        return {{"isActive", isOpen}, {"registrationAdventBonusModel", isOpen ? Base::WriteJson(model) : Base::Json()}};
    }

    HttpResponse OpenDay(Account& account) const
    {
        RegAdventBonusModel model = CalendarOf(account);
        if (!model.isReady)
            throw Refusal(QStringLiteral("alreadyProcessed"));
        // The index is the count before it is raised: with 2 days collected this takes
        // calendar[2], the third reward, and leaves 3. The reference stays valid for the answer
        // below because plan_ does not change.
        const RegAdventBonusReward& day = plan_.calendar[static_cast<std::size_t>(model.daysCollected++)];
        for (const auto& gift : day.items) {
            // A gift in the plan is no Item yet, so its fields are carried over; one without a
            // lifetime gets 0.
            Domain::Items::Item item;
            item.type = gift.type;
            item.amount = gift.amount;
            item.lifeTime = static_cast<int>(gift.lifetime.value_or(0));
            backend_.ledger.Give(account, item, QStringLiteral("calendar"));
        }
        // At midnight: whoever comes at the same hour every day finds the next one.
        model.nextRewardAt = (backend_.NowSeconds() / Day() + 1) * Day();
        // Kept before Calendar reads it again. With days of 86400 seconds, a reward taken at
        // second 100000 sets the next one to (1 + 1) * 86400 = 172800, the next multiple, and not
        // to a full day later.
        calendars_.Keep(account, model);
        backend_.TellOfBonus(account, "registrationAdventBonus", Calendar(account));
        return HttpResponse(Base::Json{{"lastCollectedReward", Base::WriteJson(day)},
                                       {"currentBonusState",
                                        {{"daysCollected", model.daysCollected},
                                         {"totalDays", model.totalDays},
                                         {"expiresAt", model.expiresAt},
                                         {"nextRewardAt", model.nextRewardAt}}}});
    }

    Backend& backend_;
    const Kept<PresentsNote> notes_;
    const Kept<RegAdventBonusModel> calendars_;
    // Declared before deeds_, because a counted win can reach Put and Present, which read the
    // plan.
    const PresentsPlan plan_ = Base::FromJsonText<PresentsPlan>(ReadData(QStringLiteral("bonuses.json")));
    const Base::Disposable deeds_;
};

const RegisteredFeature<Presents> registered;

}  // namespace

}  // namespace Norvane::Standin
