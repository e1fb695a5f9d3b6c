/*
 * Ties the search field, the online-only switch and the scroll position to the view model, and
 * shows its list, its count and its failures. Searches pass through SearchIfValid, which reaches
 * the view model only with a blank or a valid name. Paging feeds itself: an added page calls
 * LookFurther, which asks for the next one while the list is too short for what can be seen.
 */
#include "screens/social/SocialPlayersView.h"

#include "base/injection/Scope.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/validators/FormValidators.h"
#include "domain/validators/UsernameMessage.h"

namespace Norvane::UI::Social {

using namespace Domain::Services::NotificationService;
using Domain::Validators::UsernameValidator;
using Domain::Validators::ValidationMessageType;
using Widgets::ValidationType;

void SocialPlayersView::Construct(Base::Scope& scope)
{
    vm_ = scope.Instantiate<SocialPlayersViewModel>();
    // The model reads the view model's own collection, so vm_ must exist first. Players() has
    // returned null until now, hence the signal.
    model_ = std::make_unique<Widgets::ListModel<SocialElementViewData>>(vm_->Data.users);
    Q_EMIT playersChanged();
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    // Needs config_ and localization_, which is why both are resolved above.
    FollowSearchField();
    Own(vm_->Data.isSearching.SafeSubscribe([this](bool isSearching) { SetIsLoading(isSearching); }));
    Own(vm_->Data.pageAdded.SafeSubscribe([this] { LookFurther(); }));
    Own(vm_->Data.requestFailed.SafeSubscribe([notifications = scope.Resolve<INotificationService>()] {
        notifications->ShowToast(ToastType::Error, ToastClass::Error);
    }));
    // Either source renews the text, so a change of language formats the same total again.
    Own(Base::CombineLatest(vm_->Data.totalUsersOnline.AsObservable(), localization_->OnLanguageChanged())
            .SafeSubscribe([this](const auto& latest) {
                const std::optional<int>& total = std::get<0>(latest);
                SetUsersOnline(total ? localization_->GetLocalizedAmount(*total) : QString());
            }));
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe(
        [this] { LookFurther(); }));
    connect(this, &SocialPlayersView::lastSeenChanged, this, &SocialPlayersView::LookFurther);
    // The first search runs although nobody has typed: the view model starts with its parameters
    // marked as changed.
    Search();
}

void SocialPlayersView::FollowSearchField()
{
    Widgets::TextInput& field = *searchTextInput();
    field.SetCharacterLimit(config_->Core().validations.formFields.username.maxLength);
    for (const ValidationType moment : {ValidationType::OnDataCollect, ValidationType::OnDebounce})
        field.AddValidator(std::make_shared<UsernameValidator>(config_, false), moment);
    Own(field.OnValidation().SafeSubscribe([this](ValidationMessageType type) { ShowError(type); }));
    // Typing only notes the text. A request waits until the field is submitted or left.
    connect(&field, &Widgets::TextInput::textChanged, this,
            [this] { vm_->SearchInputChanged(searchTextInput()->text()); });
    connect(&field, &Widgets::TextInput::submitted, this, &SocialPlayersView::Search);
    connect(&field, &Widgets::TextInput::deselected, this, [this](bool isCancelled) {
        if (!isCancelled)
            Search();
    });
}

void SocialPlayersView::ShowError(ValidationMessageType type)
{
    if (type == ValidationMessageType::Success || searchTextInput()->text().isEmpty())
        searchTextInput()->HideMessage();
    else
        searchTextInput()->ShowErrorMessage(Domain::Validators::UsernameMessage(type, *localization_, *config_));
}

void SocialPlayersView::Search() { SearchIfValid().Forget(); }

Base::Task<> SocialPlayersView::SearchIfValid()
{
    // A blank field means no name filter, so it skips the validation that an empty name might
    // fail.
    if (!searchTextInput()->text().trimmed().isEmpty()) {
        const ValidationMessageType verdict = co_await searchTextInput()->GetData();
        ShowError(verdict);
        if (verdict != ValidationMessageType::Success)
            co_return;
    }
    vm_->RequestUsers();
}

void SocialPlayersView::ToggleOnlineOnly()
{
    // Must come before the search, because RequestUsers copies the flag into its parameters.
    vm_->CheckboxClicked();
    Search();
}

void SocialPlayersView::LookFurther()
{
    // With 50 players listed, a lastSeen of 49 asks for nothing and one of 50 asks for the next
    // page. A page full of players already listed leaves the count as it was, so pageAdded leads
    // here again.
    if (lastSeen() >= vm_->Data.users.Count())
        vm_->RequestMoreUsers().Forget();
}

}  // namespace Norvane::UI::Social

#include "moc_SocialPlayersView.cpp"
