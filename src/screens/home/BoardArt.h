#pragma once

namespace Norvane::UI::Home {

/// Adds what the home's boards are painted with to the pictures that layouts name: "tier/NAME", a tier's cloth with
/// what lies on it, "card", a chosen match, and "drum", the wheel of game modes.
void RegisterBoardArt();

}  // namespace Norvane::UI::Home
