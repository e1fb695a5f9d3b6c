/*
 * Holds the daily, weekly and achievement lists and keeps them in step with the server. Claims,
 * rerolls, a restored connection, ended periods and events about unknown challenges lead to Renew,
 * which goes through GenerateChallenges to Fetch and plans another try if the lists are still not
 * current. Fetch claims what is left of ended periods before Take replaces the lists, since
 * afterwards those challenges could no longer be found. Callers who come while a fetch runs share
 * it.
 */
#include "application/challenges/ChallengesRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "domain/core/exceptions/DomainException.h"
#include "domain/persistentdata/ChallengesPersistentRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/SocketRecords.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"

#include <algorithm>

namespace Norvane::Application::Challenges {

using namespace std::chrono_literals;
using namespace Domain::Challenges;
using Domain::Services::NotificationService::ToastClass;
using Domain::Services::NotificationService::ToastType;

namespace {

constexpr qint64 delayForNewRequestInSec = 5;  ///< the server needs a moment to begin a new period
constexpr int achievementsPerRequest = 4;
constexpr int claimAttempts = 5;  ///< for what is left of a period; then a new one waits no longer
constexpr Base::Milliseconds shortestPause = 5s;
constexpr Base::Milliseconds longestPause = 5min;

struct AllChallenges {
    std::vector<ChallengeCategory> categories;
    NORVANE_RECORD(AllChallenges, categories)

    /// These are of a later period.
    bool ComeAfter(const Challenge& old) const
    {
        // Judged by the first challenge of the category, which stands for the whole period. If the
        // old one ends at 1000 and the new list begins with 87400, the period has changed; an
        // empty list proves nothing.
        return std::any_of(categories.begin(), categories.end(), [&old](const ChallengeCategory& category) {
            return category.id == old.categoryId && !category.challenges.empty() &&
                   category.challenges.front().expiresAt > old.expiresAt;
        });
    }
};

struct RerollChallengeRequest {
    QString challengeId;
    ChallengesCategoryIds categoryId = ChallengesCategoryIds::Daily;
    bool useSkippies = false;
    NORVANE_RECORD(RerollChallengeRequest, challengeId, categoryId, useSkippies)
};

struct UpdatedChallenge {
    Challenge challengeViewModel;
    NORVANE_RECORD(UpdatedChallenge, challengeViewModel)
};

/// The server may count more milestones than an achievement has.
void Clamp(Challenge& achievement)
{
    // With 3 breakpoints, 5 taken rewards and 4 levels both become 3, while 2 taken and 4 levels
    // become 2 and 3. Announce relies on this when it uses the level as an index.
    const int milestones = static_cast<int>(achievement.breakpoints.size());
    if (achievement.takenRewards > milestones)
        achievement.takenRewards = achievement.levelsCompleted = milestones;
    achievement.levelsCompleted = std::min(achievement.levelsCompleted, milestones);
}

}  // namespace

struct ChallengesRepository::UpdatedChallenges {
    std::vector<UpdatedChallenge> challenges;
    NORVANE_RECORD(UpdatedChallenges, challenges)
};

ChallengesRepository::ChallengesRepository(
    std::shared_ptr<BestHttp::BestHttpRepository> http, std::shared_ptr<Domain::SocketService::ISocketService> sockets,
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications,
    std::shared_ptr<Domain::Utils::TimeService> time,
    std::shared_ptr<Domain::PersistentData::ChallengesPersistentRepository> store,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user)
    : http_(std::move(http)),
      sockets_(std::move(sockets)),
      notifications_(std::move(notifications)),
      time_(std::move(time)),
      store_(std::move(store)),
      pause_(shortestPause),
      lastWord_(time_->GetClock())
{
    Own(user->OnRestored().SafeSubscribe([this] { Renew().Forget(); }));
    // A suspended device runs no timers, so the clock is read anew each time.
    Own(time_->GetClock()->Every(1s, [this] {
        // The tick keeps out while a try is planned or a fetch runs; otherwise it would come round
        // every second and undo the growing pauses.
        if (IsOutOfDate() && !nextTry_ && !IsFetching())
            Renew().Forget();
    }));
}

// ---- reading

Base::Task<> ChallengesRepository::GenerateChallenges()
{
    // A running fetch is shared, a finished one is replaced, so two fetches never write the lists
    // at the same time.
    if (!IsFetching())
        fetching_ = Fetch();
    return *fetching_;
}

Base::Task<> ChallengesRepository::Fetch()
{
    // Captured by reference below, so from the second round on isOver also knows the server's
    // latest lists. The time is captured once and stays the same for all rounds.
    AllChallenges all;
    // By the server's clock a period may have ended that still runs by ours.
    const auto isOver = [&all, now = time_->GetServerTimeS()](const Challenge& one) {
        return one.expiresAt <= now || all.ComeAfter(one);
    };
    int attempt = 0;
    do {
        // The second round follows at once, because the first answer may have revealed a period
        // that the server has already ended. Rounds three to five wait 5 seconds each.
        if (++attempt > 2)
            co_await time_->GetClock()->Delay(shortestPause);  // the server is busy
        const List left = Unclaimed(isOver);
        // Must come before the lists are taken over. A ConnectionException ends the fetch here,
        // and the old lists with their claimable rewards stay for the next one.
        co_await ClaimWhatIsLeft(left);
        all = co_await lastWord_.Ask([this] { return http_->Get<AllChallenges>(QStringLiteral("/challenges")); });
    } while (attempt < claimAttempts && !Unclaimed(isOver).empty());
    // A category missing from the answer gets an empty list, and the false returned for it
    // switches weekly challenges or achievements off.
    const auto take = [&all, this](Category id) {
        const auto found = std::find_if(all.categories.begin(), all.categories.end(),
                                        [id](const ChallengeCategory& category) { return category.id == id; });
        Take(id, found == all.categories.end() ? List() : std::move(found->challenges));
        return found != all.categories.end();
    };
    // Set before the lists go out, so that a subscriber who asks for the highest priority
    // challenge reads them instead of waiting for this very fetch.
    isLoaded_ = true;
    take(Category::Daily);
    areWeeklyChallengesEnabled_ = take(Category::Weekly);
    areAchievementsEnabled_ = take(Category::Achievements);
}

void ChallengesRepository::Take(Category category, List challenges)
{
    // Achievements are not bound to a period. An empty list must not reach BeginPeriod, which
    // reads its first challenge.
    if (category == Category::Achievements)
        std::for_each(challenges.begin(), challenges.end(), Clamp);
    else if (!challenges.empty())
        BeginPeriod(category, challenges);
    ListOf(category).OnNext(std::move(challenges));
}

/// In a new period the player has seen what he begins with.
void ChallengesRepository::BeginPeriod(Category category, const List& challenges)
{
    // Seen entries are kept by challenge id and found again by the category's name inside that id.
    const QString key = Base::EnumUtils::EnumToString(category);
    const auto isOfCategory = [&key](const auto& entry) { return entry.first.contains(key); };
    auto& data = store_->Data();
    auto expiries = data.ChallengesExpiresAt.Value();
    auto seen = data.ChallengesSeenProgresses.Value();
    const auto known = expiries.find(key);
    // The same end, with entries still present, means the same period, and what the player has
    // seen must not be reset.
    if (known != expiries.end() && known->second == challenges.front().expiresAt &&
        std::any_of(seen.begin(), seen.end(), isOfCategory))
        return;
    // Drops the last period's entries of this category only; those of the other one stay.
    std::erase_if(seen, isOfCategory);
    for (const Challenge& challenge : challenges)
        seen[challenge.id] = challenge.currentProgress;
    expiries[key] = challenges.front().expiresAt;
    // The maps above are copies, so the changes count only once they are written back.
    data.ChallengesSeenProgresses = seen;
    data.ChallengesExpiresAt = expiries;
}

Base::Observable<ChallengesRepository::List> ChallengesRepository::Read(Category category, bool force)
{
    if (!force)
        return ListOf(category);
    // The fetch starts for each subscription, not when Read is called. By then the repository may
    // be gone, which is why its life is checked first.
    return Base::Observable<List>([this, life = GetLife(), category](const auto& sink) {
        // Shared with FetchFor, which fills it once the fetch is done, so that disposing the outer
        // subscription reaches the inner one.
        const auto subscription = std::make_shared<Base::Disposable>();
        if (!life.expired())
            FetchFor(sink, category, subscription).Forget();
        return Base::Disposable([subscription] { subscription->Dispose(); });
    });
}

Base::Task<> ChallengesRepository::FetchFor(Base::Observable<List>::SinkPtr sink, Category category,
                                            std::shared_ptr<Base::Disposable> subscription)
{
    try {
        co_await GenerateChallenges();
        *subscription = ListOf(category).AsObservable().SubscribeTo(sink);
    } catch (const Base::Exception&) {
        // A failed fetch ends the forced observable with the error; the lists themselves are not
        // touched.
        sink->Error(std::current_exception());
    }
}

Base::Task<ChallengesRepository::List> ChallengesRepository::GetOthersAchievements(QString userId)
{
    const QString path = QStringLiteral("/challenges/find/%1?count=%2")
                             .arg(BestHttp::Escape(userId), QString::number(achievementsPerRequest));
    List achievements = co_await http_->Get<List>(path);
    std::for_each(achievements.begin(), achievements.end(), Clamp);
    co_return achievements;
}

Base::Task<std::optional<Challenge>> ChallengesRepository::GetHighestPriorityChallenge()
{
    if (!isLoaded_)
        co_await GenerateChallenges();
    // A copy, since the weekly challenges are appended to it. Daily ones stand first and win among
    // equals.
    List all = ListOf(Category::Daily).Value();
    const List& weekly = ListOf(Category::Weekly).Value();
    all.insert(all.end(), weekly.begin(), weekly.end());
    const auto isBegun = [](const Challenge& one) { return one.currentProgress >= 1 && !one.IsTaken(); };
    const auto isOpen = [](const Challenge& one) { return !one.IsTaken(); };
    // Claimable comes before begun, and begun before merely open. A weekly challenge with progress
    // 3 thus beats a daily one with progress 0, and nothing is returned when all are taken.
    auto best = std::find_if(all.begin(), all.end(), std::mem_fn(&Challenge::IsClaimable));
    if (best == all.end())
        best = std::find_if(all.begin(), all.end(), isBegun);
    if (best == all.end())
        best = std::find_if(all.begin(), all.end(), isOpen);
    if (best == all.end())
        co_return std::nullopt;
    co_return *best;
}

std::map<QString, qint64> ChallengesRepository::ChallengesExpiresAt() const
{
    return store_->Data().ChallengesExpiresAt.Value();
}

int ChallengesRepository::GetCurrentChallengeSeenProgress(const Challenge& challenge)
{
    auto seen = store_->Data().ChallengesSeenProgresses.Value();
    // Reading also marks as seen: with 3 stored and 5 reached, this call returns 3 and the next
    // one 5. An unknown id gives 0, because the map creates the entry.
    const int progress = std::exchange(seen[challenge.id], challenge.currentProgress);
    store_->Data().ChallengesSeenProgresses = seen;
    return progress;
}

// ---- staying current

bool ChallengesRepository::IsOutOfDate()
{
    // Before the first lists are there, only an earlier attempt makes them overdue, so the timer
    // never starts the very first fetch.
    if (!isLoaded_)
        return fetching_.has_value();
    const qint64 now = time_->GetServerTimeS();
    const auto hasEnded = [now](const List& list) {
        // A list that ends at 1000 is over from 1005 on; an empty one has no end and never counts
        // as over.
        const qint64 end = list.empty() ? 0 : list.front().expiresAt;
        return end > 0 && end + delayForNewRequestInSec <= now;
    };
    return hasEnded(ListOf(Category::Daily).Value()) || hasEnded(ListOf(Category::Weekly).Value());
}

Base::Task<> ChallengesRepository::Renew()
{
    // Tells lastWord_ of the change before the fetch is joined, since a request already under way
    // may have been answered from the older state.
    lastWord_.OnChange();
    // This call takes the place of the planned try.
    nextTry_.Dispose();
    bool isThere = false;
    try {
        co_await GenerateChallenges();
        isThere = true;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the challenges are not current yet: ") + error.Message());
    }
    // An answer that still shows an ended period is treated like a failure and tried again.
    if (isThere && !IsOutOfDate()) {
        pause_ = shortestPause;
    } else if (!nextTry_) {
        // Several calls may have waited for the same fetch. Only the first of them plans a try and
        // doubles the pause, which grows from 5 to 10, 20, 40, 80 and 160 seconds and then stays
        // at 300.
        nextTry_ = time_->GetClock()->After(pause_, [this] { Renew().Forget(); });
        pause_ = std::min(2 * pause_, longestPause);
    }
}

ChallengesRepository::List ChallengesRepository::Unclaimed(const std::function<bool(const Challenge&)>& isOver)
{
    List unclaimed;
    // Achievements are left out, as they do not end with a period.
    for (const Category category : {Category::Daily, Category::Weekly}) {
        for (const Challenge& challenge : ListOf(category).Value()) {
            if (challenge.IsClaimable() && isOver(challenge))
                unclaimed.push_back(challenge);
        }
    }
    return unclaimed;
}

Base::Task<> ChallengesRepository::ClaimWhatIsLeft(List left)
{
    for (Challenge& challenge : left) {
        // The first matching handler wins, so the general one has to stay last. A lost connection
        // stops the whole round, a domain error is final for its challenge, and with other errors
        // the challenge stays claimable for the next round.
        try {
            co_await ClaimChallenge(challenge.id, challenge.categoryId);
        } catch (const Base::ConnectionException&) {
            throw;
        } catch (const Domain::Core::Exceptions::DomainException& error) {
            Base::Log::Warning(QStringLiteral("a reward is lost: ") + error.Message());
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("a reward is not paid yet: ") + error.Message());
            continue;
        }
        // Reached after a payment and after a final refusal alike, so that Unclaimed does not
        // return the challenge again. The copy dates from before the claim, hence a fixed 1 and no
        // increment.
        challenge.takenRewards = 1;
        Replace(challenge);
    }
}

// ---- acting

Base::Task<> ChallengesRepository::ClaimChallenge(QString challengeId, Category categoryId)
{
    const auto running = claims_.find(challengeId);
    // A second call for the same id while the first still runs gets the same task, and the reward
    // is requested once.
    if (running != claims_.end() && !running->second.IsCompleted())
        return running->second;
    const Base::Task<> claim = Claim(challengeId, categoryId);
    claims_.insert_or_assign(challengeId, claim);
    return claim;
}

Base::Task<> ChallengesRepository::ClaimAchievement(QString challengeId)
{
    return ClaimChallenge(challengeId, Category::Achievements);
}

Base::Task<> ChallengesRepository::Claim(QString challengeId, Category categoryId)
{
    const BestHttp::BestHttpRepository::Fields form{
        {QStringLiteral("challengeId"), challengeId},
        {QStringLiteral("categoryId"), Base::EnumUtils::EnumToString(categoryId)}};
    // Whatever comes of it, the lists show how things stand.
    const Base::Finally end(*this, [this] { Renew().Forget(); });
    // If this throws, the count below is left alone and only the renewal follows.
    co_await http_->Post(QStringLiteral("/challenges/reward"), {}, form);
    // Read after the wait, as an event or a fetch may have replaced the list meanwhile.
    List challenges = ListOf(categoryId).Value();
    for (Challenge& challenge : challenges) {
        if (challenge.id == challengeId)
            ++challenge.takenRewards;
    }
    ListOf(categoryId).OnNext(challenges);
}

Base::Task<> ChallengesRepository::RerollChallenge(QString challengeId, Category categoryId, bool useSkippies)
{
    const RerollChallengeRequest request{challengeId, categoryId, useSkippies};
    // The lists are not changed here; the new challenge arrives with this renewal, which also runs
    // when the request fails.
    const Base::Finally end(*this, [this] { Renew().Forget(); });
    co_await http_->PostRawData(QStringLiteral("/challenges/rerollChallenge"), {}, request);
}

// ---- the server's events

Base::Task<> ChallengesRepository::SubscribeForChallenges()
{
    const auto root = sockets_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    // The listener is attached once the namespace is initialized, and lives as long as this member
    // holds it.
    progressListener_ = Domain::SocketService::On<UpdatedChallenges>(
        *root, QStringLiteral("challengeProgressUpdatedEvent"),
        [this](const UpdatedChallenges& update) { OnChallengeProgressUpdated(update); });
}

void ChallengesRepository::OnChallengeProgressUpdated(const UpdatedChallenges& update)
{
    lastWord_.OnChange();
    bool isComplete = true;
    // A copy, because Announce clamps the achievement in place.
    for (UpdatedChallenge entry : update.challenges) {
        Challenge& updated = entry.challengeViewModel;
        if (updated.categoryId == Category::Achievements && !areAchievementsEnabled_)
            continue;
        // Has to precede Replace, so that the list receives the clamped counts.
        Announce(updated);
        // Replace stands on the left of the && on purpose: after one unknown challenge the others
        // must still be updated.
        isComplete = Replace(updated) && isComplete;
    }
    // An id that no list knows means that the lists differ from the server's, and only a fetch can
    // mend that.
    if (!isComplete)
        Renew().Forget();
}

void ChallengesRepository::Announce(Challenge& updated)
{
    if (updated.categoryId != Category::Achievements) {
        // Daily and weekly challenges are announced whenever the event shows a completed level.
        if (updated.levelsCompleted != 0)
            notifications_->ShowToast(ToastType::ChallengeCompleted, ToastClass::Info);
        return;
    }
    Clamp(updated);
    // Only the event that lands exactly on a milestone is announced. With breakpoints 10, 50 and
    // 100 and two levels completed, progress 50 gives a toast and 51 does not. The check for at
    // least one level keeps the index from falling below 0.
    if (updated.levelsCompleted > 0 &&
        updated.currentProgress == updated.breakpoints[static_cast<std::size_t>(updated.levelsCompleted) - 1]) {
        // Stored before the toast, so that whoever reacts to it can already read the achievement.
        latestMilestone_ = updated;
        notifications_->ShowToast(ToastType::AchievementMilestone, ToastClass::Info);
    }
}

bool ChallengesRepository::Replace(const Challenge& challenge)
{
    List challenges = ListOf(challenge.categoryId).Value();
    const auto old = std::find_if(challenges.begin(), challenges.end(),
                                  [&challenge](const Challenge& one) { return one.id == challenge.id; });
    // On a miss nothing is published and the caller decides: the event handler renews,
    // ClaimWhatIsLeft goes on.
    if (old == challenges.end())
        return false;
    *old = challenge;
    ListOf(challenge.categoryId).OnNext(std::move(challenges));
    return true;
}

}  // namespace Norvane::Application::Challenges
