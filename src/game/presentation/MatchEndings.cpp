/*
 * Plays the closing panel of a single game and of the whole match, with sounds, and hands the
 * score on. `PlayGameEnd` is a coroutine bound to a message ticket: panel, medal flight, then the
 * score in the top bar. `PlayMatchEnd` returns at once and leaves the rest to a delayed callback,
 * which fills in the points and opens the way out. Both write to the same panel values, and
 * `Reset` cancels that callback before it clears them for another match.
 */
#include "game/presentation/MatchEndings.h"

#include "game/presentation/MatchPlaces.h"

namespace Norvane::Games::Tessellar {

namespace {

constexpr Base::Milliseconds gamePanel{2200};
constexpr Base::Milliseconds pointsReady{1400};

}  // namespace

MatchEndings::MatchEndings(GameUI& gameUI, std::shared_ptr<Motion> motion,
                           std::shared_ptr<UI::Audio::AudioService> audio,
                           std::shared_ptr<Domain::Localization::ILocalizationService> localization)
    : gameUI_(gameUI), motion_(std::move(motion)), audio_(std::move(audio)), localization_(std::move(localization))
{
}

QString MatchEndings::Text(const char* key, const QVariantList& args) const
{
    return localization_->GetLocalizedTextByKey(QLatin1String(key), args);
}

Base::Task<> MatchEndings::PlayGameEnd(bool gameWon, int gamesLeft, int ourGames, int theirGames, MessageTicket ticket,
                                       bool instant)
{
    // An instant end skips panel, sounds and waits, but still writes the score and completes the
    // ticket.
    if (!instant) {
        gameUI_.SetIsDimmed(true);
        audio_->PlayEffect(gameWon ? QStringLiteral("gameEnd_win") : QStringLiteral("gameEnd_lose"));
        SetIsMatch(false);
        SetWon(gameWon);
        SetTitle(Text("DOMINO/GAME"));
        SetResult(Text(gameWon ? "DOMINO/WON" : "DOMINO/LOST"));
        SetToWin(!gameWon || gamesLeft < 1 ? QString()
                 : gamesLeft == 1          ? Text("DOMINO/GAME_TO_WIN_MATCH", {gamesLeft})
                                           : Text("DOMINO/GAMES_TO_WIN_MATCH", {gamesLeft}));
        SetIsShown(true);
        co_await motion_->GetClock().Delay(gamePanel);
        // The ticket may have lapsed during the wait. Then nothing more is shown, and the score
        // and the ticket are left alone.
        if (!ticket.IsCurrent())
            co_return;
        SetIsShown(false);
        gameUI_.SetIsDimmed(false);
        if (const auto places = static_cast<int>(gameUI_.topbar.matchPoints().size())) {
            // The scores already count this game. With 5 places, our second win flies to place 1
            // and their second to 5 - 2 = 3, since theirs fill up from the right.
            Q_EMIT medalFlies(gameWon, gameWon ? ourGames - 1 : places - theirGames);
            co_await motion_->GetClock().Delay(medalFlight);
            if (!ticket.IsCurrent())
                co_return;
        }
        audio_->PlayEffect(QStringLiteral("gameEnd_skullReachesTopBar"));
    }
    gameUI_.topbar.SetMatchScore(ourGames, theirGames);
    ticket.Complete();
}

void MatchEndings::Reset()
{
    // Has to go first: a pending callback would put the old match's points back and open the way
    // out again.
    ready_.Dispose();
    SetIsShown(false);
    SetCanContinue(false);
    MakeRoom(false);
    SetPoints({});
}

void MatchEndings::PlayMatchEnd(bool ourWin, int matchPoints, int ourGames, int theirGames)
{
    audio_->PlayEffect(ourWin ? QStringLiteral("matchEnd_win") : QStringLiteral("matchEnd_lose"));
    gameUI_.SetIsDimmed(true);
    SetIsMatch(true);
    SetWon(ourWin);
    SetTitle(Text("DOMINO/MATCH"));
    SetResult(Text(ourWin ? "DOMINO/WON" : "DOMINO/LOST"));
    SetToWin({});
    SetIsShown(true);
    // The places appear empty first and are filled after `pointsReady`. For 5 games at 3 to 1 they
    // become us, us, us, empty, them.
    SetPoints(MatchPlaces(matchPoints, 0, 0));
    ready_ = motion_->GetClock().After(pointsReady, [this, won = MatchPlaces(matchPoints, ourGames, theirGames)] {
        // A match without places gets no sound for them, but can be left all the same.
        if (!won.isEmpty())
            audio_->PlayEffect(QStringLiteral("matchEnd_skullShowing"));
        SetPoints(won);
        SetCanContinue(true);
    });
}

}  // namespace Norvane::Games::Tessellar

#include "moc_MatchEndings.cpp"
