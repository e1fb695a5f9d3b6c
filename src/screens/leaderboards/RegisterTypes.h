/*
 * Declares the registration of the leaderboard widgets' types.
 */
#pragma once

namespace Norvane::UI::Leaderboards {

void RegisterTypes();

}  // namespace Norvane::UI::Leaderboards
