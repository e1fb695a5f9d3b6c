/*
 * Carries out the entries of the main menu: navigation, help, news and logging out. The invokable
 * methods start a task and return at once; the longer ones live in the coroutines OpenFAQ and
 * LogOut. Both put their questions through Ask, which turns a confirmation popup into a task of
 * yes or no.
 */
#include "screens/settings/MainMenuView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/logout/LogoutUseCase.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/notifications/EnablePushNotificationsUseCase.h"
#include "domain/services/notification/GoesWith.h"
#include "domain/support/FAQCommands.h"
#include "domain/support/IHelpshiftService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Settings {

using namespace Domain::Services::NotificationService;

void MainMenuView::Construct(Base::Scope& scope)
{
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    notifications_ = scope.Resolve<INotificationService>();
    // Kept so that use cases are resolved when an entry is tapped; the scope therefore has to
    // outlive this view.
    scope_ = &scope;
    const auto desk = scope.Resolve<Domain::Support::IHelpshiftService>();
    SetHasSupportDesk(desk->IsAvailable());
    Own(desk->UnreadMessagesCount().SafeSubscribe([this](int count) { SetHelpshiftUnreadMessages(count); }));
}

void MainMenuView::NavigateToMainSettings() { navigator_->GoToMainSettings().Forget(); }
void MainMenuView::NavigateToTutorialPicker() { navigator_->GoToTutorialPicker().Forget(); }
void MainMenuView::ShowFAQ() { OpenFAQ().Forget(); }
void MainMenuView::ShowWhatsNew() { scope_->Resolve<Domain::Support::ShowWhatsNewFAQUseCase>()->Execute({}).Forget(); }
void MainMenuView::AskToLogOut() { LogOut().Forget(); }

Base::Task<bool> MainMenuView::Ask(ConfirmationType question, PopupButtonTypes no, PopupButtonTypes yes)
{
    // Both button handlers capture a copy, and either one completes the task returned below.
    const Base::TaskCompletionSource<bool> answer;
    const auto say = [answer](bool isYes) {
        return [answer, isYes] {
            answer.TrySetResult(isYes);
            return Base::CompletedTask();
        };
    };
    // The handlers go in as yes, then no, but the button styles as no, then yes.
    GoesWith(*this, notifications_->ShowConfirmation({question, say(true), say(false), no, yes}));
    return answer.GetTask();
}

Base::Task<> MainMenuView::OpenFAQ()
{
    // Sets the flag and tests its old value in one step, so further taps are dropped while the
    // first is under way.
    if (std::exchange(isOpeningFaq_, true))
        co_return;
    // Clears the flag on every way out, exceptions included; otherwise the FAQ could not be opened
    // again.
    const Base::Finally end(*this, [this] { isOpeningFaq_ = false; });
    const auto showFaq = scope_->Resolve<Domain::Support::ShowFAQUseCase>();
    Domain::Support::ShowFAQCommand command;
    command.showExplanationDialog = true;
    try {
        co_await showFaq->Execute(command);
        co_return;
    } catch (const Domain::Notifications::PermissionNotGrantedException&) {
        // Only the flag is changed here, because C++ does not allow co_await inside a handler; the
        // question follows after it.
        command.showExplanationDialog = false;
    }
    // The answer goes into the second attempt, which is made after a no as well.
    command.askPushPermissionRequest = co_await Ask(ConfirmationType::HelpshiftPushNotificationPermission,
                                                    PopupButtonTypes::Red, PopupButtonTypes::Green);
    co_await showFaq->Execute(command);
}

Base::Task<> MainMenuView::LogOut()
{
    // The colours are the reverse of those above: here staying is green and going ahead is red.
    const bool isWanted = co_await Ask(ConfirmationType::Logout, PopupButtonTypes::Green, PopupButtonTypes::Red);
    if (!isWanted)
        co_return;
    const auto logout = scope_->Resolve<Domain::Authentication::Logout::LogoutUseCase>();
    scope_->Resolve<Widgets::RewardAnimationService>()->HideAllParticles();
    // Shown only after the player has agreed, and held until the logout has ended.
    const Base::Hold wait(*this, scope_->Resolve<Widgets::GlobalLoaderService>()->Show());
    co_await OrToast(logout->Execute({}));
}

}  // namespace Norvane::UI::Settings

#include "moc_MainMenuView.cpp"
