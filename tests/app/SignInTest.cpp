#include "app/Evening.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/authentication/EmailLoginView.h"
#include "screens/authentication/EmailNewPasswordView.h"
#include "screens/authentication/EmailRegistrationView.h"
#include "screens/authentication/LoginView.h"
#include "support/SignInSdks.h"
#include "ui/widgets/indicators/SplashScreen.h"

#include <gtest/gtest.h>

namespace Norvane::App {
namespace {

using namespace UI::Authentication;

// Takes the detour by the password reset, registers by email, and then uses the signed-in game to
// try both ways out of the screen for a new password.
TEST(SignIn, ANewPlayerComesInByEmail)
{
    Evening evening;
    Phone phone;
    // Has to be set before the game is built, because the start decides by it whether to stop at
    // Login.
    phone.isSignedIn = false;
    Game game(evening, {}, phone);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    game.ViewOf<LoginView>().Choose(QStringLiteral("email"));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailLogin"), 10s));
    game.ViewOf<EmailLoginView>().GoToPasswordReset();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailPasswordReset"), 10s));
    // Escape must lead back to the email sign-in and not all the way to Login.
    game.PressEscape();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailLogin"), 10s));
    game.ViewOf<EmailLoginView>().GoToEmailRegistration();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailRegistration"), 10s));
    game.PlayUntil([] { return false; }, 1s);

    auto& form = game.ViewOf<EmailRegistrationView>();
    form.emailInput()->SetText(QStringLiteral("anna@example.com"));
    form.passwordInput()->SetText(QStringLiteral("long enough"));
    form.confirmPasswordInput()->SetText(QStringLiteral("long enough"));
    form.Submit();
    game.PressEscape();  // it waits under the loader
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Main"), 1min));
    EXPECT_TRUE(game.scope.Resolve<UI::QmlHost>()->Root().findChild<UI::Widgets::SplashScreen*>())
        << "there is nothing else to look at yet";
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
    // Looks into the server's own store, so the account is known to exist there and not only in
    // the game.
    const Standin::Account* account =
        evening.backend.accounts.FindByCredential(QStringLiteral("email"), QStringLiteral("anna@example.com"));
    ASSERT_TRUE(account);
    EXPECT_EQ(account->settings.lang, u"en");

    // From the screen for a new password every way leads to the sign-in.
    for (const bool isSent : {false, true}) {
        // The first pass leaves by Escape and expects no toast, the second submits and expects one
        // because the server does not accept the token. The quiet pass comes first, so that no
        // toast from the other can spoil its check.
        game.Navigation().GoTo(Places::emailNewPassword, {QStringLiteral("r3set")}).Forget();
        ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailNewPassword"), 10s));
        game.PlayUntil([] { return false; }, 1s);
        if (isSent) {
            auto& change = game.ViewOf<EmailNewPasswordView>();
            change.passwordInput()->SetText(QStringLiteral("even longer"));
            change.confirmPasswordInput()->SetText(QStringLiteral("even longer"));
            change.Submit();
        } else {
            game.PressEscape();
        }
        EXPECT_TRUE(game.ComesTo(QStringLiteral("Login"), 10s));
        EXPECT_EQ(game.Toasts().isEmpty(), !isSent) << "he is told that the link is too old";
    }
}

// A Google account the server has not seen must be let in, a cancelled Facebook sign-in must do
// nothing, and the end of the session must reach the Google SDK.
TEST(SignIn, AccountsOfOthersAreAsGood)
{
    Evening evening;
    // The access token itself serves as the credential. The result is null for a token nobody has
    // registered, which the login route turns into a 404.
    const auto knows = [&evening](const Standin::Call& call) {
        const QString token = call.request.Form().Get(QStringLiteral("accessToken"));
        return evening.backend.accounts.FindByCredential(QStringLiteral("google"), token);
    };
    evening.backend.routes.Open("POST", QStringLiteral("/auth/login/google"), [&](const Standin::Call& call) {
        const Standin::Account* account = knows(call);
        if (!account)
            throw Standin::Refusal(QStringLiteral("notFound"), 404);
        return Standin::HttpResponse(
            Base::JsonValue(Base::Json{{"token", evening.backend.accounts.SignIn(*account).toStdString()}}));
    });
    // Creates an account and ties the token to it, but replies without a session token. Only the
    // login route above hands one out, so a newcomer has to log in again after registering.
    evening.backend.routes.Open("POST", QStringLiteral("/auth/register/google"), [&](const Standin::Call& call) {
        evening.backend.accounts.AddCredential(evening.backend.accounts.Create(), QStringLiteral("google"),
                                               call.request.Form().Get(QStringLiteral("accessToken")));
        return Standin::HttpResponse();
    });

    Phone phone;
    phone.isSignedIn = false;
    phone.install = Tests::InstallSignInSdks;
    Game game(evening, {}, phone);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    game.PlayUntil([] { return false; }, 2s);
    auto& login = game.ViewOf<LoginView>();
    // The order is part of what is checked, since the names are joined into one text.
    EXPECT_EQ(login.providers().join(u' '), u"mobile email google facebook apple");
    EXPECT_EQ(login.bonusProvider(), u"google");
    login.Choose(QStringLiteral("facebook"));  // where he changes his mind
    game.PlayUntil([] { return false; }, 2s);
    EXPECT_EQ(game.Screen(), u"Login");
    EXPECT_TRUE(game.Toasts().isEmpty());
    login.Choose(QStringLiteral("google"));
    EXPECT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));

    // Whoever ends the session, the next player does not come in by this one's account.
    game.scope.Resolve<Domain::Authentication::Sessions::ISessionService>()->EndSession();
    const auto google = game.scope.Resolve<Tests::IGoogleSignInSdk>();
    // The cast to a reference throws if another SDK is bound, so the test cannot pass by looking
    // at the wrong object.
    EXPECT_EQ(dynamic_cast<const Tests::GoogleScript&>(*google).calls.last(), u"out");
}

}  // namespace
}  // namespace Norvane::App
