#pragma once

namespace Norvane::UI::Settings {

/// Makes the settings and the lobby's menu known to their layouts.
void RegisterTypes();

}  // namespace Norvane::UI::Settings
