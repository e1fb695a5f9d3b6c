/*
 * Starts the game, runs its event loop and winds it down. The command line comes first: a link
 * that HandOver accepts ends this process before anything is built. Otherwise the scope is filled
 * with the application's services, the window shows the root of the QML host, and application
 * states, links and tapped notifications are connected before navigation begins. After the loop
 * the lifecycle is paused first, so that requests this sets off are covered by the short wait that
 * follows.
 */
#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"
#include "base/log/QtMessages.h"
#include "base/time/EventLoopClock.h"
#include "composition/ApplicationInstaller.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/notifications/IDeviceNotifications.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/services/LinkInbox.h"
#include "infrastructure/device/KeepScreenOn.h"
#include "infrastructure/device/LinkReceiver.h"
#include "screens/start/StartPlaces.h"
#include "ui/core/BuildCache.h"
#include "ui/core/QmlHost.h"
#include "ui/core/Theme.h"
#include "ui/navigation/NavigationService.h"

#include <QCommandLineParser>
#include <QDeadlineTimer>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QStandardPaths>
#include <QThread>

using namespace Norvane;

namespace {

Composition::Device ThisDevice()
{
    // Needs the application object and its name: applicationDirPath works only with an instance,
    // and AppDataLocation contains the application's name. With the program in /opt/game/bin, the
    // sounds are looked for in /opt/game/bin/../assets/sounds.
    return {std::make_shared<Base::EventLoopClock>(),
            QCoreApplication::applicationDirPath() + QStringLiteral("/../assets/sounds"),
            QStandardPaths::writableLocation(QStandardPaths::AppDataLocation),
            QStandardPaths::writableLocation(QStandardPaths::GenericConfigLocation) + QStringLiteral("/dominoes.key"),
            UI::CacheOfThisBuild()};
}

/// What the player is still owed is claimed when he leaves.
void LetRequestsLeave(const Application::BestHttp::BestHttpRepository& http)
{
    // The event loop has returned by now, so events are processed by hand, or no answer would be
    // noticed. The wait ends as soon as nothing is being sent, or after 2000 ms; with 5 ms of
    // sleep in each round that is at most about 400 rounds.
    for (const QDeadlineTimer limit(2000); http.IsSending() && !limit.hasExpired();) {
        QCoreApplication::processEvents();
        QThread::msleep(5);
    }
}

}  // namespace

int main(int argc, char** argv)
{
    // The table's pictures are made and dropped on the main thread, like everything else.
    qputenv("QSG_RENDER_LOOP", "basic");
    qputenv("QV4_JIT_CALL_THRESHOLD", "100");  // layouts' scripts that run a few times are not worth being compiled
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName(QStringLiteral("dominoes"));
    QGuiApplication::setApplicationVersion(QStringLiteral(DOMINOES_VERSION));
    QCommandLineParser options;
    options.setApplicationDescription(QStringLiteral("Dominoes against bots and online."));
    options.addHelpOption();
    options.addPositionalArgument(QStringLiteral("link"), QStringLiteral("that opens a certain screen"),
                                  QStringLiteral("[link]"));
    const QCommandLineOption size(QStringLiteral("size"), QStringLiteral("of the window"), QStringLiteral("WxH"),
                                  QStringLiteral("540x960"));
    options.addOption(size);
    // Ends the process itself for the help option and for options it does not know.
    options.process(application);
    Base::Log::SetTerminalLevel(Base::LogLevel::Warning);
    const Base::QtMessages messages;
    const QString link = options.positionalArguments().value(0);
    if (!link.isEmpty() && Infrastructure::Device::LinkReceiver::HandOver(link))
        return 0;

    // Locals are destroyed in reverse order: the receiver and the subscription that refer to the
    // window go before the window, and the window goes before the scope. Keep this order of
    // declarations.
    Base::Scope scope;
    Composition::InstallApplication(scope, ThisDevice());
    QQuickWindow window;
    // "540x960" gives 540 and 960; a part that is missing or not a number counts as 0.
    const QStringList form = options.value(size).split(QLatin1Char('x'));
    window.resize(form.value(0).toInt(), form.value(1).toInt());
    window.setColor(UI::Theme::darkWood());
    window.setTitle(QStringLiteral("Dominoes"));
    scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);

    const auto navigation = scope.Resolve<UI::Navigation::NavigationService>();
    const auto quitting = navigation->OnQuit().SafeSubscribe([] { QCoreApplication::quit(); });
    const auto lifecycle = scope.Resolve<Domain::Services::AppLifecycleService>();
    QObject::connect(&application, &QGuiApplication::applicationStateChanged, &window,
                     [lifecycle](Qt::ApplicationState state) {
                         // An inactive application is neither in front nor paused. The comparison
                         // below passes on changes only, so going from hidden to suspended does
                         // not pause twice.
                         lifecycle->SetInFront(state == Qt::ApplicationActive);
                         const bool isPaused = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
                         if (isPaused != lifecycle->IsPaused())
                             lifecycle->SetPaused(isPaused);
                     });
    scope.Resolve<Domain::DeepLink::IDeepLinkService>();  // listens from now on
    const auto links = scope.Resolve<Domain::Services::LinkInbox>();
    const Infrastructure::Device::LinkReceiver receiver([links, &window](const QString& url) {
        window.requestActivate();
        links->Receive(url);
    });
    if (!link.isEmpty())
        links->Receive(link);
    const auto tapping = scope.Resolve<Domain::Notifications::IDeviceNotifications>()->OnTapped().SafeSubscribe(
        [&window] { window.requestActivate(); });

    navigation->BeginAnewAt(UI::Start::Places::appStart).Forget();
    window.show();
    Infrastructure::Device::KeepScreenOn();
    const int result = QGuiApplication::exec();
    lifecycle->SetPaused(true);  // who closes the window leaves as from a phone
    LetRequestsLeave(*scope.Resolve<Application::BestHttp::BestHttpRepository>());
    return result;
}
