#pragma once

namespace Norvane::UI::Social {

void RegisterTypes();

}  // namespace Norvane::UI::Social
