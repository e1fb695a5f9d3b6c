/*
 * Gives toasts a small value type around the key path of their text, together with a set of
 * ready-made constants. A caller passes a constant or a plain string literal, which converts by
 * itself, and whoever shows the toast gets the key back as a QString from KeyPath. Values are
 * compared by the characters of their keys, so a literal equals the constant with the same key.
 * The type owns no text, so the characters must outlive each copy of it.
 */
#pragma once

#include <QString>

#include <string_view>

namespace Norvane::Domain::Services::NotificationService {

/// What a toast says: a text of the game by its key path.
///
///     notifications->ShowToast("SHELF/BOOK_RETURNED", ToastClass::Info);
///
/// Those that are named here are known in several places, or have values that the service fills in.
class ToastType {
public:
    // Not explicit on purpose of use: a literal can stand wherever a ToastType is expected. The
    // pointer must not be null and must lead to a terminated string, because the length is counted
    // here. A literal lives as long as the program; the buffer of a temporary string would be gone
    // too early.
    constexpr ToastType(const char* keyPath) : keyPath_(keyPath) {}

    // Each byte becomes one character, which is right for plain ASCII keys; letters beyond that in
    // UTF-8 would come out as several wrong ones. The QString has its own copy of the text.
    QString KeyPath() const { return QString::fromLatin1(keyPath_.data(), static_cast<int>(keyPath_.size())); }
    // Compares the text and not the address, so equal keys match even when their literals come
    // from different source files.
    constexpr bool operator==(const ToastType&) const = default;

    // Only declared here, because the class is still incomplete at this point and cannot have
    // constexpr members of its own type. Each name needs its definition below the class as well;
    // without one, code that uses it may compile but not link.
    static const ToastType Reconnect, CameraPermissionDenied, GalleryPermissionDenied, ChallengeCompleted,
        PurchaseFailed, FinishingPurchases, AccountAlreadyConnected, AccountConnectedSucessfully, ReportedAccount,
        Error, MmError, UserIdCopied, RewardedVideoNotReady, PasswordResetSent, PasswordSuccessfullyChanged,
        PasswordLinkExpired, ImproveFeedback, NotEnoughCoins, ImageTooBig, ImageUploadFailed,
        ChangedPasswordSuccessFully, LoginDeactivated, LoginBanned, IncorrectOldPassword, RequestExpired,
        ProfileAlreadyLiked, InAppUpdateDownloading, GalleryFull, AvatarUpdated, ImageAlreadyLiked, VipExpired,
        VipRequired, DuelCanceled, DuelDeclined, MyProfileBlocked, TargetProfileBlocked, ProfileBlockedSuccessfully,
        ReachedBlockListMax, DuelRoomsLimitReached, GlobalChatReportedMessage, GlobalChatReportedMessageCooldown,
        GlobalChatSendingMessageVip, GlobalChatSendingMessageLevel, GlobalChatSendingMessageVipAndLevel, Muted,
        GlobalChatCreateConversationCooldown, AchievementMilestone;

private:
    // A view without a copy, which lets the constants be built at compile time and makes passing a
    // ToastType by value cheap.
    std::string_view keyPath_;
};

// Being inline, these definitions may stand in a header that many source files include, and all of
// them share one object. Being constexpr, they are ready before any code runs, so other static
// objects can use them whatever the order of initialisation.
inline constexpr ToastType ToastType::Reconnect("TOAST/RECONNECTED");
// ConfirmationType has kinds of the same name for this and for some others below; those ask in a
// popup, while these only name a toast's text.
inline constexpr ToastType ToastType::CameraPermissionDenied("PROFILE/CAMERA_PERMISSION_DENIED");
inline constexpr ToastType ToastType::GalleryPermissionDenied("PROFILE/GALLERY_PERMISSION_DENIED");
inline constexpr ToastType ToastType::ChallengeCompleted("TOAST/CHALLENGE_COMPLETE_SUCCESSFULLY");
inline constexpr ToastType ToastType::PurchaseFailed("TOAST/PURCHASE_FAILED");
inline constexpr ToastType ToastType::FinishingPurchases("TOAST/PURCHASE_FINISHED");
inline constexpr ToastType ToastType::AccountAlreadyConnected("TOAST/ACCOUNT_ALREADY_CONNECTED");
inline constexpr ToastType ToastType::AccountConnectedSucessfully("TOAST/ACCOUNT_CONNECTED_SUCCESSFULLY");
inline constexpr ToastType ToastType::ReportedAccount("REPORT/SUCCESSFUL_REPORT");
inline constexpr ToastType ToastType::Error("ERRORS/SOMETHING_WRONG");
inline constexpr ToastType ToastType::MmError("ERRORS/MM_ERROR");
inline constexpr ToastType ToastType::UserIdCopied("TOAST/USER_ID_COPIED");
inline constexpr ToastType ToastType::RewardedVideoNotReady("TOAST/REWARD_VIDEO_NOT_READY");
inline constexpr ToastType ToastType::PasswordResetSent("TOAST/PASSWORD_RESET_SENT");
// Not the same as ChangedPasswordSuccessFully below: the keys differ, so the two never compare
// equal.
inline constexpr ToastType ToastType::PasswordSuccessfullyChanged("TOAST/PASSWORD_CHANGED_SUCCESSFULLY");
inline constexpr ToastType ToastType::PasswordLinkExpired("ERRORS/LINK_EXPIRED");
inline constexpr ToastType ToastType::ImproveFeedback("TOAST/IMPROVE_FEEDBACK");
inline constexpr ToastType ToastType::NotEnoughCoins("TOAST/NOT_ENOUGH_COINS");
inline constexpr ToastType ToastType::ImageTooBig("TOAST/IMAGE_TOO_BIG");
inline constexpr ToastType ToastType::ImageUploadFailed("TOAST/IMAGE_UPLOAD_FAILED");
inline constexpr ToastType ToastType::ChangedPasswordSuccessFully("TOAST/CHANGED_PASSWORD_SUCCESSFULLY");
// A key need not begin with TOAST; the part before the slash belongs to the path and has to be
// kept.
inline constexpr ToastType ToastType::LoginDeactivated("VALIDATION_MESSAGES/LOGIN_DEACTIVATED");
inline constexpr ToastType ToastType::LoginBanned("VALIDATION_MESSAGES/LOGIN_BANNED");
inline constexpr ToastType ToastType::IncorrectOldPassword("TOAST/INCORRECT_OLD_PASSWORD");
inline constexpr ToastType ToastType::RequestExpired("TOAST/REQUEST_EXPIRED");
inline constexpr ToastType ToastType::ProfileAlreadyLiked("TOAST/ALREADY_LIKED");
inline constexpr ToastType ToastType::InAppUpdateDownloading("IN_APP_UPDATE/DOWNLOAD_IN_PROGRESS");
inline constexpr ToastType ToastType::GalleryFull("TOAST/GALLERY_FULL");
inline constexpr ToastType ToastType::AvatarUpdated("TOAST/AVATAR_UPDATED");
inline constexpr ToastType ToastType::ImageAlreadyLiked("TOAST/PHOTO_ALREADY_LIKED");
inline constexpr ToastType ToastType::VipExpired("TOAST/VIP_EXPIRED");
// The name is general, but the key is that of a text about adding friends.
inline constexpr ToastType ToastType::VipRequired("TOAST/ADD_FRIEND_VIP_REQUIRED");
inline constexpr ToastType ToastType::DuelCanceled("TOAST/DUEL_CANCELED");
inline constexpr ToastType ToastType::DuelDeclined("TOAST/DUEL_DECLINED");
inline constexpr ToastType ToastType::MyProfileBlocked("TOAST/YOU_ARE_BLOCKED");
inline constexpr ToastType ToastType::TargetProfileBlocked("TOAST/YOU_HAVE_BLOCKED");
inline constexpr ToastType ToastType::ProfileBlockedSuccessfully("TOAST/SUCCESSFULL_BLOCK");
inline constexpr ToastType ToastType::ReachedBlockListMax("TOAST/BLOCK_LIST_FULL");
inline constexpr ToastType ToastType::DuelRoomsLimitReached("TOAST/DUEL_ROOMS_LIMIT_REACHED");
inline constexpr ToastType ToastType::GlobalChatReportedMessage("TOAST/GLOBAL_CHAT_REPORTED_MESSAGE");
inline constexpr ToastType ToastType::GlobalChatReportedMessageCooldown("TOAST/GLOBAL_CHAT_REPORTED_MESSAGE_COOLDOWN");
// VIP, level and both together have a key each, so a case where both matter takes the third
// constant rather than two toasts.
inline constexpr ToastType ToastType::GlobalChatSendingMessageVip("TOAST/GLOBAL_CHAT_SENDING_MESSAGE_VIP");
inline constexpr ToastType ToastType::GlobalChatSendingMessageLevel("TOAST/GLOBAL_CHAT_SENDING_MESSAGE_LEVEL");
inline constexpr ToastType ToastType::GlobalChatSendingMessageVipAndLevel(
    "TOAST/GLOBAL_CHAT_SENDING_MESSAGE_VIP_AND_LEVEL");
inline constexpr ToastType ToastType::Muted("TOAST/YOU_ARE_MUTED");
inline constexpr ToastType ToastType::GlobalChatCreateConversationCooldown(
    "TOAST/GLOBAL_CHAT_CREATE_CONVERSATION_COOLDOWN");
inline constexpr ToastType ToastType::AchievementMilestone("TOAST/ACHIEVEMENT_MILESTONE");

}  // namespace Norvane::Domain::Services::NotificationService
