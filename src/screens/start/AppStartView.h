/*
 * Declares the screen that starts the game: Construct must run first, as Start sets off a chain of
 * coroutines that use the services it resolves.
 */
#pragma once

#include "ui/navigation/View.h"

namespace Norvane::Domain::Services::NotificationService {
// A declaration is enough for the shared_ptr members below; the source file includes the full
// types.
class INotificationService;
}
namespace Norvane::Domain::Start {
class AppStartUseCase;
// Without a named base its underlying type is int, so GoOn can take it by value. The definition
// must keep that type.
enum class AppStartEnd;
}  // namespace Norvane::Domain::Start
namespace Norvane::UI::Navigation {
class NavigationService;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
class SplashService;
}  // namespace Norvane::UI::Widgets

namespace Norvane::UI::Start {

/// Where the game begins, and begins anew.
class AppStartView : public Navigation::View {
    Q_OBJECT

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    // Returns at the first suspension; nobody awaits the rest.
    void Start() override { StartApp().Forget(); }

private:
    Base::Task<> StartApp();
    void PrepareLobby();
    Base::Task<> GoOn(Domain::Start::AppStartEnd end);
    Base::Task<> AskToUpdate();

    std::shared_ptr<Domain::Start::AppStartUseCase> start_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
    std::shared_ptr<Widgets::SplashService> splash_;
    // Borrowed, and null before Construct. Services are still resolved from it after awaits, so it
    // must live as long as those coroutines.
    Base::Scope* scope_ = nullptr;
};

}  // namespace Norvane::UI::Start
