/*
 * Checks which log entries become error reports and what a report says about the player. The
 * configuration fills the options, the client built from them listens to the log, and a list takes
 * the place of the network. Ordinary connection trouble must stay silent, while real faults give
 * one event. A service then supplies user and app state through the same configuration object,
 * which the existing client picks up.
 */
#include "application/sentry/SentryClient.h"
#include "application/sentry/SentryRuntimeConfigService.h"
#include "application/utils/SaveSystem.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/http/HttpClient.h"
#include "base/log/Log.h"
#include "base/task/MainThread.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/users/FakeCurrentUserDataRepository.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QTemporaryDir>

namespace Norvane::Application::Sentry {
namespace {

TEST(SentryTest, ReportsFaultsAndNotBadConnections)
{
    const auto configuration = std::make_shared<SentryRuntimeConfiguration>();
    SentryOptions options;
    configuration->Configure(options);
    std::vector<SentryEvent> sent;
    // Writes into `sent`, which is declared earlier and so outlives the client.
    const SentryClient client(options, [&sent](const SentryEvent& event) { sent.push_back(event); });
    // Empties the list first, so the result counts the events of this one action. Posted work is
    // run before counting, because an error may reach the log only from there.
    const auto report = [&sent](const auto& log) {
        sent.clear();
        log();
        Base::MainThread::RunPosted();
        return sent.size();
    };
    const auto raise = [](const auto& error) {
        return [error] { Base::Log::Exception(std::make_exception_ptr(error)); };
    };
    EXPECT_EQ(report(raise(Base::ConnectionException())), 0);
    EXPECT_EQ(report(raise(Base::TimeoutException())), 0);
    EXPECT_EQ(report(raise(Base::Http::HttpException())), 0);
    // A folder in the file's place: the save fails when nothing is thrown any more.
    const QTemporaryDir folder;
    const QString file = folder.filePath(QStringLiteral("store"));
    // A folder that is not empty cannot be removed as a file, so the deletion below is sure to
    // fail.
    ASSERT_TRUE(QDir().mkpath(file + QStringLiteral("/full")));
    EXPECT_EQ(report([&file] { Utils::SaveSystem::Delete(file); }), 0);
    EXPECT_EQ(report(raise(Domain::Communication::Exceptions::BadRequestException())), 0);
    // The text is found inside a longer message, so words around it do not matter.
    EXPECT_EQ(report([] { Base::Log::Error(QStringLiteral("x: Ping ACK isn't received in time! y")); }), 0);
    EXPECT_EQ(report([] { Base::Log::Warning(QStringLiteral("only a warning")); }), 0);
    // The same words in an exception are reported all the same: the filter on this text does not
    // cover an ArgumentException. As no service has supplied anything yet, the user and state read
    // N/A.
    EXPECT_EQ(report(raise(Base::ArgumentException(QStringLiteral("Ping ACK isn't received in time!")))), 1);
    EXPECT_EQ(sent.front().userId, u"N/A");
    EXPECT_EQ(sent.front().tags[QStringLiteral("isMinimized")], u"N/A");
    EXPECT_TRUE(sent.front().serverName.isEmpty());

    const auto lifecycle = std::make_shared<Domain::Services::AppLifecycleService>();
    // Built after the client, so its values have to be looked up when an event is made. Without a
    // source for the name, that field stays N/A.
    SentryRuntimeConfigService service(configuration, lifecycle, nullptr, nullptr,
                                       std::make_shared<Domain::Users::FakeCurrentUserDataRepository>(),
                                       [] { return QStringLiteral("Home"); });
    service.InitializeUser();
    lifecycle->SetPaused(true);
    EXPECT_EQ(report([] { Base::Log::Error(QStringLiteral("broken")); }), 1);
    EXPECT_EQ(sent.front().userId, u"player");
    EXPECT_EQ(sent.front().username, u"N/A");
    EXPECT_EQ(sent.front().tags[QStringLiteral("isMinimized")], u"True");
    EXPECT_EQ(sent.front().tags[QStringLiteral("viewController")], u"Home");

    SentryRuntimeConfigService next(
        configuration, lifecycle, nullptr, nullptr,
        std::make_shared<Domain::Users::FakeCurrentUserDataRepository>(QStringLiteral("somebody else")), {});
    // The later service takes over, so reports name the user who was set last.
    next.InitializeUser();
    EXPECT_EQ(report([] { Base::Log::Error(QStringLiteral("broken")); }), 1);
    EXPECT_EQ(sent.front().userId, u"somebody else");
}

}  // namespace
}  // namespace Norvane::Application::Sentry
