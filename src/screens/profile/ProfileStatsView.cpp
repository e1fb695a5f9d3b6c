/*
 * Keeps the figures of each game mode and animates from those on show to those of the chosen mode.
 * Init fills data_ and settles the mode, ChooseMode takes one from the player, and both end in
 * SwitchToTab. That stores the new figures in shown_, where the next animation starts. ChooseMode
 * does nothing until Init has run.
 */
#include "screens/profile/ProfileStatsView.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Profile {

using Domain::GameSettings::GameModeEnum;

namespace {

constexpr double countingDuration = 0.2;

}  // namespace

StatsTabData::StatsTabData(const std::optional<Domain::Profile::StatsGame>& stats) : isDataNull(!stats)
{
    // Without stats the zeros stay and isDataNull remains true.
    if (!stats)
        return;
    gamesPlayed = stats->gamesPlayed;
    currentWinStreak = stats->currentWinStreak;
    bestWinStreak = stats->bestWinStreak;
    // With 10 played, 2 left and 6 won, this is 100.0 * 6 / 8 = 75. If no game was finished, the
    // result is 0 instead of a division by zero.
    const int finished = stats->gamesPlayed - stats->gamesLeft;
    winPercentage = finished > 0 ? 100.0 * stats->gamesWon / finished : 0;
}

void ProfileStatsView::Construct(Base::Scope& scope) { audio_ = scope.Resolve<Audio::AudioService>(); }

void ProfileStatsView::Init(const Domain::Profile::Stats& stats)
{
    const auto& modes = stats.games.pellworth.statsByMode;
    // The enum's value is the index, so it has to stay below the array's size.
    const auto at = [this](GameModeEnum mode) -> StatsTabData& { return data_[static_cast<std::size_t>(mode)]; };
    at(GameModeEnum::Block) = StatsTabData(modes.block);
    at(GameModeEnum::Draw) = StatsTabData(modes.draw);
    at(GameModeEnum::AllFives) = StatsTabData(modes.all_fives);
    GameModeEnum chosen = gameMode_.Value();
    if (!isFilled()) {
        chosen = GameModeEnum::Block;
        for (const GameModeEnum mode : {GameModeEnum::Draw, GameModeEnum::AllFives}) {
            // A tie keeps the earlier mode: 5, 8 and 8 games choose Draw.
            if (at(mode).gamesPlayed > at(chosen).gamesPlayed)
                chosen = mode;
        }
    }
    SetIsFilled(true);
    SwitchToTab(chosen);
}

void ProfileStatsView::ChooseMode(const QString& mode)
{
    if (!isFilled())
        return;
    audio_->PlayEffect(QStringLiteral("button_click"));
    SwitchToTab(Base::EnumUtils::StringToEnum<GameModeEnum>(mode));
}

void ProfileStatsView::SwitchToTab(GameModeEnum gameMode)
{
    // Subscribers are told even if the mode is the same, as when Init brings newer data.
    gameMode_.SetValueAndForceNotify(gameMode);
    SetMode(Base::EnumUtils::EnumToString(gameMode));
    const StatsTabData& next = data_[static_cast<std::size_t>(gameMode)];
    gamesPlayedAmount()->Animate(shown_.gamesPlayed, next.gamesPlayed, countingDuration);
    currentWinStreakAmount()->Animate(shown_.currentWinStreak, next.currentWinStreak, countingDuration);
    bestWinStreakAmount()->Animate(shown_.bestWinStreak, next.bestWinStreak, countingDuration);
    // The cast cuts the fraction off, so 66.7 is shown as 66, while winRatio gets 0.667.
    winPercentage()->Animate(static_cast<int>(shown_.winPercentage), static_cast<int>(next.winPercentage),
                             countingDuration, {}, QStringLiteral("%"));
    SetHasData(!next.isDataNull);
    SetWinRatio(next.winPercentage / 100);
    shown_ = next;
}

}  // namespace Norvane::UI::Profile

#include "moc_ProfileStatsView.cpp"
