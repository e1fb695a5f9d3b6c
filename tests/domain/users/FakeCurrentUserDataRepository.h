/*
 * Holds the data of a signed-in player in memory for tests of code that depends on the current
 * user. A test pushes values through the public subjects, while the profile changes through SignIn
 * and SignOut. The getters return those subjects, so subscribers follow each push. Account calls
 * complete at once, and of these the settings update also publishes what it was given.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Users {

/// A signed-in player whom a test changes at will.
class FakeCurrentUserDataRepository : public ICurrentUserDataRepository {
public:
    explicit FakeCurrentUserDataRepository(const QString& id = QStringLiteral("player"), int level = 1)
    {
        // Signs in during construction, so UserId already gives an id before the test has done
        // anything.
        SignIn(id, level);
    }

    void SignIn(const QString& id, int level = 1)
    {
        // Built afresh on each sign-in, so nothing of the former profile remains. Wallet, settings
        // and the other subjects are untouched: a test that changes players has to reset them
        // itself.
        Domain::Profile::ProfileModel next;
        next.id = id;
        next.level = level;
        profile_.OnNext(next);
    }
    // Publishes a default profile instead of ending the stream, so subscribers stay attached and
    // see a later SignIn.
    void SignOut() { profile_.OnNext({}); }

    Base::Observable<Domain::Profile::ProfileModel> Profile() const override { return profile_; }
    Base::Observable<Domain::Analytics::AnalyticsModel> Analytics() const override { return analytics; }
    Base::Observable<Domain::Profile::Wallet> Wallet() const override { return wallet; }
    Base::Observable<Domain::Profile::XP> Xp() const override { return xp; }
    Base::Observable<Domain::Profile::Settings> Settings() const override { return settings; }
    // This getter and the others that return an empty observable have no subject behind them, so a
    // test cannot push values through them.
    Base::Observable<Domain::Profile::Stats> Stats() const override { return {}; }
    Base::Observable<Domain::Profile::Permissions> Permissions() const override { return {}; }
    Base::Observable<Domain::Bonuses::BonusDto> Bonuses() const override { return {}; }
    Base::Observable<std::vector<Generic::Reward::RewardItem>> LevelUpRewards() const override { return {}; }
    Base::Observable<std::vector<QString>> Authentications() const override { return authentications; }
    Base::Observable<std::vector<QString>> CompletedTutorials() const override { return completedTutorials; }
    void AddMergedAccountProvider(const QString& provider) override
    {
        // Works on a copy and publishes the whole list again, since changing a list in place would
        // tell no subscriber. A provider added twice is listed twice.
        auto all = authentications.Value();
        all.push_back(provider);
        authentications.OnNext(all);
    }
    void ForgetLevelUpRewards() override {}
    void AddUsernameChange(const QString&) override {}
    Base::Observable<Domain::Profile::GlobalFeedMuted> IsGlobalFeedMuted() const override { return {}; }
    Base::Observable<Domain::Profile::ProfileChat> Chat() const override { return {}; }
    Base::Observable<int> RemainingUsernameChanges() const override { return {}; }
    Base::Task<> UpdateUsername(QString) override { return Base::CompletedTask(); }
    Base::Task<> UpdateAvatar(QString) override { return Base::CompletedTask(); }
    Base::Task<> ChangePassword(QString, QString, QString) override { return Base::CompletedTask(); }
    Base::Task<> DeleteAccount() override { return Base::CompletedTask(); }
    Base::Task<> ReportAccount(ReportRequest) override { return Base::CompletedTask(); }
    Base::Task<> UpdateSettings(Domain::Profile::Settings changed) override
    {
        // Published before the task is returned, so a caller that waits for the task already finds
        // the new settings in the stream.
        settings.OnNext(changed);
        return Base::CompletedTask();
    }
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Task<> FetchAllUserData() override
    {
        // Counts the request and publishes nothing; a test that expects fresh data after a fetch
        // has to push it itself.
        ++fetches;
        return Base::CompletedTask();
    }
    Base::Observable<Base::Unit> OnRestored() const override { return restored; }
    // Read from the profile on each call, so it follows SignIn and SignOut at once and cannot
    // differ from what Profile publishes.
    QString UserId() const override { return profile_.Value().id; }
    Core::UserId CurrentUserId() const override { return Core::UserId(UserId()); }
    bool SkippiesEnabled() const override { return skippiesEnabled; }
    bool XpBoosterActive() const override { return false; }

    // A plain Subject, unlike the wallet: in the usual reactive sense it keeps no last value, so a
    // test should push XP after the code under test has subscribed.
    Base::Subject<Domain::Profile::XP> xp;
    Base::BehaviorSubject<Domain::Profile::Wallet> wallet;
    Base::BehaviorSubject<Domain::Analytics::AnalyticsModel> analytics;
    Base::BehaviorSubject<Domain::Profile::Settings> settings;
    Base::BehaviorSubject<std::vector<QString>> authentications;
    Base::BehaviorSubject<std::vector<QString>> completedTutorials;
    // Off at first, so a test about paying with skippies has to switch it on as well as fill the
    // wallet.
    bool skippiesEnabled = false;
    int fetches = 0;
    Base::Subject<> restored;

private:
    Base::BehaviorSubject<Domain::Profile::ProfileModel> profile_;
};

}  // namespace Norvane::Domain::Users
