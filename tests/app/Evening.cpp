/*
 * Sets up a backend and whole games against it, and plays them on a clock that moves only when
 * told to. An Evening must exist before its games, since it starts the backend and publishes the
 * address. A Game then installs the application on a folder of its own, signs a player in where
 * wanted and starts. PlayUntil() is the loop under the other waits: it lets real network traffic
 * arrive, checks the condition, moves the clock and makes a move about once a second.
 */
#include "app/Evening.h"

#include "ui/popups/Toast.h"

namespace Norvane::App {

Evening::Evening(Standin::BackendSettings settings)
    : backend(std::move(settings), clock, std::make_shared<Base::Random>(5))
{
    // Port 0 lets the system choose a free one, so the address can be published only after this
    // call.
    backend.Listen(0);
    qputenv("DOMINOES_BACKEND", backend.Address().toUtf8());
}

Evening::~Evening() = default;

Game::Game(Evening& evening, Errand itsErrand, const Phone& phone, const Standin::Account* account)
    : clock(evening.clock), errand(std::move(itsErrand))
{
    const QString folder = evening.folder.filePath(phone.name);
    // Written before the application is installed, so that the device is known by the phone's name
    // from the start and needs no made-up identifier.
    Application::Utils::SaveSystem(folder).SaveToPDP(Base::JsonValue(Base::Json{{"value", phone.name.toStdString()}}),
                                                     QStringLiteral("/device-Identifier.json"));
    Composition::InstallApplication(scope, {clock, {}, folder, folder + QStringLiteral("/key")});
    scope.BindInstance<Domain::Audio::ISoundDevice>(sounds);
    scope.BindInstance<Domain::Notifications::IDeviceNotifications>(tray);
    // The phone's own bindings come after the common ones and before anything is resolved here.
    if (phone.install)
        phone.install(scope);
    window.resize(phone.size);
    scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
    window.show();
    const auto sessions = scope.Resolve<Domain::Authentication::Sessions::ISessionService>();
    scope.Resolve<Domain::PersistentData::LanguagePersistentRepository>()->Data().Language = phone.language;
    // Whatever this machine can do, the game looks the same on it.
    scope.Resolve<Domain::PersistentData::MainSettingsPersistentRepository>()->Data().HasPerformanceBeenMeasured = true;
    // The folder belongs to the phone's name. A second Game with the same name on the same evening
    // finds what the first has saved, and a session kept there is not replaced.
    if (phone.isSignedIn && !sessions->Session().Latest().value()) {
        const Standin::Account& player = account ? *account : evening.backend.accounts.Create();
        if (!phone.isNew)
            evening.backend.accounts.Find(player.id)->completedTutorials = {QStringLiteral("firstTrainingTutorial")};
        sessions->StartSession({{evening.backend.accounts.SignIn(player)}, {}});
    }
    // Comes last, since the start of the game depends on whether there is a session.
    Start();
}

Game::~Game() = default;

QString Game::Screen()
{
    // While a screen has no view yet the name is empty, so waiting for a screen also waits for its
    // view.
    const auto screen = Navigation().CurrentViewController();
    return screen && screen->GetView() ? screen->ControllerName() : QString();
}

void Game::PressEscape()
{
    QKeyEvent key(QEvent::KeyPress, Qt::Key_Escape, Qt::NoModifier);
    QCoreApplication::sendEvent(&window, &key);
}

UI::Popups::SheetPopup* Game::Sheet()
{
    for (auto* sheet : scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Popups::SheetPopup*>()) {
        if (sheet->parentItem())
            return sheet;
    }
    return nullptr;
}

QString Game::Toasts()
{
    QStringList messages;
    for (const auto* toast : scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Popups::Toast*>()) {
        if (toast->parentItem())
            messages << toast->message();
    }
    return messages.join(QLatin1Char('|'));
}

int Game::TilesOnBoard()
{
    int tiles = 0;
    for (const auto& [direction, branch] : Table().layout.CurrentState().branches)
        tiles += static_cast<int>(branch.size());
    return tiles;
}

bool Game::PlayUntil(const std::function<bool()>& isSo, Base::Milliseconds limit)
{
    const Base::Milliseconds end = clock->Now() + limit;
    Base::Milliseconds nextMove = clock->Now();
    // A condition that already holds returns before any time has passed. With a limit of 200 ms it
    // is checked at 0, 50, 100 and 150 ms.
    while (clock->Now() < end) {
        Arrive();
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

void Game::Arrive()
{
    const auto http = scope.Resolve<Application::BestHttp::BestHttpRepository>();
    QElapsedTimer time;
    time.start();
    // Handles events for at least 0.3 ms, and for up to a real second while a request is under
    // way. If that was not enough, the next calls do not wait for it again until sending has
    // ended.
    while (time.nsecsElapsed() < 300000 || (http->IsSending() && !isHeldUp && time.elapsed() < 1000))
        QCoreApplication::processEvents();
    isHeldUp = http->IsSending();  // by a broken line: that takes the clock's time
}

void Game::Play()
{
    const bool isTaught = Screen() == u"Tutorial";
    if (isTaught && random->Next(2) == 0)
        ViewOf<UI::Tutorial::TutorialView>().Guide().Next();
    else if (isTaught || Screen().endsWith(u"Domino"))
        Games::Tessellar::Finger(Table(), random).Act();
}

bool Game::Reaches(const std::function<bool()>& isSo, Base::Milliseconds limit)
{
    QElapsedTimer real;
    real.start();
    bool isReached = false;
    do {
        // Each round grants the full limit anew, so the game's clock may go well past it: with a
        // limit of 1 s, rounds follow one another until five real seconds are over.
        isReached = PlayUntil(isSo, limit);
    } while (!isReached && real.elapsed() < 5000);
    return isReached;
}

bool Game::ComesTo(const QString& screen, Base::Milliseconds limit)
{
    return Reaches([&] { return Screen() == screen; }, limit);
}

void Game::Begin(const Errand& wanted)
{
    if (!wanted.isOnline) {
        Games::Match::SinglePlayerDominoViewPayload training{wanted.players, wanted.mode, wanted.points};
        Navigation().GoTo(Games::Match::Places::singlePlayerDomino, training).Forget();
        return;
    }
    using Domain::PersistentData::GameTileType;
    const auto home = Get<Domain::PersistentData::HomePersistentRepository>();
    // The search arguments are generated from these stored choices, so they have to be written
    // first. The points are used only for training, above.
    home->Data().GameMode = wanted.mode;
    home->Data().PlayerCount = wanted.players;
    home->Data().SelectedGameTileInBoards =
        std::map<QString, GameTileType>{{QStringLiteral("beginners"), GameTileType::RIGHT},
                                        {QStringLiteral("rookies"), GameTileType::RIGHT},
                                        {QStringLiteral("advanced"), GameTileType::RIGHT}};
    home->PoolId = QStringLiteral("domino:beginners:bo1");  // the shortest match
    const auto args = Get<Domain::GameSettings::IGameSettingsRepository>()->GenerateRoomSearchArgs({});
    Navigation().GoTo(Games::Match::Places::game, args.value()).Forget();
}

}  // namespace Norvane::App
