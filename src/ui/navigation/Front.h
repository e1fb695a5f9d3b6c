#pragma once

#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Navigation {

/// When another screen or modal has come to the front.
inline Base::Observable<Base::Unit> OnFrontChanged(const NavigationService& navigation)
{
    return Base::Merge<Base::Unit>({navigation.OnCurrentViewControllerChange().Skip(1).AsUnit(),
                                    navigation.OnCurrentModalControllerChange().Skip(1).AsUnit()});
}

}  // namespace Norvane::UI::Navigation
