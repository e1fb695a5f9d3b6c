// Who plays: signing in as somebody, and the ways that lead to his account.

#include "application/authentication/AccountMergeRepository.h"
#include "application/authentication/AppleAuthenticationRepository.h"
#include "application/authentication/DeviceAuthenticationRepository.h"
#include "application/authentication/EmailAuthenticationRepository.h"
#include "application/authentication/FacebookAuthenticationRepository.h"
#include "application/authentication/GoogleAuthenticationRepository.h"
#include "application/authentication/LogoutRepository.h"
#include "composition/Feature.h"
#include "domain/authentication/LoginProviders.h"
#include "domain/authentication/linking/GetAvailableConnectAccountsUseCase.h"
#include "domain/authentication/linking/MergeAppleAccountUseCase.h"
#include "domain/authentication/linking/MergeEmailAccountUseCase.h"
#include "domain/authentication/linking/MergeFacebookAccountUseCase.h"
#include "domain/authentication/linking/MergeGoogleAccountUseCase.h"
#include "domain/authentication/login/AppleLoginUseCase.h"
#include "domain/authentication/login/DeviceLoginUseCase.h"
#include "domain/authentication/login/EmailNewPasswordUseCase.h"
#include "domain/authentication/login/EmailPasswordResetUseCase.h"
#include "domain/authentication/login/EmailRegistrationUseCase.h"
#include "domain/authentication/login/FacebookLoginUseCase.h"
#include "domain/authentication/login/GoogleLoginUseCase.h"
#include "domain/authentication/logout/Farewell.h"
#include "domain/authentication/logout/LogoutUseCase.h"
#include "infrastructure/authentication/AppleService.h"
#include "infrastructure/authentication/FacebookService.h"
#include "infrastructure/authentication/NoSignInSdks.h"
#include "infrastructure/authentication/PlayGamesService.h"
#include "screens/authentication/AuthenticationNavigator.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/authentication/AuthenticationView.h"
#include "screens/authentication/EmailLoginView.h"
#include "screens/authentication/EmailNewPasswordView.h"
#include "screens/authentication/EmailPasswordResetView.h"
#include "screens/authentication/EmailRegistrationView.h"
#include "screens/authentication/LoginView.h"
#include "screens/interceptors/QuitAppConfirmationInterceptor.h"
#include "ui/core/RegisterType.h"
#include "ui/navigation/FromLink.h"

namespace Norvane::Composition {

using namespace Domain::Authentication;
using namespace Application::Authentication;

namespace {

// The strings are written out by hand and don't follow the class names, so renaming a class leaves
// its registered name as it was. The routes below use other, shorter texts: the type is registered
// as "LoginView" while the login route says "Login". Keep the two sets apart when adding a view.
void RegisterTypes()
{
    UI::RegisterType<UI::Authentication::AuthenticationView>("AuthenticationView");
    UI::RegisterType<UI::Authentication::EmailLoginView>("EmailLoginView");
    UI::RegisterType<UI::Authentication::EmailNewPasswordView>("EmailNewPasswordView");
    UI::RegisterType<UI::Authentication::EmailPasswordResetView>("EmailPasswordResetView");
    UI::RegisterType<UI::Authentication::EmailRegistrationView>("EmailRegistrationView");
    UI::RegisterType<UI::Authentication::LoginView>("LoginView");
}

}  // namespace

namespace Places = UI::Authentication::Places;
namespace Providers = Infrastructure::Authentication;

// The object registers itself through its constructor: const at namespace scope gives it internal
// linkage, so no other source file can name it. The designated initialisers must stay in the order
// in which the feature's fields are declared. Going back follows a chain: registration leads to
// email login, that leads to login, and there the quit interceptor takes over. Password reset
// joins the chain at email login. The new-password route goes straight to login, and it is the one
// route here that opens from outside, reads its payload from a link and takes a new payload.
const RegisteredFeature authentication({
    .types = RegisterTypes,
    .application =
        [](Base::Scope& scope) {
            // Whoever resolves one of these three SDK interfaces gets the No... class beside it.
            // The second template argument is the place to swap an implementation, as long as the
            // new class implements the same interface.
            scope.BindTo<Providers::IGoogleSignInSdk, Providers::NoGoogleSignIn>();
            scope.BindTo<Providers::IFacebookSdk, Providers::NoFacebook>();
            scope.BindTo<Providers::IAppleSignInSdk, Providers::NoAppleSignIn>();
            // These services are separate bindings from the SDK interfaces above, so changing an
            // SDK leaves the choice of service alone, and the other way round.
            scope.BindTo<IPlayGamesService, Providers::PlayGamesService>();
            scope.BindTo<IFacebookService, Providers::FacebookService>();
            scope.BindTo<IAppleAuthenticationService, Providers::AppleService>();
            // Both are bound under their own class, with no interface between, so code that needs
            // them must name the concrete type.
            scope.Bind<LoginProviders>();
            scope.Bind<DefaultAvatars>();
            // There is one repository for each way of signing in. They are bound by interface in
            // the application step, while the use cases further down belong to the player step. A
            // new way of signing in therefore needs entries in both.
            scope.BindTo<IDeviceAuthenticationRepository, DeviceAuthenticationRepository>();
            scope.BindTo<IEmailAuthenticationRepository, EmailAuthenticationRepository>();
            scope.BindTo<IGoogleAuthenticationRepository, GoogleAuthenticationRepository>();
            scope.BindTo<IFacebookAuthenticationRepository, FacebookAuthenticationRepository>();
            scope.BindTo<IAppleAuthenticationRepository, AppleAuthenticationRepository>();
            // Merging and logging out keep their interfaces in the nested namespaces Linking and
            // Logout, hence the prefixes. The implementations come from the application layer
            // through the using-directive above.
            scope.BindTo<Linking::IAccountMergeRepository, AccountMergeRepository>();
            scope.BindTo<Logout::ILogoutRepository, LogoutRepository>();
        },
    // A sign-in goes on behind its screen, into the game.
    .player =
        [](Base::Scope& scope) {
            // A class of the screens stands behind an interface named without any UI namespace.
            // Code that asks for IAuthenticationNavigator can thus move between screens without
            // depending on the screens themselves.
            scope.BindTo<IAuthenticationNavigator, UI::Authentication::AuthenticationNavigator>();
            // GameEntry and EmailLoginUseCase have no include of their own at the top and arrive
            // through the other headers. Removing an include that seems unused can therefore break
            // these lines.
            scope.Bind<Login::GameEntry>();
            scope.Bind<Login::DeviceLoginUseCase>();
            scope.Bind<Login::EmailLoginUseCase>();
            scope.Bind<Login::EmailRegistrationUseCase>();
            scope.Bind<Login::EmailPasswordResetUseCase>();
            scope.Bind<Login::EmailNewPasswordUseCase>();
            scope.Bind<Login::GoogleLoginUseCase>();
            scope.Bind<Login::FacebookLoginUseCase>();
            scope.Bind<Login::AppleLoginUseCase>();
            // AccountLink also reaches this file through another header. The four merge use cases
            // cover Google, Facebook, Apple and email; device sign-in has a login use case but no
            // merge.
            scope.Bind<Linking::AccountLink>();
            scope.Bind<Linking::GetAvailableConnectAccountsUseCase>();
            scope.Bind<Linking::MergeGoogleAccountUseCase>();
            scope.Bind<Linking::MergeFacebookAccountUseCase>();
            scope.Bind<Linking::MergeAppleAccountUseCase>();
            scope.Bind<Linking::MergeEmailAccountUseCase>();
            // Farewell is the one binding of this feature marked AtStart. LogoutUseCase below is
            // bound plainly, so the two are not interchangeable in when they come to life.
            scope.Bind<Logout::Farewell>().AtStart();
            scope.Bind<Logout::LogoutUseCase>();
        },
    .routes = {{.path = Places::authentication.Path(), .view = QStringLiteral("Authentication")},
               {.path = Places::login.Path(),
                .view = QStringLiteral("Login"),
                .interceptor = UI::Navigation::Back<UI::Navigation::QuitAppConfirmationInterceptor>},
               {.path = Places::emailLogin.Path(),
                .view = QStringLiteral("EmailLogin"),
                .goBackPath = Places::login.Path()},
               {.path = Places::emailRegistration.Path(),
                .view = QStringLiteral("EmailRegistration"),
                .goBackPath = Places::emailLogin.Path()},
               {.path = Places::emailPasswordReset.Path(),
                .view = QStringLiteral("EmailPasswordReset"),
                .goBackPath = Places::emailLogin.Path()},
               {.path = Places::emailNewPassword.Path(),
                .view = QStringLiteral("EmailNewPassword"),
                .takesNewPayload = true,
                .openFromOutside = true,
                .readPayload = UI::Navigation::FromLink<UI::Authentication::NewPasswordPayload>,
                .goBackPath = Places::login.Path()}},
    .sceneName = QStringLiteral("AuthenticationScene"),
    .beginsAnew = true,
});

}  // namespace Norvane::Composition
