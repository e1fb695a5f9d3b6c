/*
 * Shows a message on the badge and shortens large counts.
 */
#include "ui/widgets/badge/Badge.h"

namespace Norvane::UI::Widgets {

void Badge::Show(const QString& message)
{
    if (message.isEmpty())
        return;
    // Text that is no number converts to 0 and passes unchanged; "99" stays, "100" becomes "99+".
    SetBadgeText(message.toInt() > 99 ? QStringLiteral("99+") : message);
    setVisible(true);
}

}  // namespace Norvane::UI::Widgets

#include "moc_Badge.cpp"
