#pragma once

namespace Norvane::UI::Gallery {

void RegisterTypes();

}  // namespace Norvane::UI::Gallery
