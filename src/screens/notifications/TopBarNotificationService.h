#pragma once

#include "domain/services/notification/ITopBarNotificationService.h"
#include "screens/notifications/BannerQueue.h"
#include "screens/notifications/DuelCooldowns.h"
#include "screens/notifications/TopBarNotification.h"

#include <QPointer>

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::GameSetup::GamesPlayClient {
class IGamesPlayClientService;
}
namespace Norvane::Domain::Notifications {
class INotificationsRepository;
}
namespace Norvane::Domain::PersistentData {
class DuelPersistentRepository;
class MainSettingsPersistentRepository;
}  // namespace Norvane::Domain::PersistentData
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Notifications {

class DuelAcceptance;
class DuelTopBarNotification;

/// Shows banners at the upper edge of the screen, one at a time: what the server tells, what ends soon, and invitations
/// to duels, which push all others aside. What would take the player out of a match waits until it is over.
class TopBarNotificationService : public Domain::Services::NotificationService::ITopBarNotificationService,
                                  public Base::Owner {
public:
    using Invitation = Domain::Matchmaking::InviteReceivedArgs;
    using Notification = Domain::Notifications::Notification;

    TopBarNotificationService(Base::Scope& scope, std::shared_ptr<QmlHost> host,
                              std::shared_ptr<Navigation::NavigationService> navigation,
                              std::shared_ptr<Domain::Notifications::INotificationsRepository> inbox,
                              std::shared_ptr<Domain::Notifications::EndingSoon> endings,
                              std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                              std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games,
                              std::shared_ptr<Domain::PersistentData::DuelPersistentRepository> store,
                              std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings,
                              std::shared_ptr<Domain::Config::IConfigRepository> config,
                              std::shared_ptr<DuelAcceptance> acceptance,
                              std::shared_ptr<Domain::Utils::TimeService> time);
    ~TopBarNotificationService() override;

    bool DuelAcceptInProgress() const override;
    Base::Task<bool> IsDuelStillOn() override;

    /// A push message may have waited for him; its age is in seconds.
    void OnInviteReceived(const Invitation& invitation, qint64 age = 0);

private:
    void OnNotification(const Notification& notification);
    void OnWarning(Domain::Notifications::ClientNotificationType type);
    void OnInviteDeclined(const Invitation& invitation);
    void OnModalChanged();
    void OnScreenChanged();

    void RestoreInvitation();
    void InviteNow(const DuelInvite& duel);
    bool IsKnown(const Invitation& invitation) const;
    bool IsOver(qint64 arrivedAt) const;
    void HideWhatIsOver();
    /// In a match, where the player's bet is gone, it is more than he has left.
    bool IsForLater(const Invitation& invitation) const;
    /// One on the screen that is for later waits for the end of the match.
    void DeferDuel();

    QString Screen() const;
    bool IsInGame() const;
    bool IsInTutorial() const;

    void ShowIfIdle();
    void ShowNext();
    /// Whether there was something to show.
    bool Show(const Notification& notification);
    bool Show(const DuelInvite& duel);
    bool Show(Domain::Notifications::ClientNotificationType type);
    template <class T>
    T& Make(const char* layout);
    void RemoveCurrent();
    DuelTopBarNotification* CurrentDuel() const;

    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Domain::Notifications::EndingSoon> endings_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games_;
    std::shared_ptr<Domain::PersistentData::DuelPersistentRepository> store_;
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<DuelAcceptance> acceptance_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    BannerQueue queue_;
    DuelCooldowns cooldowns_;
    std::optional<Domain::Notifications::ClientNotificationType> shownWarning_;
    QPointer<TopBarNotification> current_;
    Base::Disposable currentEnd_;
    Base::Disposable declining_;
    Base::Disposable settling_;  ///< a way leads over several screens; where it ends counts
};

}  // namespace Norvane::UI::Notifications
