#include "composition/ApplicationInstaller.h"

#include "application/authentication/DeviceAuthenticationRepository.h"
#include "application/authentication/SessionRepository.h"
#include "application/authentication/SessionService.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/bonuses/LevelUpBonusRepository.h"
#include "application/config/ApplicationConfigService.h"
#include "application/config/HttpConfigRepository.h"
#include "application/deviceinfoservice/DeviceInfoService.h"
#include "application/deviceinfoservice/Reachability.h"
#include "application/exceptions/ExceptionFactories.h"
#include "application/gamesettings/GameSettingsRepository.h"
#include "application/gifts/HttpGiftsRepository.h"
#include "application/imageservice/ImageService.h"
#include "application/localization/LocalizationRepository.h"
#include "application/localization/LocalizationService.h"
#include "application/membership/MembershipRepository.h"
#include "application/socketservice/SocketService.h"
#include "application/users/CurrentUserDataRepository.h"
#include "application/utils/SaveSystem.h"
#include "composition/MainScene.h"
#include "domain/ads/GetGameBannerInfoUseCase.h"
#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"
#include "domain/gamesetup/client/ClientGameService.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayClientService.h"
#include "domain/gifts/GiftsUseCase.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "domain/services/notification/ITopBarNotificationService.h"
#include "domain/utils/VipUtil.h"
#include "game/match/GameSetupNavigator.h"
#include "game/match/TableStage.h"
#include "infrastructure/ads/NoAds.h"
#include "infrastructure/analytics/NoAnalytics.h"
#include "infrastructure/audio/SoundDevice.h"
#include "infrastructure/device/HapticsPlayer.h"
#include "infrastructure/device/UrlService.h"
#include "infrastructure/secrets/KeyFileSecretStore.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/BackButtonService.h"
#include "ui/navigation/NavigationService.h"
#include "ui/navigation/SequenceQueue.h"
#include "ui/popups/NotificationService.h"
#include "ui/vibration/VibrationService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"
#include "ui/widgets/tooltip/TooltipService.h"

namespace Norvane::Composition {

namespace {

using namespace Domain::PersistentData;

/// No banner comes down yet, so none is being accepted.
struct NoTopBarNotifications : Domain::Services::NotificationService::ITopBarNotificationService {
    bool DuelAcceptInProgress() const override { return false; }
};

void InstallDevice(Base::Scope& scope, const Device& device)
{
    scope.BindInstance(device.clock);
    scope.Bind<Base::Random>([](Base::Scope&) { return std::make_shared<Base::Random>(); });
    scope.Bind<Base::Tweens>();
    scope.BindInstance<Domain::Audio::ISoundDevice>(
        std::make_shared<Infrastructure::Audio::SoundDevice>(device.soundFolder));
    scope.BindInstance<ISaveSystem>(std::make_shared<Application::Utils::SaveSystem>(device.dataFolder));
    scope.BindInstance<ISecretStore>(std::make_shared<Infrastructure::Secrets::KeyFileSecretStore>(device.keyFile));
    scope.BindTo<Domain::DeviceInfoService::IDeviceInfoService, Application::DeviceInfoService::DeviceInfoService>();
    scope.BindTo<Domain::Services::IReachability, Application::DeviceInfoService::Reachability>();
    scope.BindTo<Domain::Haptics::IHapticsPlayer, Infrastructure::Device::HapticsPlayer>();
    scope.BindTo<Domain::Services::IUrlService, Infrastructure::Device::UrlService>();
    scope.Bind<Infrastructure::Ads::NoAds>()
        .As<Domain::Ads::IAdsClient, Domain::Ads::IAdsService, Domain::Ads::IAdsRepository>();
    scope.BindTo<Domain::Analytics::IAnalyticsService, Infrastructure::Analytics::NoAnalytics>();
    scope.Bind<Infrastructure::Analytics::NoAttribution>()
        .As<Domain::Analytics::IAttributionService, Domain::Analytics::IFirebaseAnalyticsRepository>();
}

void InstallStores(Base::Scope& scope)
{
    scope.Bind<DeveloperSettingsPersistentRepository>();
    scope.Bind<LanguagePersistentRepository>();
    scope.Bind<MainSettingsPersistentRepository>();
    scope.Bind<SessionPersistentRepository>();
    scope.Bind<HomePersistentRepository>();
    scope.Bind<SinglePlayerGamePersistentRepository>();
    scope.Bind<SinglePlayerStatisticsPersistantRepository>();
}

void InstallBackend(Base::Scope& scope)
{
    using namespace Application;
    scope.Bind<Config::ConfigAssets>(
        [](Base::Scope&) { return std::make_shared<Config::ConfigAssets>(Config::ConfigAssets::Packaged()); });
    scope.Bind<Config::ApplicationConfigService>();
    scope.BindTo<Domain::Core::Exceptions::IApplicationExceptionFactory, Exceptions::ApplicationExceptionFactory>();
    scope.BindTo<Domain::Core::Exceptions::IDomainExceptionFactory, Exceptions::DomainExceptionFactory>();
    scope.BindTo<Domain::Authentication::Sessions::ISessionRepository, Authentication::SessionRepository>();
    scope.BindTo<Domain::Authentication::Sessions::ISessionService, Authentication::SessionService>();
    scope.Bind<BestHttp::BestHttpRepository>();
    scope.BindTo<Domain::SocketService::ISocketService, SocketService::SocketService>();
    scope.BindTo<Domain::Config::IConfigRepository, Config::HttpConfigRepository>();
    scope.BindTo<Domain::Authentication::IDeviceAuthenticationRepository,
                 Authentication::DeviceAuthenticationRepository>();
    scope.Bind<Domain::Cache::DownloadedImageCache>();
    scope.BindTo<Domain::Services::Image::IImageService, ImageService::ImageService>();
    scope.BindTo<Domain::Localization::ILocalizationRepository, Localization::LocalizationRepository>();
    scope
        .Bind<Localization::LocalizationService>([](Base::Scope& services) {
            const auto language = services.Resolve<LanguagePersistentRepository>();
            return std::make_shared<Localization::LocalizationService>(
                services.Resolve<Domain::Localization::ILocalizationRepository>(),
                [language](const QString& chosen) { language->Data().Language = chosen; });
        })
        .As<Domain::Localization::ILocalizationService>();
}

void InstallPlayer(Base::Scope& scope)
{
    scope.Bind<Application::Membership::MembershipRepository>().As<Domain::Membership::IMembershipRepository>();
    scope.Bind<Application::Users::CurrentUserDataRepository>().As<Domain::Users::ICurrentUserDataRepository>();
    scope.BindTo<Domain::Gifts::IGiftsRepository, Application::Gifts::HttpGiftsRepository>();
    scope.Bind<Domain::Gifts::GiftsUseCase>();
    scope.Bind<Domain::Ads::GetGameBannerInfoUseCase>();
    scope.BindTo<Domain::Bonuses::ILevelUpBonusRepository, Application::Bonuses::LevelUpBonusRepository>();
    scope.Bind<Domain::Bonuses::ClaimLevelUpBonusUseCase>();
    scope.Bind<Domain::Utils::TimeService>();
    scope.Bind<Domain::Utils::VipUtil>();
}

/// As loud as the player has left them, from the first sound on.
void InstallSenses(Base::Scope& scope)
{
    scope.Bind<UI::Audio::AudioService>([](Base::Scope& services) {
        const auto audio = std::make_shared<UI::Audio::AudioService>(services.Resolve<Domain::Audio::ISoundDevice>(),
                                                                     services.Resolve<Base::Tweens>());
        const auto& chosen = services.Resolve<MainSettingsPersistentRepository>()->Data();
        if (!chosen.EffectsSound.Value())
            audio->MuteEffects(true);
        if (!chosen.AmbientSound.Value())
            audio->MuteAmbient(true);
        return audio;
    });
    scope.Bind<UI::Vibration::VibrationService>([](Base::Scope& services) {
        const auto vibration =
            std::make_shared<UI::Vibration::VibrationService>(services.Resolve<Domain::Haptics::IHapticsPlayer>());
        if (!services.Resolve<MainSettingsPersistentRepository>()->Data().Vibrations.Value())
            vibration->MuteHaptics();
        return vibration;
    });
}

void InstallScreens(Base::Scope& scope)
{
    scope.Bind<UI::QmlHost>();
    scope.Bind<UI::Widgets::GlobalLoaderService>();
    scope.Bind<UI::Widgets::RewardAnimationService>();
    scope.Bind<UI::Widgets::TooltipService>();
    scope.Bind<UI::Navigation::ViewQueues>();
    scope.Bind<UI::Navigation::SceneLoader>([&scope](Base::Scope& services) {
        return std::make_shared<UI::Navigation::SceneLoader>(UI::Navigation::RouteTable{MainScene()}, scope,
                                                             services.Resolve<Base::Clock>(),
                                                             services.Resolve<UI::QmlHost>());
    });
    scope.Bind<UI::Navigation::NavigationService>();
    scope.Bind<Games::Match::TableStage>();
    scope.Bind<UI::Popups::WaysOut>([](Base::Scope& services) {
        const auto navigation = std::weak_ptr(services.Resolve<UI::Navigation::NavigationService>());
        const auto goHome = [navigation] {
            return navigation.lock()->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Home"));
        };
        return std::make_shared<UI::Popups::WaysOut>(UI::Popups::WaysOut{[goHome] { goHome().Forget(); }, goHome});
    });
    scope.BindTo<Domain::Services::NotificationService::INotificationService, UI::Popups::NotificationService>();
    scope.BindTo<Domain::Services::NotificationService::ITopBarNotificationService, NoTopBarNotifications>();
    scope.Bind<UI::Navigation::BackButtonService>();
}

void InstallOnlinePlay(Base::Scope& scope)
{
    using namespace Domain::GameSetup;
    scope.BindTo<Domain::GameSettings::IGameSettingsRepository, Application::GameSettings::GameSettingsRepository>();
    scope.BindTo<Game::IGameSetupNavigator, Games::Match::GameSetupNavigator>();
    scope.BindTo<Client::IClientGameService, Client::ClientGameService>();
    scope.Bind<Room::RoomFactory>();
    scope.BindTo<GamesPlayClient::IGamesPlayClientService, GamesPlayClient::GamesPlayClientService>();
    scope.Bind<Domain::Ads::GetGameBannerInfoUseCase>();
}

}  // namespace

void InstallApplication(Base::Scope& scope, const Device& device)
{
    InstallDevice(scope, device);
    InstallStores(scope);
    InstallBackend(scope);
    InstallPlayer(scope);
    InstallSenses(scope);
    InstallScreens(scope);
    InstallOnlinePlay(scope);
}

}  // namespace Norvane::Composition
