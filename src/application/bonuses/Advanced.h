#pragma once

namespace Norvane::Application::Bonuses {

/// How many steps are claimed after one more, when the answer does not say so; the server may have told of it already.
inline int Advanced(int before, int told) { return told == before ? before + 1 : told; }

}  // namespace Norvane::Application::Bonuses
