/*
 * Declares the call that registers the challenge widgets with QML.
 */
#pragma once

namespace Norvane::UI::Challenges {

void RegisterTypes();

}  // namespace Norvane::UI::Challenges
