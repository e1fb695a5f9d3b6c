#pragma once

#include "domain/core/IUseCase.h"
#include "domain/profile/UpdateSettingsCommand.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::Domain::Settings {

struct ChangeLanguageCommand {
    QString language;  ///< its two-letter code
};

/// The game speaks another language at once, and the server learns of it. When one of the two fails, everything is as
/// before.
class ChangeLanguageUseCase : public Core::IUseCase<ChangeLanguageCommand>, public Base::Owner {
public:
    using UpdateSettingsUseCase = Core::IUseCase<Profile::UpdateSettingsCommand>;

    ChangeLanguageUseCase(std::shared_ptr<Localization::ILocalizationService> localization,
                          std::shared_ptr<UpdateSettingsUseCase> updateSettings);

    Base::Task<> Execute(ChangeLanguageCommand command) override;

private:
    std::shared_ptr<Localization::ILocalizationService> localization_;
    std::shared_ptr<UpdateSettingsUseCase> updateSettings_;
};

}  // namespace Norvane::Domain::Settings
