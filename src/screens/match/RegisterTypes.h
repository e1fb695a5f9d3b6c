#pragma once

namespace Norvane::Games::Match {

/// Makes the match screens known to the layouts.
void RegisterTypes();

}  // namespace Norvane::Games::Match
