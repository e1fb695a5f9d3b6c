#include "game/TableFixture.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar
{

namespace
{

QRectF Footprint(const Tile& tile)
{
    const QVector3D along = tile.WorldRotation().rotatedVector({0, 0, 1});
    const bool liesEastWest = std::abs(along.x()) > 0.5f;
    const QSizeF size = liesEastWest ? QSizeF(Tile::length, Tile::width) : QSizeF(Tile::width, Tile::length);
    const QVector3D at = tile.WorldPosition();
    return {at.x() - size.width() / 2, at.z() - size.height() / 2, size.width(), size.height()};
}

std::vector<const Tile*> TilesOf(const Layout& board)
{
    std::vector<const Tile*> tiles;
    if (board.Lead())
        tiles.push_back(board.Lead());
    for (const auto& [towards, branch] : board.Branches())
        for (const Joint& joint : branch->GetJoints())
            if (joint.tile != board.Lead())
                tiles.push_back(joint.tile);
    return tiles;
}

/// Says what is wrong with how the board lies; empty when nothing is.
QString FaultOf(const Gameplay& table)
{
    const std::vector<const Tile*> tiles = TilesOf(table.layout);
    for (std::size_t i = 0; i < tiles.size(); ++i) {
        for (std::size_t j = i + 1; j < tiles.size(); ++j) {
            const QRectF common = Footprint(*tiles[i]) & Footprint(*tiles[j]);
            if (common.width() > 0.01 && common.height() > 0.01)
                return tiles[i]->id + QStringLiteral(" lies on ") + tiles[j]->id;
        }
        const QPointF at = table.cameras->ToCanvas(tiles[i]->WorldPosition());
        if (!table.layout.Borders().adjusted(-5, -5, 5, 5).contains(at))
            return tiles[i]->id + QStringLiteral(" lies outside");
    }
    return {};
}

/// Every tile is in one place: the pool, a hand, the pile or the board.
bool AreAllTilesThere(const Gameplay& table)
{
    std::size_t count = table.tilesPool->FreeTiles() + table.boneyard.Tiles().size() + TilesOf(table.layout).size();
    for (const PlayerSeat* seat : table.seats.PlayerSeats())
        count += seat->Tiles().size();
    return count == 28;
}

}  // namespace

TEST(Table, EveryMatchReachesItsEnd)
{
    quint32 seed = 1;
    for (const char* mode : {"draw", "block", "all_fives"})
        for (const int players : {2, 4})
            for (int i = 0; i < 20; ++i) {
                PlayedTable played(QString::fromLatin1(mode), players, ++seed, i % 4 ? 100 : 0);
                EXPECT_TRUE(played.Play()) << mode << " for " << players << ", seed " << seed << ", stands at message "
                                           << played.table->messages.LastStarted();
                EXPECT_EQ(played.table->tilesPool->FreeTiles(), 28u);
            }
}

TEST(Table, ShowsTheServersBoard)
{
    quint32 seed = 100;
    for (const char* mode : {"draw", "block", "all_fives"})
        for (const int players : {2, 4})
            for (int i = 0; i < 10; ++i) {
                PlayedTable played(QString::fromLatin1(mode), players, ++seed, 0);
                played.client->isContrary = i % 2;
                const Gameplay& table = *played.table;
                QString fault;
                int compared = 0;
                const QString me = played.client->MyPlayerId();
                EXPECT_TRUE(played.Play([&] {
                    // Everything has come to rest when the server waits for the player and his tiles are offered.
                    if (!fault.isEmpty() || !played.client->server.IsWaitingFor(me) || table.boneyard.isOpen())
                        return;
                    played.clock->Advance(Base::Milliseconds(5000));
                    const auto state = played.client->server.CreateGameState(me);
                    fault = FaultOf(table);
                    if (fault.isEmpty() && !AreAllTilesThere(table))
                        fault = QStringLiteral("a tile is missing");
                    std::size_t played28 = state.layout.lead.isEmpty() ? 0 : 1;
                    for (const auto& [direction, ids] : state.layout.branches)
                        for (const QString& id : ids) {
                            played28 += id != state.layout.lead;
                            if (!table.layout.ContainsTile(id))
                                fault = id + QStringLiteral(" is not on the board");
                        }
                    if (played28 != TilesOf(table.layout).size())
                        fault = QStringLiteral("the board has another number of tiles");
                    if (state.gameScores.Get(table.seats.MySeat().data.teamId) != table.gameUI.topbar.usScore())
                        fault = QStringLiteral("the score is another one");
                    ++compared;
                })) << seed;
                EXPECT_EQ(fault.toStdString(), "") << mode << " for " << players << ", seed " << seed;
                EXPECT_GT(compared, 3);
            }
}

}  // namespace Norvane::Games::Tessellar
