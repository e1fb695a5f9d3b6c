/*
 * Declares the service that reports game events over HTTP. Init decides once whether there is an
 * address to send to, SendEvent relies on that decision, and the private Post does the sending
 * with the help of AddDevice and AddPlayer, which only read from the shared services. The
 * collaborators are held by shared pointer, so they live at least as long as this object.
 */
#pragma once

#include "base/http/HttpClient.h"
#include "base/json/Json.h"
#include "domain/analytics/IAnalyticsService.h"

namespace Norvane::Application::Config {
// A declaration is enough for the types below, since they appear here only inside shared pointers;
// the implementation includes their definitions. HttpClient is held by value and therefore needs
// its header.
class ApplicationConfigService;
}
namespace Norvane::Domain::Ads {
class IAdsRepository;
}
namespace Norvane::Domain::Analytics {
class IGameServices;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::PerformanceAnalyzer {
class IHardware;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Analytics {

/// Sends the game's events to the collect service that the backend's configuration names. Nobody waits for it, and
/// nothing fails with it.
class AnalyticsService : public Domain::Analytics::IAnalyticsService, public Base::Owner {
public:
    AnalyticsService(std::shared_ptr<Config::ApplicationConfigService> build,
                     std::shared_ptr<Domain::Config::IConfigRepository> config,
                     std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                     std::shared_ptr<Domain::Ads::IAdsRepository> ads,
                     std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                     std::shared_ptr<Domain::Analytics::IGameServices> gameServices,
                     std::shared_ptr<Domain::PerformanceAnalyzer::IHardware> hardware,
                     std::shared_ptr<Base::Clock> clock);

    Base::Task<bool> Init() override;
    Base::Task<> SendEvent(QString eventName, QVariantMap eventParams) override;

private:
    Base::Task<> Post(QString eventName, QVariantMap parameters);
    void AddDevice(Base::Json& details) const;
    void AddPlayer(Base::Json& details) const;

    std::shared_ptr<Config::ApplicationConfigService> build_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Ads::IAdsRepository> ads_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Analytics::IGameServices> gameServices_;
    std::shared_ptr<Domain::PerformanceAnalyzer::IHardware> hardware_;
    // Must stay declared before http_: members are initialised in the order of declaration, and
    // the constructor copies the clock into this one before it moves it on to the client. The
    // other way round, this pointer could be left empty.
    std::shared_ptr<Base::Clock> clock_;
    Base::Http::HttpClient http_;
    QString address_;  ///< null before the start and where events are switched off
};

}  // namespace Norvane::Application::Analytics
