// Tells when a window shows its first picture, and when it has a table that is ready to play. `--empty` shows nothing
// at all, for comparison.

#include "app/GuestStart.h"
#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "base/time/EventLoopClock.h"
#include "composition/ApplicationInstaller.h"
#include "screens/doorstep/Errand.h"
#include "screens/match/TableStage.h"
#include "ui/core/QmlHost.h"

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
    const bool isEmpty = QCoreApplication::arguments().contains(QStringLiteral("--empty"));
    QQuickWindow window;
    window.resize(540, 960);
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &window, [] { Tell("picture"); }, Qt::SingleShotConnection);
    if (isEmpty) {
        window.show();
        return QGuiApplication::exec();
    }

    Base::Log::SetTerminalLevel(Base::LogLevel::Warning);
    Base::Scope scope;
    const QString data = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
    Composition::InstallApplication(scope,
                                    {std::make_shared<Base::EventLoopClock>(),
                                     QCoreApplication::applicationDirPath() + QStringLiteral("/../assets/sounds"), data,
                                     data + QStringLiteral("/key")});
    scope.BindInstance(std::make_shared<App::Errand>(App::Errand{QStringLiteral("draw"), 4, 100, false}));
    scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
    window.show();
    const auto stage = scope.Resolve<Games::Match::TableStage>();
    QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [stage, isTold = false]() mutable {
        if (!isTold && stage->HasTable() && stage->Table().messages.LastStarted() > 0) {
            isTold = true;
            Tell("table");
        }
    });
    App::GuestStart start(scope, QStringLiteral("en"));
    start.Open().Forget();
    return QGuiApplication::exec();
}
