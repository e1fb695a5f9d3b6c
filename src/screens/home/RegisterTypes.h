#pragma once

namespace Norvane::UI::Home {

/// Makes the home's widgets known to its layouts.
void RegisterTypes();

}  // namespace Norvane::UI::Home
