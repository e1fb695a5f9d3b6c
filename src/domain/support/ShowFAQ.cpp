/*
 * Opens the desk's answers together with what is known of the player. Execute decides by the
 * notification permission whether to open at once, ask first, go to the settings or fail. Open
 * then gathers the player's data and sends it twice: as plain metadata and, through IssueField, as
 * typed fields of an issue.
 */
#include "domain/support/ShowFAQ.h"

#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/notifications/DeviceRegistration.h"
#include "domain/notifications/EnablePushNotificationsUseCase.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/permissions/PermissionService.h"
#include "domain/persistentdata/PurchasesPersistentRepository.h"
#include "domain/support/HelpshiftService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::Domain::Support {

namespace {

/// The form in which the desk takes the field of an issue.
QVariantMap IssueField(const QVariant& value)
{
    // The variant's stored type decides, not what it could be converted to: the int 7 becomes a
    // number with the text "7", but the string "7" stays a singleline.
    switch (value.typeId()) {
    case QMetaType::Bool:
        return {{QStringLiteral("type"), QStringLiteral("boolean")},
                {QStringLiteral("value"), value.toBool() ? QStringLiteral("True") : QStringLiteral("False")}};
    case QMetaType::Int:
        return {{QStringLiteral("type"), QStringLiteral("number")}, {QStringLiteral("value"), value.toString()}};
    case QMetaType::QStringList:
        // One entry to a line: a list of a and b becomes a, a line break, b.
        return {{QStringLiteral("type"), QStringLiteral("multiline")},
                {QStringLiteral("value"), value.toStringList().join(u'\n')}};
    default:
        return {{QStringLiteral("type"), QStringLiteral("singleline")}, {QStringLiteral("value"), value.toString()}};
    }
}

}  // namespace

ShowFAQ::ShowFAQ(std::shared_ptr<HelpshiftService> desk, std::shared_ptr<Users::ICurrentUserDataRepository> user,
                 std::shared_ptr<Membership::IMembershipRepository> membership, std::shared_ptr<Utils::VipUtil> vipUtil,
                 std::shared_ptr<PersistentData::PurchasesPersistentRepository> purchases,
                 std::shared_ptr<Notifications::IPushNotificationService> notifications,
                 std::shared_ptr<Notifications::DeviceRegistration> registration,
                 std::shared_ptr<Permissions::PermissionService> permission)
    : desk_(std::move(desk)),
      user_(std::move(user)),
      membership_(std::move(membership)),
      vipUtil_(std::move(vipUtil)),
      purchases_(std::move(purchases)),
      notifications_(std::move(notifications)),
      registration_(std::move(registration)),
      permission_(std::move(permission))
{
}

Base::Task<> ShowFAQ::Execute(ShowFAQCommand command)
{
    // The order of the cases matters: a wanted explanation comes before asking, and a refusal is
    // looked at only when the command allows asking.
    if (notifications_->IsPermissionGranted()) {
        co_await registration_->Register();
        Open();
    } else if (command.showExplanationDialog) {
        // The desk stays closed; the caller has to explain and send the command again.
        throw Notifications::PermissionNotGrantedException();
    } else if (!command.askPushPermissionRequest) {
        Open();
    } else if (permission_->IsPermissionDenied()) {
        // The desk is not opened in this case, only the settings.
        notifications_->OpenNotificationSettings();
    } else {
        // Not awaited: Execute ends while the question may still be on the screen, and the desk
        // opens later.
        OpenWhenAnswered().Forget();
    }
}

Base::Task<> ShowFAQ::OpenWhenAnswered()
{
    // Set up before the request, so that a quick answer is not missed. The latest value is skipped
    // because it would be the answer to an earlier question.
    const auto answer = permission_->PermissionResult.SkipLatestValueOnSubscribe().AsTask();
    permission_->RequestNotificationPermission();
    const bool isGranted = co_await answer;
    if (isGranted)
        co_await registration_->Register();
    // Opens after a refusal too; only the registration depends on the answer.
    Open();
}

QVariantMap ShowFAQ::GetCustomDataDictionary() const
{
    const auto profile = user_->Profile().Latest();
    const auto identity = user_->Analytics().Latest();
    const auto settings = user_->Settings().Latest();
    const auto membership = membership_->GetMembership().Latest();
    const std::vector<QString>& purchases = purchases_->Data().Completed.Value();
    // These four entries are there in every case, and an unknown membership counts as no VIP. The
    // count is cast to int because IssueField makes a number of that type alone.
    QVariantMap data{{QStringLiteral("user_profile_id"), user_->UserId()},
                     {QStringLiteral("user_profile_isVip"), membership && vipUtil_->IsVip(*membership)},
                     {QStringLiteral("transactions_purchased"), QStringList(purchases.begin(), purchases.end())},
                     {QStringLiteral("transactions_purchased_count"), static_cast<int>(purchases.size())}};
    // What has not been loaded yet is left out, rather than sent as empty text or level 0.
    if (profile) {
        data.insert(QStringLiteral("user_profile_username"), profile->username.currentUsername);
        data.insert(QStringLiteral("user_profile_level"), profile->level);
    }
    if (identity) {
        data.insert(QStringLiteral("user_analytics_userId"), identity->userId);
        data.insert(QStringLiteral("user_analytics_sessionId"), identity->sessionId);
    }
    if (settings)
        data.insert(QStringLiteral("user_settings_lang"), settings->lang);
    return data;
}

void ShowFAQ::Open() const
{
    const QVariantMap data = GetCustomDataDictionary();
    QVariantMap cifs;
    // Both maps have the same keys; only the values differ in form.
    for (auto entry = data.begin(); entry != data.end(); ++entry)
        cifs.insert(entry.key(), IssueField(entry.value()));
    desk_->ShowFAQ(data, cifs);
}

Base::Task<> ShowWhatsNewFAQ::Execute(ShowWhatsNewFAQCommand)
{
    desk_->ShowFAQSection(QStringLiteral("295"));
    firebase_->SendEvent(QStringLiteral("whats_new_open"));
    // Neither call above is waited for, so the task is already complete when it is returned.
    return Base::CompletedTask();
}

}  // namespace Norvane::Domain::Support
