/*
 * Plays a scripted match on the real table. StartTutorial takes one step at a time from the
 * script, sends it through the TutorialServer, waits until the table is at rest, and lets
 * GoOnAfter wait for whatever the step calls for: a lesson, a move of the player or a pause. The
 * player's move comes back through the server's OnPlayed and is handed to the script, which may
 * add further steps to it.
 */
#include "screens/tutorial/TutorialGameplay.h"

#include "base/json/EnumUtils.h"
#include "base/json/Serialization.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "screens/match/TableStage.h"
#include "screens/tutorial/AllFivesTutorialScript.h"
#include "screens/tutorial/BlockTutorialScript.h"
#include "screens/tutorial/DrawTutorialScript.h"
#include "screens/tutorial/GuideView.h"
#include "screens/tutorial/TutorialServer.h"

namespace Norvane::UI::Tutorial {

using Domain::Domino::ClientMessage;
using Domain::GameSettings::GameModeEnum;

namespace {

constexpr Base::Milliseconds afterLastTile{3500};
constexpr Base::Milliseconds afterSpinner{2500};
constexpr Base::Milliseconds afterDraw{300};

// Block is also what remains for a value without a case of its own.
std::unique_ptr<TutorialScript> CreateScript(const QString& gameMode, const QString& myId)
{
    switch (Base::EnumUtils::StringToEnum<GameModeEnum>(gameMode)) {
    case GameModeEnum::AllFives: return std::make_unique<AllFivesTutorialScript>(myId);
    case GameModeEnum::Draw: return std::make_unique<DrawTutorialScript>(myId);
    case GameModeEnum::Block: break;
    }
    return std::make_unique<BlockTutorialScript>(myId);
}

}  // namespace

TutorialGameplay::TutorialGameplay(std::shared_ptr<Games::Match::TableStage> stage, GuideView& guide,
                                   std::shared_ptr<Base::Clock> clock)
    : stage_(std::move(stage)), guide_(guide), clock_(std::move(clock))
{
}

Base::Task<> TutorialGameplay::StartTutorial(QString gameMode, Domain::GameSetup::Player::Profile me)
{
    script_ = CreateScript(gameMode, me.id);
    server_ = std::make_shared<TutorialServer>(script_->GetGameConfiguration(), me);
    guide_.StartGuide(gameMode);
    // The table keeps these callbacks, so they check the life token before touching this object.
    // Once it has expired, the round's end gets a completed task and is not held up.
    stage_->Table().roundEndController.onPipsShown = [this, life = GetLife()] {
        return life.expired() ? Base::CompletedTask() : guide_.Explain(Moment::Counted);
    };
    // Touching a tile closes the open bubble, so the player need not dismiss it first.
    stage_->Table().tilePlayController.onTileTouched = [this, life = GetLife()] {
        if (!life.expired())
            guide_.Understand();
    };
    stage_->Table().StartGame(server_, QStringLiteral("TRAINING"));
    // The step is held by value through both waits. The match is over when the script has no step
    // left.
    while (const std::optional<Step> step = script_->PopMsg()) {
        server_->Send(step->type, step->data);
        co_await stage_->Table().messages.AtRest();
        co_await GoOnAfter(*step);
    }
}

Base::Task<> TutorialGameplay::GoOnAfter(const Step& step)
{
    switch (step.type) {
    case ServerMessageType::DEAL: return guide_.ShowTitles();
    case ServerMessageType::TILE_PLAY_REQUEST: return LetMePlay(step.tileId);
    case ServerMessageType::TILE_PLAY_NOTIFICATION: return guide_.Explain(Moment::Played, step.tileId);
    case ServerMessageType::TILE_DRAW_REQUEST: return LetMeDraw();
    case ServerMessageType::TILE_DRAW_NOTIFICATION:
        // The player's own drawn tile is played next, so he is asked for it at once; a bot's draw
        // gets a short pause.
        return step.playerId == server_->MyPlayerId() ? LetMePlay(step.tileId) : clock_->Delay(afterDraw);
    case ServerMessageType::BLOCKED: return ShowBlocked(step.playerId);
    default: return Base::CompletedTask();
    }
}

Base::Task<> TutorialGameplay::LetMePlay(QString tileId)
{
    // Taken before the hint starts, so a play made while the bubble is still open is not missed.
    const Base::Task<ClientMessage> played = server_->OnPlayed().AsTask();
    const Base::Task<> hint = guide_.Explain(Moment::Asked, tileId, PlaceOf(tileId));
    const ClientMessage message = co_await played;
    // Closes the bubble if he has played without dismissing it. Then the hint is awaited, so that
    // it does not overlap with the lesson after the play.
    guide_.Understand();
    co_await hint;
    const auto play = Base::FromJson<Domain::Domino::TilePlayData>(message.data);
    // Has to come before StartTutorial asks for the next step: in the Block lesson this call adds
    // it.
    script_->OnTilePlaced(play);
    // The pause comes before the lesson, so the bubble does not cover what the play sets off.
    if (const Base::Milliseconds pause = PauseAfter(play.tileId); pause > Base::Milliseconds(0))
        co_await clock_->Delay(pause);
    co_await guide_.Explain(Moment::Played, play.tileId);
}

Base::Task<> TutorialGameplay::LetMeDraw()
{
    // The content of the message does not matter here; its arrival is the sign to go on.
    co_await server_->OnPlayed().AsTask();
    co_await clock_->Delay(afterDraw);
}

/// The first time the notice stays until the player knows what it means.
Base::Task<> TutorialGameplay::ShowBlocked(QString playerId)
{
    // When no lesson on blocking is next, the notice is left to its usual course.
    if (!guide_.IsDue(Moment::Blocked))
        co_return;
    Games::Tessellar::InGameAvatar& avatar = stage_->Table().seats.SeatOf(playerId)->Avatar();
    // Kept up before the lesson starts and taken down once Explain has ended, so bubble and notice
    // are seen together.
    avatar.KeepBlockedNotification();
    co_await guide_.Explain(Moment::Blocked);
    avatar.HideBlockedNotification();
}

/// What a play sets off is worth seeing before somebody else moves.
Base::Milliseconds TutorialGameplay::PauseAfter(const QString& tileId) const
{
    // Comes first: a deciding tile gets the longer pause, whichever tile it is.
    if (script_->IsDecided())
        return afterLastTile;
    // The 66 gets its pause in All Fives alone; in the other modes play goes on at once.
    const bool isSpinner = tileId == u"66" && script_->GetGameConfiguration().mode == u"all_fives";
    return isSpinner ? afterSpinner : Base::Milliseconds(0);
}

// Turns the tile's place in the world into one on the canvas, where the guide points.
QPointF TutorialGameplay::PlaceOf(const QString& tileId) const
{
    const Games::Tessellar::Gameplay& table = stage_->Table();
    for (const Games::Tessellar::Tile* tile : table.seats.MyTiles().Tiles()) {
        if (tile->id == tileId)
            return table.cameras->ToCanvas(tile->WorldPosition());
    }
    // A tile that is not in the player's hand yields the origin.
    return {};
}

}  // namespace Norvane::UI::Tutorial
