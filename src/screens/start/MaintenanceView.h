/*
 * Declares the maintenance screen, with two texts that the drawing side reads and a waiting loop
 * behind them. The texts are set during Construct and the loop runs from Start on.
 */
#pragma once

#include "ui/core/Value.h"
#include "ui/navigation/View.h"

namespace Norvane::Base {
class Random;
}
namespace Norvane::Domain::Maintenance {
class IMaintenanceRepository;
}
namespace Norvane::Domain::Utils {
class TimeService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Start {

/// Tells the player that the servers are down, and begins anew when they are back.
class MaintenanceView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(QString, titleText, SetTitleText)
    NORVANE_VALUE(QString, messageText, SetMessageText)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    // Forget lets the loop run on its own, so Start returns at once. It needs what Construct has
    // resolved.
    void Start() override { WaitForTheEnd().Forget(); }

private:
    void SetTexts(const QString& language);
    Base::Task<> WaitForTheEnd();
    Base::Task<bool> HasEnded();

    std::shared_ptr<Domain::Maintenance::IMaintenanceRepository> maintenance_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Base::Random> random_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Start
