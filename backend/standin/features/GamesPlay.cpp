/*
 * Brings players to a table in two ways: by searching a pool, or by hosting a duel. A search is
 * checked against level and chips, given the player's choice of settings and put in waiting_ with
 * a timer. When a timer fires, MakeRoomFor gathers the searches that fit, makes one room and sends
 * it to each of their players. A duel skips the wait and gets its room at once. Both pass the
 * client's choices through Choose, and both end the player's earlier search and take him out of
 * his present room, but not before the last check that could refuse him.
 */
#include "standin/Backend.h"
#include "standin/players/Kept.h"

#include <algorithm>

namespace Norvane::Standin {

using Domain::Config::CustomPool;
using Domain::Config::SelectedOption;
using Domain::Config::SettingsField;
using RoomSettings = Room::RoomSettings;

namespace {

// Compared with >= before a new duel is made, so a host who has three rooms is refused a fourth.
constexpr int roomsPerHost = 3;
constexpr int largestTable = 4;

struct SearchArgs {
    QString presetId;  ///< the pool's id
    CustomPool customPool;
    NORVANE_RECORD(SearchArgs, presetId, customPool)
};

struct CreateArgs {
    QString presetId;
    std::vector<SelectedOption> overrideSettings;
    NORVANE_RECORD(CreateArgs, presetId, overrideSettings)
};

struct RoomIdArgs {
    QString roomId;
    NORVANE_RECORD(RoomIdArgs, roomId)
};

/// What the player has chosen for a setting; null when he has not, or when it is not offered.
Base::JsonValue Chosen(const std::vector<SelectedOption>& choices, const std::vector<SettingsField>& offers,
                       const char* id)
{
    const auto isIt = [id](const auto& entry) { return entry.id == QLatin1StringView(id); };
    const auto choice = std::find_if(choices.begin(), choices.end(), isIt);
    const auto offer = std::find_if(offers.begin(), offers.end(), isIt);
    if (choice == choices.end() || offer == offers.end())
        return {};
    // The value comes from the client, so it counts only when it equals one of the offered
    // options. With 2 and 4 on offer, a 3 gives null and the caller keeps its default.
    const bool isOffered = std::any_of(offer->options.begin(), offer->options.end(),
                                       [&choice](const auto& option) { return option.value == choice->value; });
    return isOffered ? choice->value : Base::JsonValue();
}

/// The value of a setting that depends on another one's.
int Linked(const std::vector<SettingsField>& offers, const char* id, const Base::JsonValue& master, int fallback)
{
    // Looks for the option whose linkedTo.value equals the master's value. The fallback is
    // returned both when no field has this id and when none of its options is linked to that
    // value.
    for (const SettingsField& field : offers) {
        if (field.id != QLatin1StringView(id))
            continue;
        for (const auto& option : field.options) {
            if (option.linkedTo.value == master)
                return Base::FromJson<int>(option.value);
        }
    }
    return fallback;
}

// Writes the offered choices over the defaults already in settings, then works out what depends on
// them. A choice that Chosen turns down leaves its default in place, so settings must be filled
// before the call.
void Choose(RoomSettings& settings, const std::vector<SelectedOption>& choices,
            const std::vector<SettingsField>& offers)
{
    auto& game = settings.game;
    if (const Base::JsonValue mode = Chosen(choices, offers, "game.mode"); !mode.IsNull()) {
        game.mode = Base::FromJson<QString>(mode);
        // The points follow the mode, so they are looked up only when a mode was chosen; otherwise
        // the default mode keeps its default points.
        game.gamePoints = Linked(offers, "game.gamePoints", mode, game.gamePoints);
    }
    if (const Base::JsonValue count = Chosen(choices, offers, "players.count"); !count.IsNull())
        game.players.count = Base::FromJson<int>(count);
    game.players.perTeam = game.players.count / 2;
    // The count is held in two places. Fits and MakeRoomFor read this one, so it must follow the
    // game's own.
    settings.players.count = game.players.count;
    // Four players in any mode but block get 5 tiles each; block, or a table of two or three, gets
    // 7.
    game.tilesToDeal = game.mode == u"block" || game.players.count < largestTable ? 7 : 5;
}

/// Searches, duels and the question where one is playing.
class GamesPlay : public Feature {
public:
    explicit GamesPlay(Backend& backend) : backend_(backend)
    {
        // The namespace is the game's id behind one leading character, which sliced(1) drops; it
        // needs a name of at least that length. Null means that the namespace is not this
        // feature's.
        backend.namespaces.push_back([this](const QString& nsp) -> std::shared_ptr<IChannel> {
            return nsp.sliced(1) == backend_.configuration.GameId() ? channel_ : nullptr;
        });
        // Someone who has gone must not be seated, so his search ends with his presence.
        channel_->PresenceChanged = [this](const QString& playerId, bool isHere) {
            if (!isHere)
                StopSearch(playerId);
        };
        channel_->On(QStringLiteral("getst"), [this](const Event& event) {
            event.Answer(Base::ToJson(backend_.rooms.PlayStateOf(event.line->PlayerId())));
        });
        channel_->On(QStringLiteral("rsrch"), [this](const Event& event) { Search(event); });
        channel_->On(QStringLiteral("rcancel"), [this](const Event& event) { StopSearch(event.line->PlayerId()); });
        channel_->On(QStringLiteral("rcrt.cus"), [this](const Event& event) { CreateDuel(event); });
        // This one listens on the root channel, not on the game's. An invitation to a room that is
        // no longer found is passed over in silence.
        backend.root->On(QStringLiteral("rinvdec"), [this](const Event& event) {
            if (const auto room = backend_.rooms.Find(Base::FromJson<RoomIdArgs>(event.Data()).roomId))
                room->DeclineInvitation(event.line->PlayerId());
        });
    }

private:
    // One player's search. Search calls StopSearch before it adds an entry, so a player has at
    // most one.
    struct Waiting {
        QString playerId;
        QString poolId;
        RoomSettings settings;
        Base::Disposable timer;

        // Whether two searches can share a table. Points are not compared because Choose derives
        // them from the mode.
        bool Fits(const Waiting& other) const
        {
            return poolId == other.poolId && settings.game.mode == other.settings.game.mode &&
                   settings.players.count == other.settings.players.count &&
                   settings.transactions.bet == other.settings.transactions.bet;
        }
    };

    // Puts the player in the queue and answers with the pool's statistics; the room itself comes
    // later as the rfound event. Each check that refuses stands before StopSearch, so a refused
    // request leaves an earlier search and the present room as they were.
    void Search(const Event& event)
    {
        const QString& playerId = event.line->PlayerId();
        const Account& account = *backend_.accounts.Find(playerId);
        const auto args = Base::FromJson<SearchArgs>(event.Data());
        const auto pool = FindPool(account, args.presetId);
        if (!pool) {
            event.Refuse(QStringLiteral("eNotFound"));
            return;
        }
        const RoomSettings& room = pool->roomSettings;
        // The pool's own bet can be used here, ahead of Choose, because Choose does not touch the
        // bet.
        if (account.xp.level < room.requirements.minLevel || account.wallet.chips < room.transactions.bet) {
            event.Refuse(QStringLiteral("eOperation"));
            return;
        }
        StopSearch(playerId);
        LeaveRoom(playerId);
        Waiting search{playerId, pool->id, room, {}};
        Choose(search.settings, args.customPool.settings, pool->customSettings);
        waiting_.push_back(std::move(search));
        event.Answer(Base::Json{{"poolId", pool->id.toStdString()}, {"poolStats", Statistics()}});

        // A client needs a moment to begin its wait.
        constexpr int moment = 700;
        // The new search is counted too, as it fits itself. For a table of two, one fitting player
        // already waiting makes 2 and the short delay applies; alone it makes 1 and waits for
        // autofill.
        const auto together = std::count_if(waiting_.begin(), waiting_.end(),
                                            [this](const Waiting& other) { return other.Fits(waiting_.back()); });
        const bool isFull = together >= waiting_.back().settings.players.count;
        // Earlier searches keep their own timers. Whichever fires first takes the others along,
        // and their timers go when StopSearch erases their entries.
        waiting_.back().timer = backend_.clock->After(Base::Milliseconds(isFull ? moment : backend_.timers.autofill),
                                                      [this, playerId] { MakeRoomFor(playerId); });
    }

    // The configuration comes first, then the pool sources in the order in which they were added;
    // the first that knows the id wins. The caller gets a copy.
    std::optional<Domain::Config::DynamicPoolSettingsConfig> FindPool(const Account& account, const QString& id) const
    {
        if (const auto* pool = backend_.configuration.FindPool(id))
            return *pool;
        for (const auto& find : backend_.pools) {
            if (const auto pool = find(account, id))
                return pool;
        }
        return std::nullopt;
    }

    // The figures cover all pools together. Autofill is in milliseconds and the client gets
    // seconds: 5000 becomes an average of 5 and a maximum of 10.
    Base::Json Statistics() const
    {
        const double seconds = backend_.timers.autofill / 1000.0;
        return {{"avgAttempts", 1},
                {"avgSessionLifetime", seconds},
                {"currentSize", waiting_.size()},
                {"maxAttempts", 3},
                {"maxAttemptsMmr", 0},
                {"maxSessionLifetime", 2 * seconds},
                {"totalMatches", matches_.Own()}};
    }

    void StopSearch(const QString& playerId)
    {
        std::erase_if(waiting_, [&playerId](const Waiting& search) { return search.playerId == playerId; });
    }

    /// With whoever wants the same; people of the town take the other seats.
    void MakeRoomFor(const QString& playerId)
    {
        const auto first = std::find_if(waiting_.begin(), waiting_.end(),
                                        [&playerId](const Waiting& search) { return search.playerId == playerId; });
        // Copied because the loop below erases this entry from waiting_.
        const QString poolId = first->poolId;
        const RoomSettings settings = first->settings;
        std::vector<QString> players{playerId};
        // The one whose timer fired has the first seat; the others join in order of arrival until
        // the table is full. Those left over stay in waiting_ with their timers.
        for (const Waiting& search : waiting_) {
            if (search.playerId != playerId && search.Fits(*first) &&
                static_cast<int>(players.size()) < settings.players.count)
                players.push_back(search.playerId);
        }
        matches_.KeepOwn(matches_.Own() + 1);
        const auto room = backend_.rooms.Make(settings, poolId, players);
        for (const QString& player : players) {
            StopSearch(player);
            channel_->Send(player, QStringLiteral("rfound"), Base::ToJson(room->Model()));
        }
    }

    // Makes a room hosted by the player from the duel preset and his choices. The pool id stays
    // empty, as no pool is involved.
    void CreateDuel(const Event& event)
    {
        const QString& playerId = event.line->PlayerId();
        const auto args = Base::FromJson<CreateArgs>(event.Data());
        const auto& offers = backend_.configuration.Games().customGames.customSettings;
        RoomSettings settings = backend_.configuration.Duel();
        if (args.presetId != settings.presetId) {
            event.Refuse(QStringLiteral("eNotFound"));
            return;
        }
        Choose(settings, args.overrideSettings, offers);
        if (const Base::JsonValue bet = Chosen(args.overrideSettings, offers, "transactions.bet"); !bet.IsNull()) {
            settings.transactions.bet = Base::FromJson<int>(bet);
            // The winner's reward is the one linked to the chosen bet, or the bet itself when none
            // is linked.
            settings.transactions.placementRewards[QStringLiteral("1")].amount =
                Linked(offers, "transactions.reward", bet, settings.transactions.bet);
        }
        // Must come after the choices are applied, since the chosen bet is what he has to afford.
        if (backend_.accounts.Find(playerId)->wallet.chips < settings.transactions.bet) {
            event.Refuse(QStringLiteral("eOperation"));
            return;
        }
        if (backend_.rooms.CountHostedBy(playerId) >= roomsPerHost) {
            event.Refuse(QStringLiteral("eOperationLimit"));
            return;
        }
        StopSearch(playerId);
        LeaveRoom(playerId);
        event.Answer(Base::ToJson(backend_.rooms.Make(settings, {}, {playerId})->Model()));
    }

    void LeaveRoom(const QString& playerId) const
    {
        if (const auto room = backend_.rooms.RoomOf(playerId))
            room->RemovePlayer(playerId);
    }

    Backend& backend_;
    const std::shared_ptr<EventChannel> channel_ = std::make_shared<EventChannel>();
    // Statistics reports its size, and Search relies on the newest being last.
    std::vector<Waiting> waiting_;  ///< in the order in which they came
    const Kept<int> matches_{backend_.accounts, QStringLiteral("matches")};
};

const RegisteredFeature<GamesPlay> registered;

}  // namespace

}  // namespace Norvane::Standin
