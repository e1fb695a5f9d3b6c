#pragma once

#include "domain/localization/ILocalizationService.h"
#include "ui/widgets/text/LocalizedTMP.h"

#include <chrono>

namespace Norvane::UI::Leaderboards {

/// Says how long the week's leaderboards still run: in days, and on the last one to the second.
void ShowWeekEnd(Widgets::LocalizedTMP& text, std::chrono::seconds left,
                 const Domain::Localization::ILocalizationService& localization);

}  // namespace Norvane::UI::Leaderboards
