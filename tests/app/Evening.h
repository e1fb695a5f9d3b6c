#pragma once

#include "application/utils/SaveSystem.h"
#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "composition/ApplicationInstaller.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/gamesettings/IGameSettingsRepository.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "screens/match/TableStage.h"
#include "screens/start/StartPlaces.h"
#include "screens/tutorial/GuideView.h"
#include "screens/tutorial/TutorialView.h"
#include "standin/Backend.h"
#include "support/Finger.h"
#include "support/ScreenServices.h"
#include "ui/navigation/NavigationService.h"
#include "ui/popups/SheetPopup.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QKeyEvent>
#include <QQuickWindow>
#include <QTemporaryDir>
#include <QThread>

#include <atomic>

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

/// The sockets are real, and Qt serves those of HTTP on threads of its own: what is on its way arrives before the clock
/// moves on, also on a busy machine.
class Post {
public:
    Post()
    {
        there_.moveToThread(&thread_);
        thread_.start();
    }
    ~Post()
    {
        thread_.quit();
        thread_.wait();
    }

    void Arrive()
    {
        QElapsedTimer time;
        time.start();
        // Whoever waits for a turn of the processor has had it when this thread has.
        for (int hop = 0; hop < 4; ++hop) {
            std::atomic<bool> isBack = false;
            QMetaObject::invokeMethod(&there_, [&isBack] { isBack = true; });
            while (!isBack)
                QCoreApplication::processEvents();
        }
        while (time.nsecsElapsed() < 300000)
            QCoreApplication::processEvents();
    }

private:
    QThread thread_;
    QObject there_;
};

/// What the player plays as soon as he is in the lobby.
struct Errand {
    QString mode;  ///< without one he stays at home
    int players = 4;
    int points = 100;  ///< that win a training match
    bool isOnline = false;
};

/// Whom and what the game runs for. A second player needs a device of his own.
struct Phone {
    QString name = QStringLiteral("first");
    QSize size{540, 960};
    QString language = QStringLiteral("en");
    bool isSignedIn = true;  ///< else the sign-in stands there first
    bool isNew = false;      ///< he has yet to learn how to play
};

/// The running game.
struct Game {
    /// A device on which nobody is signed in yet gets an account first, unless it is given one.
    Game(Evening& evening, Errand itsErrand = {}, const Phone& phone = {}, const Standin::Account* account = nullptr)
        : clock(evening.clock), errand(std::move(itsErrand))
    {
        const QString folder = evening.folder.filePath(phone.name);
        Application::Utils::SaveSystem(folder).SaveToPDP(
            Base::JsonValue(Base::Json{{"value", phone.name.toStdString()}}),
            QStringLiteral("/device-Identifier.json"));
        Composition::InstallApplication(scope, {clock, {}, folder, folder + QStringLiteral("/key")});
        scope.BindInstance<Domain::Audio::ISoundDevice>(sounds);
        window.resize(phone.size);
        scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
        window.show();
        const auto sessions = scope.Resolve<Domain::Authentication::Sessions::ISessionService>();
        scope.Resolve<Domain::PersistentData::LanguagePersistentRepository>()->Data().Language = phone.language;
        if (phone.isSignedIn && !sessions->Session().Latest().value()) {
            const Standin::Account& player = account ? *account : evening.backend.accounts.Create();
            if (!phone.isNew)
                evening.backend.accounts.Find(player.id)->completedTutorials = {
                    QStringLiteral("firstTrainingTutorial")};
            sessions->StartSession({{evening.backend.accounts.SignIn(player)}, {}});
        }
        Start();
    }

    void Start() { Navigation().BeginAnewAt(UI::Start::Places::appStart).Forget(); }

    /// Whatever a screen of the lobby or a match could get.
    template <class Service>
    std::shared_ptr<Service> Get()
    {
        return scope.Resolve<UI::Navigation::SceneLoader>()->ServicesOf(QStringLiteral("MainScene")).Resolve<Service>();
    }
    UI::Navigation::NavigationService& Navigation() { return *scope.Resolve<UI::Navigation::NavigationService>(); }

    QString Screen()
    {
        const auto screen = Navigation().CurrentViewController();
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
        return *qobject_cast<View*>(Navigation().CurrentViewController()->GetView());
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
            post.Arrive();
            if (isSo())
                return true;
            clock->Advance(50ms);
            if (!errand.mode.isEmpty() && Screen() == u"Home")
                Begin(std::exchange(errand, {}));
            if (clock->Now() >= nextMove) {
                Play();
                nextMove = clock->Now() + 1s;
            }
        }
        return false;
    }
    /// One move, where there is one. Who is being taught reads on at times, and at others plays right away.
    void Play()
    {
        const bool isTaught = Screen() == u"Tutorial";
        if (isTaught && random->Next(2) == 0)
            ViewOf<UI::Tutorial::TutorialView>().Guide().Next();
        else if (isTaught || Screen().endsWith(u"Domino"))
            Games::Tessellar::Finger(Table(), random).Act();
    }
    /// On a busy machine the real sockets may lag behind the clock, so some real seconds must pass too before it gives
    /// up.
    bool ComesTo(const QString& screen, Base::Milliseconds limit = 1h)
    {
        QElapsedTimer real;
        real.start();
        bool isThere = false;
        do {
            isThere = PlayUntil([&] { return Screen() == screen; }, limit);
        } while (!isThere && real.elapsed() < 5000);
        return isThere;
    }

    /// As the home screen begins a match.
    void Begin(const Errand& wanted)
    {
        if (!wanted.isOnline) {
            Games::Match::SinglePlayerDominoViewPayload training{wanted.players, wanted.mode, wanted.points};
            Navigation().GoTo(Games::Match::Places::singlePlayerDomino, training).Forget();
            return;
        }
        using Domain::PersistentData::GameTileType;
        const auto home = Get<Domain::PersistentData::HomePersistentRepository>();
        home->Data().GameMode = wanted.mode;
        home->Data().PlayerCount = wanted.players;
        home->Data().SelectedGameTileInBoards =
            std::map<QString, GameTileType>{{QStringLiteral("beginners"), GameTileType::RIGHT},
                                            {QStringLiteral("rookies"), GameTileType::RIGHT},
                                            {QStringLiteral("advanced"), GameTileType::RIGHT}};
        home->PoolId.clear();
        const auto args = Get<Domain::GameSettings::IGameSettingsRepository>()->GenerateRoomSearchArgs({});
        Navigation().GoTo(Games::Match::Places::game, args.value()).Forget();
    }

    std::shared_ptr<Base::ManualClock> clock;
    Post post;
    std::shared_ptr<Base::Random> random = std::make_shared<Base::Random>(3);
    std::shared_ptr<UI::SilentDevice> sounds = std::make_shared<UI::SilentDevice>();
    Errand errand;
    Base::Scope scope;
    QQuickWindow window;
};

}  // namespace Norvane::App
