/*
 * Runs the scroll popup: Start subscribes to its opening before showing it, so that the signal
 * can't be missed, and Leave hides it.
 */
#include "screens/settings/SettingsScrollPopupView.h"

namespace Norvane::UI::Settings {

void SettingsScrollPopupView::Start()
{
    Own(scrollPopup()->OnScrollOpened().SafeSubscribe([this] { SetIsOpened(true); }));
    scrollPopup()->Show();
}

void SettingsScrollPopupView::Leave() { scrollPopup()->Hide(); }

}  // namespace Norvane::UI::Settings

#include "moc_SettingsScrollPopupView.cpp"
