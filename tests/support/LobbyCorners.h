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
#include "domain/chat/IGlobalChatService.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/tournaments/ITournamentsRepository.h"

namespace Norvane::UI::Lobby {

/// All that the lobby hears of the rest of the game. What it points to is noted, "+" for news and "-" for no longer so.
struct LobbyCorners : Domain::Ads::IAdsService,
                      Domain::Bonuses::IAdminBonusRepository,
                      Domain::Bonuses::IBonusesRepository,
                      Domain::Bonuses::ICashbackRepository,
                      Domain::Bonuses::IRegAdventBonusRepository,
                      Domain::Bonuses::IStampCardRepository,
                      Domain::Challenges::IChallengesRepository,
                      Domain::Chat::IGlobalChatService,
                      Domain::Chat::IPrivateChatService,
                      Domain::Notifications::INotificationsRepository,
                      Domain::Notifications::ITooltipNotificationService,
                      Domain::Tournaments::ITournamentsRepository {
    using Tooltip = Domain::Notifications::TooltipNotificationType;
    using Rewards = std::vector<Domain::Tournaments::PromoTournamentReward>;
    using Tournaments = std::vector<Domain::Tournaments::TournamentResponse>;

    double GetBannerHeight() const override { return 0; }
    void ShowBanner() override {}
    void DestroyBanner() override { ++bannersDestroyed; }
    Base::Task<> ShowInterstitial(QString) override { return Base::CompletedTask(); }
    Base::Observable<bool> GetRewardedVideoReadyObservable() const override { return video; }
    void Clear() override {}
    Base::Observable<Domain::Bonuses::AdminBonus> GetAdminBonus() override { return adminBonus; }
    Base::Observable<Domain::Bonuses::BonusDto> Bonuses() const override { return bonuses; }
    Base::Observable<Domain::Bonuses::Cashback> GetCashback() override { return cashback; }
    Base::Task<> RequestCashback() override { return Base::CompletedTask(); }
    Base::Observable<Domain::Bonuses::RegAdventBonus> GetRegAdventBonus(bool) override { return calendar; }
    bool IsBonusClaimable() const override { return false; }
    Base::Observable<Domain::Bonuses::StampCard> GetStampCard() const override { return {}; }
    Base::Observable<Base::Unit> OnStampCardUpdated() const override { return {}; }
    Base::Task<> SubscribeForChallenges() override { return Base::CompletedTask(); }
    Base::Task<> GenerateChallenges() override { return Base::CompletedTask(); }
    Base::Observable<List> GetDailyChallenges(bool) override { return daily; }
    Base::Observable<List> GetWeeklyChallenges(bool) override { return weekly; }
    Base::Observable<List> GetMyAchievements(bool) override { return achievements; }
    bool AreAchievementsEnabled() const override { return true; }
    std::map<QString, qint64> ChallengesExpiresAt() const override { return {}; }
    std::optional<Domain::Challenges::Challenge> GetLatestMilestoneReachedAchievement() const override { return {}; }
    Base::Task<> GetConversations() override { return Base::CompletedTask(); }
    Base::Observable<int> UnreadGlobalConversationsAmount() const override { return globalChats; }
    Base::Observable<int> UnreadPrivateConversationsAmount() const override { return privateChats; }
    Base::Observable<int> UnreadNotificationsCount() override { return letters; }
    void AddNotification(const Tooltip& type) override { news << QLatin1Char('+') + type.id; }
    void ConsumeNotification(const Tooltip& type, bool) override { news << QLatin1Char('-') + type.id; }
    void ClearNotifications() override {}
    Base::Task<Tournaments> GetAllTournaments() override { return Base::CompletedTask(tournaments); }
    Base::Task<> FetchTournamentsRewards() override { return Base::CompletedTask(); }
    Base::Observable<Rewards> TournamentsRewards() const override { return tournamentRewards; }
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }

    Base::BehaviorSubject<List> daily, weekly, achievements;
    Base::BehaviorSubject<int> globalChats{0}, privateChats{0}, letters{0};
    Base::BehaviorSubject<Domain::Bonuses::AdminBonus> adminBonus;
    Base::BehaviorSubject<Domain::Bonuses::BonusDto> bonuses;
    Base::BehaviorSubject<Domain::Bonuses::Cashback> cashback;
    Base::BehaviorSubject<Domain::Bonuses::RegAdventBonus> calendar;
    Base::BehaviorSubject<Rewards> tournamentRewards;
    Base::BehaviorSubject<bool> video{false};
    Tournaments tournaments;
    QStringList news;
    int bannersDestroyed = 0;
};

inline std::shared_ptr<LobbyCorners> BindLobbyCorners(Base::Scope& scope)
{
    const auto corners = std::make_shared<LobbyCorners>();
    scope.BindInstance(corners)
        .As<Domain::Ads::IAdsService, Domain::Bonuses::IAdminBonusRepository, Domain::Bonuses::IBonusesRepository,
            Domain::Bonuses::ICashbackRepository, Domain::Bonuses::IRegAdventBonusRepository,
            Domain::Bonuses::IStampCardRepository, Domain::Challenges::IChallengesRepository,
            Domain::Chat::IGlobalChatService, Domain::Chat::IPrivateChatService,
            Domain::Notifications::INotificationsRepository, Domain::Notifications::ITooltipNotificationService,
            Domain::Tournaments::ITournamentsRepository>();
    return corners;
}

}  // namespace Norvane::UI::Lobby
