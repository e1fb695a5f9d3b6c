/*
 * Fills in a sheet's avatar and buttons and runs the handler of the button that was clicked, found
 * by its index.
 */
#include "ui/popups/SheetPopup.h"

#include "base/log/Log.h"

namespace Norvane::UI::Popups {

void SheetPopup::ShowAvatar(const Widgets::Avatar::SimpleProfile& profile)
{
    SetHasAvatar(true);
    if (avatar())
        avatar()->SetData(profile, true);
}

void SheetPopup::AddButton(const QString& label, const QString& color, std::function<void()> onClicked)
{
    // Handlers and shown buttons must stay in step, since one index serves both.
    handlers_.push_back(std::move(onClicked));
    QVariantList all = buttons();
    all << QVariantMap{{QStringLiteral("label"), label}, {QStringLiteral("color"), color}};
    SetButtons(all);
}

void SheetPopup::ClickButton(int index)
{
    if (areButtonsOn() && TakesTaps() && index >= 0 && index < static_cast<int>(handlers_.size())) {
        // Calls a copy, so a handler that adds buttons cannot destroy itself when the vector
        // grows.
        const auto handler = handlers_[static_cast<std::size_t>(index)];
        try {
            if (handler)
                handler();
        } catch (...) {
            Base::Log::Exception(std::current_exception());
        }
    }
}

}  // namespace Norvane::UI::Popups

#include "moc_SheetPopup.cpp"
