#pragma once

namespace Norvane::Games::Tessellar {

/// Makes the table's items known to the layouts.
void RegisterTypes();

}  // namespace Norvane::Games::Tessellar
