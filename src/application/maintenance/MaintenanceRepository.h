/*
 * Declares the holder of the maintenance state. GetMaintenance both returns the answer and
 * publishes it through Current(), while SubscribeForSocketEvents keeps that same stream up to date
 * without further requests.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/maintenance/IMaintenanceRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::SocketService {
class ISocketService;
}

namespace Norvane::Application::Maintenance {

class MaintenanceRepository : public Domain::Maintenance::IMaintenanceRepository, public Base::Owner {
public:
    using Response = Domain::Maintenance::MaintenanceResponse;

    MaintenanceRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                          std::shared_ptr<Domain::SocketService::ISocketService> socketService);

    Base::Task<Response> GetMaintenance() override;
    Base::Observable<Response> Current() const override { return current_; }
    Base::Task<> SubscribeForSocketEvents() override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::SocketService::ISocketService> socketService_;
    // Holds a default Response until the first answer or the first news, so an early value does
    // not prove that the server was asked.
    Base::ReactiveProperty<Response> current_;
};

}  // namespace Norvane::Application::Maintenance
