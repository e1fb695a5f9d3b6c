#pragma once

#include "ui/core/Widget.h"

#include <QStringList>

namespace Norvane::Domain::Authentication::Linking {
class MergeAppleAccountUseCase;
class MergeFacebookAccountUseCase;
class MergeGoogleAccountUseCase;
}  // namespace Norvane::Domain::Authentication::Linking
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Settings {

/// Further ways to sign in that the player can link to his account. `ConnectAccountSection` draws it.
class ConnectAccountSectionView : public Widget {
    Q_OBJECT
    /// "apple", "google" and "facebook", as far as they are there and not linked yet.
    NORVANE_VALUE(QStringList, availableConnectAccounts, SetAvailableConnectAccounts)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void ConnectAccount(const QString& authenticationMethod);

private:
    Base::Task<> MergeAccount(const QString& account);
    Base::Task<> Connect(QString account);

    std::shared_ptr<Domain::Authentication::Linking::MergeAppleAccountUseCase> mergeApple_;
    std::shared_ptr<Domain::Authentication::Linking::MergeFacebookAccountUseCase> mergeFacebook_;
    std::shared_ptr<Domain::Authentication::Linking::MergeGoogleAccountUseCase> mergeGoogle_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
};

}  // namespace Norvane::UI::Settings
