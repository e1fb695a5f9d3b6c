/*
 * Keeps a column of challenge cards in step with the daily or the weekly list. Follow subscribes
 * when the tab is first selected, and each list that arrives is dealt out to the cards by
 * position.
 */
#include "screens/challenges/ChallengesTabView.h"

#include "domain/challenges/IChallengesRepository.h"
#include "screens/challenges/ChallengeBox.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Challenges {

void ChallengesTabView::Construct(Base::Scope& scope)
{
    scope_ = &scope;
    challenges_ = scope.Resolve<Domain::Challenges::IChallengesRepository>();
    connect(this, &ChallengesTabView::isSelectedChanged, this, &ChallengesTabView::Follow);
    Follow();
}

void ChallengesTabView::Follow()
{
    // The flag is not touched until the tab is selected, since || stops at the first test.
    // Afterwards it keeps a later selection from subscribing twice.
    if (!isSelected() || std::exchange(isFollowing_, true))
        return;
    const auto list = isWeekly() ? challenges_->GetWeeklyChallenges(false) : challenges_->GetDailyChallenges(false);
    Own(list.SafeSubscribe([this](const List& challenges) { OnChallengesChanged(challenges); }));
}

void ChallengesTabView::OnChallengesChanged(const List& challenges)
{
    const auto host = scope_->Resolve<QmlHost>();
    // Cards are added but not removed: after 5 challenges and then 3, the last two are cleared and
    // wait for reuse.
    while (boxes_.size() < challenges.size())
        boxes_.push_back(host->Create<ChallengeBox>(QStringLiteral("ChallengeCard"), *scope_, column()));
    for (std::size_t i = 0; i < boxes_.size(); ++i) {
        if (i < challenges.size())
            boxes_[i]->SetData(challenges[i]);
        else
            boxes_[i]->Clear();
    }
    // all_of holds for an empty list, hence the separate test.
    SetAreAllCompleted(!challenges.empty() && std::all_of(challenges.begin(), challenges.end(),
                                                          std::mem_fn(&Domain::Challenges::Challenge::IsTaken)));
}

}  // namespace Norvane::UI::Challenges

#include "moc_ChallengesTabView.cpp"
