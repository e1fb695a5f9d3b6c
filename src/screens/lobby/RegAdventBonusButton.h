#pragma once

#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::Domain::Bonuses {
struct RegAdventBonus;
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

public:
    explicit RegAdventBonusButton(QQuickItem* parent = nullptr) : ButtonExt(parent) { setVisible(false); }

    void Construct(Base::Scope& scope) override;

    void SetData(const Domain::Bonuses::RegAdventBonus& bonus);

private:
    std::shared_ptr<Domain::Utils::TimeService> time_;
};

}  // namespace Norvane::UI::Lobby
