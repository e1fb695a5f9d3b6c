/*
 * Turns the stages of a search into texts, sounds and a phase that the screen shows.
 * PlayRoomSearch comes first: it fills in what will be played, follows the pool's statistics for
 * the average wait and starts the clock. PlayRoomFound and PlayTimeout end that phase, and
 * PlayTryAgain returns to it without filling in the texts again. Construct has to run before any
 * of them, as all services are resolved there.
 */
#include "screens/match/MatchmakingAnimation.h"

#include "base/injection/Scope.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "screens/match/ElapsedTime.h"
#include "ui/audio/AudioService.h"

namespace Norvane::Games::Match {

void MatchmakingAnimation::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    audio_ = scope.Resolve<UI::Audio::AudioService>();
    match_ = scope.Resolve<Domain::GameSettings::CurrentMatch>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    tournaments_ = scope.Resolve<Domain::Tournaments::ITournamentsRepository>();
}

void MatchmakingAnimation::ShowMatch()
{
    const auto text = [this](const QString& key) { return localization_->GetLocalizedTextByKey(key); };
    SetIsTournament(match_->IsTournament());
    if (isTournament()) {
        const auto tournament = tournaments_->FindTournament(match_->tournamentId);
        // An unknown tournament gives an empty list, which then goes through the same lookup as a
        // real one.
        const auto titles =
            tournament ? tournament->info.tileData.tournamentTitle : std::vector<Domain::Tournaments::Localizable>();
        SetTournamentTitle(Domain::Tournaments::TextIn(titles, localization_->CurrentLocale().LanguageIso2Letter, {}));
        SetKind(text(QStringLiteral("DOMINO/TOURNAMENT_GAME")));
        SetPointsOnWin(QLatin1Char('+') + localization_->GetLocalizedAmount(match_->room.leaderboard.pointsPerWin));
        // The sign is written in front by hand, so the amount must come without one: -15 and 15
        // both show a single minus before 15.
        SetPointsOnLoss(QLatin1Char('-') +
                        localization_->GetLocalizedAmount(std::abs(match_->room.leaderboard.pointsPerLoss)));
    } else {
        SetKind(text(home_->IsQuickGameChosen() ? QStringLiteral("MATCHMAKING/QUICK_GAME")
                                                : QStringLiteral("MATCHMAKING/NORMAL_GAME")));
    }
    const auto& game = match_->room.game;
    // A mode outside the known list is not looked up, and gameMode keeps its value.
    if (home_->GameModes.end() != std::find(home_->GameModes.begin(), home_->GameModes.end(), game.mode))
        SetGameMode(text(game.mode.toUpper()));
    SetGamePoints(localization_->GetLocalizedAmount(game.gamePoints));
    SetReward(localization_->GetLocalizedAmount(match_->Reward()));
}

void MatchmakingAnimation::PlayRoomSearch(const Base::ReactiveProperty<Domain::Matchmaking::PoolStatistics>& poolStats)
{
    ShowMatch();
    audio_->PlayEffect(QStringLiteral("matchmaking_start"));
    SetPhase(QStringLiteral("search"));
    // Stands until a usable figure comes. It is set before subscribing, because a subscription may
    // deliver a value at once and this text would then cover it.
    SetAverageWait(localization_->GetLocalizedTextByKey(QStringLiteral("MATCHMAKING/CALCULATING")));
    poolStats_ = poolStats.SafeSubscribe([this](const Domain::Matchmaking::PoolStatistics& stats) {
        // Casting an infinity or a NaN to an integer is undefined, and less than a second says
        // nothing, so such figures leave the text alone. A value of 95.7 is cut to 95 seconds.
        const bool isKnown = std::isfinite(stats.avgSessionLifetime) && stats.avgSessionLifetime >= 1;
        if (isKnown)
            SetAverageWait(MinutesAndSeconds(std::chrono::seconds(static_cast<qint64>(stats.avgSessionLifetime))));
    });
    StartTimer();
}

void MatchmakingAnimation::StartTimer()
{
    // The handle is kept because StopTimer ends the updates through it.
    timer_ = FollowElapsedTime(clock_, [this](const QString& time) { SetTimeSpent(time); });
}

void MatchmakingAnimation::PlayRoomFound()
{
    StopTimer();
    audio_->PlayEffect(QStringLiteral("matchmaking_swordsHit"));
    // Once there is a room, calling off the search is no longer offered.
    SetCancelButtonEnable(false);
    SetPhase(QStringLiteral("found"));
}

void MatchmakingAnimation::PlayTimeout()
{
    SetPhase(QStringLiteral("timeout"));
    SetCanTryAgain(true);
}

void MatchmakingAnimation::PlayTryAgain()
{
    // The match and its statistics are still the same, so only the phase and the clock begin anew.
    SetPhase(QStringLiteral("search"));
    StartTimer();
}

}  // namespace Norvane::Games::Match

#include "moc_MatchmakingAnimation.cpp"
