/*
 * Turns the server's messages into what the table shows, and the player's touches into messages to
 * the server. Each message is parsed on arrival and queued with its handler; a handler completes
 * its ticket when its step is done, at once or at the end of a coroutine. After a wait, coroutines
 * check whether the ticket is still current before they touch the table. The player's own tile is
 * shown before the server has confirmed it, and ownPlay_ keeps what is needed to take it back.
 * ClearTable is the common base from which deals, ends and the rebuilding from a full state start.
 */
#include "game/table/Gameplay.h"

#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "game/table/Picking.h"

namespace Norvane::Games::Tessellar {

using namespace Domain::Domino;

namespace {

// Gives the drawn tile time to be seen in the hand before it can be played.
constexpr Base::Milliseconds beforeDrawnTileIsOffered{500};

PlayerSeatManager::Avatars Pointers(const std::array<std::unique_ptr<InGameAvatar>, 4>& avatars)
{
    return {avatars[0].get(), avatars[1].get(), avatars[2].get(), avatars[3].get()};
}

/// A step that fails must not stop the match.
Base::Task<> CompleteWhenItFails(Base::Task<> step, MessageTicket ticket)
{
    // An abandoned task leaves its ticket open, while any other failure is logged and completes
    // it, so that the next message gets its turn.
    try {
        co_await step;
    } catch (const Base::TaskAbandonedException&) {
        // The table is gone.
    } catch (const std::exception& error) {
        Base::Log::Error(QStringLiteral("a step of the match failed: ") + Base::Describe(error));
        ticket.Complete();
    }
}

}  // namespace

// The controllers keep references to layout, boneyard, gameUI, seats and placement, so those
// members have to outlive them. Motion, audio and the tile pool are shared by all.
Gameplay::Gameplay(std::shared_ptr<Base::Tweens> tweens, std::shared_ptr<UI::Audio::AudioService> audio,
                   std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                   std::shared_ptr<Base::Random> random)
    : motion_(std::make_shared<Motion>(tweens)),
      audio_(audio),
      tilesPool(std::make_shared<TilesPool>(motion_)),
      messages(tweens->GetClock()),
      layout(cameras, tilesPool, motion_, audio),
      gameUI(motion_, audio, localization),
      boneyard(cameras, tilesPool, motion_, audio, random),
      avatars{std::make_unique<InGameAvatar>(tweens->GetClock(), audio),
              std::make_unique<InGameAvatar>(tweens->GetClock(), audio),
              std::make_unique<InGameAvatar>(tweens->GetClock(), audio),
              std::make_unique<InGameAvatar>(tweens->GetClock(), audio)},
      seats(Pointers(avatars), cameras, tilesPool, motion_, audio, localization, random),
      dealController(tilesPool, motion_, audio, random),
      drawController(boneyard, seats, motion_, audio),
      placement(layout, gameUI, cameras, motion_, audio),
      tilePlayController(layout, seats, gameUI, placement, cameras, motion_, audio),
      roundEndController(seats, gameUI, cameras, motion_, audio, localization),
      endings(gameUI, motion_, audio, localization)
{
    tilePlayController.onTilePlaced = [this](Tile* tile, const Move& move) { OnTilePlaced(tile, move); };
}

Gameplay::~Gameplay()
{
    // Ends the table's own life before the popup is hidden.
    EndLife();
    HideTimeoutPopup();
}

void Gameplay::SetCanvasSize(const QSizeF& size)
{
    canvasSize_ = size;
    // The banner takes its height off the usable canvas: 1920 high with a banner of 100 leaves
    // 1820. This has to be set before seats and boneyard place themselves by it.
    cameras->canvasSize = size - QSizeF(0, gameUI.bannerHeight());
    seats.PlaceOnCanvas();
    boneyard.PlaceOnCanvas();
    if (layout.Lead()) {
        layout.LookAtEmptyTable();  // a larger canvas shows the tiles larger again
        layout.UpdateCamerasPosition(true);
    }
}

void Gameplay::SetAdBannerInfo(const Domain::Ads::BannerAdInfo& info)
{
    gameUI.SetBannerHeight(info.shouldShow ? info.height : 0);
    // The size is the same, but the height left below the banner is not, so all that depends on it
    // is placed again.
    SetCanvasSize(canvasSize_);
}

// Sets up branches, boneyard and UI for the mode and subscribes last, because a message may only
// be handled once the configuration and the branches are in place.
void Gameplay::StartGame(std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient, const QString& kind)
{
    gameClient_ = std::move(gameClient);
    configuration_ = gameClient_->GameInfo().configuration;
    const bool isAllFives = configuration_.mode == u"all_fives";
    using enum Direction;
    // All fives is played in four directions, the other modes in two. The scores beside the open
    // ends depend on that count of four.
    layout.CreateBranches(isAllFives ? std::vector{East, North, South, West} : std::vector{East, West}, isAllFives,
                          configuration_.players.count == 2);
    const bool isOnline = gameClient_->GameInfo().roomType != Domain::GameSetup::Room::RoomType::SinglePlayer;
    layout.playersCorner = isOnline ? 510 : 225;
    boneyard.canBeShown = configuration_.mode != u"block";
    gameUI.topbar.OnInit(configuration_, kind);
    gameUI.SetIsWaiting(true);
    gameUI.SetIsOnline(isOnline);
    endings.Reset();
    // Forgotten, so that the first message of the new game is not taken for a repetition of the
    // last one's.
    opening_.reset();
    listening_ = gameClient_->OnGameMessage().SafeSubscribe(
        [this](const ServerMessage& message) { OnMessageReceived(message); });
    hearing_ = gameClient_->OnInGameMessage().SafeSubscribe(
        [this](const Domain::Messages::InGameMessage& message) { OnInGameMessageReceived(message); });
}

// ---- messages

template <class Payload>
void Gameplay::Handle(const ServerMessage& message,
                      void (Gameplay::*handler)(const Payload&, const MessageTicket&, Time), bool isResync)
{
    const QString id = Base::EnumUtils::EnumToString(static_cast<ServerMessageType>(message.type));
    MessageManager::Handler handle;
    // Parsed on arrival and not when its turn comes, so an unreadable message is noticed early. It
    // is still queued under its number, with an empty handler.
    try {
        handle = [this, handler, data = Base::FromJson<Payload>(message.data)](
                     const MessageTicket& ticket, Time timeAdded) { (this->*handler)(data, ticket, timeAdded); };
    } catch (const Base::Exception& error) {
        Base::Log::Error(
            QStringLiteral("message %1 (%2) cannot be read: %3").arg(message.msgId).arg(id, error.Message()));
        // Not after an unreadable state: asking again could bring the same answer, and this would
        // go round in circles.
        if (!isResync)
            gameClient_->AskForState();
    }
    if (isResync)
        messages.AddResync(id, message.msgId, std::move(handle));
    else
        messages.Add(id, message.msgId, std::move(handle));
}

void Gameplay::OnMessageReceived(const ServerMessage& message)
{
    // The first message counts as a repetition only if both its type and its data match the stored
    // one. Anything else with number 1 is stored as the new opening.
    if (message.msgId == 1) {
        // A new stream begins the table anew; the same words in a running match are only a repetition.
        if (opening_ && opening_->type == message.type && opening_->data == message.data)
            return;
        opening_ = message;
    }
    // Each known type returns from its case, so only unknown ones reach the warning below.
    switch (static_cast<ServerMessageType>(message.type)) {
    case ServerMessageType::MATCH_INIT: return Handle(message, &Gameplay::OnMatchInit);
    case ServerMessageType::GAME_INIT: return Handle(message, &Gameplay::OnGameInit);
    case ServerMessageType::FIRST_PLAYER_NOTIFICATION: return Handle(message, &Gameplay::OnFirstPlayerNotification);
    case ServerMessageType::DEAL: return Handle(message, &Gameplay::OnDeal);
    case ServerMessageType::TILE_PLAY_REQUEST: return Handle(message, &Gameplay::OnTilePlayRequest);
    case ServerMessageType::TILE_PLAY_NOTIFICATION: return Handle(message, &Gameplay::OnTilePlayNotification);
    case ServerMessageType::TILE_DRAW_REQUEST: return Handle(message, &Gameplay::OnTileDrawRequest);
    case ServerMessageType::TILE_DRAW_NOTIFICATION: return Handle(message, &Gameplay::OnTileDrawNotification);
    case ServerMessageType::BLOCKED: return Handle(message, &Gameplay::OnPlayerBlocked);
    case ServerMessageType::ROUND_INIT: return Handle(message, &Gameplay::OnRoundInit);
    case ServerMessageType::ROUND_END: return Handle(message, &Gameplay::OnRoundEnd);
    case ServerMessageType::GAME_END: return Handle(message, &Gameplay::OnGameEnd);
    case ServerMessageType::MATCH_END: return Handle(message, &Gameplay::OnMatchEnd);
    case ServerMessageType::PLAYER_TIMEOUT: return Handle(message, &Gameplay::OnPlayerTimeout);
    case ServerMessageType::PLAYER_CAMEBACK: return Handle(message, &Gameplay::OnPlayerCameback);
    case ServerMessageType::STATE: return Handle(message, &Gameplay::ReturnToGameplay, true);
    }
    Base::Log::Warning(QStringLiteral("the table does not know message type %1").arg(message.type));
    // An unknown message is queued as well, with a null handler, so that its number is not
    // missing.
    messages.Add(QString::number(message.type), message.msgId, nullptr);
}

void Gameplay::OnInGameMessageReceived(const Domain::Messages::InGameMessage& message)
{
    using enum Domain::Messages::EInGameMessage;
    switch (message.type) {
    case Phrase: return gameUI.PhraseReceived(message);
    case Emoteicon: return gameUI.EmoteiconReceived(message);
    case GiftSent: return gameUI.GiftReceived(message);
    case Voice: return;
    }
}

// The time left for a move, less what the message has waited in the queue. With 20 allowed, 3
// waited leave 17, and 25 waited give 1. The least is 1 because 0 stands for a game without a move
// timer.
int Gameplay::TurnTime(Time timeAdded) const
{
    if (configuration_.timers.move <= 0)
        return 0;
    const Time waited = motion_->GetClock().Now() - timeAdded;
    return std::max(1, configuration_.timers.move - static_cast<int>(waited.count()));
}

void Gameplay::EndTurns()
{
    for (PlayerSeat* seat : seats.PlayerSeats())
        seat->SetPlayerInTurn(false);
}

void Gameplay::DestroyGifts()
{
    for (PlayerSeat* seat : seats.PlayerSeats())
        seat->Avatar().DestroyOldGift();
}

// Leaves hands, board, pile and controllers empty, with all tiles in the pool. The motions stop
// first, so that none goes on with a tile that is being returned, and ReturnAll comes after the
// parts have let go of theirs.
void Gameplay::ClearTable()
{
    motion_->StopAll();
    tilePlayController.ResetHand();
    placement.Reset();
    dealController.Reset();
    drawController.Reset();
    roundEndController.Reset();
    boneyard.Reset();
    layout.Reset();
    for (PlayerSeat* seat : seats.PlayerSeats())
        seat->Hand().Clear();
    // Whatever was on its way between two places.
    tilesPool->ReturnAll();
    // The play to be confirmed and the picked tile belong to the table just cleared. Kept, they
    // would lead AskMe to take back a tile from a new board, or a finger to draw one that has left
    // the pile.
    ownPlay_.reset();
    pickedInPile_ = nullptr;
}

// Goes beyond ClearTable: the endings, the hand and the UI vanish too.
void Gameplay::PutAway()
{
    ClearTable();
    endings.Reset();
    seats.MyTiles().Hide();
    gameUI.HideUI();
    gameUI.SetIsDimmed(false);
}

void Gameplay::OnMatchInit(const MatchInitData& data, const MessageTicket& ticket, Time)
{
    ClearTable();
    seats.InitializeSeats(data.playerPositions, data.playerTeams, *gameClient_);
    boneyard.SetHasWidget(boneyard.canBeShown);
    gameUI.ShowUI();
    ticket.Complete();
}

void Gameplay::OnGameInit(const GameInitData& data, const MessageTicket& ticket, Time)
{
    gameUI.SetScores(0, 0);
    // Announcements are left out when many messages wait, so that the table catches up.
    if (data.isLastGame && !messages.IsQueueHeavy())
        gameUI.ShowLastGame();
    ticket.Complete();
}

void Gameplay::OnFirstPlayerNotification(const FirstPlayerNotificationData& data, const MessageTicket& ticket, Time)
{
    // A player without a seat is passed over, and the ticket is completed all the same.
    if (const PlayerSeat* seat = seats.SeatOf(data.playerId); seat && !messages.IsQueueHeavy())
        gameUI.ShowFirstPlayerAnnounce(seat->data.name, data.isFirstRound, seat->IsMe());
    ticket.Complete();
}

void Gameplay::OnRoundInit(const RoundInitData&, const MessageTicket& ticket, Time)
{
    ClearTable();
    seats.MyTiles().Show(false);
    gameUI.EnableOrDisableUI(true, true);
    ticket.Complete();
}

void Gameplay::OnDeal(const DealData& data, const MessageTicket& ticket, Time)
{
    ClearTable();
    EndTurns();
    // The ticket is not completed here but at the end of Deal, so that what follows waits for the
    // tiles to lie in the hands.
    CompleteWhenItFails(Deal(data.tiles, ticket), ticket).Forget();
}

Base::Task<> Gameplay::Deal(std::vector<QString> tiles, MessageTicket ticket)
{
    // Read once, so that both halves of the deal are animated or neither is, even if the queue
    // changes in between.
    const bool heavy = messages.IsQueueHeavy();
    co_await dealController.CreateDealLayout(heavy);
    // While the tiles were sliding, something else may have taken over the table. Then nothing
    // more may be dealt, and the ticket is no longer this step's to complete.
    if (!ticket.IsCurrent())
        co_return;
    co_await dealController.StartDeal(seats, tiles, boneyard, layout, heavy);
    ticket.Complete();
}

// ---- turns

void Gameplay::OfferTiles(const std::vector<PlayableTile>& tiles)
{
    // A tile that is still selected goes back before the moves of the hand are replaced.
    tilePlayController.ResetHand();
    seats.MyTiles().EnableTiles(tiles, true);
    if (!tiles.empty())
        seats.MyTiles().PlayActiveTilesAnimation();
}

void Gameplay::DisableMyTiles()
{
    tilePlayController.ResetHand();
    seats.MyTiles().StopActiveTilesAnimation();
    seats.MyTiles().SetTilesActive(false, false);
}

void Gameplay::OnTilePlayRequest(const TilePlayRequestData& data, const MessageTicket& ticket, Time timeAdded)
{
    // A fresh request to play ends the effect of an earlier draw: the next tile shown need not be
    // the one drawn last.
    playLastTile_ = false;
    EndTurns();
    ClosePile();
    PlayerSeat* seat = seats.SeatOf(data.playerId);
    if (seat)
        seat->SetPlayerInTurn(true, TurnTime(timeAdded));
    // Only the local player has something to be offered. For others the clock is started and the
    // queue goes on.
    if (seat && seat->IsMe())
        CompleteWhenItFails(AskMe(data.playableTiles.value_or(std::vector<PlayableTile>()), ticket), ticket).Forget();
    else
        ticket.Complete();
}

Base::Task<> Gameplay::AskMe(std::vector<PlayableTile> playableTiles, MessageTicket ticket)
{
    // Asked once more: the tile that he put on the board came too late, and does not count.
    if (const auto play = std::exchange(ownPlay_, {})) {
        // The tile may still be on its way to the board, and must lie there before it can be taken
        // back.
        co_await *play->shown;
        if (!ticket.IsCurrent())
            co_return;
        TakeBack(*play);
    }
    // While a bot plays for him, his tiles stay without an offer.
    if (!IsReplaced())
        OfferTiles(playableTiles);
    ticket.Complete();
}

// Shows the play at once and only then tells the server. A later TILE_PLAY_NOTIFICATION confirms
// or corrects it, and a repeated request takes it back.
void Gameplay::OnTilePlaced(Tile* tile, const Move& move)
{
    // Counted before the tile leaves the hand, hence 1 and not 0.
    const bool isLastTile = seats.MyTiles().Tiles().size() == 1;
    seats.MyTiles().RemoveTile(tile->id, false).Forget();
    // Stored before the tile is placed; the running placement is then added as shown, for others
    // to wait on.
    ownPlay_ = OwnPlay{tile->id, move, isLastTile, {}};
    ownPlay_->shown = placement.PlaceTile(tile, move, true, isLastTile, false);
    Send(ClientMessageType::TILE_PLAY, Base::ToJson(TilePlayData{tile->id, move}));
}

void Gameplay::OnTilePlayNotification(const TilePlayNotificationData& data, const MessageTicket& ticket, Time)
{
    CompleteWhenItFails(IsMe(data.playerId) ? ConfirmMyTile(data, ticket) : ShowPlayedTile(data, ticket), ticket)
        .Forget();
}

Base::Task<> Gameplay::ShowPlayedTile(TilePlayNotificationData data, MessageTicket ticket)
{
    PlayerSeat* seat = seats.SeatOf(data.playerId);
    // A tile that already lies on the board, an unknown id or a missing branch cannot be shown.
    // The ticket is completed, so that one such message does not hold up the rest.
    if (!seat || layout.ContainsTile(data.tileId) || !GameDefs::IsTileId(data.tileId) ||
        !layout.Branch(data.move.direction)) {
        Base::Log::Warning(QStringLiteral("the play of %1 by %2 cannot be shown").arg(data.tileId, data.playerId));
        ticket.Complete();
        co_return;
    }
    seat->SetPlayerInTurn(false);
    // playLastTile_ is true after this player has drawn, and makes the hand give up the tile that
    // came last.
    Tile* tile = co_await seat->Hand().RemoveTile(data.tileId, playLastTile_);
    if (!ticket.IsCurrent())
        co_return;
    // The hand had none to give, so the tile comes from the pool by its id.
    if (!tile)
        tile = tilesPool->GetTileById(data.tileId, &layout);
    // Asked after the removal, so an empty hand means that this was the last tile.
    const bool isLastTile = seat->Tiles().empty();
    const bool ours = seat->data.teamId == seats.MySeat().data.teamId;
    co_await placement.PlaceTile(tile, data.move, ours, isLastTile, messages.IsQueueHeavy());
    ticket.Complete();
}

// Has three outcomes: without an own play the tile is shown like anyone's, a matching one only
// completes the ticket, and a different one is corrected.
Base::Task<> Gameplay::ConfirmMyTile(TilePlayNotificationData data, MessageTicket ticket)
{
    seats.MySeat().SetPlayerInTurn(false);
    seats.MyTiles().StopActiveTilesAnimation();
    gameUI.EnableOrDisableUI(true, true);
    // Someone else played for him, as when a bot has taken his seat. ShowPlayedTile completes the
    // ticket itself, hence the return.
    if (!ownPlay_) {
        tilePlayController.ResetHand();
        co_await ShowPlayedTile(data, ticket);
        co_return;
    }
    // Moved out into a local before any wait, so that it outlives a ClearTable that happens
    // meanwhile. It also makes sure that the play is confirmed only once.
    const OwnPlay play = *std::exchange(ownPlay_, {});
    // The score is not compared. A 64 laid east that the server reports as laid west is not
    // confirmed, although the tile is the same.
    const bool isConfirmed = play.tileId == data.tileId && play.move.tileId == data.move.tileId &&
                             play.move.direction == data.move.direction;
    // A round's end may follow the last tile: not before it lies.
    if (!isConfirmed || play.isLastTile)
        co_await *play.shown;
    // If the ticket is no longer current, the board has been taken over and there is nothing to
    // correct.
    if (!isConfirmed && ticket.IsCurrent())
        CorrectMyTile(play, data);
    ticket.Complete();
}

// Puts score, board and hand back to where they were before the own tile. It may only run once
// that tile lies, so callers wait for shown first.
void Gameplay::TakeBack(const OwnPlay& play)
{
    const bool isAllFives = configuration_.mode == u"all_fives";
    // Only a sum that scored was added before: 10 is taken off again, whereas 7 never counted.
    if (isAllFives && Scores(play.move.score))
        gameUI.AddScore(true, -play.move.score);
    // Copied out before placement is reset, as the board is rebuilt from it.
    const LayoutState before = placement.BoardBefore();
    placement.Reset();
    layout.UpdateToState(before);
    seats.MyTiles().AddTile(tilesPool->GetTileById(play.tileId, nullptr), true);
}

// Takes the wrong tile back and lays the one that the server named, without animation. If that one
// cannot be laid, the whole state is asked for.
void Gameplay::CorrectMyTile(const OwnPlay& play, const TilePlayNotificationData& data)
{
    TakeBack(play);
    if (!GameDefs::IsTileId(data.tileId) || !layout.Branch(data.move.direction)) {
        gameClient_->AskForState();
        return;
    }
    MyHand& hand = seats.MyTiles();
    Tile* tile = hand.RemoveTileInstantly(data.tileId);
    // The hand may not hold the named tile; the pool then supplies it.
    if (!tile)
        tile = tilesPool->GetTileById(data.tileId, &layout);
    placement.PlaceTile(tile, data.move, true, hand.Tiles().empty(), true).Forget();
}

void Gameplay::OnPlayerBlocked(const PlayerBlockedNotificationData& data, const MessageTicket& ticket, Time)
{
    // A blocked player can neither play nor draw, so turns end and the pile closes. For an unknown
    // player only the ticket is completed.
    if (PlayerSeat* seat = seats.SeatOf(data.playerId)) {
        EndTurns();
        ClosePile();
        seat->Avatar().ShowBlockedNotification();
        if (seat->IsMe())
            DisableMyTiles();
    }
    ticket.Complete();
}

// ---- drawing

void Gameplay::OpenPile(const std::vector<QString>& tilesToDraw)
{
    // The pile lies where the phrases would.
    gameUI.EnableOrDisableUI(true, false);
    gameUI.HidePhrasesAndEmojis();
    // While a bot plays for him the pile opens, but its tiles cannot be tapped.
    drawController.OnTileDrawRequest(tilesToDraw, !IsReplaced());
}

void Gameplay::ClosePile()
{
    // Asked first, so that a closed pile is not animated again. With many messages waiting it
    // vanishes at once.
    if (boneyard.isOpen())
        boneyard.ShowOrHideBoneyard(false, false, messages.IsQueueHeavy());
}

void Gameplay::OnTileDrawRequest(const TileDrawRequestData& data, const MessageTicket& ticket, Time timeAdded)
{
    EndTurns();
    if (PlayerSeat* seat = seats.SeatOf(data.playerId)) {
        seat->SetPlayerInTurn(true, TurnTime(timeAdded));
        if (seat->IsMe()) {
            DisableMyTiles();
            OpenPile(data.tilesToDraw.value_or(std::vector<QString>()));
        }
    }
    // Completed while the pile is still open: the player's taps do not hold up the queue, and
    // further messages may come in between.
    ticket.Complete();
}

void Gameplay::OnTileDrawNotification(const TileDrawNotificationData& data, const MessageTicket& ticket, Time)
{
    CompleteWhenItFails(ShowDraw(data, ticket), ticket).Forget();
}

// For another player a nameless tile flies to his hand. For the local one a tile is drawn only if
// he has not taken it himself, and then it may be offered for play.
Base::Task<> Gameplay::ShowDraw(TileDrawNotificationData data, MessageTicket ticket)
{
    PlayerSeat* seat = seats.SeatOf(data.playerId);
    if (seat && !seat->IsMe()) {
        // The tile that he plays next should be the one just drawn; ShowPlayedTile passes this on
        // to his hand.
        playLastTile_ = true;
        co_await drawController.DrawFor(seat, messages.IsQueueHeavy());
    } else if (seat) {
        // What he took himself is in his hand already.
        if (!data.tileId.isEmpty() && !seats.MyTiles().Holds(data.tileId))
            co_await drawController.DrawForMe(data.tileId, messages.IsQueueHeavy());
        if (!ticket.IsCurrent())
            co_return;
        gameUI.SetIsPhrasesButtonOn(true);
        if (data.playableTile && !IsReplaced()) {
            co_await GetClock().Delay(beforeDrawnTileIsOffered);
            // Both are asked again, because in the half second of waiting the table may have
            // changed or a bot may have taken over.
            if (ticket.IsCurrent() && !IsReplaced())
                OfferTiles({*data.playableTile});
        }
    }
    ticket.Complete();
}

// ---- ends

void Gameplay::OnRoundEnd(const RoundEndData& data, const MessageTicket& ticket, Time)
{
    // Clears the board but not the hands, which roundEndController still gets to see through the
    // seats. That is why ClearTable is not called here.
    EndTurns();
    tilePlayController.ResetHand();
    seats.MyTiles().StopActiveTilesAnimation();
    ClosePile();
    placement.Reset();
    layout.Reset();
    CompleteWhenItFails(roundEndController.PlayTileDisplay(data, configuration_.gamePoints, configuration_.mode, ticket,
                                                           messages.IsQueueHeavy()),
                        ticket)
        .Forget();
}

void Gameplay::OnGameEnd(const GameEndData& data, const MessageTicket& ticket, Time)
{
    ClearTable();
    seats.MyTiles().Hide();
    gameUI.EnableOrDisableUI(true, false);
    DestroyGifts();
    const QString mine = seats.MySeat().data.teamId;
    // The points that win the match, rounded up: with matchPoints 5, needed is 3, and a winner who
    // now has 2 lacks 1 more.
    const int needed = (configuration_.matchPoints + 1) / 2;
    CompleteWhenItFails(endings.PlayGameEnd(mine == data.winnerTeamId, needed - data.matchPoints.Get(data.winnerTeamId),
                                            data.matchPoints.Get(mine), data.matchPoints.Get(seats.OtherTeamId()),
                                            ticket, messages.IsQueueHeavy()),
                        ticket)
        .Forget();
}

void Gameplay::OnMatchEnd(const MatchEndData& data, const MessageTicket& ticket, Time)
{
    EndMatch(data.winnerTeamId, data.matchPoints);
    ticket.Complete();
    // Comes last, when the table is cleared and the ticket completed. A match that ends by a full
    // state goes this way too.
    if (onGameplayEnd)
        onGameplayEnd(seats.MySeat().data.teamId == data.winnerTeamId);
}

// Shared by the end of a played match and the return to a finished one.
void Gameplay::EndMatch(const QString& winnerTeamId, const Base::OrderedMap<QString, int>& matchPoints)
{
    // A rematch may open with the same first message, which must not count as a repetition.
    opening_.reset();
    ClearTable();
    seats.MyTiles().Hide();
    EndTurns();
    HideTimeoutPopup();
    gameUI.EnableOrDisableUI(false, false);
    gameUI.HideUI();
    gameUI.HideGiftsView();
    DestroyGifts();
    boneyard.SetHasWidget(false);
    const QString mine = seats.MySeat().data.teamId;
    endings.PlayMatchEnd(mine == winnerTeamId, configuration_.matchPoints, matchPoints.Get(mine),
                         matchPoints.Get(seats.OtherTeamId()));
}

void Gameplay::ReturnToRematchState(const DominoInfo& configuration, const QString& winnerTeamId,
                                    const Base::OrderedMap<QString, int>& matchPoints)
{
    // Comes first, so that no waiting message plays on over the result.
    messages.ClearMessages();  // the table may still have been showing how the match was played
    configuration_ = configuration;
    gameUI.SetIsWaiting(false);
    EndMatch(winnerTeamId, matchPoints);
}

// ---- away and back

void Gameplay::OpenTimeoutPopup(double timebankLeft, bool instant)
{
    // An open popup is hidden first, so that no more than one is shown. If no function to show it
    // is set, none opens.
    HideTimeoutPopup();
    if (showPlayerTimeout)
        timeoutPopup_ = showPlayerTimeout(
            timebankLeft, configuration_.timers.timeBank, [this] { ReturnPlayer(); }, instant);
}

void Gameplay::HideTimeoutPopup()
{
    // The member is emptied before Hide is called, so a call that comes back here in the meantime
    // finds nothing to hide.
    if (const auto popup = std::exchange(timeoutPopup_, nullptr))
        popup->Hide();
}

// Only tells the server. The bot counts as replaced when OnPlayerCameback arrives, so IsReplaced
// stays true until then.
void Gameplay::ReturnPlayer()
{
    Send(ClientMessageType::CAMEBACK, Base::ParseJson("{}"));
    HideTimeoutPopup();
}

void Gameplay::OnPlayerTimeout(const PlayerTimeoutData& data, const MessageTicket& ticket, Time)
{
    if (IsMe(data.playerId)) {
        seats.MySeat().data.isReplacedByBot = true;
        // From now on the bot decides, so neither the hand nor the pile may take a tap.
        DisableMyTiles();
        boneyard.SetEnableTiles(false);
        OpenTimeoutPopup(data.timebankLeft, messages.IsQueueHeavy());
    }
    ticket.Complete();
}

void Gameplay::OnPlayerCameback(const PlayerComebackData& data, const MessageTicket& ticket, Time)
{
    // Offers no tiles by itself; the player can play again with the next request or state.
    if (IsMe(data.playerId)) {
        seats.MySeat().data.isReplacedByBot = false;
        HideTimeoutPopup();
    }
    ticket.Complete();
}

// Rebuilds the whole table from one state, whatever was shown before. The order matters: first
// seats, then board, then hands, and what the pool has left goes into the pile.
void Gameplay::ReturnToGameplay(const StateData& data, const MessageTicket& ticket, Time)
{
    const GameState& state = data.state;
    const bool hasEnded = state.currentState == State::MATCH_END;
    // The result is on show already and would only start over.
    if (hasEnded && endings.isShown() && endings.isMatch()) {
        ticket.Complete();
        return;
    }
    ClearTable();
    endings.Reset();
    HideTimeoutPopup();
    seats.InitializeSeats(state.playerPositions, state.playerTeams, *gameClient_, state.replacedUsers);
    EndTurns();
    boneyard.SetHasWidget(boneyard.canBeShown);
    gameUI.ShowUI();
    gameUI.EnableOrDisableUI(true, true);
    const QString mine = seats.MySeat().data.teamId;
    const QString others = seats.OtherTeamId();
    // As a game begins, the state still has the scores of the last one.
    const bool isNewGame = state.currentState == State::GAME_INIT;
    // A new game starts at zero, whatever the state still says.
    gameUI.SetScores(isNewGame ? 0 : state.gameScores.Get(mine), isNewGame ? 0 : state.gameScores.Get(others));
    gameUI.topbar.SetMatchScore(state.matchScores.Get(mine), state.matchScores.Get(others));

    if (hasEnded) {
        // The message that said so is lost, or came before this one and was passed over.
        const auto points = [&](const QString& team) {
            // Pairs compare match scores first and game scores only on a tie: at 1 to 1, a game
            // score of 105 beats 80.
            return std::pair(state.matchScores.Get(team), state.gameScores.Get(team));
        };
        OnMatchEnd({points(mine) > points(others) ? mine : others, state.matchScores}, ticket, {});
        // OnMatchEnd has cleared the table and completed the ticket, so nothing below may run.
        return;
    }

    seats.MyTiles().Show(true);
    layout.UpdateToState(state.layout);
    // The player's own tiles are taken by id, while the others get blank ones, of which only the
    // number counts.
    for (const auto& [playerId, tiles] : state.tilesInHand) {
        if (PlayerSeat* seat = seats.SeatOf(playerId))
            for (const QString& id : tiles)
                seat->Hand().AddTile(
                    seat->IsMe() ? tilesPool->GetTileById(id, nullptr) : tilesPool->GetEmptyTile(nullptr), true);
    }
    // All others lie in the pile: those, too, that the player on turn has yet to draw.
    while (tilesPool->FreeTiles() > 0)
        boneyard.AddTile(tilesPool->GetEmptyTile(nullptr), true);
    for (const auto& [playerId, blocked] : state.blockedPlayers)
        if (PlayerSeat* seat = seats.SeatOf(playerId); seat && blocked)
            seat->Avatar().ShowBlockedNotification();

    // The whole hand is switched off first; the offer below then enables what can be played.
    seats.MyTiles().SetTilesActive(false, false);
    if (PlayerSeat* onTurn = seats.SeatOf(state.playerOnTurn)) {
        const int time = configuration_.timers.move;
        // As in TurnTime, at least 1 is left when there is a timer: 20 allowed and 7.5 elapsed
        // give 12.
        onTurn->SetPlayerInTurn(true, time > 0 ? std::max(1, static_cast<int>(time - state.elapsedTime)) : 0);
        if (onTurn->IsMe() && state.payload && state.currentState == State::TILE_PLAY) {
            if (!state.payload->playableTiles.empty() && !IsReplaced())
                OfferTiles(state.payload->playableTiles);
            else if (!state.payload->tilesToDraw.empty())
                OpenPile(state.payload->tilesToDraw);
        }
    }
    // The state may come while a bot is playing for him; then the way back is offered again.
    if (IsReplaced())
        OpenTimeoutPopup(state.timebankLeft, false);
    ticket.Complete();
}

// ---- the player

void Gameplay::Send(ClientMessageType type, Base::JsonValue data) { gameClient_->SendMessage({type, std::move(data)}); }

// An open pile takes the touch for itself, so no tile of the hand can be selected meanwhile. A new
// touch replaces the one picked before.
void Gameplay::OnFingerDown(int finger, const QPointF& at)
{
    if (boneyard.isOpen()) {
        pickedInPile_ = boneyard.canDraw ? TileUnderFinger(*cameras, boneyard.Tiles(), at) : nullptr;
        pickedAt_ = at;
        return;
    }
    tilePlayController.OnFingerDown(finger, at);
}

void Gameplay::OnFingerUp(int finger, const QPointF& at)
{
    // Emptied at once, so one touch draws at most one tile. canDraw is asked again below, as it
    // may have changed since the finger came down.
    Tile* picked = std::exchange(pickedInPile_, nullptr);
    // The pile may still be on its way in, below a finger that rests.
    if (picked && boneyard.canDraw &&
        (IsTap(pickedAt_, at) || TileUnderFinger(*cameras, boneyard.Tiles(), at) == picked)) {
        audio_->PlayEffect(QStringLiteral("boneyard_tile_select"));
        // The server is told only if a tile was really taken.
        if (drawController.OnTileDraw(picked))
            Send(ClientMessageType::TILE_DRAW, Base::ParseJson("{}"));
        return;
    }
    // Also reached when the pile had no tile below the finger; a finger that the play controller
    // does not follow is ignored there.
    tilePlayController.OnFingerUp(finger, at);
}

}  // namespace Norvane::Games::Tessellar

#include "moc_Gameplay.cpp"
