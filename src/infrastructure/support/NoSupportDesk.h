/*
 * Stands in for the support kit where it has no screens: IsThere answers no and the commands
 * ignore their arguments, so they can be called in any order. Unread counts come as a
 * default-constructed observable, which nothing here feeds.
 */
#pragma once

#include "domain/support/IHelpshiftSdk.h"

namespace Norvane::Infrastructure::Support {

/// The support desk has no screens for this platform.
class NoSupportDesk : public Domain::Support::IHelpshiftSdk {
public:
    bool IsThere() const override { return false; }
    void Install() override {}
    void SetLanguage(const QString&) override {}
    void LogIn(const QString&, const QString&) override {}
    void LogOut() override {}
    void RequestUnreadMessageCount() override {}
    void ShowFAQs(const QVariantMap&, const QVariantMap&) override {}
    void ShowFAQSection(const QString&) override {}
    void RegisterPushToken(const QString&) override {}
    Base::Observable<int> OnUnreadMessageCount() const override { return {}; }
};

}  // namespace Norvane::Infrastructure::Support
