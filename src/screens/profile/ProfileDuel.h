#pragma once

#include "base/reactive/Subject.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "ui/core/Widget.h"

#include <QVariant>

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Profile {

/// The way into a duel with the shown player: whether they may, in which mode, and for how many chips.
/// `ProfileDuelSection` draws it.
class ProfileDuel : public Widget {
    Q_OBJECT
    /// There are duels.
    NORVANE_VALUE(bool, isOffered, SetIsOffered)
    /// Both have the level for one, and nobody is at a table.
    NORVANE_VALUE(bool, isAllowed, SetIsAllowed)
    /// Who has not got that level; empty when both have.
    NORVANE_VALUE(QString, requirement, SetRequirement)
    NORVANE_VALUE(QString, modeName, SetModeName)
    /// {amount, isVipRequired} for each.
    NORVANE_VALUE(QVariantList, bets, SetBets)
    NORVANE_VALUE(bool, isBetPickerOpen, SetIsBetPickerOpen)

public:
    using GameModeEnum = Domain::GameSettings::GameModeEnum;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void ShowDuel(int opponentLevel, bool isInGame);
    void ChangeGameMode(GameModeEnum gameMode);

    /// With one bet there is nothing to choose.
    Q_INVOKABLE void Begin();
    Q_INVOKABLE void HideDuelEntry() { SetIsBetPickerOpen(false); }
    Q_INVOKABLE void ChooseBet(int index);

    /// The chosen bet.
    Base::Observable<int> OnBetChosen() const { return onBetChosen_; }

private:
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::vector<int> amounts_;
    Base::Disposable naming_;
    Base::Subject<int> onBetChosen_;
};

}  // namespace Norvane::UI::Profile
