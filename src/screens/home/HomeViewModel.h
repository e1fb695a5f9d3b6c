/*
 * Declares the view model that stands between the home view and the domain's services. The view
 * hands it two things: the payload of an arrival, which is worked through as a task, and the
 * moment of focus, which is handled at once. Both work on the services passed to the constructor,
 * and the home repository holds the player count and game mode that outlast a call.
 */
#pragma once

#include "base/task/Owner.h"
#include "base/task/Task.h"
#include "domain/core/IUseCase.h"
#include "domain/main/HomeViewPayload.h"

#include <memory>

namespace Norvane::Domain::ABTest {
class IABTestRepository;
}
namespace Norvane::Domain::Analytics {
class IBrazeService;
}
namespace Norvane::Domain::Main {
// A declaration is enough for the alias and the shared pointer below; the full type is needed only
// where the result is read.
struct HandleHomePayloadResult;
}
namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}
namespace Norvane::Domain::Services::Overlay {
class IOverlayManagerService;
}
namespace Norvane::Domain::Support {
class IHelpshiftService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Home {

class HomeNavigator;

/// What happens round the player when he comes home.
class HomeViewModel : public Base::Owner {
public:
    using HomeViewPayload = Domain::Main::HomeViewPayload;
    using PreviousNavigation = Domain::Main::PreviousNavigation;
    using HandleHomePayloadUseCase = Domain::Core::IUseCase<HomeViewPayload, Domain::Main::HandleHomePayloadResult>;

    // Does work at once, and does not merely store: it requests the unread count, may change the
    // stored game and starts the overlay queue. Build it only when overlays may begin to appear.
    HomeViewModel(std::shared_ptr<HandleHomePayloadUseCase> handleHomePayload,
                  std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                  std::shared_ptr<Domain::Support::IHelpshiftService> supportDesk,
                  std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays,
                  std::shared_ptr<Domain::ABTest::IABTestRepository> abTest,
                  std::shared_ptr<Domain::Analytics::IBrazeService> braze,
                  std::shared_ptr<Navigation::NavigationService> navigation, std::shared_ptr<HomeNavigator> navigator);

    /// After a match: reports, an advertisement, the wish for a rating; then the game mode that he is to find.
    Base::Task<> HandleHomePayload(HomeViewPayload payload);
    /// He sees the boards, and nothing lies over them.
    void HandleHomeFocus(std::optional<PreviousNavigation> previousNavigation);

private:
    // Does nothing unless the tutorial's parameters are enabled, and disables them when done.
    void TakeGameFromTutorial(Domain::ABTest::IABTestRepository& abTest);
    // Ignores a mode that the home repository does not list.
    void SetGameMode(const QString& mode);

    std::shared_ptr<HandleHomePayloadUseCase> handleHomePayload_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    // The queue is started in the constructor, so later actions join a running one.
    std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays_;
    std::shared_ptr<Domain::Analytics::IBrazeService> braze_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<HomeNavigator> navigator_;
};

}  // namespace Norvane::UI::Home
