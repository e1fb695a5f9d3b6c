#include "application/users/CurrentUserDataRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/membership/MembershipRepository.h"
#include "application/tutorials/TutorialRepository.h"
#include "base/log/Log.h"
#include "domain/socketservice/ServerEvents.h"
#include "domain/socketservice/SocketRecords.h"
#include "domain/utils/TimeService.h"

#include <algorithm>

namespace Norvane::Application::Users {

using namespace Domain::Profile;
using Domain::Generic::Reward::RewardItem;
using Domain::SocketService::ServerEvents;

namespace {

struct CurrentUserData {
    Domain::Bonuses::BonusDto bonuses;
    ProfileModel profile;
    Wallet wallet;
    XP xp;
    Settings settings;
    Stats stats;
    Permissions permissions;
    Domain::Analytics::AnalyticsModel analytics;
    std::vector<QString> completedTutorials;
    std::vector<QString> authentications;
    NORVANE_RECORD(CurrentUserData, bonuses, profile, wallet, xp, settings, stats, permissions, analytics,
                   completedTutorials, authentications)
};

struct SettingsChange {
    Settings data;
    NORVANE_RECORD(SettingsChange, data)
};

struct BalanceChange {
    int amount = 0;
    NORVANE_RECORD(BalanceChange, amount)
};

struct XpStatsUpdateData {
    int level = 0;
    int xp = 0;
    int nextLevelAt = 0;
    int previousLevelAt = 0;
    NORVANE_RECORD(XpStatsUpdateData, level, xp, nextLevelAt, previousLevelAt)
};

/// How far an end that has come is moved into the past, so that everybody who compares sees it.
constexpr qint64 expired = 10;

constexpr Base::Milliseconds untilNextRestoring{5000};

}  // namespace

CurrentUserDataRepository::CurrentUserDataRepository(
    std::shared_ptr<BestHttp::BestHttpRepository> repository,
    std::shared_ptr<Domain::SocketService::ISocketService> socketService,
    std::shared_ptr<Membership::MembershipRepository> membershipRepository,
    std::shared_ptr<Tutorials::TutorialRepository> tutorialRepository,
    std::shared_ptr<Domain::Utils::TimeService> timeService)
    : repository_(std::move(repository)),
      socketService_(std::move(socketService)),
      membershipRepository_(std::move(membershipRepository)),
      tutorialRepository_(std::move(tutorialRepository)),
      timeService_(std::move(timeService))
{
}

bool CurrentUserDataRepository::SkippiesEnabled() const
{
    return permissions_.Value() && permissions_.Value()->skippies.enabled;
}

bool CurrentUserDataRepository::XpBoosterActive() const
{
    return xp_.Value() && xp_.Value()->xpBooster.expiresAt > timeService_->GetServerTimeS();
}

Base::Task<> CurrentUserDataRepository::FetchAllUserData()
{
    Base::Log::Info(QStringLiteral("Trying to get currentUser data."));
    BestHttp::BestHttpRepository::Fields headers{{QStringLiteral("user-platform"), QStringLiteral("ANDROID_MOBILE")}};
    const auto data = co_await repository_->Get<CurrentUserData>(QStringLiteral("/users/me"), headers);
    tutorialRepository_->Seed(data.completedTutorials);
    SetProfile(data.profile);
    ArmVipExpiry();
    analytics_.SetValueAndForceNotify(data.analytics);
    wallet_.SetValueAndForceNotify(data.wallet);
    xp_.SetValueAndForceNotify(data.xp);
    settings_.SetValueAndForceNotify(data.settings);
    stats_.SetValueAndForceNotify(data.stats);
    authentications_.SetValueAndForceNotify(data.authentications);
    completedTutorials_.SetValueAndForceNotify(data.completedTutorials);
    bonuses_.SetValueAndForceNotify(data.bonuses);
    permissions_.SetValueAndForceNotify(data.permissions);
    ArmBoosterExpiry();
}

void CurrentUserDataRepository::AddMergedAccountProvider(const QString& provider)
{
    auto all = authentications_.Value().value_or(std::vector<QString>());
    if (std::find(all.begin(), all.end(), provider) != all.end())
        return;
    all.push_back(provider);
    authentications_.SetValueAndForceNotify(all);
}

Base::Task<> CurrentUserDataRepository::UpdateSettings(Domain::Profile::Settings settings)
{
    const SettingsChange change{settings};
    co_await repository_->PostRawData(QStringLiteral("/users/profile/update/settings"), {}, change);
    Domain::Profile::Settings current = settings_.Value().value_or(Domain::Profile::Settings());
    if (!settings.lang.isNull())
        current.lang = settings.lang;
    if (settings.privacy) {
        PrivacySettings privacy = current.privacy.value_or(PrivacySettings());
        for (auto flag : {&PrivacySettings::marketing, &PrivacySettings::profiling, &PrivacySettings::targeting,
                          &PrivacySettings::termsPrivacy}) {
            if ((*settings.privacy).*flag)
                privacy.*flag = (*settings.privacy).*flag;
        }
        current.privacy = privacy;
    }
    if (settings.pushNotificationsSettings)
        current.pushNotificationsSettings = settings.pushNotificationsSettings;
    settings_.SetValueAndForceNotify(current);
}

Base::Task<> CurrentUserDataRepository::Restore()
{
    if (std::exchange(isRestoring_, true))
        co_return;
    const Base::Finally end(*this, [this] { isRestoring_ = false; });
    for (bool isWhole = false; !isWhole;) {
        try {
            co_await FetchAllUserData();
            isWhole = true;
        } catch (const Base::ApplicationException& error) {
            Base::Log::Warning(QStringLiteral("the player's data are not whole yet: ") + error.Message());
        }
        if (!isWhole)
            co_await timeService_->GetClock()->Delay(untilNextRestoring);
    }
    restored_.OnNext();
}

void CurrentUserDataRepository::SetProfile(const ProfileModel& profile)
{
    profile_.SetValueAndForceNotify(profile);
    membershipRepository_->SetMembership(profile.vip);
}

void CurrentUserDataRepository::ChangeWallet(int chips, int skippies)
{
    const auto current = wallet_.Value().value_or(Domain::Profile::Wallet());
    wallet_ = Domain::Profile::Wallet{current.chips + chips, current.skippies + skippies};
}

Base::Disposable CurrentUserDataRepository::At(qint64 unixSeconds, std::function<void()> callback) const
{
    const auto& clock = timeService_->GetClock();
    const Base::Milliseconds left(unixSeconds * 1000 - clock->DeviceTimeMs());
    return clock->After(std::max(left, Base::Milliseconds(0)), std::move(callback));
}

void CurrentUserDataRepository::ArmVipExpiry()
{
    vipExpiry_ = At(profile_.Value()->vip.GetExpireAt(), [this] {
        ProfileModel profile = *profile_.Value();
        if (auto* full = profile.vip.tiers.Find(Domain::Membership::MembershipTierId::FULL))
            full->expiresAt -= expired;
        profile_.SetValueAndForceNotify(profile);
    });
}

void CurrentUserDataRepository::ArmBoosterExpiry()
{
    boosterExpiry_ = At(xp_.Value()->xpBooster.expiresAt, [this] {
        XP xp = *xp_.Value();
        xp.xpBooster.expiresAt -= expired;
        xp_.SetValueAndForceNotify(xp);
    });
}

Base::Task<> CurrentUserDataRepository::SubscribeForSocketEvents()
{
    const auto root = socketService_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    socketEvents_.Clear();
    socketEvents_.Add(root->OnReconnect().SafeSubscribe([this] { Restore().Forget(); }));
    const auto on = [this, &root]<class T>(ServerEvents event, std::type_identity<T>, auto handler) {
        socketEvents_.Add(
            Domain::SocketService::On<T>(*root, Base::EnumUtils::EnumToString(event), std::move(handler)));
    };
    on(ServerEvents::WalletChipsUpdate, std::type_identity<BalanceChange>(),
       [this](const BalanceChange& change) { ChangeWallet(change.amount, 0); });
    on(ServerEvents::WalletSkippiesUpdate, std::type_identity<BalanceChange>(),
       [this](const BalanceChange& change) { ChangeWallet(0, change.amount); });
    on(ServerEvents::XpUpdated, std::type_identity<XpStatsUpdateData>(), [this](const XpStatsUpdateData& update) {
        XP xp = xp_.Value().value_or(XP());
        xp.currentXp = update.xp;
        xp.previousLevelAt = update.previousLevelAt;
        xp.nextLevelAt = update.nextLevelAt;
        xp.level = update.level;
        xp_.SetValueAndForceNotify(xp);
        ProfileModel profile = profile_.Value().value_or(ProfileModel());
        profile.level = update.level;
        profile_.SetValueAndForceNotify(profile);
    });
    on(ServerEvents::LevelUpReward, std::type_identity<Domain::Generic::Reward::CollectResult>(),
       [this](const Domain::Generic::Reward::CollectResult& result) {
           if (!result.reward.current.items.empty())
               levelUpRewards_.SetValueAndForceNotify(result.reward.current.items);
       });
    on(ServerEvents::UpdateState, std::type_identity<CurrentUserData>(),
       [this](const CurrentUserData& data) { SetProfile(data.profile); });
    on(ServerEvents::XpBoosterUpdated, std::type_identity<XpBooster>(), [this](const XpBooster& booster) {
        XP xp = xp_.Value().value_or(XP());
        xp.xpBooster = booster;
        xp_.SetValueAndForceNotify(xp);
        ArmBoosterExpiry();
    });
}

}  // namespace Norvane::Application::Users
