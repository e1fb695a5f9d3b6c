#pragma once

namespace Norvane::UI::Profile {

void RegisterTypes();

}  // namespace Norvane::UI::Profile
