#pragma once

namespace Norvane::UI::Widgets {

/// Makes the widgets for choosing, writing and scrolling known to the layouts.
void RegisterWidgets();

}  // namespace Norvane::UI::Widgets
