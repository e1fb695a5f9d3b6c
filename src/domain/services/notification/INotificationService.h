#pragma once

#include "base/reactive/Observable.h"
#include "base/task/Task.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "domain/services/notification/PopupKinds.h"

#include <QVariant>

namespace Norvane::Domain::Services::NotificationService {

/// A popup or toast on the screen, as those who asked for it see it.
class IPopup {
public:
    virtual ~IPopup() = default;
    virtual void Hide() = 0;
    /// Once, when it is gone.
    virtual Base::Observable<Base::Unit> OnDestroyed() const = 0;
};

class IConfirmationPopup : public IPopup {
public:
    virtual ConfirmationType Type() const = 0;
};

using PopupPtr = std::shared_ptr<IPopup>;
using ConfirmationPtr = std::shared_ptr<IConfirmationPopup>;

/// What a confirmation asks, and what follows. A callback is a plain function or one that returns a task.
struct Confirmation {
    ConfirmationType type;
    std::function<Base::Task<>()> onAccepted;
    std::function<Base::Task<>()> onRejected;
    PopupButtonTypes noButtonType = PopupButtonTypes::Green;
    PopupButtonTypes yesButtonType = PopupButtonTypes::Red;
    QVariantList args = {};
};

/// Every toast, confirmation and popup that screens and use cases ask for.
class INotificationService {
public:
    virtual ~INotificationService() = default;

    // The open popup of a kind, or none.
    virtual ConfirmationPtr CurrentConfirmationPopup() const = 0;
    virtual PopupPtr CurrentContinueSinglePlayerGamePopup() const = 0;
    virtual PopupPtr CurrentTimeoutPopup() const = 0;
    virtual PopupPtr CurrentInactivityPopup() const = 0;
    virtual PopupPtr CurrentPrivacyPopup() const = 0;

    virtual PopupPtr ShowToast(ToastType type, ToastClass toastClass) = 0;
    virtual ConfirmationPtr ShowConfirmation(Confirmation confirmation) = 0;
    virtual void HideConfirmation() = 0;

    virtual PopupPtr ShowFatal() = 0;
    virtual PopupPtr ShowReconnecting(Base::Observable<int> attempts, int maxAttempts,
                                      Base::Observable<Base::Unit> failedToReconnect,
                                      Base::Observable<Base::Unit> reconnected, std::function<void()> tryAgain) = 0;
    virtual PopupPtr ShowPlayerTimeout(double timeLeftInMs, double maxTimeInMs, std::function<void()> returnAction,
                                       bool instant) = 0;
    /// The end as Unix seconds.
    virtual PopupPtr ShowMaintenance(qint64 endsAt) = 0;
    virtual PopupPtr ShowPrivacy(std::function<void()> onAccepted, bool fromSettings) = 0;
    virtual PopupPtr ShowMultipleConnections() = 0;
    virtual PopupPtr ShowForceUpdate(std::function<void()> updateAction) = 0;
    virtual PopupPtr ShowNoInternet() = 0;
    virtual PopupPtr ShowInactivityPopup() = 0;
    virtual PopupPtr ShowPlayMultiplayerPopup(std::function<void()> onMultiplayerButtonClick) = 0;
    /// The stamp that the player has just got.
    virtual PopupPtr ShowStampCardPopup() = 0;
    virtual PopupPtr ShowContinueSinglePlayerGamePopup(int playersPerTeam, GameSettings::GameModeEnum gameMode,
                                                       int myTeamScore, int matchPoints,
                                                       std::function<void()> onNewGame,
                                                       std::function<void()> onContinue) = 0;
    /// With the path of the booster's picture in the store.
    virtual PopupPtr ShowXpBoosterActivatedPopup(const QString& clientPreviewUrl) = 0;
    virtual PopupPtr ShowPurchaseNameChangePopup(const GameSetup::Player::SimpleProfile& profile, const QString& price,
                                                 std::function<void()> onBuyNameChanger) = 0;
};

}  // namespace Norvane::Domain::Services::NotificationService
