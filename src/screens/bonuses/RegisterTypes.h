#pragma once

namespace Norvane::UI::Bonuses {

void RegisterTypes();

}  // namespace Norvane::UI::Bonuses
