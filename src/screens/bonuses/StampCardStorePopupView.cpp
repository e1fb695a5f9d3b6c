/*
 * Shows the stamp card from the repository and lets the player collect its prize. ShowCard handles
 * opening and closing, ShowStamps compares the new card with card_ to choose between a fresh start
 * and single stamps, and CollectReward passes the prize to the chests once isFull is set.
 */
#include "screens/bonuses/StampCardStorePopupView.h"

#include "base/injection/Scope.h"
#include "base/random/Random.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "ui/widgets/chests/MiniGameView.h"

#include <algorithm>

namespace Norvane::UI::Bonuses {

using namespace Domain::Bonuses;

namespace {
constexpr int makeOfChests = 3;
}

void StampCardStorePopupView::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    onboarding_ = scope.Resolve<Domain::PersistentData::OnboardingPersistentRepository>();
    prize_ = scope.Resolve<StampCardPrize>();
    random_ = scope.Resolve<Base::Random>();
    reveal_ = scope.Instantiate<PrizeReveal>();
    Own(scope.Resolve<IStampCardRepository>()->GetStampCard().SafeSubscribe(
        [this](const StampCard& card) { ShowCard(card); }));
}

void StampCardStorePopupView::ShowCard(const StampCard& card)
{
    SetIsShown(card.IsOpen());
    if (!isShown()) {
        // Forgetting the card makes the next open one count as first, so its stamps are set up
        // afresh.
        card_.reset();
        Minimize();
        return;
    }
    // Must be read before ShowStamps, which fills card_.
    const bool isFirst = !card_;
    ShowStamps(*card.stampCardModel);
    if (isFirst && !onboarding_->Data().IsStampCardTutorialDone.Value())
        ShowTutorial();
}

void StampCardStorePopupView::ShowStamps(const StampCardModel& card)
{
    const auto before = std::exchange(card_, card);
    // There is no identity to compare: another total, another expiry or fewer stamps than before
    // means a new card.
    const bool isAnother = !before || before->stampsToCollect != card.stampsToCollect ||
                           before->expiresAt != card.expiresAt || before->collectedStamps > card.collectedStamps;
    if (isAnother) {
        stampsContainer()->Init(card.stampsToCollect, card.collectedStamps);
        SetIsFull(false);
    } else {
        const auto onCard = [&card](int stamps) { return std::clamp(stamps, 0, card.stampsToCollect); };
        // From 2 to 4 stamps on a card of 5, this runs twice. Clamping keeps a count of 7 at 5.
        for (int stamp = onCard(before->collectedStamps); stamp < onCard(card.collectedStamps); ++stamp)
            stampsContainer()->CollectStamp();
    }

    const StampCardMiniGame& game = card.reward.miniGame;
    int most = game.reward.amount;
    for (const StampCardItem& item : game.rewards)
        most = std::max(most, item.amount);
    SetRewardAmount(localization_->GetLocalizedAmount(most));

    if (card.collectedStamps < card.stampsToCollect) {
        timer()->StartTimerFromLong(card.expiresAt, true);
        return;
    }
    timer()->HideTimer();
    // Only the change to full raises the card, so later updates leave it down if the player has
    // lowered it.
    if (!isFull())
        Maximize();
    SetIsFull(true);
}

void StampCardStorePopupView::FinishTutorial()
{
    onboarding_->Data().IsStampCardTutorialDone = true;
    SetIsTutorialShown(false);
}

Chests StampCardStorePopupView::ChestsOf(const StampCardMiniGame& game) const
{
    Chests chests{makeOfChests, game.reward.amount, {game.reward.amount}};
    std::vector<int> others;
    for (const StampCardItem& item : game.rewards) {
        if (item.amount != game.reward.amount)
            others.push_back(item.amount);
    }
    // The prize is in already; the rest are distinct amounts. With prize 100 and others 200, 200,
    // 500, drawing 200 removes both, so 500 comes next. Too few amounts give a shorter list.
    while (chests.all.size() < Widgets::MiniGameView::chestCount && !others.empty()) {
        const int other = others[static_cast<std::size_t>(random_->Next(static_cast<int>(others.size())))];
        chests.all.push_back(other);
        std::erase(others, other);
    }
    return chests;
}

Base::Task<> StampCardStorePopupView::CollectReward()
{
    if (isCollecting() || !isFull() || !card_)
        co_return;
    SetIsCollecting(true);
    const Base::Finally end(*this, [this] { SetIsCollecting(false); });
    prize_->Earn(*card_);
    const auto reveal = reveal_->Show(ChestsOf(card_->reward.miniGame), prize_, miniGameViewHolder(), myBalance());
    const bool isClaimed = co_await reveal;
    // isFull can have become false during the wait, when another card has arrived.
    if (isClaimed || !isFull())  // without an answer, the next card tells it
        Minimize();
}

}  // namespace Norvane::UI::Bonuses

#include "moc_StampCardStorePopupView.cpp"
