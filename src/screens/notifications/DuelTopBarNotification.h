/*
 * Declares the banner that holds one duel invitation and the player's answer to it. The values at
 * the top of the class are what the drawing side reads, while the invokable methods bring his taps
 * back. Accepting is a chain of tasks that pass an Outcome along; declining is a single step that
 * also tells subscribers. The services are filled in by Construct, so it must run before any other
 * method that uses them.
 */
#pragma once

#include "domain/matchmaking/InviteReceivedArgs.h"
#include "screens/notifications/TopBarNotification.h"

namespace Norvane::Domain::Analytics {
class IFirebaseAnalyticsRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Games::Match {
struct DominoRepository;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Notifications {

class DuelAcceptance;

/// Somebody challenges the player to a duel. Whoever closes it or lets its time run out declines. `DuelBanner` draws
/// it.
class DuelTopBarNotification : public TopBarNotification {
    Q_OBJECT
    NORVANE_VALUE(QString, gameMode, SetGameMode)
    NORVANE_VALUE(QString, bet, SetBet)
    /// Grows each time that the banner calls for attention.
    NORVANE_VALUE(int, calls, SetCalls)
    /// It makes way for the offer of the coins that are missing.
    NORVANE_VALUE(bool, isAside, SetIsAside)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, myAvatar, SetMyAvatar)

public:
    using Invitation = Domain::Matchmaking::InviteReceivedArgs;

    using TopBarNotification::TopBarNotification;

    void Construct(Base::Scope& scope) override;

    /// With the server's time (Unix seconds) at which it came.
    void SetInvitation(const Invitation& invitation, qint64 arrivedAt);
    // Refers to the banner's own copy, which the next SetInvitation overwrites.
    const Invitation& GetInvitation() const { return invitation_; }
    qint64 ArrivedAt() const { return arrivedAt_; }
    // True from the start of AcceptInvite until its reaction has ended, including any wait in it.
    bool AcceptInProgress() const { return isAccepting_; }
    // Fires from Decline, and so from Close as well, but not when an acceptance fails.
    Base::Observable<Invitation> OnInviteDeclined() const { return onInviteDeclined_; }

    void Show() override;
    void Close() override { Decline(); }
    void NavigateToProfile() override;
    Q_INVOKABLE void NavigateToMyProfile();
    Q_INVOKABLE void Accept();
    Q_INVOKABLE void Decline();

protected:
    bool IsWithinReach() const override;

private:
    // What an attempt to accept came to. Try picks the value and React must handle each one.
    enum class Outcome { Accepted, Refused, Unsupported, NoCoins, Gone, Failed, Broken };

    Base::Task<> AcceptInvite();
    // Base::Exception failures come back as an Outcome, except when DuelAcceptance is no longer
    // alive.
    Base::Task<Outcome> Try();
    Base::Task<> React(Outcome outcome);
    bool IsAtTable() const;
    void Call();
    void MakeWay();
    void Report(const QString& event, const char* parameter) const;

    Invitation invitation_;
    qint64 arrivedAt_ = 0;
    std::shared_ptr<DuelAcceptance> acceptance_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics_;
    std::shared_ptr<Domain::Localization::ILocalizationService> texts_;
    std::shared_ptr<Games::Match::DominoRepository> lastMatch_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Base::Clock> clock_;
    // Meaningful only after a NoCoins outcome.
    int missingCoins_ = 0;
    bool isAccepting_ = false;
    Base::Subject<Invitation> onInviteDeclined_;
};

}  // namespace Norvane::UI::Notifications
