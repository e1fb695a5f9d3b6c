/*
 * Spreads the players of a table over four fixed seats, turned so that the local player is in the
 * south. Seating goes through UseSeats, which empties the seats and fills inUse_; then the avatars
 * are updated, and MoveTo records a placement and lays everything out. A real table also stores
 * its players in the seats' data, where SeatOf and OtherTeamId look them up, while matchmaking
 * fills only the avatars. UseSeats wipes that data, so whatever is still needed from it has to be
 * read before.
 */
#include "game/presentation/PlayerSeatManager.h"

#include "base/log/Log.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

PlayerSeatManager::PlayerSeatManager(const Avatars& avatars, std::shared_ptr<CameraStackSystem> cameras,
                                     std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
                                     std::shared_ptr<UI::Audio::AudioService> audio,
                                     std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                                     std::shared_ptr<Base::Random> random)
    : cameras_(cameras), localization_(std::move(localization))
{
    // The plain pointer is taken before the hand moves into its seat, and stays valid as long as
    // seats_[0] keeps that hand. Index 0 must be SOUTH's value, because the array is indexed by
    // the enum elsewhere.
    auto mine = std::make_unique<MyHand>(cameras, pool, motion, audio);
    myHand_ = mine.get();
    seats_[0] = std::make_unique<PlayerSeat>(GameSeatEnum::SOUTH, *avatars[0], std::move(mine));
    for (GameSeatEnum type : {GameSeatEnum::EAST, GameSeatEnum::NORTH, GameSeatEnum::WEST}) {
        const auto index = static_cast<std::size_t>(type);
        seats_[index] = std::make_unique<PlayerSeat>(
            type, *avatars[index], std::make_unique<OthersHand>(type, cameras, pool, motion, audio, random));
    }
    PlaceOnCanvas();
}

void PlayerSeatManager::PlaceOnCanvas()
{
    const QSizeF canvas = cameras_->canvasSize;
    const auto others = [this](GameSeatEnum type) {
        // The cast is unchecked. It holds because the constructor gives an OthersHand to every
        // seat but the south.
        return static_cast<OthersHand*>(&seats_[static_cast<std::size_t>(type)]->Hand());
    };
    const auto place = [this](GameSeatEnum type, double x, double y) {
        seats_[static_cast<std::size_t>(type)]->Avatar().SetPlace({x, y});
    };
    const double middle = canvas.width() / 2;
    switch (placement_) {
    case SeatPlacement::Game:
        place(GameSeatEnum::SOUTH, 120, canvas.height() - 480);
        place(GameSeatEnum::EAST, canvas.width() - 100, 310);
        place(GameSeatEnum::NORTH, middle, 285);
        place(GameSeatEnum::WEST, 100, 310);
        break;
    case SeatPlacement::Matchmaking:
        place(GameSeatEnum::SOUTH, middle, canvas.height() * 0.66);
        place(GameSeatEnum::EAST, middle + 320, canvas.height() * 0.5);
        place(GameSeatEnum::NORTH, middle, canvas.height() * 0.34);
        place(GameSeatEnum::WEST, middle - 320, canvas.height() * 0.5);
        break;
    // South gets no new place here, as AnimateSeatsToMatchEndPosition has already taken it off the
    // table.
    case SeatPlacement::MatchEnd:
        // In a row over the result, with room for what each says about a rematch.
        place(GameSeatEnum::EAST, middle + 385, 170);
        place(GameSeatEnum::NORTH, middle, 170);
        place(GameSeatEnum::WEST, middle - 385, 170);
        break;
    // A duel uses only north and south, so the other two avatars stay where they were. On a canvas
    // 1000 high the two stand at 630 and 370.
    case SeatPlacement::Duel:
        place(GameSeatEnum::SOUTH, middle, canvas.height() * 0.63);
        place(GameSeatEnum::NORTH, middle, canvas.height() * 0.37);
        break;
    }
    // The hands don't depend on the placement; only the avatars move between the cases above.
    others(GameSeatEnum::EAST)->PlaceOnCanvas({canvas.width() - 60, 480});
    others(GameSeatEnum::NORTH)->PlaceOnCanvas({canvas.width() / 2, 445});
    others(GameSeatEnum::WEST)->PlaceOnCanvas({60, 480});
    myHand_->PlaceOnCanvas();
}

void PlayerSeatManager::MoveTo(SeatPlacement placement)
{
    // Stored first, so that a later call of PlaceOnCanvas alone repeats the same arrangement.
    placement_ = placement;
    PlaceOnCanvas();
}

void PlayerSeatManager::UseSeats(int count)
{
    using enum GameSeatEnum;
    // Any count but 2 brings all four seats into use. South comes last in both lists, and that
    // order shows in PlayerSeats.
    inUse_.clear();
    for (GameSeatEnum type : count == 2 ? std::vector{NORTH, SOUTH} : std::vector{EAST, NORTH, WEST, SOUTH})
        inUse_.push_back(seats_[static_cast<std::size_t>(type)].get());
    // Goes over all four seats, not just those in use, so that nobody from a larger table before
    // lingers in a seat that is now left out.
    for (const auto& seat : seats_) {
        seat->data = {};
        seat->Avatar().SetIsSeated(false);
        seat->Avatar().SetIsAwaited(false);
        seat->Avatar().SetAcceptsRematch(false);
        seat->Avatar().DestroyOldPhraseOrEmoji();
    }
}

void PlayerSeatManager::InitializeSeats(const Base::OrderedMap<QString, int>& positions,
                                        const Base::OrderedMap<QString, QString>& teams,
                                        const Domain::GameSetup::Game::IGameClient& client,
                                        const Base::OrderedMap<QString, bool>& replacedUsers)
{
    // The whole list is built before SeatPlayers runs, because Describe may fall back on seat data
    // that UseSeats then clears.
    std::vector<PlayerData> players;
    for (const auto& [id, position] : positions) {
        PlayerData player = Describe(id, client);
        player.id = id;
        player.teamId = teams.Get(id);
        player.position = position;
        // The prefix of the id alone tells a bot, and the comparison is case-sensitive.
        player.bot = id.startsWith(QLatin1String("bot"));
        player.isReplacedByBot = replacedUsers.Get(id);
        players.push_back(player);
    }
    SeatPlayers(players, client.MyPlayerId());
}

/// The room forgets whoever has left it, but the match goes on in his name.
PlayerData PlayerSeatManager::Describe(const QString& playerId,
                                       const Domain::GameSetup::Game::IGameClient& client) const
{
    PlayerData player;
    try {
        const Domain::GameSetup::Player::Profile profile = client.GetUserProfile(playerId);
        player.name = profile.username;
        player.avatar = profile.avatar;
        player.level = profile.level;
        player.isVip = profile.isVip;
    } catch (const Base::OutOfRangeException&) {
        // Someone already seated keeps the name, picture, level and VIP mark he had.
        // InitializeSeats overwrites the other fields afterwards, so old positions or teams don't
        // survive. A stranger gets the general opponent's name.
        if (const PlayerSeat* seat = SeatOf(playerId))
            return seat->data;
        player.name = localization_->GetLocalizedTextByKey(QStringLiteral("MATCHMAKING/OPPONENT"));
    }
    return player;
}

void PlayerSeatManager::InitializeSeatsForRematch(const std::vector<Domain::GameSetup::Player::Seat>& seats,
                                                  const QString& myId)
{
    std::vector<PlayerData> players;
    for (const auto& seat : seats) {
        if (!seat.player)
            continue;
        const auto& [player, profile] = std::tie(*seat.player, seat.player->profile);
        // Filled by position, so the values must follow the order of PlayerData's members.
        players.push_back({profile.username, player.id, seat.teamId, seat.id, player.isBot, false, profile.avatar,
                           profile.level, profile.isVip});
    }
    SeatPlayers(players, myId);
}

void PlayerSeatManager::SeatPlayers(const std::vector<PlayerData>& players, const QString& myId)
{
    const int count = static_cast<int>(players.size());
    const auto me =
        std::find_if(players.begin(), players.end(), [&](const PlayerData& player) { return player.id == myId; });
    // When myId is not among the players nothing is turned: position 0 sits in the south, but is
    // not marked as the local player.
    const int myPosition = me == players.end() ? 0 : me->position;
    const QString myTeam = me == players.end() ? QString() : me->teamId;

    UseSeats(count);
    for (const PlayerData& player : players) {
        // Counts seats onward from mine. With four players and me at position 2, position 3 gives
        // 1, and position 1 gives -1, which wraps to 3. With two players the other one gets 1 and
        // is moved across to the north.
        int index = GameUtils::Wrap(player.position - myPosition, 0, count);
        if (count == 2 && index == 1)
            index = static_cast<int>(GameSeatEnum::NORTH);
        // Keeps the index inside the array: a fifth player is logged and left out, and the rest
        // are still seated.
        if (index > static_cast<int>(GameSeatEnum::WEST)) {
            Base::Log::Error(QStringLiteral("the table has no seat for player ") + player.id);
            continue;
        }
        PlayerSeat& seat = *seats_[static_cast<std::size_t>(index)];
        seat.data = player;
        seat.Avatar().UpdateData(player, player.teamId == myTeam, player.id == myId);
        seat.Avatar().SetIsSeated(true);
    }
    MoveTo(SeatPlacement::Game);
}

void PlayerSeatManager::SetupSeatsForMm(int playerCount, const Domain::GameSetup::Player::Profile& me)
{
    UseSeats(playerCount);
    for (PlayerSeat* seat : inUse_) {
        InGameAvatar& avatar = seat->Avatar();
        // Only a larger table has a partner, and he sits opposite; with two players the north is
        // the opponent.
        const bool isPartner = playerCount > 2 && seat->seatType == GameSeatEnum::NORTH;
        // Goes to the avatar only. The seat's own data stays empty, so SeatOf finds nobody during
        // matchmaking, not even the local player.
        PlayerData data;
        if (seat->IsMe()) {
            data.id = me.id;
            data.name = me.username;
            data.avatar = me.avatar;
            data.level = me.level;
            data.isVip = me.isVip;
        } else {
            data.name = localization_->GetLocalizedTextByKey(isPartner ? QStringLiteral("MATCHMAKING/PARTNER")
                                                                       : QStringLiteral("MATCHMAKING/OPPONENT"));
        }
        avatar.UpdateData(data, seat->IsMe() || isPartner, seat->IsMe());
        avatar.SetIsAwaited(!seat->IsMe());
        avatar.SetIsSeated(true);
    }
}

void PlayerSeatManager::InitializeSeatsForMm(int playerCount, const Domain::GameSetup::Player::Profile& me)
{
    SetupSeatsForMm(playerCount, me);
    MoveTo(SeatPlacement::Matchmaking);
}

void PlayerSeatManager::InitializeSeatsForDuelMm(const std::optional<PlayerData>& opponent,
                                                 const Domain::GameSetup::Player::Profile& me)
{
    SetupSeatsForMm(2, me);
    // Must follow the setup, which would otherwise put the placeholder back over a known opponent.
    if (opponent)
        seats_[static_cast<std::size_t>(GameSeatEnum::NORTH)]->Avatar().UpdateData(*opponent, false, false);
    MoveTo(SeatPlacement::Duel);
}

void PlayerSeatManager::HideSeatsOnMmTimeout()
{
    for (PlayerSeat* seat : inUse_)
        seat->Avatar().SetIsSeated(seat->IsMe());
}

void PlayerSeatManager::AnimateSeatsToMatchEndPosition(bool hide)
{
    // The local player disappears in either case; hide decides only about the others. The seats'
    // data is kept, so SeatOf still works beside the result.
    for (PlayerSeat* seat : inUse_)
        seat->Avatar().SetIsSeated(!hide && !seat->IsMe());
    MoveTo(SeatPlacement::MatchEnd);
}

PlayerSeat* PlayerSeatManager::SeatOf(const QString& playerId) const
{
    const auto seat = std::find_if(inUse_.begin(), inUse_.end(), [&](const PlayerSeat* taken) {
        // An empty seat has an empty id, so without the first test an empty playerId would match
        // the first vacant seat.
        return !playerId.isEmpty() && taken->data.id == playerId;
    });
    return seat == inUse_.end() ? nullptr : *seat;
}

QString PlayerSeatManager::OtherTeamId() const
{
    // Takes the first seat in use whose team differs from mine. While the seats are empty all
    // teams are equal, and the result is an empty string.
    for (const PlayerSeat* seat : inUse_)
        if (seat->data.teamId != MySeat().data.teamId)
            return seat->data.teamId;
    return {};
}

}  // namespace Norvane::Games::Tessellar
