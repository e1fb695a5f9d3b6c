#pragma once

#include <QString>

namespace Norvane::UI {

/// The folder of what this build of the game works out for its next start. What other builds have left is thrown away:
/// Qt would take their layouts for ours, although the C++ classes below them are others, and crash.
QString CacheOfThisBuild();

}  // namespace Norvane::UI
