#include "screens/settings/LanguageSectionView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/settings/ChangeLanguageUseCase.h"
#include "screens/settings/LanguageMenu.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Settings {

using namespace Domain::Services::NotificationService;

void LanguageSectionView::Construct(Base::Scope& scope)
{
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    notifications_ = scope.Resolve<INotificationService>();
    changeLanguage_ = scope.Resolve<Domain::Settings::ChangeLanguageUseCase>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
    OfferLanguages(*languageMenu(), *config_, *localization_);
    Own(languageMenu()->OnOptionChange().SafeSubscribe([this](const QString& code) { ChangeLanguage(code).Forget(); }));
}

Base::Task<> LanguageSectionView::ChangeLanguage(QString code)
{
    if (code == localization_->CurrentLocale().LanguageIso2Letter)
        co_return;
    const Base::Hold wait(*this, loader_->Show());
    bool hasFailed = false;
    try {
        const Domain::Settings::ChangeLanguageCommand command{code};
        co_await changeLanguage_->Execute(command);
    } catch (const Base::Exception&) {
        hasFailed = true;
        Base::Log::Exception(std::current_exception());
    }
    if (!hasFailed)
        co_return;
    OfferLanguages(*languageMenu(), *config_, *localization_);
    notifications_->ShowToast(ToastType::Error, ToastClass::Error);
}

}  // namespace Norvane::UI::Settings

#include "moc_LanguageSectionView.cpp"
