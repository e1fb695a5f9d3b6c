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

#include <QQmlEngine>

namespace Norvane::UI::Settings {

void RegisterTypes()
{
    constexpr const char* module = "Norvane";
    qmlRegisterType<BlockListView>(module, 1, 0, "BlockListView");
    qmlRegisterType<ChangePasswordView>(module, 1, 0, "ChangePasswordView");
    qmlRegisterType<ConnectAccountSectionView>(module, 1, 0, "ConnectAccountSectionView");
    qmlRegisterType<DataSectionView>(module, 1, 0, "DataSectionView");
    qmlRegisterType<LanguageSectionView>(module, 1, 0, "LanguageSectionView");
    qmlRegisterType<MainMenuView>(module, 1, 0, "MainMenuView");
    qmlRegisterType<MainSettingsView>(module, 1, 0, "MainSettingsView");
    qmlRegisterType<NotificationsSectionView>(module, 1, 0, "NotificationsSectionView");
    qmlRegisterType<QualitySectionView>(module, 1, 0, "QualitySectionView");
    qmlRegisterType<SensesView>(module, 1, 0, "SensesView");
    qmlRegisterType<SettingsScrollPopupView>(module, 1, 0, "SettingsScrollPopupView");
}

}  // namespace Norvane::UI::Settings
