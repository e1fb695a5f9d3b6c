#pragma once

#include "game/presentation/PlayerSeatManager.h"
#include "game/table/TilePlacement.h"

#include <array>

namespace Norvane::Games::Tessellar {

/// Turns the player's touches into plays: he drags a tile onto the board, or taps it and then an open end. A touch that
/// does not move is a tap, however long it rests. Only what the server offered can be played. One finger counts at a
/// time.
class ClientTilePlayController : public Base::Owner {
public:
    ClientTilePlayController(Layout& layout, PlayerSeatManager& seats, GameUI& gameUI, TilePlacement& placement,
                             std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<Motion> motion,
                             std::shared_ptr<UI::Audio::AudioService> audio);
    ~ClientTilePlayController() { EndLife(); }

    /// The player has chosen one of the offered moves.
    std::function<void(Tile*, const Move&)> onTilePlaced;
    /// His finger has come down on a tile that he may play.
    std::function<void()> onTileTouched;

    void OnFingerDown(int finger, const QPointF& at);
    void OnFingerMove(int finger, const QPointF& at);
    void OnFingerUp(int finger, const QPointF& at);
    /// The touch was taken away: the tile goes back.
    void OnFingerCancelled(int finger);

    /// Puts a selected tile back: the turn is over, or the round.
    void ResetHand();
    Tile* SelectedTile() const { return selected_; }

private:
    static constexpr int noFinger = -1;

    void Select(Tile* tile);
    void Clear();
    void Follow(const QPointF& at);
    /// Finds the end that the dragged tile would join if he let go now, and lights it up.
    void Hover(const QPointF& at);
    void Choose(Move move);
    std::optional<Move> MoveAtTappedEnd(const QPointF& at) const;
    Tile* EndTile(const Move& move) const;
    /// Beside the open ends, wherever the view of the board is.
    void ShowScores();

    Layout& layout_;
    PlayerSeatManager& seats_;
    GameUI& gameUI_;
    TilePlacement& placement_;
    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;

    int finger_ = noFinger;
    Tile* selected_ = nullptr;
    QPointF downAt_;
    std::optional<Move> downEnd_;  ///< of the open end under the finger when it came down
    std::optional<Move> hovered_;
    bool isOnTile_ = false;  ///< the finger came down on the selected tile
    bool isDragging_ = false;
    bool isRaised_ = false;  ///< tapped, and waiting for a tap at an end
    Base::Disposable holdTimer_, scoresFollowing_;
};

}  // namespace Norvane::Games::Tessellar
