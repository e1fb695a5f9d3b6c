/*
 * Fills the quality dropdown and stores the player's choice. Construct subscribes to language
 * changes, which rebuild the options with the new names, and to the menu, whose option keys are
 * levels written as text. What is stored is the number, so it doesn't depend on the language.
 */
#include "screens/settings/QualitySectionView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"

namespace Norvane::UI::Settings {

void QualitySectionView::Construct(Base::Scope& scope)
{
    settings_ = scope.Resolve<Domain::PersistentData::MainSettingsPersistentRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    Own(localization_->OnLanguageChanged().SafeSubscribe([this] { ShowLevels(); }));
    Own(qualityMenu()->OnOptionChange().SafeSubscribe(
        [this](const QString& level) { settings_->Data().QualityLevel = level.toInt(); }));
}

void QualitySectionView::ShowLevels()
{
    const auto& names = localization_->Localizations().MAIN_SETTINGS;
    Widgets::DropdownMenu::Options levels;
    // Keys count up from 0 in this order: EXTRA_LOW is "0", MEDIUM is "2", HIGH is "3". Another
    // order would change the meaning of levels already stored.
    for (int level = 0; const QString& name : {names.EXTRA_LOW, names.LOW, names.MEDIUM, names.HIGH})
        levels[QString::number(level++)] = name;
    qualityMenu()->Init({}, levels);
    // Comes after Init, since the option has to be in the menu before it can be shown as selected.
    qualityMenu()->ShowSelectedOption(QString::number(settings_->Data().QualityLevel.Value()));
}

}  // namespace Norvane::UI::Settings

#include "moc_QualitySectionView.cpp"
