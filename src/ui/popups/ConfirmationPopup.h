#pragma once

#include "domain/services/notification/INotificationService.h"
#include "ui/popups/SheetPopup.h"

#include <QPointer>

namespace Norvane::UI::Popups {

/// The yes or no behind a confirmation. Closing it in any other way than by "yes" is a "no"; exactly one of the two
/// happens.
class ConfirmationPopup : public Domain::Services::NotificationService::IConfirmationPopup, public Base::Owner {
public:
    using ConfirmationType = Domain::Services::NotificationService::ConfirmationType;
    using Callback = std::function<Base::Task<>()>;

    /// The caller has filled the popup's texts; the labels are those of its buttons.
    ConfirmationPopup(SheetPopup* popup, Domain::Services::NotificationService::Confirmation confirmation,
                      const QString& yes, const QString& no, bool isYesFirst);
    ~ConfirmationPopup() override { EndLife(); }

    ConfirmationType Type() const override { return confirmation_.type; }
    void Hide() override;
    Base::Observable<Base::Unit> OnDestroyed() const override { return onDestroyed_; }

private:
    Base::Task<> Answer(Callback callback);

    QPointer<SheetPopup> popup_;
    Domain::Services::NotificationService::Confirmation confirmation_;
    bool isAnswered_ = false;
    Base::Subject<> onDestroyed_;
};

}  // namespace Norvane::UI::Popups
