#pragma once

namespace Norvane::UI::Tutorial {

void RegisterTypes();

}  // namespace Norvane::UI::Tutorial
