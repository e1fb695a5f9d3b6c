/*
 * Condenses the repositories of challenges, bonuses, tournaments and chats into the streams of
 * Data, which MetagameView follows. The constructor composes them and then starts the one request
 * made here, for the tournaments, whose result reaches Data through activeTournaments_. States
 * such as a consumable cashback pass through Rises, so that a subscriber hears of the change to
 * ready and not of each refresh while it lasts.
 */
#include "screens/lobby/MetagameViewModel.h"

#include "domain/bonuses/IAdminBonusRepository.h"
#include "domain/bonuses/ICashbackRepository.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "domain/utils/TimeService.h"

#include <algorithm>

namespace Norvane::UI::Lobby {

namespace {

using Domain::Challenges::Challenge;
using Challenges = Domain::Challenges::IChallengesRepository::List;

bool HasRewardWaiting(const Challenge& challenge)
{
    // Two completed levels with no reward taken count as waiting; a challenge without a completed
    // level does not.
    return challenge.takenRewards == 0 && challenge.levelsCompleted != 0;
}

bool IsUntouched(const Challenge& challenge)
{
    // The status is compared as exact text, so a challenge with any other status does not count as
    // untouched.
    return challenge.currentProgress == 0 && challenge.rerollStatus == u"enabled";
}

/// A signal each time that it becomes so.
Base::Observable<Base::Unit> Rises(const Base::Observable<bool>& isSo)
{
    // The values false, true, true, false, true give two signals. The order matters: filtered
    // first, only true values would reach DistinctUntilChanged, and it would let through just the
    // first of them.
    return isSo.DistinctUntilChanged().Where([](bool value) { return value; }).AsUnit();
}

}  // namespace

// Only the clock and the tournaments are kept as members, because LoadActiveTournaments needs
// them. The onboarding repository lives on in the lambda that captures it.
MetagameViewModel::MetagameViewModel(std::shared_ptr<Domain::Chat::IGlobalChatService> globalChat,
                                     std::shared_ptr<Domain::Chat::IPrivateChatService> privateChat,
                                     std::shared_ptr<Domain::Utils::TimeService> time,
                                     std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments,
                                     std::shared_ptr<Domain::Bonuses::ICashbackRepository> cashback,
                                     std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges,
                                     std::shared_ptr<Domain::Bonuses::IStampCardRepository> stampCard,
                                     std::shared_ptr<Domain::Bonuses::IAdminBonusRepository> adminBonus,
                                     std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding)
    : time_(std::move(time)), tournaments_(std::move(tournaments))
{
    // Gives its first pair once both lists have arrived, so neither the amount nor the flag is
    // worked out from one list alone.
    const auto both = CombineLatest(challenges->GetDailyChallenges(false), challenges->GetWeeklyChallenges(false));
    Data.readyChallengesAmount = both.Select([](const std::tuple<Challenges, Challenges>& lists) {
        const auto& [daily, weekly] = lists;
        // Two waiting daily challenges and one weekly make 3. The cast is there because count_if
        // returns a wider signed type.
        return static_cast<int>(std::count_if(daily.begin(), daily.end(), HasRewardWaiting) +
                                std::count_if(weekly.begin(), weekly.end(), HasRewardWaiting));
    });
    Data.allNewChallengeReady = both.Select([](const std::tuple<Challenges, Challenges>& lists) {
                                        const auto& [daily, weekly] = lists;
                                        // std::all_of is true for an empty list, so an empty
                                        // weekly list leaves the decision to the daily one.
                                        return std::all_of(daily.begin(), daily.end(), IsUntouched) &&
                                               std::all_of(weekly.begin(), weekly.end(), IsUntouched);
                                    })
                                    .DistinctUntilChanged();
    // The server's time is read anew for each cashback value that arrives.
    Data.cashbackReady =
        Rises(cashback->GetCashback().Select([clock = time_](const Domain::Bonuses::Cashback& piggyBank) {
            return piggyBank.IsConsumable(clock->GetServerTimeS());
        }));
    // More rewards added to a list that already has some give no new signal; the list has to
    // become empty in between.
    Data.tournamentRewardReady =
        Rises(tournaments_->TournamentsRewards().Select([](const auto& rewards) { return !rewards.empty(); }));
    Data.activeTournaments = activeTournaments_;
    Data.stampCardUpdated = stampCard->OnStampCardUpdated();
    // The tutorials are asked about when a bonus value arrives, and only if that bonus is active
    // and ready.
    Data.adminBonusReady =
        Rises(adminBonus->GetAdminBonus().Select([onboarding](const Domain::Bonuses::AdminBonus& bonus) {
            return bonus.isActive && bonus.isReady && onboarding->AreOnBoardingsTutorialsDone();
        }));
    Data.unreadPrivateConversations = privateChat->UnreadPrivateConversationsAmount();
    // Two unread global conversations and three private ones make 5. If they change to three and
    // two, the sum stays 5 and nothing is sent.
    Data.unreadConversations =
        CombineLatest(globalChat->UnreadGlobalConversationsAmount(), privateChat->UnreadPrivateConversationsAmount())
            .Select([](const std::tuple<int, int>& unread) { return std::get<0>(unread) + std::get<1>(unread); })
            .DistinctUntilChanged();
    // Comes last, when the members that it uses are set. A constructor cannot await, so the task
    // is let go.
    LoadActiveTournaments().Forget();
}

Base::Task<> MetagameViewModel::LoadActiveTournaments()
{
    try {
        const auto all = co_await tournaments_->GetAllTournaments();
        // Read after the wait, so that a slow answer is judged by the time at which it arrives.
        const qint64 now = time_->GetServerTimeS();
        std::vector<QString> active;
        for (const Domain::Tournaments::TournamentResponse& tournament : all) {
            // The id is what the view makes its notification from, so an entry without one is left
            // out.
            if (!tournament.id.isEmpty() && tournament.IsActive(now))
                active.push_back(tournament.id);
        }
        // Set in one step, so subscribers get the finished list and not one that grows.
        activeTournaments_ = active;
    } catch (const Base::ApplicationException& error) {
        // The list stays empty then, and the other streams go on as before. Exceptions of other
        // kinds are not caught here.
        Base::Log::Error(QStringLiteral("Application Exception In MetagameViewModel ") +
                         QString::fromUtf8(error.what()));
    }
}

}  // namespace Norvane::UI::Lobby
