/*
 * Declares the one call that registers the notification UI types.
 */
#pragma once

namespace Norvane::UI::Notifications {

void RegisterTypes();

}  // namespace Norvane::UI::Notifications
