#pragma once

#include "base/exceptions/ConnectionExceptions.h"
#include "base/log/Log.h"
#include "base/reactive/Subject.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <typeindex>

namespace Norvane::Domain::Core {

/// Carries out what must arrive, such as a purchase, a claim or an upload, whether or not the screen that has asked for
/// it is still there:
///
///     co_await runner_->Run(buyProduct_, command);
///
/// When no answer comes, the player's data are fetched anew before the failure rises: it may have arrived all the same.
class UseCaseRunner : public Base::Owner {
public:
    explicit UseCaseRunner(std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository)
        : user_(std::move(currentUserDataRepository))
    {
    }

    template <class UseCase, class... Command>
    auto Run(std::shared_ptr<UseCase> useCase, Command... command)
    {
        return Carry<typename decltype(useCase->Execute(command...))::Value>(std::move(useCase), std::move(command)...);
    }

    /// A screen that is opened again does not offer it a second time meanwhile.
    template <class UseCase>
    bool IsUnderWay() const
    {
        return std::find(underWay_.begin(), underWay_.end(), std::type_index(typeid(UseCase))) != underWay_.end();
    }
    /// Whenever something is no longer under way.
    Base::Observable<Base::Unit> OnEnded() const { return ended_; }

private:
    template <class Result, class UseCase, class... Command>
    Base::Task<Result> Carry(std::shared_ptr<UseCase> useCase, Command... command)
    {
        const std::type_index kind(typeid(UseCase));
        underWay_.push_back(kind);
        const Base::Finally end(*this, [this, kind] {
            underWay_.erase(std::find(underWay_.begin(), underWay_.end(), kind));
            ended_.OnNext();
        });
        const Base::Task<Result> task = useCase->Execute(std::move(command)...);
        std::exception_ptr unanswered;
        try {
            co_return co_await task;
        } catch (const Base::ConnectionException&) {
            unanswered = std::current_exception();
        }
        try {
            co_await user_->FetchAllUserData();
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("how things stand is unknown: ") + error.Message());
        }
        std::rethrow_exception(unanswered);
    }

    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::vector<std::type_index> underWay_;
    Base::Subject<> ended_;
};

}  // namespace Norvane::Domain::Core
