/*
 * Declares the desk's service, which keeps the unread count and the push token between calls to
 * the SDK. Init comes first: without it, showing a screen does nothing.
 */
#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/support/IHelpshiftSdk.h"
#include "domain/support/IHelpshiftService.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::Domain::Support {

class HelpshiftService : public IHelpshiftService, public Base::Owner {
public:
    HelpshiftService(std::shared_ptr<IHelpshiftSdk> sdk, std::shared_ptr<Localization::ILocalizationService> texts);

    // Asks the SDK each time and does not depend on Init.
    bool IsAvailable() const override { return sdk_->IsThere(); }
    Base::Observable<int> UnreadMessagesCount() const override { return unread_; }
    void Init(const QString& userId, const QString& userName, const QString& language) override;
    void RegisterPushNotificationToken(const QString& token) override;
    void RequestUnreadMessageCount() override;
    void LogOut() override;

    // This and the next are not part of IHelpshiftService, so callers need the class itself.
    void ShowFAQ(const QVariantMap& customMetadata, const QVariantMap& cifs);
    void ShowFAQSection(const QString& id);

private:
    std::shared_ptr<IHelpshiftSdk> sdk_;
    std::shared_ptr<Localization::ILocalizationService> localization_;
    Base::ReactiveProperty<int> unread_;
    // Empty until a token is registered, and again after LogOut.
    QString pushToken_ = QStringLiteral("");
    Base::Disposable language_;  ///< there once the desk is open
};

}  // namespace Norvane::Domain::Support
