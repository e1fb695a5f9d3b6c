#include "app/Evening.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/authentication/EmailLoginView.h"
#include "screens/authentication/EmailNewPasswordView.h"
#include "screens/authentication/EmailRegistrationView.h"
#include "screens/authentication/LoginView.h"

#include <gtest/gtest.h>

namespace Norvane::App {
namespace {

using namespace UI::Authentication;

TEST(SignIn, ANewPlayerComesInByEmail)
{
    Evening evening;
    Phone phone;
    phone.isSignedIn = false;
    Game game(evening, {}, phone);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    game.ViewOf<LoginView>().Choose(QStringLiteral("email"));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailLogin"), 10s));
    game.ViewOf<EmailLoginView>().GoToPasswordReset();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailPasswordReset"), 10s));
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
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
    const Standin::Account* account =
        evening.backend.accounts.FindByCredential(QStringLiteral("email"), QStringLiteral("anna@example.com"));
    ASSERT_TRUE(account);
    EXPECT_EQ(account->settings.lang, u"en");

    // Whoever leaves the screen for a new password goes on as whom he was.
    game.Navigation().GoTo(Places::emailNewPassword, {QStringLiteral("r3set")}).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailNewPassword"), 10s));
    game.PressEscape();
    EXPECT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
}

}  // namespace
}  // namespace Norvane::App
