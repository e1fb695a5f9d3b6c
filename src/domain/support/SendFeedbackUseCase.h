#pragma once

#include "domain/core/IUseCase.h"
#include "domain/support/IHelpshiftRepository.h"

namespace Norvane::Domain::Support {

struct SendFeedbackCommand {
    QString content;
};

/// Hands what the player has to say to the support desk.
class SendFeedbackUseCase : public Core::IUseCase<SendFeedbackCommand> {
public:
    explicit SendFeedbackUseCase(std::shared_ptr<IHelpshiftRepository> repository) : repository_(std::move(repository))
    {
    }

    Base::Task<> Execute(SendFeedbackCommand command) override { return repository_->CreateIssue(command.content); }

private:
    std::shared_ptr<IHelpshiftRepository> repository_;
};

}  // namespace Norvane::Domain::Support
