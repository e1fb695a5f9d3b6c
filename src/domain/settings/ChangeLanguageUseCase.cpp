/*
 * Switches the language through the localization service first, then sends the same code to the
 * settings use case. A failure of either step brings the earlier language back before the caller
 * gets the exception.
 */
#include "domain/settings/ChangeLanguageUseCase.h"

#include "domain/localization/ILocalizationService.h"

namespace Norvane::Domain::Settings {

ChangeLanguageUseCase::ChangeLanguageUseCase(std::shared_ptr<Localization::ILocalizationService> localization,
                                             std::shared_ptr<UpdateSettingsUseCase> updateSettings)
    : localization_(std::move(localization)), updateSettings_(std::move(updateSettings))
{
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
        // No co_await may stand inside a catch handler, so the exception is kept and the way back
        // runs after the block.
        failure = std::current_exception();
    }
    if (!failure)
        co_return;
    co_await localization_->SetLanguage(before);
    std::rethrow_exception(failure);
}

}  // namespace Norvane::Domain::Settings
