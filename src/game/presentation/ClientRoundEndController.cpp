/*
 * Plays the end of a round as one long coroutine: hands are turned up, pips are counted into a
 * badge, the result stands for a while, the badge flies to the top bar and the tiles vanish. What
 * is shown lives in properties and three reused badges, while the pips over tiles are created for
 * each count and owned here. All timing runs on the motion clock. The ticket is checked between
 * stages, so a display that is no longer current stops, and Reset clears whatever it left.
 */
#include "game/presentation/ClientRoundEndController.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr double handsSeconds = 1;
constexpr double pipFlightSeconds = 0.35;
constexpr double betweenPips = 0.12;
constexpr double beforeCounting = 0.8;
constexpr double comparingSeconds = 1.5;  // both teams' totals stand side by side
constexpr double roundingSeconds = 0.5;
constexpr double afterLight = 1;
constexpr double resultSeconds = 5.5;  // the result stands that long, since the next round is dealt later still
constexpr double toTopBarSeconds = 0.6;
constexpr double drawTextSeconds = 1.5;
constexpr double hideSeconds = 0.2;
constexpr double teamScoreDistance = 200;
constexpr double pipOffset = 75;  // canvas units from a tile to its number

// Integer division does the rounding: 12 gives 14 / 5 * 5 = 10, and 13 gives 15 / 5 * 5 = 15. This
// holds for numbers from zero up.
int ToNearestFive(int number) { return (number + 2) / 5 * 5; }

}  // namespace

ClientRoundEndController::ClientRoundEndController(
    PlayerSeatManager& seats, GameUI& gameUI, std::shared_ptr<CameraStackSystem> cameras,
    std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
    std::shared_ptr<Domain::Localization::ILocalizationService> localization)
    : seats_(seats),
      gameUI_(gameUI),
      cameras_(std::move(cameras)),
      motion_(std::move(motion)),
      audio_(std::move(audio)),
      localization_(std::move(localization))
{
    // The side of this badge never changes, while the winner's badge gets its side anew in each
    // round that has a winner.
    usScore_.SetIsUs(true);
}

QString ClientRoundEndController::Text(const char* key, const QVariantList& args) const
{
    return localization_->GetLocalizedTextByKey(QLatin1String(key), args);
}

// Waits on the motion clock, the same one that SecondsSince reads, so both agree on how much time
// has passed. Fractions of a millisecond are cut off.
Base::Task<> ClientRoundEndController::Wait(double seconds)
{
    return motion_->GetClock().Delay(Base::Milliseconds(static_cast<int>(seconds * 1000)));
}

double ClientRoundEndController::SecondsSince(Base::Milliseconds start) const
{
    return std::chrono::duration<double>(motion_->GetClock().Now() - start).count();
}

// A canvas 2400 units high gives y = 1200; one of 1600 gives 1000 rather than 800.
QPointF ClientRoundEndController::Centre() const
{
    // Under the northern player's tiles and the words, however low the screen is.
    return {cameras_->canvasSize.width() / 2, std::max(1000.0, cameras_->canvasSize.height() / 2)};
}

// Leaves the text alone unless the player's own team won the round. With 100 points to win, a
// total of 85 leaves 15, and a total of 110 leaves 0.
void ClientRoundEndController::ShowPointsToWin(const Domain::Domino::RoundScore& score,
                                               const Base::OrderedMap<QString, int>& totals, int gamePoints)
{
    if (score.winnerTeamId != seats_.MySeat().data.teamId)
        return;
    // The inner max keeps the upper bound from falling below zero, since std::clamp is undefined
    // when its bounds are reversed.
    const int left = std::clamp(gamePoints - totals.Get(score.winnerTeamId), 0, std::max(0, gamePoints));
    SetPointsToWin(Text("DOMINO/ROUND_END/POINTS_TO_WIN_GAME", {left}));
}

Base::Task<> ClientRoundEndController::ShowHands(const Domain::Domino::RoundEndData& data)
{
    // The interval gives the sequence its minimum length, and each hand is inserted at 0 so that
    // they all move together.
    Base::Sequence hands = motion_->NewSequence();
    hands.AppendInterval(handsSeconds);
    for (PlayerSeat* seat : seats_.PlayerSeats())
        hands.Insert(0, seat->Hand().ArrangeTilesForRoundEnd(data.playerTiles.Get(seat->data.id), false));
    return AsyncWaitForCompletion(hands);
}

// The team id is taken by value because the coroutine outlives the call that started it. The badge
// is only borrowed and has to exist until the count ends.
Base::Task<> ClientRoundEndController::CountTeam(QString teamId, RoundEndScore* badge)
{
    // In a blocked round the pips of the team counted before are still in the list, so only those
    // from this index on may fly.
    const std::size_t first = pips_.size();
    QVariantList shown = tileScores();
    for (const PlayerSeat* seat : seats_.PlayerSeats()) {
        if (seat->data.teamId != teamId)
            continue;
        // The number is put on the table's side of the tile: 105 units to the left for the eastern
        // seat, to the right for the western, above the tile for the player and below it for the
        // seat opposite.
        const bool aside = seat->seatType == GameSeatEnum::EAST || seat->seatType == GameSeatEnum::WEST;
        const QPointF offset =
            aside ? QPointF(seat->seatType == GameSeatEnum::EAST ? -pipOffset * 1.4 : pipOffset * 1.4, 0)
                  : QPointF(0, seat->IsMe() ? -pipOffset * 1.4 : pipOffset * 1.4);
        for (const Tile* tile : seat->Tiles()) {
            auto pips = std::make_unique<RoundEndScore>();
            pips->SetScore(tile->Value());
            pips->SetIsUs(badge->isUs());
            pips->SetPlace(cameras_->ToCanvas(tile->WorldPosition()) + offset);
            pips->SetIsShown(true);
            // The list for QML holds bare pointers; ownership stays in pips_. It must therefore be
            // emptied before the pips are destroyed.
            shown.append(QVariant::fromValue<QObject*>(pips.get()));
            pips_.push_back(std::move(pips));
        }
    }
    SetTileScores(shown);
    co_await Wait(beforeCounting);
    // The hook is optional, and counting waits until its task has ended.
    if (onPipsShown)
        co_await onPipsShown();
    // Kept as a member so that Reset can stop the flights halfway.
    counting_ = motion_->NewSequence();
    double at = 0;
    for (std::size_t i = first; i < pips_.size(); ++i) {
        RoundEndScore* pips = pips_[i].get();
        Base::Tween flight = motion_->Engine().FromTo<QPointF>([pips](const QPointF& place) { pips->SetPlace(place); },
                                                               pips->place(), badge->place(), pipFlightSeconds);
        // The badge grows only as each number lands, so the sum climbs step by step. The callback
        // holds bare pointers to the pips and the badge.
        flight.SetEase(QEasingCurve::InQuad).OnComplete([this, pips, badge] {
            pips->SetIsShown(false);
            badge->SetScore(badge->score() + pips->score());
            audio_->PlayEffect(QStringLiteral("roundEnd_totalScoreIncrease"));
        });
        counting_.Insert(at, flight);
        at += betweenPips;
    }
    co_await AsyncWaitForCompletion(counting_);
}

// A score that is already a multiple of five, zero included, returns at once without either pause.
// Otherwise 12 stands for half a second, becomes 10 and stands for another half.
Base::Task<> ClientRoundEndController::RoundToFive(RoundEndScore* badge)
{
    if (badge->score() % 5 == 0)
        co_return;
    co_await Wait(roundingSeconds);
    badge->SetScore(ToNearestFive(badge->score()));
    co_await Wait(roundingSeconds);
}

void ClientRoundEndController::Shine(RoundEndScore& badge, const QString& teamId)
{
    const bool ours = teamId == seats_.MySeat().data.teamId;
    audio_->PlayEffect(ours ? QStringLiteral("roundEnd_win_glow") : QStringLiteral("roundEnd_lose_glow"));
    badge.SetShines(true);
    for (PlayerSeat* seat : seats_.PlayerSeats())
        if (seat->data.teamId == teamId)
            seat->Avatar().PlayLightEffect();
}

void ClientRoundEndController::ShowTotals(const Domain::Domino::RoundScore& score)
{
    // Without totals from the server the top bar keeps its present scores.
    if (!score.totalScore.empty())
        gameUI_.SetScores(score.totalScore.Get(seats_.MySeat().data.teamId),
                          score.totalScore.Get(seats_.OtherTeamId()));
}

// The words are cleared before the flight, and the top bar changes only once the badge has
// arrived, so the points seem to be carried there.
Base::Task<> ClientRoundEndController::CarryToTopBar(RoundEndScore* badge, Domain::Domino::RoundScore score)
{
    badge->SetShines(false);
    SetTitle({});
    SetResult({});
    SetPointsToWin({});
    audio_->PlayEffect(QStringLiteral("roundEnd_end"));
    // On a canvas 1920 wide this is x = 480 for the player's team and 1440 for the others.
    const QPointF target(cameras_->canvasSize.width() * (badge->isUs() ? 0.25 : 0.75), 90);
    co_await AsyncWaitForCompletion(motion_->Engine()
                                        .FromTo<QPointF>([badge](const QPointF& place) { badge->SetPlace(place); },
                                                         badge->place(), target, toTopBarSeconds)
                                        .SetEase(QEasingCurve::InCubic)
                                        .BindTo(motion_->Life()));
    badge->SetIsShown(false);
    ShowTotals(score);
}

// All tiles shrink at the same time, and the hands are cleared only after the wait, or the
// shrinking would not be seen.
Base::Task<> ClientRoundEndController::HideTiles()
{
    for (const PlayerSeat* seat : seats_.PlayerSeats())
        for (Tile* tile : seat->Tiles())
            motion_->Scale(*tile, 0.01f, hideSeconds);
    co_await Wait(hideSeconds);
    for (const PlayerSeat* seat : seats_.PlayerSeats())
        seat->Hand().Clear();
}

// Each return after a failed ticket check leaves the ticket uncompleted and the display as it
// stands, so clearing it falls to a later Reset.
Base::Task<> ClientRoundEndController::PlayTileDisplay(Domain::Domino::RoundEndData data, int gamePoints, QString mode,
                                                       MessageTicket ticket, bool instant)
{
    const Domain::Domino::RoundScore score = data.roundEndScore;
    const QString mine = seats_.MySeat().data.teamId;
    const QString others = seats_.OtherTeamId();
    const bool won = score.winnerTeamId == mine;
    const bool isDraw = score.winnerTeamId.isEmpty();
    // The short way skips every animation but leaves the same end state: totals shown unless it
    // was a draw, hands empty, ticket completed.
    if (instant) {
        if (!isDraw)
            ShowTotals(score);
        for (const PlayerSeat* seat : seats_.PlayerSeats())
            seat->Hand().Clear();
        ticket.Complete();
        co_return;
    }

    // Taken before the first animation, so that the closing waits can subtract what counting has
    // already used.
    const Base::Milliseconds start = motion_->GetClock().Now();
    // Has to precede the lines below, because it also hides the display and lifts the dimming.
    Reset();
    SetIsShown(true);
    gameUI_.SetIsDimmed(true);
    audio_->PlayEffect(QStringLiteral("roundEnd_start"));
    const bool blocked = data.areAllPlayersBlocked;
    SetTitle(Text(blocked ? "DOMINO/ROUND_END/GAME_IS" : "DOMINO/ROUND_END/ROUND"));
    SetResult(Text(blocked ? "DOMINO/ROUND_END/BLOCKED" : won ? "DOMINO/WON" : "DOMINO/LOST"));
    co_await ShowHands(data);
    if (!ticket.IsCurrent())
        co_return;

    RoundEndScore* badge = &winnerScore_;
    if (blocked) {
        const bool teams = seats_.PlayerSeats().size() > 2;
        usScore_.SetTeam(Text(teams ? "DOMINO/US" : "DOMINO/ME"));
        themScore_.SetTeam(Text(teams ? "DOMINO/THEM" : "MATCHMAKING/OPPONENT"));
        usScore_.SetPlace(Centre() - QPointF(teamScoreDistance, 0));
        themScore_.SetPlace(Centre() + QPointF(teamScoreDistance, 0));
        usScore_.SetIsShown(true);
        themScore_.SetIsShown(true);
        // The teams are counted one after the other, so their sounds and sums do not mix.
        co_await CountTeam(mine, &usScore_);
        co_await CountTeam(others, &themScore_);
        co_await Wait(comparingSeconds);
        if (!ticket.IsCurrent())
            co_return;
    }
    if (isDraw) {
        SetTitle({});
        SetResult(Text("DOMINO/ROUND_END/DRAW_GAME"));
        // Fills the time up to 5.5 s from the start, but never less than 1.5 s: after 2 s it waits
        // 3.5 s, after 4.5 s it waits 1.5 s.
        co_await Wait(std::max(drawTextSeconds, resultSeconds - SecondsSince(start)));
    } else {
        badge->SetIsUs(won);
        badge->SetTeam(Text("DOMINO/ROUND_END/ROUND_SCORE"));
        badge->SetPlace(Centre());
        ShowPointsToWin(score, score.roundScore, gamePoints);
        usScore_.SetIsShown(false);
        themScore_.SetIsShown(false);
        badge->SetIsShown(true);
        // The winners are credited with the pips left in the other team's hands, so those tiles
        // are the ones counted.
        const QString counted = won ? others : mine;
        // After a blocked round both teams' tiles have been counted already, so the winner's score
        // is set directly instead of flying them again.
        if (blocked)
            badge->SetScore(score.winnerScore);
        else
            co_await CountTeam(counted, badge);
        if (mode == u"all_fives")
            co_await RoundToFive(badge);
        if (!ticket.IsCurrent())
            co_return;
        // Reckoned again, now from the totals, once the counting and any rounding are over.
        ShowPointsToWin(score, score.totalScore, gamePoints);
        Shine(*badge, score.winnerTeamId);
        co_await Wait(std::max(afterLight, resultSeconds - SecondsSince(start)));
        if (!ticket.IsCurrent())
            co_return;
        co_await CarryToTopBar(badge, score);
    }
    if (!ticket.IsCurrent())
        co_return;
    co_await HideTiles();
    if (!ticket.IsCurrent())
        co_return;
    Reset();
    // Completed last, so that the display is already cleared when the ticket reports the end.
    ticket.Complete();
}

// Can be called at any moment, also in the middle of a count. The order matters: flights are
// killed first because their callbacks point to pips, and the list for QML is emptied before those
// pips go.
void ClientRoundEndController::Reset()
{
    if (counting_)
        counting_.Kill();
    SetIsShown(false);
    gameUI_.SetIsDimmed(false);
    SetTitle({});
    SetResult({});
    SetPointsToWin({});
    SetTileScores({});
    for (RoundEndScore* badge : {&winnerScore_, &usScore_, &themScore_}) {
        badge->SetIsShown(false);
        badge->SetShines(false);
        badge->SetScore(0);
    }
    // Deletion is left to the event loop, so bindings or handlers still running with a pip do not
    // lose it under their feet.
    for (std::unique_ptr<RoundEndScore>& pips : pips_)
        pips.release()->deleteLater();
    pips_.clear();
}

}  // namespace Norvane::Games::Tessellar

#include "moc_ClientRoundEndController.cpp"
