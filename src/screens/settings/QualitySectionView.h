/*
 * Declares the quality section, which joins a dropdown with the stored device settings and the
 * localized names of the levels.
 */
#pragma once

#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "ui/widgets/dropdown/DropdownMenu.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Settings {

/// How much the game draws on this device. `QualitySection` draws it.
class QualitySectionView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::DropdownMenu*, qualityMenu, SetQualityMenu)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    // Builds the options in the current language and selects the stored level again, so a change
    // of language keeps the choice.
    void ShowLevels();

    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
};

}  // namespace Norvane::UI::Settings
