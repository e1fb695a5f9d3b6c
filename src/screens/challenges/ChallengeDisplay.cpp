/*
 * Turns a challenge into a picture, localized texts and a progress bar. A derived class calls
 * Display and gets OnDisplayed back, at once if the player has seen all the progress, otherwise
 * when the counting ends. The challenge is kept in data_, so that a change of language can write
 * its texts again.
 */
#include "screens/challenges/ChallengeDisplay.h"

#include "base/injection/Scope.h"
#include "domain/challenges/ChallengeTexts.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/localization/ILocalizationService.h"

namespace Norvane::UI::Challenges {

using Domain::Challenges::ChallengeId;

namespace {

QString PictureOf(const QString& id)
{
    // An id without a daily kind is treated as DailyPlayAnyGame and so gets the domino.
    switch (Domain::Challenges::ChallengeTexts::DailyKindOf(id).value_or(ChallengeId::DailyPlayAnyGame)) {
    case ChallengeId::DailyWinGame:
    case ChallengeId::DominoGameWinAllBlocked:
    case ChallengeId::DominoWinGame20PointsDifference: return QStringLiteral("icons/trophy");
    case ChallengeId::DailyWinChips: return QStringLiteral("ui/coins");
    case ChallengeId::DailyGiftSent: return QStringLiteral("icons/gift");
    case ChallengeId::DailyLikeSent: return QStringLiteral("icons/heart");
    default: return QStringLiteral("icons/domino");
    }
}

}  // namespace

void ChallengeDisplay::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    challenges_ = scope.Resolve<Domain::Challenges::IChallengesRepository>();
    tweens_ = scope.Resolve<Base::Tweens>();
    Own(localization_->OnLanguageChanged().Skip(1).SafeSubscribe([this] { Describe(); }));
}

void ChallengeDisplay::Describe()
{
    if (!data_)
        return;
    SetDescription(Domain::Challenges::ChallengeTexts::GetChallengeDescription(*data_, *localization_));
    SetTarget(localization_->GetLocalizedAmount(data_->Target()));
    SetReward(localization_->GetLocalizedAmount(data_->RewardAmount()));
}

void ChallengeDisplay::Display(const Challenge& challenge)
{
    data_ = challenge;
    SetPicture(PictureOf(challenge.id));
    SetCountsCoins(Domain::Challenges::ChallengeTexts::KindOf(challenge.id) == ChallengeId::DailyWinChips);
    Describe();
    // Capped at the current progress, so the bar does not run backwards: 5 seen with 3 reached
    // starts and ends at 3.
    const int seen = std::min(challenges_->GetCurrentChallengeSeenProgress(challenge), challenge.currentProgress);
    // At least 1, as show divides by it. Progress 3 of 4 fills 0.75, and 6 of 4 is held at 1.
    const int target = std::max(1, challenge.Target());
    const auto show = [this, target](int progress) {
        SetProgress(localization_->GetLocalizedAmount(progress));
        SetFill(std::min(1.0, progress / static_cast<double>(target)));
    };
    const auto end = [this, isComplete = challenge.IsComplete()] {
        SetIsFull(isComplete);
        OnDisplayed();
    };
    // A count still running for the previous challenge would go on writing its numbers over the
    // new ones.
    counting_.Kill();
    if (seen == challenge.currentProgress) {
        show(seen);
        end();
        return;
    }
    show(seen);
    SetIsFull(false);
    OnProgressMoves();
    counting_ = tweens_->FromTo(show, seen, challenge.currentProgress, countingSeconds).BindTo(*this).OnComplete(end);
}

void ChallengeDisplay::Forget()
{
    // Stopped before the data goes, because the end of a count calls OnDisplayed, and the
    // overrides read Data() there.
    counting_.Kill();
    data_.reset();
}

}  // namespace Norvane::UI::Challenges

#include "moc_ChallengeDisplay.cpp"
