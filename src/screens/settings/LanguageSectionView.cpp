/*
 * Fills the language menu and changes the language when an option is picked. The code goes from
 * the menu through ChangeLanguage to the use case, with the loader shown meanwhile. The config and
 * localization have to be resolved before the menu is filled from them.
 */
#include "screens/settings/LanguageSectionView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/settings/ChangeLanguageUseCase.h"
#include "screens/settings/LanguageMenu.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Settings {

void LanguageSectionView::Construct(Base::Scope& scope)
{
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    changeLanguage_ = scope.Resolve<Domain::Settings::ChangeLanguageUseCase>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
    OfferLanguages(*languageMenu(), *config_, *localization_);
    Own(languageMenu()->OnOptionChange().SafeSubscribe([this](const QString& code) { ChangeLanguage(code).Forget(); }));
}

Base::Task<> LanguageSectionView::ChangeLanguage(QString code)
{
    // Picking the current language ends here, before the loader shows.
    if (code == localization_->CurrentLocale().LanguageIso2Letter)
        co_return;
    const Base::Hold wait(*this, loader_->Show());
    const Domain::Settings::ChangeLanguageCommand command{code};
    // Filling the menu again after a failure puts the current language back as the chosen one.
    if (const bool isChanged = co_await OrToast(changeLanguage_->Execute(command)); !isChanged)
        OfferLanguages(*languageMenu(), *config_, *localization_);
}

}  // namespace Norvane::UI::Settings

#include "moc_LanguageSectionView.cpp"
