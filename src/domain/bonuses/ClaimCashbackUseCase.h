#pragma once

#include "domain/bonuses/ICashbackRepository.h"

namespace Norvane::Domain::Bonuses {

/// Breaks the piggy bank, and gives what was in it.
class ClaimCashbackUseCase : public Base::Owner {
public:
    explicit ClaimCashbackUseCase(std::shared_ptr<ICashbackRepository> repository) : repository_(std::move(repository))
    {
    }

    Base::Task<int> Execute()
    {
        const Cashback before = co_await repository_->GetCashback().AsTask();
        co_await repository_->ClaimCashback();
        co_return before.accumulatedAmount;
    }

private:
    std::shared_ptr<ICashbackRepository> repository_;
};

}  // namespace Norvane::Domain::Bonuses
