/*
 * Links a tutorial to the player's account and makes up the result that the summary shows.
 * StartTutorial notes whether the player is repeating it, CompleteTutorial keeps his xp and
 * reports the finish, and GenerateMatchSummaryViewPayload builds on both, so they have to be
 * called in that order. Leave takes back the mark that a tutorial is running.
 */
#include "screens/tutorial/TutorialViewModel.h"

#include "domain/core/UseCaseRunner.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/tutorials/FinishTutorialUseCase.h"
#include "domain/tutorials/ITutorialRepository.h"
#include "domain/tutorials/StartTutorialUseCase.h"

namespace Norvane::UI::Tutorial {

namespace {

/// What the first tutorial is worth: the whole first level.
constexpr int rewardXp = 10;
constexpr int secondLevelAt = 10;
constexpr int thirdLevelAt = 25;

}  // namespace

TutorialViewModel::TutorialViewModel(std::shared_ptr<Domain::Tutorials::StartTutorialUseCase> startTutorial,
                                     std::shared_ptr<Domain::Tutorials::FinishTutorialUseCase> finishTutorial,
                                     std::shared_ptr<Domain::Tutorials::ITutorialRepository> tutorials,
                                     std::shared_ptr<Domain::Core::UseCaseRunner> runner,
                                     std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
                                     std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                                     std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user)
    : startTutorial_(std::move(startTutorial)),
      finishTutorial_(std::move(finishTutorial)),
      tutorials_(std::move(tutorials)),
      runner_(std::move(runner)),
      match_(std::move(match)),
      home_(std::move(home)),
      user_(std::move(user))
{
}

void TutorialViewModel::StartTutorial(const QString& gameMode)
{
    *match_ = {};
    // Set after the reset above, which would wipe it. The mode "block" gives "tutorial-block",
    // which the summary passes on as the match name.
    match_->room.trackingId = QStringLiteral("tutorial-") + gameMode;
    // Remembered now, because finishing may change the answer while the summary still has to know
    // what it was.
    isRepeated_ = tutorials_->HasLearntToPlay();
    tutorials_->SetIsInTutorial(true);
    startTutorial_->Execute({gameMode}).Forget();
}

Base::Task<> TutorialViewModel::CompleteTutorial(QString gameMode)
{
    // Taken before the finish is reported; read later, it could already hold the reward, and the
    // summary would show no gain.
    xp_ = user_->Xp().Latest().value_or(Domain::Profile::XP());
    const Domain::Tutorials::FinishTutorialCommand finished{gameMode, !isRepeated_};
    co_await runner_->Run(finishTutorial_, finished);
    // Reached only if the run above does not throw, so a failed report leaves the stored mode as
    // it was.
    home_->Data().GameMode = gameMode;
}

// On a first tutorial the whole wallet is shown as the reward: 500 chips give a prize of 500 and a
// balance of 0. On a repeat it is the other way round, a prize of 0 and a balance of 500. The
// player is the winner in both cases.
TutorialViewModel::MatchSummaryViewPayload TutorialViewModel::GenerateMatchSummaryViewPayload() const
{
    const QString me = user_->UserId();
    const int chips = user_->Wallet().Latest().value_or(Domain::Profile::Wallet()).chips;
    MatchSummaryViewPayload payload;
    payload.myId = me;
    payload.xp = xp_;
    payload.isWinner = payload.isTutorial = true;
    payload.rewards = {{QStringLiteral("1"), {1, isRepeated_ ? 0 : chips}}, {QStringLiteral("2"), {2, 0}}};
    auto& summary = payload.gameResult.emplace().gameSummary;
    summary.playerStats = {{me, {isRepeated_ ? 0 : rewardXp, secondLevelAt, thirdLevelAt}}};
    summary.playersBalance = {{me, {isRepeated_ ? chips : 0, 0}}};
    // Gained xp and levels are entered for a first tutorial alone; a repeat leaves these tables
    // untouched.
    if (!isRepeated_) {
        summary.deltaXp = {{me, rewardXp}};
        summary.deltaLevel = summary.oldLevel = {{me, 1}};
    }
    return payload;
}

void TutorialViewModel::Leave() { tutorials_->SetIsInTutorial(false); }

}  // namespace Norvane::UI::Tutorial
