#include "screens/authentication/LoginView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/authentication/IAuthenticationNavigator.h"
#include "domain/authentication/LoginProviders.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/authentication/login/AppleLoginUseCase.h"
#include "domain/authentication/login/DeviceLoginUseCase.h"
#include "domain/authentication/login/FacebookLoginUseCase.h"
#include "domain/authentication/login/GoogleLoginUseCase.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/config/IConfigRepository.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/settings/LanguageMenu.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <algorithm>

namespace Norvane::UI::Authentication {

using namespace Domain::Authentication;
using namespace Domain::Services::NotificationService;

void LoginView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    navigator_ = scope.Resolve<IAuthenticationNavigator>();
    deviceLogin_ = scope.Resolve<Login::DeviceLoginUseCase>();
    googleLogin_ = scope.Resolve<Login::GoogleLoginUseCase>();
    facebookLogin_ = scope.Resolve<Login::FacebookLoginUseCase>();
    appleLogin_ = scope.Resolve<Login::AppleLoginUseCase>();
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    deepLinks_ = scope.Resolve<Domain::DeepLink::IDeepLinkService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    notifications_ = scope.Resolve<INotificationService>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
    tweens_ = scope.Resolve<Base::Tweens>();

    const auto available = scope.Resolve<LoginProviders>();
    const QString preferred = available->Preferred();
    QStringList providers;
    for (const QString& provider : available->Available()) {
        if (provider != preferred)
            providers << provider;
    }
    if (!preferred.isNull())
        providers.prepend(preferred);
    SetHasPreferred(!preferred.isNull());
    SetProviders(providers);
    const auto bonus = std::find_if(providers.begin(), providers.end(), [](const QString& provider) {
        return provider != Provider::mobile && provider != Provider::email;
    });
    SetBonusProvider(bonus == providers.end() ? QString() : *bonus);
}

void LoginView::OnPayload(const std::any& payload)
{
    const auto* login = std::any_cast<LoginPayload>(&payload);
    if (login && login->hasFailed)
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
}

void LoginView::Start()
{
    constexpr double allAreIn = 2;
    tweens_
        ->To([this] { return secondsOpen(); }, [this](double seconds) { SetSecondsOpen(seconds); }, allAreIn, allAreIn)
        .SetEase(QEasingCurve::Linear)
        .BindTo(*this);
    Own(localization_->OnLanguageChanged().SafeSubscribe([this] { ShowLanguages(); }));
    Own(languageMenu()->OnOptionChange().SafeSubscribe([this](const QString& code) { ChangeLanguage(code).Forget(); }));
    if (!deepLinks_->IsLoginRequired())
        deepLinks_->Follow().Forget();  // that of a password mail has come while the game began
}

// ---- signing in

void LoginView::Choose(const QString& provider)
{
    if (provider == Provider::email)
        navigator_->GoToEmailLogin().Forget();
    else if (!loader_->IsShown())
        SignIn(provider).Forget();
}

Base::Task<> LoginView::SignIn(QString provider)
{
    const Base::Hold wait(*this, loader_->Show());
    ToastType complaint = ToastType::Error;
    try {
        co_await LoginWithProvider(provider);
        co_return;
    } catch (const Domain::Communication::Exceptions::AuthorizationCancelledException&) {
        Base::Log::Info(QStringLiteral("User Cancelled login"));
        co_return;
    } catch (const Exceptions::DeactivatedAccountException&) {
        complaint = ToastType::LoginDeactivated;
    } catch (const Exceptions::BannedException&) {
        complaint = ToastType::LoginBanned;
    } catch (const Base::Exception&) {
        Base::Log::Exception(std::current_exception());
    }
    notifications_->ShowToast(complaint, ToastClass::Error);
}

Base::Task<> LoginView::LoginWithProvider(const QString& provider)
{
    if (provider == Provider::google)
        return googleLogin_->Execute({});
    if (provider == Provider::facebook)
        return facebookLogin_->Execute({});
    if (provider == Provider::apple)
        return appleLogin_->Execute({});
    return deviceLogin_->Execute({});
}

// ---- languages

void LoginView::ShowLanguages() { Settings::OfferLanguages(*languageMenu(), *config_, *localization_); }

Base::Task<> LoginView::ChangeLanguage(QString code)
{
    const Base::Hold wait(*this, loader_->Show());
    if (const bool isChanged = co_await OrToast(localization_->SetLanguage(code)); !isChanged)
        ShowLanguages();
}

}  // namespace Norvane::UI::Authentication

#include "moc_LoginView.cpp"
