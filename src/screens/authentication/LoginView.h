#pragma once

#include "ui/navigation/View.h"
#include "ui/widgets/dropdown/DropdownMenu.h"

namespace Norvane::Domain::Authentication {
class IAuthenticationNavigator;
}
namespace Norvane::Domain::Authentication::Login {
class AppleLoginUseCase;
class DeviceLoginUseCase;
class FacebookLoginUseCase;
class GoogleLoginUseCase;
}  // namespace Norvane::Domain::Authentication::Login
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::DeepLink {
class IDeepLinkService;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Authentication {

/// Offers the ways to sign in, and the languages.
class LoginView : public Navigation::View {
    Q_OBJECT
    /// From top to bottom, by the server's names for them. The first is the preferred one if there is any.
    NORVANE_VALUE(QStringList, providers, SetProviders)
    NORVANE_VALUE(bool, hasPreferred, SetHasPreferred)
    /// The uppermost that brings an account of others, for which players get something once; empty without one.
    NORVANE_VALUE(QString, bonusProvider, SetBonusProvider)
    /// The buttons come in one after the other.
    NORVANE_VALUE(double, secondsOpen, SetSecondsOpen)
    NORVANE_SETTING(Norvane::UI::Widgets::DropdownMenu*, languageMenu, SetLanguageMenu)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void Choose(const QString& provider);

private:
    /// Ends when the player is in the game.
    Base::Task<> SignIn(QString provider);
    Base::Task<> LoginWithProvider(const QString& provider);
    void ShowLanguages();
    Base::Task<> ChangeLanguage(QString code);

    std::shared_ptr<Domain::Authentication::IAuthenticationNavigator> navigator_;
    std::shared_ptr<Domain::Authentication::Login::DeviceLoginUseCase> deviceLogin_;
    std::shared_ptr<Domain::Authentication::Login::GoogleLoginUseCase> googleLogin_;
    std::shared_ptr<Domain::Authentication::Login::FacebookLoginUseCase> facebookLogin_;
    std::shared_ptr<Domain::Authentication::Login::AppleLoginUseCase> appleLogin_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::DeepLink::IDeepLinkService> deepLinks_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
    std::shared_ptr<Base::Tweens> tweens_;
};

}  // namespace Norvane::UI::Authentication
