/*
 * Strews the pool's free tiles over the table, then lets each seat take those that lie nearest to
 * it and gives the remainder to the boneyard. CreateDealLayout fills tiles_ and StartDeal empties
 * it, so the first has to run before the second. The dealt tiles join their hands while the
 * animation is still being built, and are then flown in from the places noted beforehand. dealing_
 * holds the running sequence, so that Reset can kill it and return to the pool what still lies on
 * the table.
 */
#include "game/table/ClientDealController.h"

#include <algorithm>
#include <limits>

namespace Norvane::Games::Tessellar {

namespace {

constexpr int minX = -7, maxX = 7, minZ = -9, maxZ = 9;
constexpr float clearance = 2.1f;
constexpr int tries = 60;
constexpr float slideHeight = 10;
constexpr double shuffleSeconds = 0.7;

constexpr double delayBetweenMyTiles = 0.03;
constexpr double toHandSeconds = 0.6;
constexpr double turnSeconds = 0.35;
constexpr double comeDownSeconds = 0.3;
constexpr float overHand = 2.4f;

constexpr double delayBetweenSeats = 0.1;
constexpr double delayBetweenTiles = 0.08;
constexpr double delayBetweenBoneyardTiles = 0.03;
constexpr double cameraSeconds = 0.7;
constexpr std::size_t shortDeal = 5;
constexpr double beforeCameraAfterShortDeal = 1;

// The middle of a seat's edge of the table, from which TakeNearest measures. South leaves the
// switch and shares the last return, so any value outside the enum would count as south too.
QVector3D AnchorOf(GameSeatEnum seat)
{
    switch (seat) {
    case GameSeatEnum::EAST: return {maxX, 0, 0};
    case GameSeatEnum::NORTH: return {0, 0, maxZ};
    case GameSeatEnum::WEST: return {minX, 0, 0};
    case GameSeatEnum::SOUTH: break;
    }
    return {0, 0, minZ};
}

}  // namespace

ClientDealController::ClientDealController(std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
                                           std::shared_ptr<UI::Audio::AudioService> audio,
                                           std::shared_ptr<Base::Random> random)
    : pool_(std::move(pool)), motion_(std::move(motion)), audio_(std::move(audio)), random_(std::move(random))
{
}

QVector3D ClientDealController::RandomFreePoint() const
{
    // A full table may have no free point left; then the freest of those tried will do.
    QVector3D best;
    // Below zero, so that the first try is taken whatever its distance. With no tile strewn yet,
    // that distance is the largest float, which also ends the loop after one try.
    float farthest = -1;
    for (int i = 0; i < tries && farthest < clearance; ++i) {
        const QVector3D point(static_cast<float>(random_->Next(minX, maxX)), 0.15f,
                              static_cast<float>(random_->Next(minZ, maxZ)));
        float nearest = std::numeric_limits<float>::max();
        for (const Tile* tile : tiles_)
            nearest = std::min(nearest, tile->position.distanceToPoint(point));
        // Only a greater distance replaces the best point, so of equal ones the earliest stays.
        if (nearest > farthest) {
            farthest = nearest;
            best = point;
        }
    }
    return best;
}

// Starts with Reset, so an earlier deal that is still running is killed and its table tiles are
// free again before the loop takes them.
Base::Task<> ClientDealController::CreateDealLayout(bool skipAnimation)
{
    Reset();
    Base::Sequence shuffle = motion_->NewSequence();
    while (pool_->FreeTiles() > 0) {
        Tile* tile = pool_->GetEmptyTile(&table_);
        // The tile joins tiles_ only after its point is chosen; otherwise it would be measured
        // against its own old position.
        tile->position = RandomFreePoint();
        tile->rotation = FaceDown(static_cast<float>(random_->Next(360)));
        tile->castsShadow = true;
        tiles_.push_back(tile);
        if (skipAnimation)
            continue;
        const QVector3D place = tile->position;
        const QQuaternion rest = tile->rotation;
        // Each slides in from the side that it lies nearest to.
        const float side = std::abs(place.x()) > std::abs(place.z()) ? (place.x() > 0 ? 15.0f : -15.0f) : 0;
        // The resting place was noted above because the start of the slide now overwrites it. A
        // tile bound for x -5, z 2 starts at x -20, z 2; one bound for x 1, z 4 has a side of 0
        // and starts at x 1, z 19. Both start at height 10.
        tile->position = {place.x() + side, slideHeight, place.z() + (side == 0 ? 15.0f : 0)};
        tile->rotation = rest * Yaw(30);
        // Moves and turns all stand at second 0, so the tiles slide in together and the whole
        // shuffle lasts 0.7 seconds.
        shuffle.Insert(0, motion_->Move(*tile, place, shuffleSeconds, QEasingCurve::OutCubic));
        shuffle.Insert(0, motion_->Turn(*tile, rest, shuffleSeconds, QEasingCurve::OutCubic));
    }
    if (skipAnimation)
        co_return;
    audio_->PlayEffect(QStringLiteral("tiles_enterInTable"));
    // Stored before the wait, so that Reset can stop the shuffle midway.
    dealing_ = shuffle;
    co_await AsyncWaitForCompletion(shuffle);
}

// Takes the tile out of tiles_ as well: from then on the caller must place it, as Reset no longer
// returns it to the pool.
Tile* ClientDealController::TakeNearest(const QVector3D& anchor)
{
    // On an empty list min_element would give the end iterator, which must not be dereferenced.
    // The exception makes the deal fail as a whole.
    if (tiles_.empty())
        throw Base::Exception(QStringLiteral("the deal has no tile left"));
    const auto nearest = std::min_element(tiles_.begin(), tiles_.end(), [&](const Tile* a, const Tile* b) {
        return a->position.distanceToPoint(anchor) < b->position.distanceToPoint(anchor);
    });
    Tile* tile = *nearest;
    tiles_.erase(nearest);
    return tile;
}

Base::Sequence ClientDealController::DealToMe(PlayerSeat& seat, const std::vector<QString>& ids)
{
    struct Taken {
        Tile* tile;
        QVector3D from;
        QQuaternion rotation;
    };
    std::vector<Taken> taken;
    for (const QString& id : ids) {
        Tile* tile = TakeNearest(AnchorOf(GameSeatEnum::SOUTH));
        // Where it lies on the table has to be read before AddTile gives it a new place in the
        // hand.
        taken.push_back({tile, tile->WorldPosition(), tile->WorldRotation()});
        tile->id = id;
        seat.Hand().AddTile(tile, true);
    }
    audio_->PlayEffect(QStringLiteral("tile_deal_toPlayer"));
    Base::Sequence part = motion_->NewSequence();
    // A second loop, so that each position read here is the one that the completely filled hand
    // has given the tile.
    for (std::size_t i = 0; i < taken.size(); ++i) {
        Tile& tile = *taken[i].tile;
        const QVector3D place = tile.position;
        // The flight ends 2.4 above the place in the hand, still face down; there the tile turns
        // over and then comes down. One tile needs 0.6 + 0.35 + 0.3 = 1.25 seconds. The seventh
        // starts at 6 * 0.03 = 0.18 and lies at 1.43.
        tile.position = place + QVector3D(0, 0, overHand);
        tile.rotation = FaceDown();
        Base::Sequence flight = motion_->NewSequence();
        flight.Append(motion_->FlyFrom(tile, taken[i].from, taken[i].rotation, 1, toHandSeconds));
        flight.Append(motion_->Turn(tile, {}, turnSeconds));
        flight.Append(motion_->Move(tile, place, comeDownSeconds));
        part.Insert(static_cast<double>(i) * delayBetweenMyTiles, flight);
    }
    part.InsertCallback(toHandSeconds, [this] { audio_->PlayEffect(QStringLiteral("tile_inHand_placed")); });
    return part;
}

// The other hands get their tiles without ids, so only the count matters. These fly straight to
// their places and are not turned over.
Base::Sequence ClientDealController::DealTo(PlayerSeat& seat, std::size_t count)
{
    struct Taken {
        Tile* tile;
        QVector3D from;
        QQuaternion rotation;
    };
    std::vector<Taken> taken;
    for (std::size_t i = 0; i < count; ++i) {
        Tile* tile = TakeNearest(AnchorOf(seat.seatType));
        taken.push_back({tile, tile->WorldPosition(), tile->WorldRotation()});
        seat.Hand().AddTile(tile, true);
    }
    Base::Sequence part = motion_->NewSequence();
    for (std::size_t i = 0; i < taken.size(); ++i)
        part.Insert(static_cast<double>(i) * delayBetweenTiles,
                    motion_->FlyFrom(*taken[i].tile, taken[i].from, taken[i].rotation, 1, toHandSeconds));
    return part;
}

Base::Task<> ClientDealController::StartDeal(PlayerSeatManager& seats, std::vector<QString> myTileIds,
                                             Boneyard& boneyard, Layout& layout, bool skipAnimation)
{
    Base::Sequence deal = motion_->NewSequence();
    if (skipAnimation) {
        for (PlayerSeat* seat : seats.PlayerSeats())
            for (const QString& id : myTileIds) {
                // Every seat gets as many tiles as there are ids for the local player, but only
                // his tiles are named.
                Tile* tile = TakeNearest(AnchorOf(seat->seatType));
                if (seat->IsMe())
                    tile->id = id;
                seat->Hand().AddTile(tile, true);
            }
        // The exchange empties tiles_, so that a later Reset does not return tiles to the pool
        // that the boneyard now holds.
        for (Tile* tile : std::exchange(tiles_, {}))
            boneyard.AddTile(tile, true);
        layout.LookAtEmptyTable();
        co_return;
    }
    // The tiles are taken now, while the sequence is being built, so the local player's are chosen
    // before the others take theirs.
    deal.Insert(0, DealToMe(seats.MySeat(), myTileIds));
    double at = 0;
    for (PlayerSeat* seat : seats.PlayerSeats()) {
        if (!seat->IsMe()) {
            // The other seats begin at 0, 0.1 and 0.2 seconds, overlapping with each other and
            // with the player's own tiles.
            deal.Insert(at, DealTo(*seat, myTileIds.size()));
            at += delayBetweenSeats;
        }
    }
    Base::Sequence rest = motion_->NewSequence();
    // Runs when the last flight has ended. It holds the boneyard by reference, so the boneyard has
    // to outlive the sequence.
    deal.AppendCallback([this, &boneyard] {
        if (tiles_.empty())
            return;
        audio_->PlayEffect(QStringLiteral("tile_deal_toBoneyard"));
        double delay = 0;
        for (Tile* tile : std::exchange(tiles_, {})) {
            boneyard.AddTile(tile, false).SetDelay(delay);
            delay += delayBetweenBoneyardTiles;
        }
    });
    // Evaluated while building: the hands have taken their tiles, but the callback above has not
    // yet emptied the list. So it tells whether there will be a remainder to wait for.
    deal.AppendInterval(tiles_.empty() ? 0 : 0.5);
    deal.AppendCallback([&seats] { seats.MyTiles().EnableTiles({}, false); });
    if (myTileIds.size() == shortDeal)
        deal.AppendInterval(beforeCameraAfterShortDeal);
    deal.AppendCallback([&layout] { layout.MoveCameraToTable(cameraSeconds); });
    // The callback only starts the camera and takes no time itself; this interval keeps the deal
    // running until the camera has arrived.
    deal.AppendInterval(cameraSeconds);
    dealing_ = deal;
    co_await AsyncWaitForCompletion(deal);
}

void ClientDealController::Reset()
{
    // Killed before the tiles go back, so that no running motion goes on moving a tile that the
    // pool may hand out again.
    if (dealing_)
        dealing_.Kill();
    dealing_ = {};
    for (Tile* tile : std::exchange(tiles_, {}))
        pool_->ReturnTile(tile);
}

}  // namespace Norvane::Games::Tessellar
