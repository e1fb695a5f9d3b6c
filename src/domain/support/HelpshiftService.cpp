/*
 * Stands between the game and the desk's SDK: Init installs it and logs the player in, and until
 * then the other calls do not reach it. The language subscription doubles as the sign that the
 * desk is installed.
 */
#include "domain/support/HelpshiftService.h"

#include "domain/localization/ILocalizationService.h"

namespace Norvane::Domain::Support {

HelpshiftService::HelpshiftService(std::shared_ptr<IHelpshiftSdk> sdk,
                                   std::shared_ptr<Localization::ILocalizationService> texts)
    : sdk_(std::move(sdk)), localization_(std::move(texts))
{
    Own(sdk_->OnUnreadMessageCount().SafeSubscribe([this](int count) { unread_ = count; }));
}

void HelpshiftService::Init(const QString& userId, const QString& userName, const QString&)
{
    if (!sdk_->IsThere())
        return;
    // Install and the subscription happen once; a later Init, as after LogOut, only logs in and
    // asks for the count.
    if (!language_) {
        sdk_->Install();
        language_ = localization_->OnLanguageChanged().SafeSubscribe(
            [this](const QString& language) { sdk_->SetLanguage(language); });
    }
    sdk_->LogIn(userId, userName);
    sdk_->RequestUnreadMessageCount();
}

/// It may come only after the player has opened the desk.
void HelpshiftService::RegisterPushNotificationToken(const QString& token)
{
    // Kept even before Init, when it cannot be passed on yet; ShowFAQ hands it over later.
    pushToken_ = token;
    if (language_)
        sdk_->RegisterPushToken(token);
}

void HelpshiftService::RequestUnreadMessageCount()
{
    if (language_)
        sdk_->RequestUnreadMessageCount();
}

void HelpshiftService::LogOut()
{
    // The next player must not see this one's count or inherit his token.
    unread_ = 0;
    pushToken_ = QStringLiteral("");
    if (language_)
        sdk_->LogOut();
}

void HelpshiftService::ShowFAQ(const QVariantMap& customMetadata, const QVariantMap& cifs)
{
    if (!language_)
        return;
    sdk_->ShowFAQs(customMetadata, cifs);
    sdk_->RegisterPushToken(pushToken_);
}

void HelpshiftService::ShowFAQSection(const QString& id)
{
    if (language_)
        sdk_->ShowFAQSection(id);
}

}  // namespace Norvane::Domain::Support
