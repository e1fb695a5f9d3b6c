/*
 * Builds a map from language code to name out of the platform's configured list and gives it to
 * the menu.
 */
#include "screens/settings/LanguageMenu.h"

#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "ui/widgets/dropdown/DropdownMenu.h"

namespace Norvane::UI::Settings {

void OfferLanguages(Widgets::DropdownMenu& menu, const Domain::Config::IConfigRepository& config,
                    const Domain::Localization::ILocalizationService& localization)
{
    Widgets::DropdownMenu::Options names;
    for (const QString& code : config.Platform().languages.list)
        names[code] = localization.GetLocalizedLanguageName(code);
    // The current name is looked up apart from the map, so the menu gets it even if the list lacks
    // that language.
    const QString current = localization.CurrentLocale().LanguageIso2Letter;
    menu.Init(localization.GetLocalizedLanguageName(current), names);
    menu.ShowSelectedOption(current);
}

}  // namespace Norvane::UI::Settings
