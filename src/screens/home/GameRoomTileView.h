#pragma once

#include "base/tween/Tweens.h"
#include "screens/home/GameBoardGenerator.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/indicators/Lockpad.h"

#include <QVariant>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Home {

/// One of a board's two matches: how long it is, what it costs and pays, and from which level on it is open.
/// `GameRoomTile` draws it.
class GameRoomTileView : public Widgets::ButtonExt {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::Lockpad*, lockpad, SetLockpad)
    /// The key path of the match's length, and what fills its places.
    NORVANE_VALUE(QString, lengthKey, SetLengthKey)
    NORVANE_VALUE(QVariantList, lengthValues, SetLengthValues)
    // In the writing of the language; empty for a match that costs nothing, or pays nothing.
    NORVANE_VALUE(QString, betAmountText, SetBetAmountText)
    NORVANE_VALUE(QString, rewardText, SetRewardText)
    NORVANE_VALUE(int, pointsToWin, SetPointsToWin)  ///< in the chosen game mode; 0 when it cannot be played here
    NORVANE_VALUE(int, levelUnlock, SetLevelUnlock)
    NORVANE_VALUE(bool, isLocked, SetIsLocked)
    NORVANE_VALUE(bool, isSelected, SetIsSelected)
    /// How much of the chains and the padlock is seen, from 0 to 1.
    NORVANE_VALUE(double, chainsShown, SetChainsShown)

public:
    using ButtonExt::ButtonExt;

    void Construct(Base::Scope& scope) override;
    void Init(const DynamicPoolSettingsConfig& pool, PresetIds tier, GameTileType type);

    GameTileType Type() const { return type_; }
    const DynamicPoolSettingsConfig& Pool() const { return pool_; }

    /// Only what is seen: a tile that was open before may be shown locked, to be unlocked before the player's eyes.
    void Lock();
    void Unlock();

private:
    void WriteAmounts();

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    DynamicPoolSettingsConfig pool_;
    GameTileType type_ = GameTileType::LEFT;
    std::map<QString, int> gamePointsByMode_;
    Base::Tween chains_;
};

}  // namespace Norvane::UI::Home
