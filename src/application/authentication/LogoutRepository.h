/*
 * Tells the backend that the player logs out. The locally kept session is not touched here.
 */
#pragma once

#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"
#include "domain/authentication/logout/ILogoutRepository.h"

namespace Norvane::Application::Authentication {

class LogoutRepository : public Domain::Authentication::Logout::ILogoutRepository, public Base::Owner {
public:
    explicit LogoutRepository(std::shared_ptr<BestHttp::BestHttpRepository> http) : http_(std::move(http)) {}

    Base::Task<LogoutResponse> Logout(LogoutRequest) override
    {
        Base::Log::Info(QStringLiteral("Trying to log out"));
        // A refusal or a lost connection throws at this point, so a LogoutResponse means that the
        // server accepted; it carries nothing from the answer.
        co_await http_->Post(QStringLiteral("/auth/logout"));
        co_return LogoutResponse();
    }

private:
    std::shared_ptr<BestHttp::BestHttpRepository> http_;
};

}  // namespace Norvane::Application::Authentication
