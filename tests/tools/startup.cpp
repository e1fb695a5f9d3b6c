// Tells when a window shows its first picture, and when the lobby stands, or what a new player meets before it. `--empty` shows nothing at all, for
// comparison.

#include "base/log/Log.h"
#include "base/time/EventLoopClock.h"
#include "composition/ApplicationInstaller.h"
#include "domain/authentication/login/DeviceLoginUseCase.h"
#include "screens/start/StartPlaces.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"

#include <QFile>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QStandardPaths>

#include <cstdio>

using namespace Norvane;

namespace {

void Tell(const char* what)
{
    QFile memory(QStringLiteral("/proc/self/statm"));
    if (!memory.open(QIODevice::ReadOnly))
        qFatal("the memory in use cannot be read");
    const long pages = memory.readAll().split(' ').value(1).toLong();
    std::printf("%s %ld\n", what, pages * 4096 / 1024);
    std::fflush(stdout);
}

}  // namespace

int main(int argc, char** argv)
{
    qputenv("QSG_RENDER_LOOP", "basic");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationVersion(QStringLiteral("1.0.0"));
    const bool isEmpty = QCoreApplication::arguments().contains(QStringLiteral("--empty"));
    QQuickWindow window;
    window.resize(540, 960);
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &window, [] { Tell("picture"); }, Qt::SingleShotConnection);
    if (isEmpty) {
        window.show();
        return QGuiApplication::exec();
    }

    Base::Log::SetTerminalLevel(Base::LogLevel::Error);
    Base::Scope scope;
    const QString data = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
    Composition::InstallApplication(scope,
                                    {std::make_shared<Base::EventLoopClock>(),
                                     QCoreApplication::applicationDirPath() + QStringLiteral("/../assets/sounds"), data,
                                     data + QStringLiteral("/key")});
    scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
    window.show();
    const auto navigation = scope.Resolve<UI::Navigation::NavigationService>();
    const auto scenes = scope.Resolve<UI::Navigation::SceneLoader>();
    QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [navigation, scenes, wasAt = QString()]() mutable {
        const auto screen = navigation->CurrentViewController();
        const QString at = screen && screen->GetView() ? screen->ControllerName() : QString();
        if (std::exchange(wasAt, at) == at)
            return;
        if (at == u"Home" || at == u"TutorialPicker")
            Tell("lobby");
        if (at == u"Login") {  // the first run on this device; the others find its guest signed in
            const auto guest = scenes->ServicesOf(QStringLiteral("AuthenticationScene"))
                                   .Resolve<Domain::Authentication::Login::DeviceLoginUseCase>();
            guest->Execute({}).Forget();
        }
    });
    navigation->BeginAnewAt(UI::Start::Places::appStart).Forget();
    return QGuiApplication::exec();
}
