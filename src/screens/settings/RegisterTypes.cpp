/*
 * Registers the view classes of the settings and of the lobby's menu, each under a string equal to
 * its class name. It is one flat list with no state of its own, and no entry uses the result of
 * another.
 */
#include "screens/settings/RegisterTypes.h"

#include "screens/settings/BlockListView.h"
#include "screens/settings/ChangePasswordView.h"
#include "screens/settings/ConnectAccountSectionView.h"
#include "screens/settings/DataSectionView.h"
#include "screens/settings/LanguageSectionView.h"
#include "screens/settings/MainMenuView.h"
#include "screens/settings/MainSettingsView.h"
#include "screens/settings/NotificationsSectionView.h"
#include "screens/settings/QualitySectionView.h"
#include "screens/settings/SensesView.h"
#include "screens/settings/SettingsScrollPopupView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Settings {

// A further view that layouts should create needs its own line here. The name is a plain string,
// apart from the template argument: renaming a class doesn't change it, and the compiler won't
// notice when the two differ.
void RegisterTypes()
{
    RegisterType<BlockListView>("BlockListView");
    RegisterType<ChangePasswordView>("ChangePasswordView");
    RegisterType<ConnectAccountSectionView>("ConnectAccountSectionView");
    RegisterType<DataSectionView>("DataSectionView");
    RegisterType<LanguageSectionView>("LanguageSectionView");
    RegisterType<MainMenuView>("MainMenuView");
    RegisterType<MainSettingsView>("MainSettingsView");
    RegisterType<NotificationsSectionView>("NotificationsSectionView");
    RegisterType<QualitySectionView>("QualitySectionView");
    RegisterType<SensesView>("SensesView");
    RegisterType<SettingsScrollPopupView>("SettingsScrollPopupView");
}

}  // namespace Norvane::UI::Settings
