#include "app/GuestStart.h"

#include "app/GameStarter.h"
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
#include "ui/popups/NotificationService.h"

namespace Norvane::App {

using Domain::Authentication::IDeviceAuthenticationRepository;
using Domain::Localization::ILocalizationService;

GuestStart::GuestStart(Base::Scope& scope, QString language) : scope_(scope), language_(std::move(language))
{
    scope_.Resolve<UI::Popups::WaysOut>()->RestartScene = [this, life = GetLife()] {
        if (!life.expired())
            Restart();
    };
}

void GuestStart::Restart()
{
    scope_.Resolve<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService>()->Dispose();
    scope_.Resolve<Domain::SocketService::ISocketService>()->Dispose();
    Open().Forget();
}

Base::Task<> GuestStart::Open()
{
    try {
        const bool isPlaying = co_await Connect();
        const auto starter = scope_.Resolve<GameStarter>();
        if (!isPlaying)
            co_await starter->StartErrand();
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Error(QStringLiteral("the game could not begin: ") + error.Message());
        scope_.Resolve<Domain::Services::NotificationService::INotificationService>()->ShowNoInternet();
    }
}

Base::Task<bool> GuestStart::Connect()
{
    const auto config = scope_.Resolve<Domain::Config::IConfigRepository>();
    co_await config->GetConfig({});
    const auto texts = scope_.Resolve<ILocalizationService>();
    QString language = language_;
    if (language.isEmpty())
        language = scope_.Resolve<Domain::PersistentData::LanguagePersistentRepository>()->Data().Language.Value();
    if (language.isEmpty())
        language = texts->GetCurrentLanguageIso2();
    co_await texts->SetLanguage(language);
    co_await SignIn();
    const auto user = scope_.Resolve<Application::Users::CurrentUserDataRepository>();
    co_await user->SubscribeForSocketEvents();
    const auto& games = config->Content().games.list;
    if (games.empty())
        throw Base::ApplicationException(QStringLiteral("the server has no game"));
    const auto play = scope_.Resolve<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService>();
    play->Initialize(user->UserId(), games.front().id);
    const auto state = co_await play->ConnectAndHandlePlayerState(games.front().id);
    co_return !state.currentRoomId.isEmpty();
}

Base::Task<> GuestStart::SignIn()
{
    const auto user = scope_.Resolve<Application::Users::CurrentUserDataRepository>();
    bool isKnown = true;
    try {
        scope_.Resolve<Domain::Authentication::Sessions::ISessionService>()->GetSession();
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
    const auto accounts = scope_.Resolve<IDeviceAuthenticationRepository>();
    const QString device = scope_.Resolve<Domain::DeviceInfoService::IDeviceInfoService>()->GetDeviceIdentifier();
    const QString lang = scope_.Resolve<ILocalizationService>()->CurrentLocale().LanguageIso2Letter;
    IDeviceAuthenticationRepository::LoginRequest login{device, {}, {}, lang};
    IDeviceAuthenticationRepository::LoginResponse response;
    bool isNew = false;
    try {
        response = co_await accounts->Login(login);
    } catch (const Domain::Authentication::Exceptions::NotFoundException&) {
        isNew = true;
    }
    if (isNew) {
        IDeviceAuthenticationRepository::RegistrationRequest registration{device, lang, {}, {}};
        co_await accounts->Register(registration);
        response = co_await accounts->Login(login);
    }
    scope_.Resolve<Domain::Authentication::Sessions::ISessionService>()->StartSession({{response.token}, {}});
}

}  // namespace Norvane::App
