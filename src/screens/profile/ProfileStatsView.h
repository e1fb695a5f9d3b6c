#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "domain/profile/Stats.h"
#include "ui/widgets/text/LocalizedTMP.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Profile {

/// What is shown of a player's games in one mode.
struct StatsTabData {
    int gamesPlayed = 0;
    int currentWinStreak = 0;
    int bestWinStreak = 0;
    double winPercentage = 0;  ///< games that were left count neither way
    bool isDataNull = true;

    StatsTabData() = default;
    explicit StatsTabData(const std::optional<Domain::Profile::StatsGame>& stats);
};

/// A player's games, mode by mode; the one he has played most comes first. `ProfileStats` draws it.
class ProfileStatsView : public Widget {
    Q_OBJECT
    /// By the wire name.
    NORVANE_VALUE(QString, mode, SetMode)
    NORVANE_VALUE(bool, hasData, SetHasData)
    NORVANE_VALUE(double, winRatio, SetWinRatio)
    NORVANE_VALUE(bool, isFilled, SetIsFilled)
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, gamesPlayedAmount, SetGamesPlayedAmount)
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, currentWinStreakAmount, SetCurrentWinStreakAmount)
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, bestWinStreakAmount, SetBestWinStreakAmount)
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, winPercentage, SetWinPercentage)

public:
    using GameModeEnum = Domain::GameSettings::GameModeEnum;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// Newer data leave the chosen mode as it is.
    void Init(const Domain::Profile::Stats& stats);
    Q_INVOKABLE void ChooseMode(const QString& mode);

    /// The chosen mode at once, then each that is chosen.
    Base::Observable<GameModeEnum> GameMode() const { return gameMode_; }

private:
    void SwitchToTab(GameModeEnum gameMode);

    std::shared_ptr<Audio::AudioService> audio_;
    std::array<StatsTabData, 3> data_;  ///< by GameModeEnum
    StatsTabData shown_;
    Base::ReactiveProperty<GameModeEnum> gameMode_;
};

}  // namespace Norvane::UI::Profile
