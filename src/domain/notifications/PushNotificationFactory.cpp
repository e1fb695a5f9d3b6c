/*
 * Turns a short reminder request into the id, words and deeplink that the device needs. The type
 * selects a branch; some branches have a fixed id and ignore the one in the request, while others
 * insist on it. Texts come from the current localization at each call, so a reminder keeps the
 * language it was created in.
 */
#include "domain/notifications/PushNotificationFactory.h"

#include "base/json/Serialization.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/notifications/PushNotificationDeeplink.h"

namespace Norvane::Domain::Notifications {

namespace {

// Wraps path and payload as JSON text; without a payload the field stays a null string.
QString LeadsTo(const char16_t* path, const QString& payload = {})
{
    return QString::fromUtf8(Base::ToJsonText(PushNotificationDeeplink{QString::fromUtf16(path), payload}));
}

}  // namespace

PushNotificationData PushNotificationFactory::CreateNotification(const PushNotification& notification) const
{
    const auto& texts = localization_->Localizations();
    const auto& words = texts.PUSH_NOTIFICATIONS;
    const auto fill = [this](const QString& text, const QVariantList& values) {
        return localization_->GetLocalizedText(text, values);
    };
    // Called only in the branches that need it, so a request without an id fails there and nowhere
    // else.
    const auto id = [&notification] {
        if (!notification.id)
            throw Base::ArgumentException(QStringLiteral("a reminder of this kind needs an id"));
        return *notification.id;
    };
    const QString& argument = notification.argument;
    switch (notification.type) {
    case PushNotificationType::SocialBonus:
        return {PushNotificationId::socialBonus, words.DAILY_BONUS_TITLE, words.DAILY_BONUS_BODY,
                LeadsTo(u"*#Bonuses")};
    case PushNotificationType::VideoBonus:
        return {PushNotificationId::videoBonus, words.FREE_COINS_TITLE, words.FREE_COINS_BODY, LeadsTo(u"*#Bonuses")};
    case PushNotificationType::Tournament:
        return {id(), words.TOURNAMENT_START.title, fill(words.TOURNAMENT_START.message, {argument}),
                LeadsTo(u"MainScene:Main/Metagame/Events/Tournament", notification.payload)};
    case PushNotificationType::VipExpire: {
        // The argument is the number of days as text: "1" and "5" are what Reminders sends. It
        // picks the word for the unit and is also filled into the message.
        const QString unit = localization_->WordAfter(argument.toLongLong(), texts.TIMERS.DAY, texts.TIMERS.DAYS);
        return {id(), words.VIPEXPIRES.title, fill(words.VIPEXPIRES.message, {argument, unit.toLower()}),
                LeadsTo(u"*#Store")};
    }
    case PushNotificationType::Challenges:
        return {PushNotificationId::challenges, words.NEW_MISSION_TITLE, words.NEW_MISSION_BODY,
                LeadsTo(u"MainScene:Main/Metagame/Challenges")};
    case PushNotificationType::Cashback:
        return {PushNotificationId::cashback, words.CASHBACKDECAY.title, words.CASHBACKDECAY.message,
                LeadsTo(u"*#Cashback")};
    case PushNotificationType::StampCard:
        return {PushNotificationId::stampCard, words.PURCHASE_STAMPS_EXPIRE.title, words.PURCHASE_STAMPS_EXPIRE.message,
                LeadsTo(u"*#Store")};
    // Title and body were already chosen by the caller, and the empty deeplink merely opens the
    // game.
    case PushNotificationType::InactivityDay: return {id(), notification.title, notification.body, {}};
    }
    // Reached only by a value outside the enumerators; it yields id 0 and empty texts.
    return {};
}

}  // namespace Norvane::Domain::Notifications
