#pragma once

#include "domain/bonuses/IVideoBonusRepository.h"

namespace Norvane::Domain::Bonuses {

struct ClaimVideoBonusCommand {
    bool useSkippies = false;  ///< as the button said that the player has tapped
};

/// Takes the prize of the video bonus's current step.
class ClaimVideoBonusUseCase {
public:
    explicit ClaimVideoBonusUseCase(std::shared_ptr<IVideoBonusRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<VideoBonus> Execute(ClaimVideoBonusCommand command)
    {
        return repository_->ClaimVideoBonus(command.useSkippies);
    }

private:
    std::shared_ptr<IVideoBonusRepository> repository_;
};

}  // namespace Norvane::Domain::Bonuses
