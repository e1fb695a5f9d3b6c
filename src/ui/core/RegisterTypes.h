#pragma once

namespace Norvane::UI {

/// Makes the C++ items known to the layouts, which `import Norvane`. Call it once, before the first layout is made.
void RegisterTypes();

}  // namespace Norvane::UI
