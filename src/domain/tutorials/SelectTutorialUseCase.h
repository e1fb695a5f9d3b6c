/*
 * Stores the chosen game mode as the game's parameters, for four players, in the A/B test
 * repository.
 */
#pragma once

#include "base/log/Log.h"
#include "domain/abtest/IABTestRepository.h"
#include "domain/core/IUseCase.h"

#include <memory>

namespace Norvane::Domain::Tutorials {

struct SelectTutorialCommand {
    // Handed on as it is, without a check for an empty one.
    QString selectedGameMode;
};

/// What the player learns first is what the home screen will offer him.
class SelectTutorialUseCase : public Core::IUseCase<SelectTutorialCommand> {
public:
    explicit SelectTutorialUseCase(std::shared_ptr<ABTest::IABTestRepository> choice) : choice_(std::move(choice)) {}

    // Not a coroutine: the settings are made during the call itself, before the caller awaits the
    // finished task, and an exception from a setter comes straight out of the call.
    Base::Task<> Execute(SelectTutorialCommand command) override
    {
        Base::Log::Info(QStringLiteral("Selected tutorial => settings game mode = ") + command.selectedGameMode);
        choice_->SetGameParamsEnabled(true);
        choice_->SetGameMode(command.selectedGameMode);
        choice_->SetPlayerCount(4);
        return Base::CompletedTask();
    }

private:
    std::shared_ptr<ABTest::IABTestRepository> choice_;
};

}  // namespace Norvane::Domain::Tutorials
