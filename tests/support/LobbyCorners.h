/*
 * Feeds the lobby's code with news that a test chooses, through one object that implements eleven
 * service interfaces. A test pushes values into the public subjects, which the matching getters
 * hand out as observables, and reads back what was done from the tooltip notes and the banner
 * count. Other calls do nothing, give a fixed value, or return a task that is either completed
 * already or never completes. BindLobbyCorners has to run before the code under test resolves
 * these interfaces, and the pointer it returns is the test's handle on the object.
 */
#pragma once

#include "base/injection/Scope.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/ads/IAdsService.h"
#include "domain/bonuses/IAdminBonusRepository.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/bonuses/ICashbackRepository.h"
#include "domain/bonuses/IRegAdventBonusRepository.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/support/HelpshiftService.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "infrastructure/support/NoSupportDesk.h"
#include "support/QuietGlobalChat.h"
#include "support/QuietPrivateChat.h"

namespace Norvane::UI::Lobby {

/// All that the lobby hears of the rest of the game. What it points to is noted, "+" for news and "-" for no longer so.
struct LobbyCorners : Domain::Ads::IAdsService,
                      Domain::Bonuses::IAdminBonusRepository,
                      Domain::Bonuses::IBonusesRepository,
                      Domain::Bonuses::ICashbackRepository,
                      Domain::Bonuses::IRegAdventBonusRepository,
                      Domain::Bonuses::IStampCardRepository,
                      Domain::Challenges::IChallengesRepository,
                      Domain::Chat::QuietGlobalChat,
                      Domain::Notifications::INotificationsRepository,
                      Domain::Notifications::ITooltipNotificationService,
                      Domain::Tournaments::ITournamentsRepository {
    using Tooltip = Domain::Notifications::TooltipNotificationType;
    using Rewards = std::vector<Domain::Tournaments::PromoTournamentReward>;
    using Tournament = Domain::Tournaments::TournamentResponse;
    using Tournaments = std::vector<Tournament>;
    using Challenge = Domain::Challenges::Challenge;

    /// The answer to what the lobby does not ask.
    template <class T>
    static Base::Task<T> Never()
    {
        // The completion source is a temporary that nobody keeps, so no code can set a result
        // later. Whoever awaits the task stays at that point, which lets a test look at the
        // waiting state.
        return Base::TaskCompletionSource<T>().GetTask();
    }

    Base::Task<bool> OnInitialized() const override { return Base::CompletedTask(true); }
    Base::Observable<bool> IsBannerAvailable() const override { return {}; }
    double GetBannerHeight() const override { return 0; }
    void ShowBanner() override {}
    // Counted, not flagged, so a test can tell one removal from two. ShowBanner leaves no trace,
    // so the count can rise without a banner having been shown.
    void DestroyBanner() override { ++bannersDestroyed; }
    Base::Task<> ShowInterstitial(QString) override { return Base::CompletedTask(); }
    // Follows video, which starts at false: no rewarded video is ready until a test pushes true.
    // LoadRewardedVideo does not change that.
    Base::Observable<bool> GetRewardedVideoReadyObservable() const override { return video; }
    void LoadRewardedVideo() override {}
    Base::Task<bool> ShowRewardedVideo(QString) override { return Never<bool>(); }
    void Clear() override {}
    Base::Observable<Domain::Bonuses::AdminBonus> GetAdminBonus() override { return adminBonus; }
    Base::Task<Domain::Bonuses::AdminBonus> ClaimAdminBonus() override { return Never<Domain::Bonuses::AdminBonus>(); }
    Base::Observable<Domain::Bonuses::BonusDto> Bonuses() const override { return bonuses; }
    Base::Observable<Domain::Bonuses::VideoShopChips> ShopChips() const override { return shopChips; }
    Base::Task<ClaimAdResponse> ClaimRewardedVideo(Domain::Bonuses::RewardedBonusType, bool) override
    {
        return Never<ClaimAdResponse>();
    }
    Base::Task<Domain::Bonuses::BonusDto> GetBonuses() override { return Never<Domain::Bonuses::BonusDto>(); }
    Base::Observable<Domain::Bonuses::Cashback> GetCashback() override { return cashback; }
    Base::Observable<bool> GetDesync() override { return {}; }
    // Finishes without pushing anything into cashback; a new amount has to come from the test.
    Base::Task<> RequestCashback() override { return Base::CompletedTask(); }
    Base::Task<Domain::Bonuses::Cashback> ClaimCashback() override { return Never<Domain::Bonuses::Cashback>(); }
    Base::Observable<Domain::Bonuses::RegAdventBonus> GetRegAdventBonus(bool) override { return calendar; }
    // Stays false whatever the test puts into calendar, so the two can disagree.
    bool IsBonusClaimable() const override { return false; }
    Base::Task<Domain::Bonuses::RegAdventBonusReward> ClaimRegAdventBonus() override
    {
        return Never<Domain::Bonuses::RegAdventBonusReward>();
    }
    Base::Observable<Domain::Bonuses::StampCard> GetStampCard() override { return {}; }
    Base::Observable<Base::Unit> OnStampCardUpdated() const override { return {}; }
    // Unlike the other claims here, this one finishes at once, so the code after it does run.
    Base::Task<> ClaimStampCard() override { return Base::CompletedTask(); }
    Base::Task<> SubscribeForChallenges() override { return Base::CompletedTask(); }
    Base::Task<> GenerateChallenges() override { return Base::CompletedTask(); }
    // The flag is ignored by this list and the two after it: true and false give the same subject,
    // and no fetch is started.
    Base::Observable<List> GetDailyChallenges(bool) override { return daily; }
    Base::Observable<List> GetWeeklyChallenges(bool) override { return weekly; }
    Base::Observable<List> GetMyAchievements(bool) override { return achievements; }
    Base::Task<List> GetOthersAchievements(QString) override { return Never<List>(); }
    bool AreAchievementsEnabled() const override { return true; }
    bool AreWeeklyChallengesEnabled() const override { return true; }
    Base::Task<std::optional<Challenge>> GetHighestPriorityChallenge() override
    {
        return Never<std::optional<Challenge>>();
    }
    Base::Task<> ClaimChallenge(QString, Domain::Challenges::ChallengesCategoryIds) override { return Never<void>(); }
    Base::Task<> ClaimAchievement(QString) override { return Never<void>(); }
    Base::Task<> RerollChallenge(QString, Domain::Challenges::ChallengesCategoryIds, bool) override
    {
        return Never<void>();
    }
    int GetCurrentChallengeSeenProgress(const Challenge&) override { return 0; }
    std::map<QString, qint64> ChallengesExpiresAt() const override { return {}; }
    std::optional<Challenge> GetLatestMilestoneReachedAchievement() const override { return {}; }
    Base::Observable<std::vector<Domain::Notifications::Notification>> NotificationsList() const override { return {}; }
    // The count is the test's own: ReadAll and DeleteNotification finish without lowering it.
    Base::Observable<int> UnreadNotificationsCount() override { return letters; }
    Base::Task<> GetNotifications() override { return Base::CompletedTask(); }
    Base::Task<> DeleteNotification(QString) override { return Base::CompletedTask(); }
    Base::Task<> ReadAll(int) override { return Base::CompletedTask(); }
    Base::Observable<Domain::Notifications::Notification> Received() const override { return {}; }
    Base::Observable<Domain::Matchmaking::InviteReceivedArgs> DuelInvitations() const override { return {}; }
    Base::Observable<Domain::GameSetup::Player::SimpleProfile> FriendRequestAccepted() const override { return {}; }
    Base::Observable<std::optional<Tooltip>> GetNotificationObservable() const override { return {}; }
    // Adding a type with id X and then consuming it leaves +X, -X in news. Repeats are kept and
    // the order is that of the calls, so a test can compare the whole list.
    void AddNotification(const Tooltip& type) override { news << QLatin1Char('+') + type.id; }
    // Noted even if no matching "+" came before, and the flag is not recorded.
    void ConsumeNotification(const Tooltip& type, bool) override { news << QLatin1Char('-') + type.id; }
    void ClearNotifications() override {}
    // Completes at once with the tournaments field, so fill the field before the code under test
    // asks. FindTournament and TournamentsData do not look at it.
    Base::Task<Tournaments> GetAllTournaments() override { return Base::CompletedTask(tournaments); }
    Base::Task<> FetchTournamentsRewards() override { return Base::CompletedTask(); }
    // FetchTournamentsRewards pushes nothing, so the rewards have to come from the test through
    // this subject.
    Base::Observable<Rewards> TournamentsRewards() const override { return tournamentRewards; }
    Base::Observable<Tournaments> TournamentsData() const override { return {}; }
    Base::Task<Tournament> GetTournament(QString) override { return Never<Tournament>(); }
    std::optional<Tournament> FindTournament(const QString&) const override { return {}; }
    Base::Task<Domain::Leaderboards::LeaderboardResponse> GetTournamentLeaderboard(QString) override
    {
        return Never<Domain::Leaderboards::LeaderboardResponse>();
    }
    Base::Task<Domain::Leaderboards::LimitedLeaderboardResponse> GetTournamentSummaryLeaderboard(QString, int) override
    {
        return Never<Domain::Leaderboards::LimitedLeaderboardResponse>();
    }
    std::optional<Domain::Leaderboards::RankModel> MyRankModel(const QString&) const override { return {}; }
    void AddPlayedTournament(const QString&) override {}
    bool HasPlayedInTournament(const QString&) const override { return false; }
    Base::Task<Domain::Tournaments::PromoTournamentRewardCollected> ClaimTournamentReward(QString) override
    {
        return Never<Domain::Tournaments::PromoTournamentRewardCollected>();
    }
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }

    Base::BehaviorSubject<List> daily, weekly, achievements;
    Base::BehaviorSubject<int> letters{0};
    // Must stay above privateChats, which refers to a member of this object: members are
    // initialised in the order of declaration, so swapping the two would read a pointer that is
    // not yet set. Being const, it cannot be pointed at another chat, which keeps the reference
    // valid.
    const std::shared_ptr<Domain::Chat::QuietPrivateChat> privateChat =
        std::make_shared<Domain::Chat::QuietPrivateChat>();
    // An alias, not a second counter: pushing 3 here is pushing 3 into the private chat's unread,
    // and listeners hear it through UnreadPrivateConversationsAmount.
    const Base::BehaviorSubject<int>& privateChats = privateChat->unread;
    Base::BehaviorSubject<Domain::Bonuses::AdminBonus> adminBonus;
    Base::BehaviorSubject<Domain::Bonuses::BonusDto> bonuses;
    Base::BehaviorSubject<Domain::Bonuses::VideoShopChips> shopChips;
    Base::BehaviorSubject<Domain::Bonuses::Cashback> cashback;
    Base::BehaviorSubject<Domain::Bonuses::RegAdventBonus> calendar;
    Base::BehaviorSubject<Rewards> tournamentRewards;
    Base::BehaviorSubject<bool> video{false};
    Tournaments tournaments;
    QStringList news;
    int bannersDestroyed = 0;
};

// Returns the same object that it binds, so a push into it reaches code that got it from the scope
// under another interface.
inline std::shared_ptr<LobbyCorners> BindLobbyCorners(Base::Scope& scope)
{
    const auto corners = std::make_shared<LobbyCorners>();
    // Only the SDK is replaced by a NoSupportDesk; the service bound after it is the domain's own
    // class.
    scope.BindTo<Domain::Support::IHelpshiftSdk, Infrastructure::Support::NoSupportDesk>();
    scope.BindTo<Domain::Support::IHelpshiftService, Domain::Support::HelpshiftService>();
    // A new base of LobbyCorners has to be added to this list too, or it is not bound under that
    // interface. The global chat is listed by its interface, not by the class QuietGlobalChat.
    scope.BindInstance(corners)
        .As<Domain::Ads::IAdsService, Domain::Bonuses::IAdminBonusRepository, Domain::Bonuses::IBonusesRepository,
            Domain::Bonuses::ICashbackRepository, Domain::Bonuses::IRegAdventBonusRepository,
            Domain::Bonuses::IStampCardRepository, Domain::Challenges::IChallengesRepository,
            Domain::Chat::IGlobalChatService, Domain::Notifications::INotificationsRepository,
            Domain::Notifications::ITooltipNotificationService, Domain::Tournaments::ITournamentsRepository>();
    // The private chat is an object of its own beside corners, so it needs its own binding. It
    // must be this instance and not a fresh one, or pushes through privateChats would reach
    // nobody.
    scope.BindInstance(corners->privateChat).As<Domain::Chat::IPrivateChatService>();
    return corners;
}

}  // namespace Norvane::UI::Lobby
