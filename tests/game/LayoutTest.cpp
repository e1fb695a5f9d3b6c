/*
 * Plays random lines of tiles on the rules' layout and on the table's layout at once, and stops at
 * the first difference. The rules supply the legal moves; each chosen move is then placed on both
 * boards. After each tile the test compares leads, branches and open ends, then checks how the
 * tiles lie in space. When a line can go no further, the table's board is rebuilt from its own
 * state and checked again.
 */
#include "base/time/ManualClock.h"
#include "game/BoardFaults.h"
#include "game/rules/Layout.h"
#include "support/ScreenServices.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

namespace {

/// The board of the table beside that of the rules.
struct Boards {
    Boards(Base::Scope& scope, bool isAllFives, bool soloGame, const QSizeF& canvas)
        : motion(std::make_shared<Motion>(scope.Resolve<Base::Tweens>())), rules(isAllFives)
    {
        cameras->canvasSize = canvas;
        pool = std::make_shared<TilesPool>(motion);
        board = std::make_unique<Layout>(cameras, pool, motion, scope.Resolve<UI::Audio::AudioService>());
        using enum Direction;
        // All fives may grow in four directions, the other modes only east and west.
        board->CreateBranches(isAllFives ? std::vector{East, North, South, West} : std::vector{East, West}, isAllFives,
                              soloGame);
    }

    void Place(const QString& id, Direction direction)
    {
        rules.PlaceTile(Vantrel::Tile::FromId(id), direction);
        Tile* tile = pool->GetTileById(id, nullptr);
        // Asked before the tile is laid, because PlaceTile changes the board on which the answer
        // depends.
        const bool isSpinner = board->WouldBeSpinner(*tile);
        board->PlaceTile(tile, direction, false);
        if (isSpinner)
            board->AnimateJointsForSpinner(true);
        else
            board->UpdateLayout(true);
        // Comes after the tiles have their places, since the cameras decide where FaultOf sees
        // them on the screen.
        board->UpdateCamerasPosition(true);
    }

    /// Says where the two boards differ, or how the table's lies wrong.
    QString Fault() const
    {
        // Needs a lead on both boards, so Fault may be called only after the first Place.
        if (board->Lead()->id != rules.Lead()->Id())
            return QStringLiteral("another lead");
        for (const Vantrel::LayoutBranch& expected : rules.Branches()) {
            const LayoutBranch* branch = board->Branch(expected.direction);
            if (!branch)
                return expected.IsEmpty() ? QString() : QStringLiteral("a branch is missing");
            std::vector<QString> ids;
            for (const Vantrel::Joint& joint : expected.Joints())
                ids.push_back(joint.tile.Id());
            // Compares ids in order from the lead outwards, so two tiles swapped within a branch
            // are found as well as a missing one.
            if (branch->GetTileIds() != ids)
                return QStringLiteral("another branch");
            // An empty branch, or one that ends in the lead, is left out of this comparison. The
            // table keeps the suit as a character and the rules as a number, hence `digitValue`.
            if (!ids.empty() && ids.back() != board->Lead()->id &&
                branch->OpenEndSuit().digitValue() != expected.OpenEndSuit())
                return QStringLiteral("another open end");
            for (const Joint& joint : branch->GetJoints())
                if (!IsJoined(joint))
                    return joint.tile->id + QStringLiteral(" shows its open half to the one before");
        }
        // Comes last: where tiles lie is judged once both boards hold the same line.
        return FaultOf(*board, *cameras);
    }

    /// The joined half lies nearer to the tile before. Character 0 of a tile lies at its -z end.
    static bool IsJoined(const Joint& joint)
    {
        // A joint that names itself as the one before has nothing to be joined to, and a double
        // shows the same suit on both halves.
        if (joint.tile == joint.previousTile || joint.tile->IsDouble())
            return true;
        // For a tile whose id begins with 3, joined by its 3, the joined end is at -0.7. That
        // point has to be nearer to the middle of the tile before than the point at 0.7; if not,
        // the tile was laid the wrong way round.
        const float joinedEnd = joint.tile->id[0] == joint.joinedSuit ? -0.7f : 0.7f;
        const QVector3D before = joint.previousTile->WorldPosition();
        return before.distanceToPoint(joint.tile->ToWorld({0, 0, joinedEnd})) <
               before.distanceToPoint(joint.tile->ToWorld({0, 0, -joinedEnd}));
    }

    std::shared_ptr<CameraStackSystem> cameras = std::make_shared<CameraStackSystem>();
    std::shared_ptr<Motion> motion;
    std::shared_ptr<TilesPool> pool;
    std::unique_ptr<Layout> board;
    Vantrel::Layout rules;
};

}  // namespace

TEST(Layout, KeepsEveryLineWholeAndOnTheScreen)
{
    const auto clock = std::make_shared<Base::ManualClock>();
    Base::Scope scope;
    UI::BindScreenServices(scope, clock, std::make_shared<UI::SilentDevice>(), QStringLiteral("en"));
    // The fixed seed makes each run play the same lines, so a reported failure can be repeated.
    Base::Random random(1);
    for (const bool isAllFives : {false, true})
        for (const QSizeF& canvas : {QSizeF(1080, 1920), QSizeF(1080, 2400), QSizeF(1080, 600)})
            for (int line = 0; line < 700; ++line) {
                // Odd lines use a solo game, even ones do not, so each screen and mode gets 350 of
                // both.
                Boards boards(scope, isAllFives, line % 2, canvas);
                std::vector<QString> tiles;
                for (const char* id : GameDefs::TILE_FILE_IDS)
                    tiles.push_back(QString::fromLatin1(id));
                QString played, fault;
                while (fault.isEmpty()) {
                    // Collects the moves of all tiles not yet laid, as if one hand held them all.
                    // Lines thus end only when no remaining tile fits.
                    std::vector<std::pair<QString, Move>> moves;
                    for (const QString& id : tiles)
                        for (const Move& move : boards.rules.GetMovesForTile(Vantrel::Tile::FromId(id)))
                            moves.emplace_back(id, move);
                    if (moves.empty())
                        break;
                    const auto& [id, move] =
                        moves[static_cast<std::size_t>(random.Next(static_cast<int>(moves.size())))];
                    boards.Place(id, move.direction);
                    played += id + QLatin1Char(' ');
                    // `id` refers to the copy inside `moves`, so it outlives the removal from
                    // `tiles`.
                    tiles.erase(std::find(tiles.begin(), tiles.end(), id));
                    clock->Advance(Base::Milliseconds(20));
                    fault = boards.Fault();
                }
                ASSERT_EQ(fault.toStdString(), "")
                    << played.toStdString() << "on a screen " << canvas.height() << " high";

                // Laid anew it is the same line.
                boards.board->UpdateToState(LayoutState(boards.board->CurrentState()));
                // The state was passed as an object of its own, so the board could not alter it
                // while laying the tiles again. The rules' board is unchanged, which makes it the
                // measure for the rebuilt one too.
                ASSERT_EQ(boards.Fault().toStdString(), "") << "laid anew: " << played.toStdString();
            }
}

}  // namespace Norvane::Games::Tessellar
