// Tells when a window shows its first picture, and when the lobby comes up out of it, with the player, his balance and
// the boards. It has settled a second later, when the next start finds what this one keeps for it.
// `--empty` shows nothing at all, for comparison; `--store` goes on into the store, and tells what that takes.

#include "base/log/Log.h"
#include "base/time/EventLoopClock.h"
#include "composition/ApplicationInstaller.h"
#include "domain/authentication/login/DeviceLoginUseCase.h"
#include "domain/tutorials/SkipTutorialPickerUseCase.h"
#include "screens/home/HomeView.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/start/StartPlaces.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/scroll/ScrollRectEx.h"

#include <QFile>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QStandardPaths>
#include <QTimer>

#include <cstdio>
#include <ctime>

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

/// In microseconds.
qint64 TimeOfThisThread()
{
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return time.tv_sec * 1000000 + time.tv_nsec / 1000;
}

/// The home screen is there once its boards come up.
bool IsThere(const UI::Navigation::View* view)
{
    const auto* home = qobject_cast<const UI::Home::HomeView*>(view);
    if (!home)
        return view != nullptr;
    const auto boards = home->gamePicker()->carousel()->contentPanel()->childItems();
    return !boards.isEmpty() && qobject_cast<UI::Home::BaseGameBoardView*>(boards.first())->shown() > 0;
}

UI::Widgets::ScrollRectEx* FindPage(const QQuickItem& within)
{
    for (QQuickItem* item : within.childItems()) {
        auto* page = qobject_cast<UI::Widgets::ScrollRectEx*>(item);
        if (page || (page = FindPage(*item)))
            return page;
    }
    return nullptr;
}

void VisitStore(UI::Navigation::NavigationService& navigation, QQuickWindow& window)
{
    navigation.CloseAllModals(true);  // what the lobby offers by itself
    const qint64 tap = TimeOfThisThread();
    navigation.GoTo(UI::Lobby::Places::store).Forget();
    window.grabWindow();
    std::printf("store %lld\n", TimeOfThisThread() - tap);
    std::fflush(stdout);
    QTimer::singleShot(1000, &window, [&navigation, &window] {  // it has faded in
        constexpr int pictures = 50;
        UI::Widgets::ScrollRectEx* page = FindPage(*navigation.CurrentModalController()->GetView());
        const qint64 begin = TimeOfThisThread();
        for (int i = 1; i <= pictures; ++i) {
            page->SetVerticalNormalizedPosition(1 - 1.0 * i / pictures);
            window.grabWindow();
        }
        std::printf("scroll %lld\n", (TimeOfThisThread() - begin) / pictures);
        std::fflush(stdout);
    });
}

}  // namespace

int main(int argc, char** argv)
{
    qputenv("QSG_RENDER_LOOP", "basic");
    qputenv("QV4_JIT_CALL_THRESHOLD", "100");  // layouts' scripts that run a few times are not worth being compiled
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationVersion(QStringLiteral("1.0.0"));
    const bool isEmpty = QCoreApplication::arguments().contains(QStringLiteral("--empty"));
    QQuickWindow window;
    window.resize(540, 960);
    if (isEmpty) {
        QObject::connect(
            &window, &QQuickWindow::frameSwapped, &window, [] { Tell("picture"); }, Qt::SingleShotConnection);
        window.show();
        return QGuiApplication::exec();
    }

    Base::Log::SetTerminalLevel(Base::LogLevel::Error);
    Base::Scope scope;
    const QString data = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
    Composition::InstallApplication(scope,
                                    {std::make_shared<Base::EventLoopClock>(),
                                     QCoreApplication::applicationDirPath() + QStringLiteral("/../assets/sounds"), data,
                                     data + QStringLiteral("/key"), data + QStringLiteral("/cache")});
    scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
    const auto navigation = scope.Resolve<UI::Navigation::NavigationService>();
    const auto scenes = scope.Resolve<UI::Navigation::SceneLoader>();
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &window, [navigation, scenes, &window, wasAt = QString()]() mutable {
            const auto screen = navigation->CurrentViewController();
            const QString at = screen && IsThere(screen->GetView()) ? screen->ControllerName() : QString();
            if (std::exchange(wasAt, at) == at)
                return;
            if (at == u"AppStart")
                Tell("picture");
            if (at == u"Home") {
                Tell("lobby");
                QTimer::singleShot(1000, &window, [] { Tell("settled"); });
                if (QCoreApplication::arguments().contains(QStringLiteral("--store")))
                    QTimer::singleShot(2000, &window, [navigation, &window] { VisitStore(*navigation, window); });
            }
            // The first run on this device; the others find its guest signed in, and he knows how to play.
            if (at == u"Login") {
                const auto guest = scenes->ServicesOf(QStringLiteral("AuthenticationScene"))
                                       .Resolve<Domain::Authentication::Login::DeviceLoginUseCase>();
                guest->Execute({}).Forget();
            }
            if (at == u"TutorialPicker") {
                const auto skip = scenes->ServicesOf(QStringLiteral("MainScene"))
                                      .Resolve<Domain::Tutorials::SkipTutorialPickerUseCase>();
                skip->Execute({}).Forget();
                navigation->GoTo(UI::Lobby::Places::home).Forget();
            }
        });
    navigation->BeginAnewAt(UI::Start::Places::appStart).Forget();
    window.show();
    return QGuiApplication::exec();
}
