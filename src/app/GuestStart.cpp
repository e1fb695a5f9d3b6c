/*
 * Brings up the main scene, connects the guest account and then either leaves the player in a
 * running online match or starts the errand. Open drives it: Connect loads configuration and
 * texts, signs in, subscribes to socket events and connects to the first game on the server's
 * list. SignIn tries the present session first and turns to LogIn when that fails. Services are
 * looked up in the main scene when a step needs them instead of being held as members.
 */
#include "app/GuestStart.h"

#include "application/users/CurrentUserDataRepository.h"
#include "base/exceptions/Exception.h"
#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/authentication/IDeviceAuthenticationRepository.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/socketservice/ISocketService.h"
#include "screens/doorstep/GameStarter.h"
#include "screens/lobby/LobbyPlaces.h"
#include "ui/navigation/NavigationService.h"
#include "ui/popups/NotificationService.h"

namespace Norvane::App {

using Domain::Authentication::IDeviceAuthenticationRepository;
using Domain::Localization::ILocalizationService;

GuestStart::GuestStart(Base::Scope& application, QString language)
    : application_(application),
      scenes_(application.Resolve<UI::Navigation::SceneLoader>()),
      language_(std::move(language))
{
}

template <class Service>
std::shared_ptr<Service> GuestStart::Get() const
{
    return scenes_->ServicesOf(QStringLiteral("MainScene")).Resolve<Service>();
}

Base::Task<> GuestStart::Open()
{
    co_await application_.Resolve<UI::Navigation::NavigationService>()->BeginAnewAt(UI::Lobby::Places::main);
    // Set anew on every Open. The life token keeps a restart that comes after this object's end
    // from touching it.
    Get<UI::Popups::WaysOut>()->RestartScene = [this, life = GetLife()] {
        if (!life.expired())
            Open().Forget();
    };
    try {
        const bool isPlaying = co_await Connect();
        if (!isPlaying)
            co_await Get<GameStarter>()->StartErrand();
    } catch (const Base::TaskAbandonedException&) {
        // An abandoned task is no failure to report, so it passes by the handler below and its
        // no-internet notice.
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Error(QStringLiteral("the game could not begin: ") + error.Message());
        Get<Domain::Services::NotificationService::INotificationService>()->ShowNoInternet();
    }
}

Base::Task<bool> GuestStart::Connect()
{
    const auto config = Get<Domain::Config::IConfigRepository>();
    co_await config->GetConfig({});
    const auto texts = Get<ILocalizationService>();
    // The language given to the constructor wins, then the saved one, then the one the texts
    // report as current. It is set before SignIn because LogIn sends the current locale's language
    // to the server.
    QString language = language_;
    if (language.isEmpty())
        language = Get<Domain::PersistentData::LanguagePersistentRepository>()->Data().Language.Value();
    if (language.isEmpty())
        language = texts->GetCurrentLanguageIso2();
    co_await texts->SetLanguage(language);
    co_await SignIn();
    const auto user = Get<Application::Users::CurrentUserDataRepository>();
    co_await user->SubscribeForSocketEvents();
    const auto& games = config->Content().games.list;
    if (games.empty())
        throw Base::ApplicationException(QStringLiteral("the server has no game"));
    const auto play = Get<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService>();
    play->Initialize(user->UserId(), games.front().id);
    const auto state = co_await play->ConnectAndHandlePlayerState(games.front().id);
    // A room id means the player is back in a match, and Open then starts no errand.
    co_return !state.currentRoomId.isEmpty();
}

Base::Task<> GuestStart::SignIn()
{
    const auto user = Get<Application::Users::CurrentUserDataRepository>();
    // co_await is not allowed inside a catch block, so the handler only leaves a flag and the
    // login follows after it. A DomainException from either call counts as unknown.
    bool isKnown = true;
    try {
        Get<Domain::Authentication::Sessions::ISessionService>()->GetSession();
        co_await user->FetchAllUserData();
    } catch (const Domain::Core::Exceptions::DomainException&) {
        isKnown = false;
    }
    if (isKnown)
        co_return;
    co_await LogIn();
    co_await user->FetchAllUserData();
}

Base::Task<> GuestStart::LogIn()
{
    const auto accounts = Get<IDeviceAuthenticationRepository>();
    const QString device = Get<Domain::DeviceInfoService::IDeviceInfoService>()->GetDeviceIdentifier();
    const QString lang = Get<ILocalizationService>()->CurrentLocale().LanguageIso2Letter;
    IDeviceAuthenticationRepository::LoginRequest login{device, {}, {}, lang};
    IDeviceAuthenticationRepository::LoginResponse response;
    bool isNew = false;
    try {
        response = co_await accounts->Login(login);
    } catch (const Domain::Authentication::Exceptions::NotFoundException&) {
        isNew = true;
    }
    // The device has no account yet: it is registered, and a second login supplies the token,
    // since the registration's own answer is not used. Other login errors go up to Open.
    if (isNew) {
        IDeviceAuthenticationRepository::RegistrationRequest registration{device, lang, {}, {}};
        co_await accounts->Register(registration);
        response = co_await accounts->Login(login);
    }
    Get<Domain::Authentication::Sessions::ISessionService>()->StartSession({{response.token}, {}});
}

}  // namespace Norvane::App
