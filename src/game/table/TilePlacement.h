#pragma once

#include "game/presentation/GameUI.h"
#include "game/table/Layout.h"

namespace Norvane::Games::Tessellar {

/// Puts a played tile on the board: with a plain flight, with the turn that a new spinner does, or with the great one
/// of a hand's last tile.
class TilePlacement : public Base::Owner {
public:
    TilePlacement(Layout& layout, GameUI& gameUI, std::shared_ptr<CameraStackSystem> cameras,
                  std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio);
    ~TilePlacement() { EndLife(); }

    /// A spinner or a last tile hits the table.
    std::function<void()> onImpact = [] {};

    /// Ends when the tile lies and all that it caused has been shown. One tile after the other. Fails, and changes
    /// nothing, when the move names no branch of this board.
    Base::Task<> PlaceTile(Tile* tile, const Move& move, bool myTeamPlaced, bool isLastTile, bool instant);
    /// Stops what is being shown, and forgets the tiles that were on their way.
    void Reset();

    /// The board as it was without the tile that came last.
    const LayoutState& BoardBefore() const { return boardBefore_; }

    /// Where the points of a move are shown: beside the end that it joins, on the canvas.
    QPointF PositionForScore(const Move& move, const Tile& tile) const;

private:
    Base::Task<> PlaceAfter(std::optional<Base::Task<>> previous, Tile* tile, Move move, bool myTeamPlaced,
                            bool isLastTile, bool instant);
    Base::Task<> ShowPlacement(Tile* tile, Move move, bool myTeamPlaced, bool isLastTile);
    bool ScoresHere(const Move& move) const;
    QVector3D PlaceForScore(const Move& move, const Tile& tile) const;
    Base::Sequence Flight(Tile* tile, const Move& move, bool myTeamPlaced, bool isLastTile);
    /// The view moves as the tile comes: it must not land below the players or their buttons. Answers where that place
    /// of the table will be seen then.
    QPointF MoveViewWithTile(const QVector3D& place);
    Base::Sequence ToStage(Tile* tile, bool isLastTile);
    Base::Sequence Shake();

    Layout& layout_;
    GameUI& gameUI_;
    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    Base::Sequence placing_, relaying_;
    bool isRelaying_ = false;
    LayoutState boardBefore_;
    std::optional<Base::Task<>> last_;
    int course_ = 0;  ///< steps of an earlier one change nothing
};

}  // namespace Norvane::Games::Tessellar
