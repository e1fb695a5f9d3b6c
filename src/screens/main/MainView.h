#pragma once

#include "ui/navigation/View.h"

namespace Norvane::Domain::Main {
struct MainResult;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
class IPopup;
}  // namespace Norvane::Domain::Services::NotificationService
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Main {

/// Starts what the signed-in player needs, leads him into the lobby, and watches over both while he is there.
class MainView : public Navigation::View {
    Q_OBJECT

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override { Init().Forget(); }
    void Leave() override;

private:
    Base::Task<> Init();
    Base::Task<bool> Land();
    Base::Task<> LandAt(Domain::Main::MainResult result);
    Base::Task<> LandAtHome();
    /// A match that was found may still wait for its players: its table opens by itself, or there will be none.
    Base::Task<> WaitForTable();
    void ShowPrivacyIfRefused();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    Base::Disposable loader_;  ///< from before the first frame on
    std::shared_ptr<Domain::Services::NotificationService::IPopup> privacy_;
};

}  // namespace Norvane::UI::Main
