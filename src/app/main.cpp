#include "app/GuestStart.h"
#include "app/SelfPlay.h"
#include "base/log/Log.h"
#include "base/time/EventLoopClock.h"
#include "composition/ApplicationInstaller.h"
#include "infrastructure/device/KeepScreenOn.h"
#include "screens/doorstep/Errand.h"
#include "ui/core/QmlHost.h"
#include "ui/core/Theme.h"
#include "ui/navigation/NavigationService.h"

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QStandardPaths>

#include <cstdio>

using namespace Norvane;

namespace {

Composition::Device ThisDevice(std::shared_ptr<Base::Clock> clock)
{
    return {std::move(clock), QCoreApplication::applicationDirPath() + QStringLiteral("/../assets/sounds"),
            QStandardPaths::writableLocation(QStandardPaths::AppDataLocation),
            QStandardPaths::writableLocation(QStandardPaths::GenericConfigLocation) + QStringLiteral("/dominoes.key")};
}

}  // namespace

int main(int argc, char** argv)
{
    // The table's pictures are made and dropped on the main thread, like everything else.
    qputenv("QSG_RENDER_LOOP", "basic");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName(QStringLiteral("dominoes"));
    QGuiApplication::setApplicationVersion(QStringLiteral(DOMINOES_VERSION));
    QCommandLineParser options;
    options.setApplicationDescription(QStringLiteral("Dominoes against bots and online."));
    options.addHelpOption();
    const QCommandLineOption online(QStringLiteral("online"), QStringLiteral("an online match instead of training"));
    const QCommandLineOption mode(QStringLiteral("mode"), QStringLiteral("draw, block or all_fives"),
                                  QStringLiteral("mode"), QStringLiteral("draw"));
    const QCommandLineOption players(QStringLiteral("players"), QStringLiteral("2 or 4"), QStringLiteral("count"),
                                     QStringLiteral("4"));
    const QCommandLineOption points(QStringLiteral("points"), QStringLiteral("that win a training match"),
                                    QStringLiteral("count"), QStringLiteral("100"));
    const QCommandLineOption language(QStringLiteral("language"), QStringLiteral("en, es, fr, pt or ar"),
                                      QStringLiteral("code"));
    const QCommandLineOption size(QStringLiteral("size"), QStringLiteral("of the window"), QStringLiteral("WxH"),
                                  QStringLiteral("540x960"));
    const QCommandLineOption pictures(QStringLiteral("pictures"),
                                      QStringLiteral("play one match alone and save pictures there"),
                                      QStringLiteral("folder"));
    const QCommandLineOption speed(QStringLiteral("speed"), QStringLiteral("of the backend's clock, for the pictures"),
                                   QStringLiteral("number"), QStringLiteral("1"));
    options.addOptions({online, mode, players, points, language, size, pictures, speed});
    options.process(application);
    Base::Log::SetTerminalLevel(Base::LogLevel::Warning);

    const bool playsAlone = options.isSet(pictures);
    if (playsAlone)
        QStandardPaths::setTestModeEnabled(true);

    const auto manual = playsAlone ? std::make_shared<Base::ManualClock>() : nullptr;
    Base::Scope scope;
    Composition::InstallApplication(scope, ThisDevice(playsAlone ? std::shared_ptr<Base::Clock>(manual)
                                                                 : std::make_shared<Base::EventLoopClock>()));
    scope.BindInstance(std::make_shared<App::Errand>(App::Errand{
        options.value(mode), options.value(players).toInt(), options.value(points).toInt(), options.isSet(online)}));

    QQuickWindow window;
    const QStringList form = options.value(size).split(QLatin1Char('x'));
    window.resize(form.value(0).toInt(), form.value(1).toInt());
    window.setColor(UI::Theme::darkWood());
    window.setTitle(QStringLiteral("Dominoes"));
    scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
    window.show();
    const auto quitting =
        scope.Resolve<UI::Navigation::NavigationService>()->OnQuit().SafeSubscribe([] { QCoreApplication::quit(); });

    App::GuestStart start(scope, options.value(language));
    start.Open().Forget();
    if (!playsAlone) {
        Infrastructure::Device::KeepScreenOn();
        return QGuiApplication::exec();
    }
    const QString folder = QDir(options.value(pictures)).absolutePath();
    const bool ended = App::SelfPlay(window, scope, *manual, std::max(1, options.value(speed).toInt()), folder).Play();
    std::printf("%s; pictures are in %s\n", ended ? "played a match" : "the match did not end", qPrintable(folder));
    return ended ? 0 : 1;
}
