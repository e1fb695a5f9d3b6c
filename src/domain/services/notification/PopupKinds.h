#pragma once

#include "domain/services/notification/ToastType.h"

namespace Norvane::Domain::Services::NotificationService {

/// The style of a toast, which picks its icon.
enum class ToastClass { Error, Info, Warning, Confirmation };

/// The colour of a confirmation's button.
enum class PopupButtonTypes { Green, Yellow, Red };

/// What a confirmation asks.
enum class ConfirmationType {
    QuitApp,
    QuitGame,
    QuitSinglePlayerGame,
    CameraPermissionDenied,
    GalleryPermissionDenied,
    PushNotificationPermissionDenied,
    HelpshiftPushNotificationPermission,
    BonusRequestPushNotificationPermission,
    PurchaseFailed,
    DeleteAccount,
    SkipTutorial,
    IgnorePurchase,
    InAppUpdateReady,
    ReportImage,
    DeleteImage,
    SetAsAvatar,
    DeleteChat,
    BlockUser,
    Logout,
    ChangeUsername,
    GlobalChatDeleteMessage,
    GlobalChatReportMessage,
    GlobalChatKickUser,
    PurchaseNameChange
};

}  // namespace Norvane::Domain::Services::NotificationService
