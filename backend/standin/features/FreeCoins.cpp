#include "standin/Backend.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

namespace {

struct DailyOffer {
    int chips = 0;
    int perDay = 0;
    NORVANE_RECORD(DailyOffer, chips, perDay)
};

struct FreeCoinsPlan {
    std::vector<int> coins;
    std::vector<int> films;
    DailyOffer shopChips;
    DailyOffer bannerChips;
    int filmInSkippies = 0;
    NORVANE_RECORD(FreeCoinsPlan, coins, films, shopChips, bannerChips, filmInSkippies)
};

struct FreeCoinsNote {
    qint64 day = 0;
    int coins = 0;
    qint64 nextCoinAt = 0;
    int films = 0;
    int shopChips = 0;
    int bannerChips = 0;
    NORVANE_RECORD(FreeCoinsNote, day, coins, nextCoinAt, films, shopChips, bannerChips)
};

struct FilmClaim {
    bool useSkippies = false;
    NORVANE_RECORD(FilmClaim, useSkippies)
};

/// What every day gives: a trail of coins, and chips for films, or for skippies.
class FreeCoins : public Feature {
public:
    explicit FreeCoins(Backend& backend) : backend_(backend), notes_(backend.accounts, QStringLiteral("freeCoins"))
    {
        backend.userData.push_back([this](const Account& account, Base::Json& data) {
            const FreeCoinsNote note = Today(account);
            data["bonuses"]["socialProgressive"] = Trail(note);
            data["bonuses"]["progressiveRewardedVideos"] = Films(note);
            data["bonuses"]["videoShopChips"] = Offer(plan_.shopChips, note.shopChips);
            data["bonuses"]["videoDeltaBanner"] = Offer(plan_.bannerChips, note.bannerChips);
        });
        backend.routes.Signed("GET", QStringLiteral("/bonus/social-progressive"), [this](const Call& call) {
            return HttpResponse(Base::JsonValue(Trail(Today(*call.account))));
        });
        backend.routes.Signed("GET", QStringLiteral("/bonus/videoDeltaBanner"), [this](const Call& call) {
            return HttpResponse(Base::JsonValue(Offer(plan_.bannerChips, Today(*call.account).bannerChips)));
        });
        backend.routes.Signed("POST", QStringLiteral("/bonus/social-progressive/claim"),
                              [this](const Call& call) { return ClaimCoin(*call.account); });
        const QString films = QStringLiteral("/rewarded/video/claim/");
        backend.routes.Signed("POST", films + QStringLiteral("progressiveRewardedVideos"),
                              [this](const Call& call) { return ClaimFilm(call); });
        backend.routes.Signed("POST", films + QStringLiteral("rewardedVideoShopChips"), [this](const Call& call) {
            return ClaimOffer(call, plan_.shopChips, &FreeCoinsNote::shopChips, QStringLiteral("shopChips"),
                              "videoShopChips");
        });
        backend.routes.Signed("POST", films + QStringLiteral("rewardedVideoDeltaBanner"), [this](const Call& call) {
            return ClaimOffer(call, plan_.bannerChips, &FreeCoinsNote::bannerChips, QStringLiteral("bannerChips"),
                              "videoDeltaBanner");
        });
    }

private:
    qint64 DayLength() const { return std::max(1, backend_.timers.bonusDay / 1000); }
    qint64 Tomorrow() const { return (backend_.NowSeconds() / DayLength() + 1) * DayLength(); }

    FreeCoinsNote Today(const Account& account) const
    {
        const FreeCoinsNote note = notes_.Of(account);
        if (note.day == Tomorrow())
            return note;
        FreeCoinsNote fresh;
        fresh.day = Tomorrow();
        return fresh;
    }

    Base::Json Trail(const FreeCoinsNote& note) const
    {
        Base::Json steps = Base::Json::array();
        for (const int chips : plan_.coins)
            steps.push_back({{"step", steps.size() + 1}, {"timeInterval", 0}, {"items", {Chips(chips)}}});
        const bool isReady = note.coins < static_cast<int>(plan_.coins.size()) && note.nextCoinAt <= Now();
        return {
            {"isReady", isReady},
            {"isActive", true},
            {"reward", {{"all", steps}, {"current", nullptr}}},
            {"requirements", {{"timeToNextBonus", note.nextCoinAt > Now() ? Base::Json(note.nextCoinAt) : nullptr}}},
            {"custom",
             {{"maxProgressStep", plan_.coins.size()}, {"currentStep", note.coins}, {"nextBonusAt", note.day}}}};
    }

    Base::Json Films(const FreeCoinsNote& note) const
    {
        Base::Json rewards = Base::Json::array();
        for (const int chips : plan_.films)
            rewards.push_back({{"step", rewards.size() + 1}, {"item", Chips(chips)}, {"miniGame", nullptr}});
        return {{"currentProgress", note.films},
                {"skippiesCost", plan_.filmInSkippies},
                {"isActive", true},
                {"isBonusAvailable", note.films < static_cast<int>(plan_.films.size())},
                {"maxProgress", plan_.films.size()},
                {"timeInterval", note.day},
                {"rewards", rewards}};
    }

    Base::Json Offer(const DailyOffer& offer, int taken) const
    {
        return {{"isActive", true},
                {"skippiesCost", plan_.filmInSkippies},
                {"isReady", taken < offer.perDay},
                {"reward", {{"chips", offer.chips}, {"items", Base::Json::array()}}},
                {"requirements", Left(offer, taken)}};
    }

    Base::Json Left(const DailyOffer& offer, int taken) const
    {
        return {{"limit", offer.perDay - taken}, {"timeToNextBonus", Tomorrow()}};
    }

    static Base::Json Chips(int amount)
    {
        return {{"id", "chips"},
                {"type", "chipPack"},
                {"durability", "consumable"},
                {"data", Base::Json::object()},
                {"amount", amount}};
    }

    qint64 Now() const { return backend_.NowSeconds(); }

    HttpResponse ClaimCoin(Account& account) const
    {
        FreeCoinsNote note = Today(account);
        if (note.coins >= static_cast<int>(plan_.coins.size()))
            throw Refusal(QStringLiteral("alreadyProcessed"));
        if (note.nextCoinAt > Now())
            throw Refusal(QStringLiteral("requirementNotMeet"));
        backend_.ledger.AddChips(account, plan_.coins[static_cast<std::size_t>(note.coins++)], QStringLiteral("coin"));
        note.nextCoinAt = Now() + backend_.timers.coinPause / 1000;
        notes_.Keep(account, note);
        backend_.TellOfBonus(account, "socialProgressive", Trail(note));
        Base::Json answer = Trail(note);
        answer["collected"] = true;
        return HttpResponse(Base::JsonValue(answer));
    }

    /// The player says that he has seen a film, or pays.
    void TakePrice(const Call& call) const
    {
        if (!Base::FromJson<FilmClaim>(call.request.Json()).useSkippies)
            return;
        if (call.account->wallet.skippies < plan_.filmInSkippies)
            throw Refusal(QStringLiteral("requirementNotMeet"));
        backend_.ledger.AddSkippies(*call.account, -plan_.filmInSkippies, QStringLiteral("insteadOfFilm"));
    }

    HttpResponse ClaimFilm(const Call& call) const
    {
        FreeCoinsNote note = Today(*call.account);
        if (note.films >= static_cast<int>(plan_.films.size()))
            throw Refusal(QStringLiteral("alreadyProcessed"));
        TakePrice(call);
        backend_.ledger.AddChips(*call.account, plan_.films[static_cast<std::size_t>(note.films++)],
                                 QStringLiteral("chest"));
        notes_.Keep(*call.account, note);
        backend_.TellOfBonus(*call.account, "progressiveRewardedVideos", Films(note));
        return HttpResponse(Base::Json{
            {"custom",
             {{"currentProgress", note.films}, {"maxProgress", plan_.films.size()}, {"timeInterval", note.day}}}});
    }

    HttpResponse ClaimOffer(const Call& call, const DailyOffer& offer, int FreeCoinsNote::*taken, const QString& name,
                            const char* bonus) const
    {
        FreeCoinsNote note = Today(*call.account);
        if (note.*taken >= offer.perDay)
            throw Refusal(QStringLiteral("alreadyProcessed"));
        TakePrice(call);
        backend_.ledger.AddChips(*call.account, offer.chips, name);
        ++(note.*taken);
        notes_.Keep(*call.account, note);
        backend_.TellOfBonus(*call.account, bonus, Offer(offer, note.*taken));
        return HttpResponse(Base::Json{{"next",
                                        {{"rewards", Base::Json::array({{{"chips", offer.chips}}})},
                                         {"requirements", Left(offer, note.*taken)}}}});
    }

    Backend& backend_;
    const Kept<FreeCoinsNote> notes_;
    const FreeCoinsPlan plan_ = Base::FromJsonText<FreeCoinsPlan>(ReadData(QStringLiteral("bonuses.json")));
};

const RegisteredFeature<FreeCoins> registered;

}  // namespace

}  // namespace Norvane::Standin
