#include "screens/authentication/AuthenticationView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/maintenance/IMaintenanceRepository.h"
#include "domain/services/IUrlService.h"
#include "screens/start/MaintenanceWarning.h"
#include "ui/audio/AudioService.h"
#include "ui/widgets/indicators/SplashService.h"

namespace Norvane::UI::Authentication {

void AuthenticationView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    sessions_ = scope.Resolve<Domain::Authentication::Sessions::ISessionService>();
    splash_ = scope.Resolve<Widgets::SplashService>();
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    urls_ = scope.Resolve<Domain::Services::IUrlService>();
    maintenance_ = scope.Resolve<Domain::Maintenance::IMaintenanceRepository>();
    scope.Resolve<Start::MaintenanceWarning>();
    scope.Resolve<Audio::AudioService>()->PlayAmbient(QStringLiteral("authentication"));
    Own(localization_->OnLanguageChanged().SafeSubscribe([this] { SetIsArabic(localization_->IsArabicLocale()); }));
}

/// What the start has heard ended with it, and the line that brings such news is only there for who is signed in.
void AuthenticationView::Start() { maintenance_->GetMaintenance().Forget(); }

/// Who has signed in goes on looking at the house until the lobby is there.
void AuthenticationView::Leave()
{
    if (const auto session = sessions_->Session().Latest(); session && *session)
        splash_->Show();
}

void AuthenticationView::OpenTermsAndConditions() { OpenPage(QStringLiteral("terms-of-service")); }
void AuthenticationView::OpenPrivacyPolicy() { OpenPage(QStringLiteral("privacy-policy")); }

void AuthenticationView::OpenPage(const QString& page)
{
    urls_->OpenUrl(QStringLiteral("https://") + config_->Platform().staticPagesDomain + QLatin1Char('/') + page +
                   QLatin1Char('/') + localization_->CurrentLocale().LanguageIso2Letter);
}

}  // namespace Norvane::UI::Authentication

#include "moc_AuthenticationView.cpp"
