#pragma once

#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::Domain::Bonuses {
struct RegAdventBonus;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Lobby {

/// The calendar of a new player's first days, as long as there is something in it for him. `AdventCalendar` draws it.
class RegAdventBonusButton : public Widgets::ButtonExt {
    Q_OBJECT
    NORVANE_VALUE(bool, isReady, SetIsReady)
    NORVANE_VALUE(int, daysLeft, SetDaysLeft)
    NORVANE_VALUE(QString, daysLeftKey, SetDaysLeftKey)  // of the words that follow the number

public:
    explicit RegAdventBonusButton(QQuickItem* parent = nullptr) : ButtonExt(parent) { setVisible(false); }

    void Construct(Base::Scope& scope) override;

    void SetData(const Domain::Bonuses::RegAdventBonus& bonus);

private:
    void ChooseWords();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
};

}  // namespace Norvane::UI::Lobby
