/*
 * Tells whether the backend may be reached, going by the address and the platform's network state
 * and not by a trial request.
 */
#include "application/deviceinfoservice/Reachability.h"

#include "application/config/ApplicationConfigService.h"

#include <QHostAddress>
#include <QNetworkInformation>
#include <QUrl>

namespace Norvane::Application::DeviceInfoService {

Reachability::Reachability(std::shared_ptr<Config::ApplicationConfigService> configService)
    : configService_(std::move(configService))
{
}

bool Reachability::IsReachable() const
{
    if (QHostAddress(QUrl(configService_->Config().baseUrl).host()).isLoopback())
        return true;
    QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability);  // once
    const QNetworkInformation* network = QNetworkInformation::instance();  // null where nothing can tell
    // Of the states, only Disconnected says no. Unknown, Local and Site count as reachable, so in
    // doubt the request is tried.
    return !network || network->reachability() != QNetworkInformation::Reachability::Disconnected;
}

}  // namespace Norvane::Application::DeviceInfoService
