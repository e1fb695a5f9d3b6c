#pragma once

#include "application/besthttp/BestHttpRepository.h"
#include "application/utils/SaveSystem.h"
#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "composition/ApplicationInstaller.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/gamesettings/IGameSettingsRepository.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "screens/match/TableStage.h"
#include "screens/start/StartPlaces.h"
#include "screens/tutorial/GuideView.h"
#include "screens/tutorial/TutorialView.h"
#include "standin/Backend.h"
#include "support/Finger.h"
#include "support/NotificationTray.h"
#include "support/SilentDevice.h"
#include "support/Thumb.h"
#include "ui/core/QmlHost.h"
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
    explicit Evening(Standin::BackendSettings settings = {});
    ~Evening();

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    QTemporaryDir folder;
    Standin::Backend backend;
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
    bool isSignedIn = true;                          ///< else the sign-in stands there first
    bool isNew = false;                              ///< he has yet to learn how to play
    std::function<void(Base::Scope&)> install = {};  ///< what this device has of its own
};

/// The running game.
struct Game {
    /// A device on which nobody is signed in yet gets an account first, unless it is given one.
    Game(Evening& evening, Errand itsErrand = {}, const Phone& phone = {}, const Standin::Account* account = nullptr);
    ~Game();

    void Start() { Navigation().BeginAnewAt(UI::Start::Places::appStart).Forget(); }

    /// Whatever a screen of the lobby or a match could get.
    template <class Service>
    std::shared_ptr<Service> Get()
    {
        return scope.Resolve<UI::Navigation::SceneLoader>()->ServicesOf(QStringLiteral("MainScene")).Resolve<Service>();
    }
    UI::Navigation::NavigationService& Navigation() { return *scope.Resolve<UI::Navigation::NavigationService>(); }

    QString Screen();
    void PressEscape();
    /// The scroll that is open; null when there is none.
    UI::Popups::SheetPopup* Sheet();
    /// What toasts tell the player at the moment.
    QString Toasts();
    /// Fails the test when another screen is there.
    template <class View>
    View& ViewOf()
    {
        const auto screen = Navigation().CurrentViewController();
        auto* view = screen ? qobject_cast<View*>(screen->GetView()) : nullptr;
        if (!view)
            throw Base::ArgumentException(QStringLiteral("another screen is there: ") + Screen());
        return *view;
    }
    Games::Tessellar::Gameplay& Table() { return scope.Resolve<Games::Match::TableStage>()->Table(); }

    int TilesOnBoard();

    /// Plays whatever there is to play until it is so.
    bool PlayUntil(const std::function<bool()>& isSo, Base::Milliseconds limit = 1h);
    /// The sockets are real, and Qt serves those of HTTP on threads of its own: what is on its way arrives before the
    /// clock moves on, also on a busy machine.
    void Arrive();
    /// One move, where there is one. Who is being taught reads on at times, and at others plays right away.
    void Play();
    /// The same for what must come. Disks and sockets are real and may lag behind the clock on a busy machine, so it
    /// gives up only when some real seconds have passed too.
    bool Reaches(const std::function<bool()>& isSo, Base::Milliseconds limit = 1h);
    bool ComesTo(const QString& screen, Base::Milliseconds limit = 1h);

    /// As the home screen begins a match.
    void Begin(const Errand& wanted);

    std::shared_ptr<Base::ManualClock> clock;
    std::shared_ptr<Base::Random> random = std::make_shared<Base::Random>(3);
    std::shared_ptr<UI::SilentDevice> sounds = std::make_shared<UI::SilentDevice>();
    std::shared_ptr<UI::NotificationTray> tray = std::make_shared<UI::NotificationTray>();
    Errand errand;
    bool isHeldUp = false;
    Base::Scope scope;
    QQuickWindow window;
};

/// One that touches the game. The layouts' own motion, which runs on real time, stands still meanwhile: it must not
/// carry off what is being tapped.
inline Thumb ThumbOn(Game& game)
{
    return {game.window, [clock = game.clock](Base::Milliseconds time) { clock->Advance(time); }};
}

}  // namespace Norvane::App
