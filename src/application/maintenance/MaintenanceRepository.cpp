/*
 * Keeps the latest word on maintenance from two sources: a request that the caller makes, and news
 * that the server pushes over the socket. Both write current_, so whichever comes last is what
 * observers see.
 */
#include "application/maintenance/MaintenanceRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Application::Maintenance {

MaintenanceRepository::MaintenanceRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                             std::shared_ptr<Domain::SocketService::ISocketService> socketService)
    : repository_(std::move(repository)), socketService_(std::move(socketService))
{
}

Base::Task<MaintenanceRepository::Response> MaintenanceRepository::GetMaintenance()
{
    const Response answer = co_await repository_->Get<Response>(QStringLiteral("/maintenance"));
    current_ = answer;
    co_return answer;
}

Base::Task<> MaintenanceRepository::SubscribeForSocketEvents()
{
    const auto root = socketService_->CreateNamespace(QStringLiteral("/"), 30000, true);
    // The handler is attached before the wait below, so news that comes while the namespace is
    // still initialising has a receiver. It captures this, hence the subscription is owned by the
    // object.
    Own(Domain::SocketService::On<Response>(*root, QStringLiteral("maintenance"),
                                            [this](const Response& news) { current_ = news; }));
    co_await root->Initialized();
}

}  // namespace Norvane::Application::Maintenance
