#pragma once

#include "domain/services/notification/INotificationService.h"
#include "domain/support/FAQCommands.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}

namespace Norvane::UI::Settings {

/// The lobby's side entrance: settings, help, tutorials and the way out. `MainMenu` draws it.
class MainMenuView : public Widget {
    Q_OBJECT
    /// There is a support desk to turn to.
    NORVANE_VALUE(bool, hasSupportDesk, SetHasSupportDesk)
    NORVANE_VALUE(int, helpshiftUnreadMessages, SetHelpshiftUnreadMessages)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void NavigateToMainSettings();
    Q_INVOKABLE void NavigateToTutorialPicker();
    Q_INVOKABLE void ShowFAQ();
    Q_INVOKABLE void ShowWhatsNew();
    Q_INVOKABLE void AskToLogOut();

private:
    using ConfirmationType = Domain::Services::NotificationService::ConfirmationType;
    using PopupButtonTypes = Domain::Services::NotificationService::PopupButtonTypes;

    /// The answer; a question that is closed is a "no". It goes with the menu.
    Base::Task<bool> Ask(ConfirmationType question, PopupButtonTypes no, PopupButtonTypes yes);
    Base::Task<> OpenFAQ();
    Base::Task<> LogOut();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    bool isOpeningFaq_ = false;
};

}  // namespace Norvane::UI::Settings
