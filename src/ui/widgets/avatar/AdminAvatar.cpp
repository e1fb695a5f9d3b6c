/*
 * Swaps the portrait for the Arabic one while the widget is constructed, if the locale is Arabic
 * by then.
 */
#include "ui/widgets/avatar/AdminAvatar.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"

namespace Norvane::UI::Widgets {

void AdminAvatar::Construct(Base::Scope& scope)
{
    if (scope.Resolve<Domain::Localization::ILocalizationService>()->IsArabicLocale())
        SetAvatarImage(arabicAvatar());
}

}  // namespace Norvane::UI::Widgets

#include "moc_AdminAvatar.cpp"
