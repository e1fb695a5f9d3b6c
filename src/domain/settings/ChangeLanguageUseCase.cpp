#include "domain/settings/ChangeLanguageUseCase.h"

#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Settings {

ChangeLanguageUseCase::ChangeLanguageUseCase(std::shared_ptr<Localization::ILocalizationService> localization,
                                             std::shared_ptr<UpdateSettingsUseCase> updateSettings,
                                             std::shared_ptr<Users::ICurrentUserDataRepository> user)
    : localization_(std::move(localization)), updateSettings_(std::move(updateSettings)), user_(std::move(user))
{
}

bool ChangeLanguageUseCase::HoldsEverywhere(const QString& language) const
{
    const auto settings = user_->Settings().Latest();
    return localization_->CurrentLocale().LanguageIso2Letter == language && settings && settings->lang == language;
}

Base::Task<> ChangeLanguageUseCase::Execute(ChangeLanguageCommand command)
{
    const QString before = localization_->CurrentLocale().LanguageIso2Letter;
    std::exception_ptr failure;
    try {
        co_await localization_->SetLanguage(command.language);
        Profile::UpdateSettingsCommand change;
        change.settings.lang = command.language;
        co_await updateSettings_->Execute(change);
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    if (!failure || HoldsEverywhere(command.language))  // only the answer was lost
        co_return;
    co_await localization_->SetLanguage(before);
    std::rethrow_exception(failure);
}

}  // namespace Norvane::Domain::Settings
