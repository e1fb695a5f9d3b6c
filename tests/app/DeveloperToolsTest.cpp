/*
 * Plays the developer console, its settings panel and the log through a whole running game. Each
 * test begins on a phone where nobody is signed in, so it first lets the game come to the login
 * screen. The helpers move the hand-driven clock, so a wait costs game time and not the same span
 * of real time. What goes through Base::Log is read back from the console's model, from its
 * visible lines, or from a capture of the whole text.
 */
#include "app/Evening.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/authentication/EmailLoginView.h"
#include "screens/authentication/LoginView.h"
#include "screens/devtools/ConsoleLog.h"
#include "screens/devtools/DeveloperSettings.h"
#include "screens/devtools/UiConsole.h"
#include "standin/players/Password.h"

#include <gtest/gtest.h>

#include <QClipboard>
#include <QGuiApplication>

#include <thread>

namespace Norvane::App {

using UI::DevTools::ConsoleLog;
using UI::DevTools::DebugLog;
using UI::DevTools::UiConsole;

namespace {

/// The line that says so. (The items of a list are nobody's QObject children, and cleared ones stay for a moment.)
ConsoleLog* LineOn(const QQuickItem& item, const QString& words)
{
    // Depth first: an item's own line is tried before whatever lies below it, and the first match
    // ends the search.
    for (QQuickItem* child : item.childItems()) {
        auto* line = qobject_cast<ConsoleLog*>(child);
        if (line && line->line().contains(words))
            return line;
        if (ConsoleLog* below = LineOn(*child, words))
            return below;
    }
    return nullptr;
}

struct DeveloperToolsTest : testing::Test {
    void Wait(Base::Milliseconds time)
    {
        // The condition never holds, so the game simply runs until the time is up, in steps of 50
        // ms: 200 ms are four steps.
        game.PlayUntil([] { return false; }, time);
    }
    /// That of the last player may not be quite gone yet.
    UiConsole& Console()
    {
        const auto all = game.scope.Resolve<UI::QmlHost>()->Root().findChildren<UiConsole*>();
        // The live console is the one with a parent item. One must be there, as the result is
        // dereferenced as it is.
        return **std::find_if(all.begin(), all.end(), [](const UiConsole* console) { return console->parentItem(); });
    }
    void Open()
    {
        // The clock stands still between these three clicks, which is what makes them quick ones.
        for (int i = 0; i < 3; ++i)
            Console().ClickHiddenButton();
        Wait(200ms);
    }
    /// The oldest first.
    QStringList Lines()
    {
        Wait(200ms);
        QStringList lines;
        auto* logs = Console().property("logs").value<QAbstractItemModel*>();
        // Prepending turns the model's order round: row 0, the newest line, ends up last in the
        // list.
        for (int row = 0; row < logs->rowCount(); ++row)
            lines.prepend(logs->data(logs->index(row, 0), Qt::UserRole).toString());
        return lines;
    }

    Evening evening;
    Phone phone{.name = QStringLiteral("p0cket"), .isSignedIn = false};
    Game game{evening, {}, phone};
};

}  // namespace

TEST_F(DeveloperToolsTest, TheLogOpensByThreeQuickTaps)
{
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    Console().ClickHiddenButton();
    Console().ClickHiddenButton();
    // Two clicks, a second's pause and a third do not add up to three quick ones. The second pause
    // below keeps that third click from counting towards the three of Open().
    Wait(1s);
    Console().ClickHiddenButton();
    EXPECT_FALSE(Console().isConsoleOpened());
    Wait(1s);
    Open();
    ASSERT_TRUE(Console().isConsoleOpened());
    // Drops what the start of the game has logged, so that exactly the three messages below are
    // counted.
    Console().ClearLogs();

    Base::Log::Info(QString(500, QLatin1Char('x')));
    Base::Log::Warning(QStringLiteral("short\n") + QString(500, QLatin1Char('y')));
    Base::Log::Error(QStringLiteral("an Error"));
    const QStringList lines = Lines();
    ASSERT_EQ(lines.size(), 3);
    // A long message is cut so that the line has 400 characters before the dots: 11 that precede
    // the message, then 389 of its 500.
    EXPECT_EQ(lines[0].mid(11), QString(389, QLatin1Char('x')) + QStringLiteral("..."));
    // Of a message with several lines only the first is shown, so nothing of the 500 letters after
    // the line break appears.
    EXPECT_TRUE(lines[1].startsWith(u"WARNING! [") && lines[1].endsWith(u"] short"));
    EXPECT_TRUE(lines[2].startsWith(u"EXCEPTION! ["));
    EXPECT_EQ(Console().warningsAmount(), 1);
    EXPECT_EQ(Console().exceptionsAmount(), 1);
    // The search ignores case: "ERROR" finds "an Error", the third line, and hides the other two.
    Console().Search(QStringLiteral("ERROR"));
    EXPECT_EQ(Lines(), lines.mid(2));
    Console().Search({});

    Wait(1s);
    ConsoleLog* last = nullptr;
    ASSERT_TRUE(game.Reaches([&] { return (last = LineOn(Console(), QStringLiteral("xxx"))); }, 2s));
    // Pressed and clicked with no time between, a line opens its full text. Held for longer than
    // copyDelay it is copied instead, and the full log stays closed.
    Q_EMIT last->pressedDown();
    last->Click();
    EXPECT_TRUE(Console().fullLog().startsWith(QString(500, QLatin1Char('x'))));
    EXPECT_TRUE(Console().fullLog().contains(u"DeveloperToolsTest_")) << "who has said it";
    Console().CloseFullLog();
    Q_EMIT last->pressedDown();
    Wait(ConsoleLog::copyDelay + 100ms);
    last->Click();
    EXPECT_TRUE(Console().fullLog().isEmpty());
    EXPECT_EQ(QGuiApplication::clipboard()->text(), last->line());

    Console().PauseLogs();
    // Clearing comes after pausing, so that nothing can slip in between and the list must be
    // empty.
    Console().ClearLogs();
    Base::Log::Info(QStringLiteral("unheard"));
    EXPECT_TRUE(Lines().isEmpty());
    Console().StartLogs();

    // From every thread, while the log is read and cleared.
    std::vector<std::thread> writers;
    // Four threads with 500 lines each make 2000 lines, written while this thread keeps reading
    // and clearing.
    for (int writer = 0; writer < 4; ++writer) {
        writers.emplace_back([] {
            for (int i = 0; i < 500; ++i)
                Base::Log::Debug(QStringLiteral("line %1").arg(i));
        });
    }
    for (int i = 0; i < 20; ++i) {
        Lines();
        Console().ClearLogs();
    }
    // A std::thread must be joined before it is destroyed, and only after that is the number of
    // lines final. How many outlive the last clearing depends on the threads, so only the upper
    // limit is checked.
    for (std::thread& writer : writers)
        writer.join();
    EXPECT_LE(Lines().size(), DebugLog::maxLogs);
}

TEST_F(DeveloperToolsTest, AnotherBackendGetsNoSessionOfThisOne)
{
    using Domain::PersistentData::DeveloperSettingsPersistentRepository;
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    const auto sessions = game.scope.Resolve<Domain::Authentication::Sessions::ISessionService>();
    const auto stored = game.scope.Resolve<DeveloperSettingsPersistentRepository>();
    Open();
    Console().setProperty("areSettingsOpen", true);
    Wait(200ms);
    auto& panel = *Console().findChild<UI::DevTools::DeveloperSettings*>();
    struct Case {
        const char* address;
        bool isTaken;
        bool endsSession;
    };
    // An empty address is taken and changes nothing, the next three are refused with a message,
    // and the first https one ends the session. The same address once more is no change, so the
    // session stays.
    for (const Case& one : {Case{"", true, false}, Case{"my laptop", false, false}, Case{"file:///etc", false, false},
                            Case{"ws://test.example", false, false}, Case{"https://test.example", true, true},
                            Case{"https://test.example", true, false}}) {
        SCOPED_TRACE(one.address);
        // Each round gets a fresh session, or the one ended by an earlier case would pass for
        // ended by this one.
        sessions->StartSession({{QStringLiteral("t0ken")}, {}});
        panel.ipAddress()->SetText(QString::fromLatin1(one.address));
        panel.ApplySettings();
        EXPECT_EQ(panel.ipAddress()->isMessageShown(), !one.isTaken);
        EXPECT_EQ(!sessions->Session().Latest().value(), one.endsSession);
    }
    EXPECT_EQ(stored->Data().BaseUrl.Value(), u"https://test.example");
    // Taking a base address leaves the socket address unset: it has a field of its own.
    EXPECT_TRUE(stored->Data().SocketUrl.Value().isNull());
    panel.wsAddress()->SetText(QStringLiteral("wss://test.example"));
    panel.ApplySettings();
    EXPECT_EQ(stored->Data().SocketUrl.Value(), u"wss://test.example");
    panel.ResetSettings();
    EXPECT_TRUE(stored->Data().BaseUrl.Value().isNull());
    EXPECT_FALSE(sessions->Session().Latest().value());
}

TEST_F(DeveloperToolsTest, TheLogOfAnEveningKeepsSecrets)
{
    const Base::LogCapture log;
    Standin::Account& me = evening.backend.accounts.Create();
    me.completedTutorials = {QStringLiteral("firstTrainingTutorial")};
    me.password = Standin::Password::Hash(QStringLiteral("first secret"));
    evening.backend.accounts.AddCredential(me, QStringLiteral("email"), QStringLiteral("anna@example.com"));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    game.ViewOf<UI::Authentication::LoginView>().Choose(QStringLiteral("email"));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailLogin"), 10s));
    Wait(1s);
    auto& form = game.ViewOf<UI::Authentication::EmailLoginView>();
    form.emailInput()->SetText(QStringLiteral("anna@example.com"));
    form.passwordInput()->SetText(QStringLiteral("first secret"));
    form.Submit();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    const auto user = game.Get<Domain::Users::ICurrentUserDataRepository>();
    const QString next = QStringLiteral("second secret");
    user->ChangePassword(QStringLiteral("first secret"), next, next).Forget();
    Wait(5s);
    // An online match does not read the 50 points; Begin() uses them for training only.
    game.Begin({QStringLiteral("draw"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    Wait(30s);
    const QString token =
        game.scope.Resolve<Domain::Authentication::Sessions::ISessionService>()->GetSession().token.value;
    const QString device = game.scope.Resolve<Domain::DeviceInfoService::IDeviceInfoService>()->GetDeviceIdentifier();
    // A log that is nearly empty would hold no secrets either, so it has to be long for the check
    // below to mean something.
    EXPECT_GT(log.Text().size(), 10000);
    // The form with %20 is how the password would look inside a URL, where a plain search would
    // miss it.
    for (const QString& secret :
         {QStringLiteral("first secret"), QStringLiteral("first%20secret"), next, token, device})
        EXPECT_FALSE(log.Contains(secret)) << secret.toStdString();
}

}  // namespace Norvane::App
