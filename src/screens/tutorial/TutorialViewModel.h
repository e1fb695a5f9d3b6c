#pragma once

#include "domain/gamesetup/game/IGameSetupNavigator.h"

namespace Norvane::Domain::Core {
class UseCaseRunner;
}
namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}
namespace Norvane::Domain::Tutorials {
class FinishTutorialUseCase;
class ITutorialRepository;
class StartTutorialUseCase;
}  // namespace Norvane::Domain::Tutorials
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Tutorial {

/// What a tutorial means to the player's account. No match server knows of it, so its result is made up here.
class TutorialViewModel : public Base::Owner {
public:
    using MatchSummaryViewPayload = Domain::GameSetup::Game::MatchSummaryViewPayload;

    TutorialViewModel(std::shared_ptr<Domain::Tutorials::StartTutorialUseCase> startTutorial,
                      std::shared_ptr<Domain::Tutorials::FinishTutorialUseCase> finishTutorial,
                      std::shared_ptr<Domain::Tutorials::ITutorialRepository> tutorials,
                      std::shared_ptr<Domain::Core::UseCaseRunner> runner,
                      std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
                      std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                      std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user);

    void StartTutorial(const QString& gameMode);
    /// The player has won. Ends when the server knows, and the reward of his first tutorial is his.
    Base::Task<> CompleteTutorial(QString gameMode);
    MatchSummaryViewPayload GenerateMatchSummaryViewPayload() const;
    /// The table is gone.
    void Leave();

private:
    std::shared_ptr<Domain::Tutorials::StartTutorialUseCase> startTutorial_;
    std::shared_ptr<Domain::Tutorials::FinishTutorialUseCase> finishTutorial_;
    std::shared_ptr<Domain::Tutorials::ITutorialRepository> tutorials_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    bool isRepeated_ = false;
    Domain::Profile::XP xp_;  ///< before the reward
};

}  // namespace Norvane::UI::Tutorial
