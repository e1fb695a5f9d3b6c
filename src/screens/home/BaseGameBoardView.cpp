/*
 * Runs a board with a left and a right game tile, of which at most one is selected. Clicks and
 * changes of a lock lead to OnTileSelect, which moves the selection and stores it under the
 * board's tier. Init needs the services from Construct, because it already chooses a tile.
 * Sideways movement only tilts the handles and the board.
 */
#include "screens/home/BaseGameBoardView.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "ui/audio/AudioService.h"

#include <cmath>

namespace Norvane::UI::Home {

using Base::EnumUtils::EnumToString;

namespace {

// Slower sideways movement than this counts as standing still.
constexpr double stillVelocity = 150;

QString TitleKey(PresetIds tier)
{
    return tier == PresetIds::Singleplayer ? QStringLiteral("TRAINING") : EnumToString(tier).toUpper();
}

}  // namespace

void BaseGameBoardView::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    audio_ = scope.Resolve<Audio::AudioService>();
}

void BaseGameBoardView::Init(const BoardPools& pools)
{
    pools_ = pools;
    SetTierId(EnumToString(pools.tier));
    SetTitleKey(TitleKey(pools.tier));
    leftGameTile()->Init(pools.left, pools.tier, GameTileType::LEFT);
    rightGameTile()->Init(pools.right, pools.tier, GameTileType::RIGHT);
    for (GameRoomTileView* tile : {leftGameTile(), rightGameTile()}) {
        connect(tile, &GameRoomTileView::clicked, this, [this, tile] { OnTileSelect(tile, true); });
        // A selected tile that becomes locked thus hands the selection to the other one, if that
        // is open.
        connect(tile, &GameRoomTileView::isLockedChanged, this, &BaseGameBoardView::ChooseTile);
    }
    ChooseTile();
}

/// The match that he chose last, as far as it is open.
void BaseGameBoardView::ChooseTile()
{
    // An open selection stays, so this can be called after any change of a lock.
    if (selectedTile() && !selectedTile()->isLocked())
        return;
    const auto stored = home_->Data().SelectedGameTileInBoards.Value();
    const auto choice = stored.find(tierId());
    // Without a stored choice for this tier the left tile is wanted.
    const bool isRight = choice != stored.end() && choice->second == GameTileType::RIGHT;
    GameRoomTileView* wanted = isRight ? rightGameTile() : leftGameTile();
    GameRoomTileView* other = isRight ? leftGameTile() : rightGameTile();
    // If both are locked, OnTileSelect returns early and the selection stays as it was. No sound,
    // as nobody tapped.
    OnTileSelect(wanted->isLocked() ? other : wanted, false);
}

void BaseGameBoardView::OnTileSelect(GameRoomTileView* tile, bool playSound)
{
    if (tile->isLocked() || tile == selectedTile())
        return;
    if (selectedTile())
        selectedTile()->SetIsSelected(false);
    SetSelectedTile(tile);
    tile->SetIsSelected(true);
    if (playSound)
        audio_->PlayEffect(QStringLiteral("gameSpeed_toggle"));
    // Has to come after SetSelectedTile, because it stores whatever is selected then.
    UpdatePersistentData();
}

void BaseGameBoardView::UpdatePersistentData()
{
    const GameRoomTileView* tile = selectedTile();
    if (!tile)
        return;
    // A copy is changed and assigned back as a whole, which keeps the choices of the other tiers.
    auto choices = home_->Data().SelectedGameTileInBoards.Value();
    choices[tierId()] = tile->Type();
    home_->Data().SelectedGameTileInBoards = choices;
    // Only the board at the stored index may set the pool, so a board elsewhere that chooses its
    // tile does not replace it. Training never sets it.
    if (home_->Data().BackboardIndex.Value() == Index() && pools_.tier != PresetIds::Singleplayer)
        home_->PoolId = tile->Pool().id;
}

void BaseGameBoardView::Play()
{
    gameModePicker()->Settle();
    if (selectedTile() && !selectedTile()->isLocked())
        OnPlay(*selectedTile());
}

// ---- what is seen

void BaseGameBoardView::PlaySidewaysMoveTween(double velocity)
{
    // A velocity of -200 gives 1, 200 gives -1 and 100 gives 0, so things lean against the
    // movement.
    const int direction = std::abs(velocity) < stillVelocity ? 0 : velocity < 0 ? 1 : -1;
    // Stores the new direction and compares the old one, so repeated calls with the same direction
    // do not restart the tween.
    if (std::exchange(swingsTo_, direction) == direction)
        return;
    if (direction == 0)
        Swing(0, 0, 0.35);
    else
        Swing(15 * direction, 0.5 * direction, 0.2);
}

void BaseGameBoardView::Swing(double handles, double board, double seconds)
{
    // The old sequence writes the same two angles and has to stop first. The new one starts from
    // the current angles, so a change of direction midway does not jump.
    swing_.Kill();
    swing_ = tweens_->NewSequence();
    swing_
        .Append(tweens_->To([this] { return handleAngle(); }, [this](double value) { SetHandleAngle(value); }, handles,
                            seconds))
        .Join(tweens_->To([this] { return boardAngle(); }, [this](double value) { SetBoardAngle(value); }, board,
                          seconds))
        .BindTo(*this);
}

void BaseGameBoardView::LockBoard()
{
    leftGameTile()->Lock();
    rightGameTile()->Lock();
}

void BaseGameBoardView::UnlockBoard()
{
    leftGameTile()->Unlock();
    rightGameTile()->Unlock();
    ChooseTile();
}

}  // namespace Norvane::UI::Home

#include "moc_BaseGameBoardView.cpp"
