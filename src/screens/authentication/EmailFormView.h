#pragma once

#include "base/json/OrderedMap.h"
#include "ui/navigation/View.h"
#include "ui/widgets/textinput/TextInput.h"

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI::Navigation {
class NavigationService;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Authentication {

/// What the screens have in common that take an address or a password: their fields judge what is written, and one
/// request runs at a time.
class EmailFormView : public Navigation::View {
    Q_OBJECT
    // Those that the screen has.
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, emailInput, SetEmailInput)
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, passwordInput, SetPasswordInput)
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, confirmPasswordInput, SetConfirmPasswordInput)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;

    /// The button that sends the form, and "enter" in its last field.
    Q_INVOKABLE void Submit();
    Q_INVOKABLE void GoBack();

protected:
    using TextInput = Widgets::TextInput;
    using Verdict = Domain::Validators::ValidationMessageType;
    /// The server's refusals that the form has words for, by their codes.
    using Refusals = Base::OrderedMap<QString, Verdict>;

    enum class Outcome { Done, Refused, Unanswered };

    /// Checks what stands in the fields, and sends it.
    virtual Base::Task<> Send() = 0;

    /// Whether the field's text passes; otherwise the complaint is shown there.
    Base::Task<bool> Passes(TextInput* field, Verdict complaint);
    /// Whether the second password is the first one; otherwise that is shown at the second.
    bool ArePasswordsEqual();
    void ShowError(TextInput& field, Verdict verdict);
    /// Waits for a request under the loader. A refusal with words is shown at a field, any other failure as a toast.
    Base::Task<Outcome> Await(Base::Task<> request, Refusals refusals);
    virtual TextInput& FieldOfRefusals() { return *emailInput(); }

    /// The rule is kept while the player writes, and when the form is sent.
    void Judge(TextInput& field, const std::shared_ptr<Domain::Validators::IValidator>& rule);
    std::shared_ptr<Domain::Validators::IValidator> PasswordRule() const;

private:
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
};

}  // namespace Norvane::UI::Authentication
