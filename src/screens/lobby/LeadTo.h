#pragma once

#include "ui/navigation/NavigationService.h"
#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Lobby {

/// Makes a button of the lobby lead to a place. While there is no screen at that place, it is switched off.
template <class Payload, class Go>
void LeadTo(const Navigation::Place<Payload>& place, const Navigation::NavigationService& navigation,
            Widgets::ButtonExt& button, Go go)
{
    button.SetEnable(navigation.Has(place));
    QObject::connect(&button, &Widgets::ButtonExt::clicked, &button, [go = std::move(go)] { go().Forget(); });
}

}  // namespace Norvane::UI::Lobby
