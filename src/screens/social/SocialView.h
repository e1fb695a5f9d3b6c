#pragma once

#include "ui/navigation/View.h"
#include "ui/widgets/tabs/TabSelector.h"

namespace Norvane::Domain::Analytics {
class IBrazeService;
}

namespace Norvane::UI::Social {

/// Where players meet: friends, everybody else, and whom all like. `Social` draws it.
class SocialView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::TabSelector*, tabSelector, SetTabSelector)

public:
    enum Tab { Friends, Players, MostFamous };
    Q_ENUM(Tab)

    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;

    Q_INVOKABLE void NavigateToPlayersTab() { tabSelector()->SelectTab(Players); }

private:
    std::shared_ptr<Domain::Analytics::IBrazeService> braze_;
};

}  // namespace Norvane::UI::Social
