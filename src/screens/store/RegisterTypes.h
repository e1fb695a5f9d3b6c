#pragma once

namespace Norvane::UI::Store {

void RegisterTypes();

}  // namespace Norvane::UI::Store
