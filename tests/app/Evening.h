#pragma once

#include "app/Finger.h"
#include "app/GuestStart.h"
#include "application/utils/SaveSystem.h"
#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "composition/ApplicationInstaller.h"
#include "screens/doorstep/GameStarter.h"
#include "screens/match/TableStage.h"
#include "standin/Backend.h"
#include "support/ScreenServices.h"
#include "ui/navigation/NavigationService.h"
#include "ui/popups/SheetPopup.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QKeyEvent>
#include <QQuickWindow>
#include <QTemporaryDir>

namespace Norvane::App {

using namespace std::chrono_literals;

/// The backend and the players' devices, on which the game is started and ended. All go by one clock, moved by hand.
struct Evening {
    explicit Evening(Standin::BackendSettings settings = {})
        : backend(std::move(settings), clock, std::make_shared<Base::Random>(5))
    {
        backend.Listen(0);
        qputenv("DOMINOES_BACKEND", backend.Address().toUtf8());
    }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    QTemporaryDir folder;
    Standin::Backend backend;
};

/// The running game.
struct Game {
    /// With an empty errand it stays at home. A second player needs a device of his own.
    Game(Evening& evening, Errand errand, const QString& device = QStringLiteral("first")) : clock(evening.clock)
    {
        const QString folder = evening.folder.filePath(device);
        Application::Utils::SaveSystem(folder).SaveToPDP(Base::JsonValue(Base::Json{{"value", device.toStdString()}}),
                                                         QStringLiteral("/device-Identifier.json"));
        Composition::InstallApplication(scope, {clock, {}, folder, folder + QStringLiteral("/key")});
        scope.BindInstance<Domain::Audio::ISoundDevice>(sounds);
        scope.BindInstance(std::make_shared<Errand>(std::move(errand)));
        window.resize(540, 960);
        scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
        window.show();
        start = std::make_unique<GuestStart>(scope, QStringLiteral("en"));
        start->Open().Forget();
    }

    /// Whatever a screen could get.
    template <class Service>
    std::shared_ptr<Service> Get()
    {
        return scope.Resolve<UI::Navigation::SceneLoader>()->ServicesOf(QStringLiteral("MainScene")).Resolve<Service>();
    }

    QString Screen()
    {
        const auto screen = scope.Resolve<UI::Navigation::NavigationService>()->CurrentViewController();
        return screen && screen->GetView() ? screen->ControllerName() : QString();
    }
    void PressEscape()
    {
        QKeyEvent key(QEvent::KeyPress, Qt::Key_Escape, Qt::NoModifier);
        QCoreApplication::sendEvent(&window, &key);
    }
    /// The scroll that is open; null when there is none.
    UI::Popups::SheetPopup* Sheet()
    {
        for (auto* sheet : scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Popups::SheetPopup*>()) {
            if (sheet->parentItem())
                return sheet;
        }
        return nullptr;
    }
    template <class View>
    View& ViewOf()
    {
        return *qobject_cast<View*>(
            scope.Resolve<UI::Navigation::NavigationService>()->CurrentViewController()->GetView());
    }
    Games::Tessellar::Gameplay& Table() { return scope.Resolve<Games::Match::TableStage>()->Table(); }

    int TilesOnBoard()
    {
        int tiles = 0;
        for (const auto& [direction, branch] : Table().layout.CurrentState().branches)
            tiles += static_cast<int>(branch.size());
        return tiles;
    }

    /// Plays whatever there is to play until it is so.
    bool PlayUntil(const std::function<bool()>& isSo, Base::Milliseconds limit = 1h)
    {
        const Base::Milliseconds end = clock->Now() + limit;
        Base::Milliseconds nextMove = clock->Now();
        while (clock->Now() < end) {
            // The sockets are real: what is on its way arrives before the clock moves on.
            QElapsedTimer arriving;
            for (arriving.start(); arriving.nsecsElapsed() < 300000;)
                QCoreApplication::processEvents();
            if (isSo())
                return true;
            clock->Advance(50ms);
            if (clock->Now() >= nextMove && Screen().endsWith(u"Domino")) {
                Games::Tessellar::Finger(Table(), random).Act();
                nextMove = clock->Now() + 1s;
            }
        }
        return false;
    }
    bool ComesTo(const QString& screen, Base::Milliseconds limit = 1h)
    {
        return PlayUntil([&] { return Screen() == screen; }, limit);
    }

    std::shared_ptr<Base::ManualClock> clock;
    std::shared_ptr<Base::Random> random = std::make_shared<Base::Random>(3);
    std::shared_ptr<UI::SilentDevice> sounds = std::make_shared<UI::SilentDevice>();
    Base::Scope scope;
    QQuickWindow window;
    std::unique_ptr<GuestStart> start;
};

}  // namespace Norvane::App
