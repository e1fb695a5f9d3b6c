#include "base/exceptions/ConnectionExceptions.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/authentication/login/EmailNewPasswordUseCase.h"
#include "domain/authentication/login/EmailPasswordResetUseCase.h"
#include "domain/authentication/login/EmailRegistrationUseCase.h"
#include "screens/authentication/AuthenticationNavigator.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/authentication/EmailLoginView.h"
#include "screens/authentication/EmailNewPasswordView.h"
#include "screens/authentication/EmailPasswordResetView.h"
#include "screens/authentication/EmailRegistrationView.h"
#include "support/GameTexts.h"
#include "support/NoAttribution.h"
#include "support/PopupServices.h"
#include "ui/popups/Toast.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Authentication {
namespace {

using namespace Domain::Authentication;

/// Answers every request the same way, or not yet.
struct Accounts : IEmailAuthenticationRepository {
    // The request is noted before the wait, so it can be seen even while the answer is still open.
    // A failed answer is rethrown by the await, and then no token is returned.
    Base::Task<EmailLoginResponse> Login(EmailLoginRequest request) override
    {
        asked << QStringLiteral("login ") + request.email + u' ' + request.password;
        co_await answer;
        co_return EmailLoginResponse{QStringLiteral("t0ken")};
    }
    Base::Task<> Register(EmailRegistrationRequest request) override
    {
        return Note(QStringLiteral("register ") + request.email);
    }
    Base::Task<> PasswordReset(EmailPasswordResetRequest request) override
    {
        return Note(QStringLiteral("reset ") + request.email);
    }
    Base::Task<> NewPassword(EmailNewPasswordRequest request) override
    {
        return Note(QStringLiteral("change ") + request.token + u' ' + request.password);
    }
    // Not a coroutine: it notes the request and hands out the shared answer itself, so the caller
    // waits for or fails with whatever was set last.
    Base::Task<> Note(const QString& request)
    {
        asked << request;
        return answer;
    }

    // Leaves a task that has already failed, so a form gets its refusal without any time passing.
    // The template passes the exception on with its own type, not as a common base.
    template <class Error>
    void Refuse(const Error& error)
    {
        const Base::TaskCompletionSource<> source;
        source.TrySetException(error);
        answer = source.GetTask();
    }

    QStringList asked;
    Base::Task<> answer = Base::CompletedTask();
};

struct EmailFormsTest : testing::Test {
    EmailFormsTest()
    {
        // The fixture is built anew for each test, but the static makes the registration run once
        // per process. The ids aren't needed, hence the attribute.
        [[maybe_unused]] static const int types[] = {
            qmlRegisterType<EmailLoginView>("Norvane", 1, 0, "EmailLoginView"),
            qmlRegisterType<EmailNewPasswordView>("Norvane", 1, 0, "EmailNewPasswordView"),
            qmlRegisterType<EmailPasswordResetView>("Norvane", 1, 0, "EmailPasswordResetView"),
            qmlRegisterType<EmailRegistrationView>("Norvane", 1, 0, "EmailRegistrationView")};
        Base::Scope& scope = stage.scope;
        BindPopupServices(scope);
        BindGameTexts(scope, QStringLiteral("en"));
        scope.Bind<Widgets::GlobalLoaderService>();
        scope.BindInstance<Sessions::ISessionService>(session);
        scope.BindTo<IAuthenticationNavigator, AuthenticationNavigator>();
        scope.Bind<Tests::NoAttribution>()
            .As<Domain::Analytics::IAttributionService, Domain::Analytics::IFirebaseAnalyticsRepository>();
        // Bound as an instance, so the use cases talk to the same object whose answer the tests
        // set and whose list they read.
        scope.BindInstance<IEmailAuthenticationRepository>(accounts);
        scope.Bind<DefaultAvatars>();
        scope.Bind<Login::GameEntry>();
        scope.Bind<Login::EmailLoginUseCase>();
        scope.Bind<Login::EmailRegistrationUseCase>();
        scope.Bind<Login::EmailPasswordResetUseCase>();
        scope.Bind<Login::EmailNewPasswordUseCase>();
        auto& fields = scope.Resolve<Outside>()->config.core.validations.formFields;
        // The longest length comes first, then the shortest: 60 and 6 give "Use 6 to 60
        // characters". The pattern wants one @ with something on both sides and no spaces, so
        // anna@home passes without a dot.
        fields.email = {60, 6, QStringLiteral("^[^@ ]+@[^@ ]+$"), {}};
        fields.password = {20, 8, {}};
    }

    template <class View>
    View& Open(const char* layout)
    {
        View* view = stage.host->Create<View>(QString::fromLatin1(layout), stage.scope,
                                              stage.host->Root().LayerItem(Layer::Screens));
        stage.Pass(20);  // its first frame
        return *view;
    }

    static void Write(Widgets::TextInput* field, const char* text) { field->SetText(QString::fromLatin1(text)); }
    // A message that is no longer shown counts as none, even if its text is still in the field.
    static QString MessageAt(Widgets::TextInput* field)
    {
        return field->isMessageShown() ? field->message() : QString();
    }
    // Counts the toasts that exist under the root at this moment, so the tests compare it before
    // and after a step.
    int Toasts() { return static_cast<int>(stage.host->Root().findChildren<Popups::Toast*>().size()); }

    Widgets::Stage stage;
    std::shared_ptr<Accounts> accounts = std::make_shared<Accounts>();
    std::shared_ptr<Tests::TestSession> session = std::make_shared<Tests::TestSession>();
};

TEST_F(EmailFormsTest, SignInSaysWhatIsWrong)
{
    auto& view = Open<EmailLoginView>("EmailLogin");
    // The message is read under the email field in every case, because the form also reports a bad
    // password there.
    const auto submit = [&](const char* email, const char* password) {
        Write(view.emailInput(), email);
        Write(view.passwordInput(), password);
        view.Submit();
        return MessageAt(view.emailInput());
    };
    EXPECT_EQ(submit("", ""), u"This email address isn't valid");
    EXPECT_EQ(submit("anna", "long enough"), u"This email address isn't valid");
    EXPECT_EQ(submit("anna@home", ""), u"Wrong email or password");
    EXPECT_EQ(submit("anna@home", "short"), u"Wrong password");
    // The four attempts above were stopped by the form itself: no address, no @, no password, and
    // 5 characters where 8 are needed.
    EXPECT_EQ(accounts->asked, QStringList());

    using namespace Exceptions;
    accounts->Refuse(NotValidException(QStringLiteral("notValid")));
    EXPECT_EQ(submit("anna@home", "long enough"), u"Wrong email or password");
    accounts->Refuse(NotFoundException(QStringLiteral("notFound")));
    EXPECT_EQ(submit("anna@home", "long enough"), u"We don't know this account");
    accounts->Refuse(BannedException(QStringLiteral("banned")));
    EXPECT_EQ(submit("anna@home", "long enough"), u"This account has been banned");
    // Sent again on purpose: a refusal must not block the next attempt, and the message must
    // appear again.
    EXPECT_EQ(submit("anna@home", "long enough"), u"This account has been banned");
    accounts->Refuse(DeactivatedAccountException(QStringLiteral("deactivatedAccount")));
    EXPECT_EQ(submit("anna@home", "long enough"), u"This account has been deactivated");
    EXPECT_EQ(Toasts(), 0);
    accounts->Refuse(Base::ConnectionException(QStringLiteral("no line")));
    // A lost connection is nobody's wrong entry, so the field message goes away and a toast
    // appears instead.
    EXPECT_EQ(submit("anna@home", "long enough"), QString());
    EXPECT_EQ(Toasts(), 1);
    // Six attempts since the first refusal, the repeated banned one included; the earlier four
    // added nothing.
    EXPECT_EQ(accounts->asked.size(), 6);
    EXPECT_FALSE(stage.scope.Resolve<Widgets::GlobalLoaderService>()->IsShown());
}

TEST_F(EmailFormsTest, FieldsAreJudgedWhenThePlayerPauses)
{
    auto& view = Open<EmailRegistrationView>("EmailRegistration");
    const auto pause = [&](Widgets::TextInput* field, const char* text) {
        field->SetFocused(true);
        Write(field, text);
        // Nothing may be said while the player is still typing. On the second text for the same
        // field this also proves that writing takes the old message away.
        EXPECT_EQ(MessageAt(field), QString());
        stage.Pass(1100);
        field->SetFocused(false);
        return MessageAt(field);
    };
    // a@b fits the pattern but has only 3 characters, so the length speaks; the next text is long
    // enough and fails the pattern.
    EXPECT_EQ(pause(view.emailInput(), "a@b"), u"Use 6 to 60 characters");
    EXPECT_EQ(pause(view.emailInput(), "anna at home"), u"This email address isn't valid");
    EXPECT_EQ(pause(view.passwordInput(), "short"), u"Use 8 to 20 characters");
    // The second password is only compared with the first. Equal texts pass here even though both
    // are too short, and a capital letter is enough for a mismatch.
    EXPECT_EQ(pause(view.confirmPasswordInput(), "short"), QString());
    EXPECT_EQ(pause(view.confirmPasswordInput(), "Short"), u"The passwords don't match");
}

TEST_F(EmailFormsTest, TwoTapsSendOneRequest)
{
    auto& view = Open<EmailLoginView>("EmailLogin");
    // Never completed, so the first login is still waiting when the second tap comes.
    const Base::TaskCompletionSource<> late;
    accounts->answer = late.GetTask();
    Write(view.emailInput(), "anna@home");
    Write(view.passwordInput(), "long enough");
    view.Submit();
    view.Submit();
    EXPECT_EQ(accounts->asked, QStringList(QStringLiteral("login anna@home long enough")));
}

TEST_F(EmailFormsTest, AnAccountWhoseAnswerWasLostIsThePlayersOwn)
{
    auto& view = Open<EmailRegistrationView>("EmailRegistration");
    Write(view.emailInput(), "anna@home");
    Write(view.passwordInput(), "short");
    Write(view.confirmPasswordInput(), "short");
    view.Submit();
    EXPECT_EQ(MessageAt(view.passwordInput()), u"Use 8 to 20 characters");
    Write(view.passwordInput(), "long enough");
    view.Submit();
    // The first password was changed and the second still says "short", so the form now stops at
    // the comparison. Nothing has been sent up to here.
    EXPECT_EQ(MessageAt(view.confirmPasswordInput()), u"The passwords don't match");
    Write(view.confirmPasswordInput(), "long enough");
    EXPECT_EQ(accounts->asked, QStringList());

    // Clears the list first, so the result holds the requests of this one attempt only.
    const auto submit = [&] {
        accounts->asked.clear();
        view.Submit();
        return accounts->asked;
    };
    const QStringList once{QStringLiteral("register anna@home")};
    const QStringList withLogin{once.front(), QStringLiteral("login anna@home long enough")};
    const Exceptions::NotValidException taken(QStringLiteral("notValid"));
    accounts->Refuse(taken);
    EXPECT_EQ(submit(), once);
    EXPECT_EQ(MessageAt(view.emailInput()), u"This email already has an account");
    // After a lost connection the server may have created the account all the same. The form has
    // to remember this for the next attempt.
    accounts->Refuse(Base::ConnectionException(QStringLiteral("no line")));
    EXPECT_EQ(submit(), once);
    accounts->Refuse(taken);
    // "Taken" now may mean the player's own account, so the form tries to sign in with the same
    // entries. The login meets the same refusal, so the address belongs to somebody else.
    EXPECT_EQ(submit(), withLogin);
    EXPECT_EQ(MessageAt(view.emailInput()), u"This email already has an account") << "it was another's after all";
    // The failed login settles the doubt: the next "taken" is believed at once, with no second
    // login.
    EXPECT_EQ(submit(), once);
}

TEST_F(EmailFormsTest, TheMailLeadsToANewPassword)
{
    auto& reset = Open<EmailPasswordResetView>("EmailPasswordReset");
    Write(reset.emailInput(), "anna@home");
    accounts->Refuse(Exceptions::NotFoundException(QStringLiteral("notFound")));
    reset.Submit();
    EXPECT_EQ(MessageAt(reset.emailInput()), u"This email address isn't valid");
    EXPECT_EQ(Toasts(), 0);
    // The refusal would otherwise hold for the second attempt too. The address is still in the
    // field.
    accounts->answer = Base::CompletedTask();
    reset.Submit();
    EXPECT_EQ(Toasts(), 1);

    auto& view = Open<EmailNewPasswordView>("EmailNewPassword");
    // The payload brings the token that the request must carry, so it has to arrive before the
    // form is submitted.
    view.OnPayload(NewPasswordPayload{QStringLiteral("r3set")});
    Write(view.passwordInput(), "long enough");
    Write(view.confirmPasswordInput(), "long enough");
    view.Submit();
    EXPECT_EQ(accounts->asked.back(), u"change r3set long enough");
}

}  // namespace
}  // namespace Norvane::UI::Authentication
