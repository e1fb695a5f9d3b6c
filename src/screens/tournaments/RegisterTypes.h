/*
 * Declares a parameterless function in the namespace of the tournament screens.
 */
#pragma once

namespace Norvane::UI::Tournaments {

void RegisterTypes();

}  // namespace Norvane::UI::Tournaments
