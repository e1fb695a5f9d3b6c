#include "application/membership/MembershipRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "domain/socketservice/Connected.h"

namespace Norvane::Application::Membership {

namespace {

/// What was bought outside takes a moment to reach the server.
constexpr Base::Milliseconds untilRequest{2500};

struct MembershipOfProfile {
    Domain::Membership::Membership vip;
    NORVANE_RECORD(MembershipOfProfile, vip)
};

}  // namespace

MembershipRepository::MembershipRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                           std::shared_ptr<Domain::SocketService::ISocketService> socketService,
                                           std::shared_ptr<Base::Clock> clock)
    : repository_(std::move(repository)), socketService_(std::move(socketService)), clock_(std::move(clock))
{
}

Base::Task<Domain::Membership::Membership> MembershipRepository::RequestMembership()
{
    co_await clock_->Delay(untilRequest);
    co_await Domain::SocketService::Connected(socketService_);
    const auto profile = co_await repository_->Post<MembershipOfProfile>(QStringLiteral("/users/profile/memberships"));
    SetMembership(profile.vip);
    co_return profile.vip;
}

}  // namespace Norvane::Application::Membership
