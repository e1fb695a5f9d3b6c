#pragma once

namespace Norvane::Domain::Services::NotificationService {

/// The style of a toast, which picks its icon.
enum class ToastClass { Error, Info, Warning, Confirmation };

/// The colour of a confirmation's button.
enum class PopupButtonTypes { Green, Yellow, Red };

/// What a toast says.
enum class ToastType {
    Reconnect,
    CameraPermissionDenied,
    GalleryPermissionDenied,
    ChallengeCompleted,
    PurchaseFailed,
    FinishingPurchases,
    AccountAlreadyConnected,
    AccountConnectedSucessfully,
    ReportedAccount,
    Error,
    MmError,
    UserIdCopied,
    RewardedVideoNotReady,
    PasswordResetSent,
    PasswordSuccessfullyChanged,
    PasswordLinkExpired,
    ImproveFeedback,
    NotEnoughCoins,
    ImageTooBig,
    ImageUploadFailed,
    ChangedPasswordSuccessFully,
    LoginDeactivated,
    LoginBanned,
    IncorrectOldPassword,
    RequestExpired,
    ProfileAlreadyLiked,
    InAppUpdateDownloading,
    GalleryFull,
    AvatarUpdated,
    ImageAlreadyLiked,
    VipExpired,
    VipRequired,
    DuelCanceled,
    DuelDeclined,
    MyProfileBlocked,
    TargetProfileBlocked,
    ProfileBlockedSuccessfully,
    ReachedBlockListMax,
    DuelRoomsLimitReached,
    GlobalChatReportedMessage,
    GlobalChatReportedMessageCooldown,
    GlobalChatSendingMessageVip,
    GlobalChatSendingMessageLevel,
    GlobalChatSendingMessageVipAndLevel,
    Muted,
    GlobalChatCreateConversationCooldown,
    AchievementMilestone
};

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
