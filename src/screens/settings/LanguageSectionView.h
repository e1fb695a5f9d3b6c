/*
 * Holds the language menu and the services behind it, which are kept as members because
 * ChangeLanguage needs them long after Construct.
 */
#pragma once

#include "ui/widgets/dropdown/DropdownMenu.h"

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Settings {
class ChangeLanguageUseCase;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Settings {

/// Which language the game speaks. `LanguageSection` draws it.
class LanguageSectionView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::DropdownMenu*, languageMenu, SetLanguageMenu)

public:
    using Widget::Widget;

    // Dereferences languageMenu, so the menu has to be set before this is called.
    void Construct(Base::Scope& scope) override;

private:
    // The code is taken by value, so it stays valid across the awaits.
    Base::Task<> ChangeLanguage(QString code);

    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Settings::ChangeLanguageUseCase> changeLanguage_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
};

}  // namespace Norvane::UI::Settings
