#include "screens/authentication/EmailFormView.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/config/IConfigRepository.h"
#include "domain/core/exceptions/DomainException.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/validators/FormValidators.h"
#include "screens/authentication/ValidationText.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Authentication {

using namespace Domain::Services::NotificationService;
using namespace Domain::Validators;
using Widgets::ValidationType;

void EmailFormView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    notifications_ = scope.Resolve<INotificationService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
}

void EmailFormView::Start()
{
    if (emailInput())
        Judge(*emailInput(), std::make_shared<EmailValidator>(config_));
    if (passwordInput())
        Judge(*passwordInput(), PasswordRule());
}

void EmailFormView::Submit()
{
    if (!loader_->IsShown())
        Send().Forget();
}

void EmailFormView::GoBack() { navigation_->GoBack().Forget(); }

std::shared_ptr<IValidator> EmailFormView::PasswordRule() const { return std::make_shared<PasswordValidator>(config_); }

void EmailFormView::Judge(TextInput& field, const std::shared_ptr<IValidator>& rule)
{
    field.AddValidator(rule, ValidationType::OnDebounce);
    field.AddValidator(rule, ValidationType::OnDataCollect);
    Own(field.OnValidation().SafeSubscribe([this, &field](Verdict verdict) {
        if (verdict != Verdict::Success)
            ShowError(field, verdict);
    }));
}

void EmailFormView::ShowError(TextInput& field, Verdict verdict)
{
    field.ShowErrorMessage(ValidationText(verdict, *localization_, *config_));
}

Base::Task<bool> EmailFormView::Passes(TextInput* field, Verdict complaint)
{
    const Verdict verdict = co_await field->GetData();
    if (verdict != Verdict::Success)
        ShowError(*field, complaint);
    co_return verdict == Verdict::Success;
}

bool EmailFormView::ArePasswordsEqual()
{
    const bool areEqual = confirmPasswordInput()->text() == passwordInput()->text();
    if (!areEqual)
        ShowError(*confirmPasswordInput(), Verdict::PasswordMatch);
    return areEqual;
}

Base::Task<EmailFormView::Outcome> EmailFormView::Await(Base::Task<> request, Refusals refusals)
{
    const Base::Hold wait(*this, loader_->Show());
    Outcome outcome = Outcome::Refused;
    try {
        co_await request;
        co_return Outcome::Done;
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        if (const Verdict* verdict = refusals.Find(refusal.ErrorCode)) {
            ShowError(FieldOfRefusals(), *verdict);
            co_return outcome;
        }
        Base::Log::Exception(std::current_exception());
    } catch (const Base::ConnectionException&) {
        outcome = Outcome::Unanswered;
    } catch (const Base::Exception&) {
        Base::Log::Exception(std::current_exception());
    }
    notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    co_return outcome;
}

}  // namespace Norvane::UI::Authentication

#include "moc_EmailFormView.cpp"
