#pragma once

#include "ui/navigation/View.h"

namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Maintenance {
class IMaintenanceRepository;
}
namespace Norvane::Domain::Services {
class IUrlService;
}

namespace Norvane::UI::Widgets {
class SplashService;
}

namespace Norvane::UI::Authentication {

/// Where all screens of signing in stand: before the house, under its sign, with what the law wants at the foot.
class AuthenticationView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, isArabic, SetIsArabic)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;
    void Leave() override;

    Q_INVOKABLE void OpenTermsAndConditions();
    Q_INVOKABLE void OpenPrivacyPolicy();

private:
    void OpenPage(const QString& page);

    std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessions_;
    std::shared_ptr<Widgets::SplashService> splash_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Services::IUrlService> urls_;
    std::shared_ptr<Domain::Maintenance::IMaintenanceRepository> maintenance_;
};

}  // namespace Norvane::UI::Authentication
