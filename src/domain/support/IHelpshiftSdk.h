#pragma once

#include "base/reactive/Observable.h"

#include <QVariantMap>

namespace Norvane::Domain::Support {

/// The support desk's own screens.
class IHelpshiftSdk {
public:
    virtual ~IHelpshiftSdk() = default;
    /// False when this build has none.
    virtual bool IsThere() const = 0;
    virtual void Install() = 0;
    virtual void SetLanguage(const QString& language) = 0;
    virtual void LogIn(const QString& userId, const QString& userName) = 0;
    virtual void LogOut() = 0;
    virtual void RequestUnreadMessageCount() = 0;
    /// Metadata, and the fields that an issue gets.
    virtual void ShowFAQs(const QVariantMap& customMetadata, const QVariantMap& cifs) = 0;
    virtual void ShowFAQSection(const QString& id) = 0;
    virtual void RegisterPushToken(const QString& token) = 0;
    /// 0 once the player reads them.
    virtual Base::Observable<int> OnUnreadMessageCount() const = 0;
};

}  // namespace Norvane::Domain::Support
