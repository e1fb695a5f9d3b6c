/*
 * Finds widgets by type at any depth below a page and fills them with fixed sample values, so the
 * page's children must exist before the call.
 */
#pragma once

#include "support/PopupServices.h"
#include "ui/widgets/gated/ButtonExtVipAndLevelRequired.h"
#include "ui/widgets/indicators/StampsContainer.h"
#include "ui/widgets/indicators/TimerPad.h"
#include "ui/widgets/profile/ProfileWidgetView.h"
#include "ui/widgets/tabs/NavigationBarToggle.h"

namespace Norvane::UI {

/// Says to a page's widgets what their screens would say.
inline void FillSmallThings(const QQuickItem& page, Base::Scope& scope)
{
    // 7265 seconds from now is 2 h 1 min 5 s.
    for (auto* pad : page.findChildren<Widgets::TimerPad*>())
        pad->Show(scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS() + 7265);
    // The layout chooses the second number through the object's name; a name that is no number
    // counts as 0.
    for (auto* card : page.findChildren<Widgets::StampsContainer*>())
        card->Init(7, card->objectName().toInt());
    for (auto* button : page.findChildren<Widgets::ButtonExtVipAndLevelRequired*>())
        button->Init(button->objectName().toInt());
    for (auto* card : page.findChildren<Widgets::ProfileWidgetView*>()) {
        card->Initialize();
        card->SetBalance(1254300, true);
        card->SetExperience(650, 1000, 0, true);
    }
    // Only tabs named "selected" are touched.
    for (auto* tab : page.findChildren<Widgets::NavigationBarToggle*>(QStringLiteral("selected"))) {
        tab->SetState(Widgets::NavigationBarToggleState::SELECTED);
        tab->EnableAnimation(true);
    }
}

}  // namespace Norvane::UI
