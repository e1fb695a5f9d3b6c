#pragma once

namespace Norvane::UI {

/// Makes the game's own typefaces known to Qt. To be called before the first text.
void AddTypefaces();

}  // namespace Norvane::UI
