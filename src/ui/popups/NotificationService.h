/*
 * Declares the one service through which the game opens toasts, questions and notices, with
 * callers seeing only popup handles. The Show methods return the handle of what they opened, and
 * the Current methods give back the tracked ones, or null when that kind is not open. A toast may
 * still be waiting when its handle is returned. The service must outlive neither the scope nor the
 * actions in WaysOut being available.
 */
#pragma once

#include "domain/services/notification/INotificationService.h"
#include "ui/core/QmlHost.h"
#include "ui/popups/SheetPopup.h"
#include "ui/popups/Toast.h"

#include <deque>

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services {
class IUrlService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Popups {

/// Where popups lead that end what the player was doing.
struct WaysOut {
    // Called without a check when a button is tapped, so it has to be set by then. As the struct
    // is shared, it may be filled after the service was made.
    std::function<void()> RestartScene;
    // Starts the way home; the inactivity popup does not wait for the task.
    std::function<Base::Task<>()> GoHome;
};

/// Makes every toast and popup, and knows which are open.
class NotificationService : public Domain::Services::NotificationService::INotificationService, public Base::Owner {
public:
    // The scope is kept by reference and has to outlive the service; the rest is shared.
    NotificationService(Base::Scope& scope, std::shared_ptr<QmlHost> host,
                        std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                        std::shared_ptr<Domain::Config::IConfigRepository> config,
                        std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                        std::shared_ptr<Domain::Services::IUrlService> urls,
                        std::shared_ptr<Domain::Utils::TimeService> time, std::shared_ptr<WaysOut> waysOut);

    using PopupPtr = Domain::Services::NotificationService::PopupPtr;
    using ConfirmationPtr = Domain::Services::NotificationService::ConfirmationPtr;
    using ToastType = Domain::Services::NotificationService::ToastType;
    using ToastClass = Domain::Services::NotificationService::ToastClass;

    // Null before the first confirmation, after its end, and as soon as HideConfirmation() is
    // called.
    ConfirmationPtr CurrentConfirmationPopup() const override { return confirmation_; }
    PopupPtr CurrentContinueSinglePlayerGamePopup() const override { return continueGame_; }
    PopupPtr CurrentTimeoutPopup() const override { return timeout_; }
    PopupPtr CurrentInactivityPopup() const override { return inactivity_; }
    PopupPtr CurrentPrivacyPopup() const override { return privacy_; }

    // Shown at once only if no other toast is ahead.
    PopupPtr ShowToast(ToastType type, ToastClass toastClass) override;
    ConfirmationPtr ShowConfirmation(Domain::Services::NotificationService::Confirmation confirmation) override;
    void HideConfirmation() override;

    PopupPtr ShowFatal() override;
    // The sheet follows the three observables by itself; tryAgain gets its button only after a
    // failure was reported.
    PopupPtr ShowReconnecting(Base::Observable<int> attempts, int maxAttempts,
                              Base::Observable<Base::Unit> failedToReconnect, Base::Observable<Base::Unit> reconnected,
                              std::function<void()> tryAgain) override;
    PopupPtr ShowPlayerTimeout(double timeLeftInMs, double maxTimeInMs, std::function<void()> returnAction,
                               bool instant) override;
    // The end is compared with the server time in seconds.
    PopupPtr ShowMaintenance(qint64 endsAt) override;
    PopupPtr ShowPrivacy(std::function<void()> onAccepted, bool fromSettings) override;
    PopupPtr ShowMultipleConnections() override;
    PopupPtr ShowForceUpdate(std::function<void()> updateAction) override;
    PopupPtr ShowNoInternet() override;
    PopupPtr ShowInactivityPopup() override;
    PopupPtr ShowPlayMultiplayerPopup(std::function<void()> onMultiplayerButtonClick) override;
    PopupPtr ShowStampCardPopup() override;
    // onContinue is also called when the popup ends without a choice, so exactly one of the two
    // outcomes applies.
    PopupPtr ShowContinueSinglePlayerGamePopup(int playersPerTeam, Domain::GameSettings::GameModeEnum gameMode,
                                               int myTeamScore, int matchPoints, std::function<void()> onNewGame,
                                               std::function<void()> onContinue) override;
    PopupPtr ShowXpBoosterActivatedPopup(const QString& clientPreviewUrl) override;
    PopupPtr ShowPurchaseNameChangePopup(const Domain::GameSetup::Player::SimpleProfile& profile, const QString& price,
                                         std::function<void()> onBuyNameChanger) override;

private:
    SheetPopup* NewSheet();
    /// Remembers the popup until it has ended; a newer one of the kind is left alone.
    template <class Handle>
    void Track(std::shared_ptr<Handle>& current, const std::shared_ptr<Handle>& popup);
    // Expects finished texts, not keys.
    PopupPtr ShowRestartNotice(const QString& title, const QString& message, const QString& button);
    // The arguments for the toast's text, empty for types that need none.
    QVariantList ToastValues(ToastType type) const;
    /// The key of the name of the achievement whose milestone was reached last.
    QString LatestMilestone() const;
    QString SystemLanguage() const;
    QString Text(const QString& key, const QVariantList& args = {}) const;

    // Used to create widgets and to resolve what is needed only now and then.
    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Services::IUrlService> urls_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<WaysOut> waysOut_;

    // One entry of the toast queue, waiting or showing.
    struct QueuedToast {
        // Serves to recognise the entry when its toast is destroyed.
        const Toast* toast;
        // Fills the toast and shows it; run once, when the entry reaches the front.
        std::function<void()> start;
    };
    std::deque<QueuedToast> toasts_;  ///< the one on the screen, then those that wait
    // This and the members below are set and cleared through Track(), which holds references to
    // them.
    ConfirmationPtr confirmation_;
    PopupPtr continueGame_;
    PopupPtr timeout_;
    PopupPtr inactivity_;
    PopupPtr privacy_;
};

}  // namespace Norvane::UI::Popups
