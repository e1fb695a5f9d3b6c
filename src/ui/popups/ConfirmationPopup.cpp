/*
 * Adds a yes and a no button to a popup and makes sure that just one answer is carried out. Both
 * buttons and the popup's own end lead to Answer, where isAnswered_ lets the first caller through.
 * The popup stays open, with its buttons disabled, until the chosen callback has finished.
 */
#include "ui/popups/ConfirmationPopup.h"

namespace Norvane::UI::Popups {

using Domain::Services::NotificationService::PopupButtonTypes;

namespace {

QString ColorOf(PopupButtonTypes type)
{
    switch (type) {
    case PopupButtonTypes::Green: return QStringLiteral("green");
    case PopupButtonTypes::Yellow: return QStringLiteral("yellow");
    case PopupButtonTypes::Red: return QStringLiteral("red");
    }
    return QStringLiteral("green");
}

}  // namespace

ConfirmationPopup::ConfirmationPopup(SheetPopup* popup,
                                     Domain::Services::NotificationService::Confirmation confirmation,
                                     const QString& yes, const QString& no, bool isYesFirst)
    : popup_(popup), confirmation_(std::move(confirmation))
{
    const auto addYes = [&] {
        popup->AddButton(yes, ColorOf(confirmation_.yesButtonType),
                         [this] { Answer(confirmation_.onAccepted).Forget(); });
    };
    if (isYesFirst)
        addYes();
    popup->AddButton(no, ColorOf(confirmation_.noButtonType), [this] { Answer(confirmation_.onRejected).Forget(); });
    if (!isYesFirst)
        addYes();
    // After a "yes", the popup's closing also arrives here, but Answer then returns at once and
    // onRejected is not called.
    Own(popup->OnDestroyed().SafeSubscribe([this] {
        Answer(confirmation_.onRejected).Forget();
        onDestroyed_.OnNext();
    }));
}

Base::Task<> ConfirmationPopup::Answer(Callback callback)
{
    if (std::exchange(isAnswered_, true))
        co_return;
    popup_->EnableButtons(false);
    popup_->EnableDisablerClick(false);
    if (callback) {
        try {
            co_await callback();
        } catch (...) {
            // A callback that throws is logged and still counts as the answer, so the popup closes
            // instead of staying with dead buttons.
            Base::Log::Exception(std::current_exception());
        }
    }
    Hide();
}

void ConfirmationPopup::Hide()
{
    if (popup_)
        popup_->Hide();
}

}  // namespace Norvane::UI::Popups
