/*
 * Lets the player change his name in place, from opening the field to the stored result.
 * RenameUsername starts the edit, or offers a name changer when no changes are left; submitting
 * runs ConfirmUsername, which validates and asks, and a yes leads to UpdateUsername. isConfirming_
 * stays set from the submit until the answer is dealt with, so that a second submit is ignored and
 * a lost focus does not drop the edit. The displayed name itself follows the profile stream.
 */
#include "screens/profile/EditUsernameView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/profile/EditUsernameUseCase.h"
#include "domain/services/notification/GoesWith.h"
#include "domain/store/GetStoreProductsUseCase.h"
#include "domain/validators/FormValidators.h"
#include "domain/validators/UsernameMessage.h"
#include "screens/store/Cashier.h"
#include "screens/store/ProductLooks.h"

namespace Norvane::UI::Profile {

using namespace Domain::Services::NotificationService;
using Domain::Validators::ValidationMessageType;

namespace {

constexpr Base::Milliseconds successShown{1500};

}  // namespace

void EditUsernameView::Construct(Base::Scope& scope)
{
    editUsername_ = scope.Resolve<Domain::Profile::EditUsernameUseCase>();
    notifications_ = scope.Resolve<INotificationService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    clock_ = scope.Resolve<Base::Clock>();
    getProducts_ = scope.Resolve<Domain::Store::GetStoreProductsUseCase>();
    cashier_ = scope.Resolve<Store::Cashier>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    Own(user_->Profile().SafeSubscribe(
        [this](const Domain::Profile::ProfileModel& profile) { SetUsername(profile.username.currentUsername); }));
    Own(user_->RemainingUsernameChanges().SafeSubscribe([this](int left) {
        usernameChangesLeft_ = left;
        ShowWhetherHeCan();
    }));
    Own(scope.Resolve<Domain::Store::IStoreRepository>()->NameChangerProductAvailable().SafeSubscribe(
        [this](bool isSold) {
            isNameChangerSold_ = isSold;
            ShowWhetherHeCan();
        }));
    // isIngame takes part in canRename but is set from outside, so its changes have to trigger the
    // same calculation as the two subscriptions.
    connect(this, &EditUsernameView::isIngameChanged, this, &EditUsernameView::ShowWhetherHeCan);
    Widgets::TextInput& field = *textInput();
    field.SetCharacterLimit(config_->Core().validations.formFields.username.maxLength);
    field.AddValidator(std::make_shared<Domain::Validators::UsernameValidator>(config_, true),
                       Widgets::ValidationType::OnDataCollect);
    connect(&field, &Widgets::TextInput::submitted, this, [this] { ConfirmUsername().Forget(); });
    // Leaving the field abandons the edit, except while a submit is being checked, asked about or
    // sent.
    connect(&field, &Widgets::TextInput::deselected, this, [this] {
        if (isEditing() && !isConfirming_)
            RevertUsername();
    });
}

void EditUsernameView::ShowWhetherHeCan()
{
    // With 0 changes left and the name changer sold, this is true in the lobby and false in a
    // game; with 1 change left it is true in both.
    SetCanRename(usernameChangesLeft_ > 0 || (isNameChangerSold_ && !isIngame()));
}

void EditUsernameView::ShowMessage(ValidationMessageType type)
{
    const QString text = Domain::Validators::UsernameMessage(type, *localization_, *config_, usernameChangesLeft_);
    // Drops the timer of an earlier success, which would otherwise hide the new message when it
    // runs out.
    message_.Dispose();
    if (type == ValidationMessageType::Success || type == ValidationMessageType::UsernameChangesRemaining)
        textInput()->ShowSuccessMessage(text);
    else
        textInput()->ShowErrorMessage(text);
}

void EditUsernameView::RenameUsername()
{
    if (!canRename() || !isOn() || isEditing() || isLoading())
        return;
    // canRename can hold with no changes left, when the name changer is on sale; the way to a new
    // name then leads through the purchase and the field stays shut.
    if (usernameChangesLeft_ <= 0) {
        OfferNameChanger().Forget();
        return;
    }
    SetIsEditing(true);
    textInput()->SetText(username());
    textInput()->ActivateInputField();
    ShowMessage(ValidationMessageType::UsernameChangesRemaining);
}

Base::Task<> EditUsernameView::OfferNameChanger()
{
    // Held for the whole coroutine, so the loading state also ends on the early return below.
    const Base::Hold wait(*this, ShowLoading());
    const auto store = co_await OrToast(getProducts_->Execute());
    if (!store || !store->nameChanger)
        co_return;
    const auto price = *store->nameChanger->PriceToPay();
    const QString coins = localization_->GetLocalizedTextByKey(localization_->Keys().STORE.CURRENCY);
    // A price in chips is the number followed by the localised currency word; other prices are
    // formatted by PriceText. The purchase callback copies the cashier and the product and does
    // not capture this view, so it can run after the view is gone.
    const auto offer = notifications_->ShowPurchaseNameChangePopup(
        user_->Profile().Latest()->ToSimpleProfile(),
        price.IsChips() ? price.Text() + QLatin1Char(' ') + coins : Store::PriceText(price),
        [cashier = cashier_, product = *store->nameChanger] { cashier->Buy(product).Forget(); });
    GoesWith(*this, offer);
}

Base::Task<> EditUsernameView::ConfirmUsername()
{
    if (isConfirming_)
        co_return;
    // Set before the first co_await, or a second submit during validation would get past the check
    // above.
    isConfirming_ = true;
    const QString wanted = textInput()->text();
    // Stands for an empty field, which is turned down without asking the validator.
    ValidationMessageType verdict = ValidationMessageType::UsernameLength;
    if (!wanted.isEmpty())
        verdict = co_await textInput()->GetData();
    // Checked after validation, so that an unchanged name gets its own message whatever the
    // validator said.
    if (wanted == username())
        verdict = ValidationMessageType::UsernameSame;
    // isEditing stays true here: the player gets the reason and the focus back, and can submit
    // again once the flag is cleared.
    if (verdict != ValidationMessageType::Success) {
        isConfirming_ = false;
        ShowMessage(verdict);
        textInput()->ActivateInputField();
        co_return;
    }
    // Both answers may come after the view has been destroyed, so each tests the life token before
    // it touches this. The name is copied, so what gets sent is what the question showed, even if
    // the field changes meanwhile.
    const auto accept = [this, life = GetLife(), wanted] {
        return life.expired() ? Base::CompletedTask() : UpdateUsername(wanted);
    };
    const auto reject = [this, life = GetLife()] {
        if (!life.expired())
            RevertUsername();
        return Base::CompletedTask();
    };
    // The coroutine ends without clearing isConfirming_; UpdateUsername or RevertUsername does
    // that, depending on the answer.
    const auto question = notifications_->ShowConfirmation(
        {ConfirmationType::ChangeUsername, accept, reject, PopupButtonTypes::Red, PopupButtonTypes::Green, {wanted}});
    GoesWith(*this, question);
}

// Takes the name by value, since a coroutine keeps its own copy of such a parameter across the
// suspension.
Base::Task<> EditUsernameView::UpdateUsername(QString wanted)
{
    using namespace Domain::Authentication::Exceptions;
    // Stays Success unless a handler below replaces it. Handlers are tried in order, so the
    // general one has to come last.
    ValidationMessageType outcome = ValidationMessageType::Success;
    try {
        const Domain::Profile::EditUsernameCommand command{wanted};
        co_await editUsername_->Execute(command);
    } catch (const LimitReachedException&) {
        outcome = ValidationMessageType::UsernameLimit;
    } catch (const NotValidException&) {
        outcome = ValidationMessageType::UsernameTaken;
    } catch (const Base::Exception&) {
        outcome = ValidationMessageType::UsernameError;
    }
    // Cleared on success and failure alike; after a failure the edit stays open for another try.
    isConfirming_ = false;
    ShowMessage(outcome);
    if (outcome != ValidationMessageType::Success) {
        textInput()->ActivateInputField();
        co_return;
    }
    SetIsEditing(false);
    // Started after ShowMessage, which disposes message_ and would cancel it. The success text
    // goes after 1.5 seconds unless another message comes first.
    message_ = clock_->After(successShown, [this] { textInput()->HideMessage(); });
}

// Serves both a refused question and a lost focus. The typed text is left alone, because
// RenameUsername fills the field from username() at the next start.
void EditUsernameView::RevertUsername()
{
    isConfirming_ = false;
    SetIsEditing(false);
    textInput()->HideMessage();
}

}  // namespace Norvane::UI::Profile

#include "moc_EditUsernameView.cpp"
