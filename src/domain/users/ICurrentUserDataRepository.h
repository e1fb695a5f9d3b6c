#pragma once

#include "base/reactive/Observable.h"
#include "domain/analytics/AnalyticsModel.h"
#include "domain/bonuses/BonusDto.h"
#include "domain/core/Id.h"
#include "domain/generic/reward/Reward.h"
#include "domain/profile/Permissions.h"
#include "domain/profile/ProfileChat.h"
#include "domain/profile/ProfileModel.h"
#include "domain/profile/Settings.h"
#include "domain/profile/Stats.h"
#include "domain/profile/Wallet.h"
#include "domain/profile/XP.h"

namespace Norvane::Domain::Users {

/// Tells the server of a player who does wrong.
struct ReportRequest {
    QString targetUserId;
    QString reason;
    QString objectId;  ///< what it is about: the player himself, or one of his pictures
    NORVANE_RECORD(ReportRequest, targetUserId, reason, objectId)
};

/// The signed-in player's data as every screen sees it, kept current by the server's events. A new subscriber of a
/// stream gets the current record as soon as there is one, then every new one.
class ICurrentUserDataRepository {
public:
    virtual ~ICurrentUserDataRepository() = default;

    virtual Base::Observable<Domain::Profile::ProfileModel> Profile() const = 0;
    virtual Base::Observable<Domain::Analytics::AnalyticsModel> Analytics() const = 0;
    virtual Base::Observable<Domain::Profile::Wallet> Wallet() const = 0;
    virtual Base::Observable<Domain::Profile::XP> Xp() const = 0;
    virtual Base::Observable<Domain::Profile::Settings> Settings() const = 0;
    virtual Base::Observable<Domain::Profile::Stats> Stats() const = 0;
    virtual Base::Observable<Domain::Profile::GlobalFeedMuted> IsGlobalFeedMuted() const = 0;
    virtual Base::Observable<Domain::Profile::ProfileChat> Chat() const = 0;
    virtual Base::Observable<Domain::Profile::Permissions> Permissions() const = 0;
    virtual Base::Observable<int> RemainingUsernameChanges() const = 0;
    virtual Base::Observable<Domain::Bonuses::BonusDto> Bonuses() const = 0;
    /// The ways to sign in that lead to this account, such as "google".
    virtual Base::Observable<std::vector<QString>> Authentications() const = 0;
    virtual Base::Observable<std::vector<QString>> CompletedTutorials() const = 0;
    /// The rewards of the last level-up; may be empty.
    virtual Base::Observable<std::vector<Generic::Reward::RewardItem>> LevelUpRewards() const = 0;
    /// The player has seen them: a level without rewards must not show them again.
    virtual void ForgetLevelUpRewards() = 0;

    /// He has bought one. The server says so in its answer and by an event, and either may be lost: the first counts.
    virtual void AddUsernameChange(const QString& transactionId) = 0;
    /// Another way to sign in leads to this account from now on.
    virtual void AddMergedAccountProvider(const QString& provider) = 0;
    virtual Base::Task<> UpdateUsername(QString username) = 0;
    /// Shows the picture ("data:image/jpeg;base64,...") at once, and the old one again when the server refuses it.
    virtual Base::Task<> UpdateAvatar(QString image) = 0;
    virtual Base::Task<> ChangePassword(QString current, QString next, QString confirm) = 0;
    virtual Base::Task<> DeleteAccount() = 0;
    virtual Base::Task<> ReportAccount(ReportRequest request) = 0;
    /// Changes the parts that are set.
    virtual Base::Task<> UpdateSettings(Domain::Profile::Settings settings) = 0;

    /// Follows the server's events from now on.
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    /// Loads everything anew.
    virtual Base::Task<> FetchAllUserData() = 0;
    /// The data are whole again after a lost connection: what the server has sent meanwhile is in them. Whoever keeps
    /// something that the server tells of by events fetches it anew.
    virtual Base::Observable<Base::Unit> OnRestored() const = 0;

    /// The current profile's id; null when signed out.
    virtual QString UserId() const = 0;
    virtual Core::UserId CurrentUserId() const = 0;
    virtual bool SkippiesEnabled() const = 0;
    virtual bool XpBoosterActive() const = 0;
};

}  // namespace Norvane::Domain::Users
