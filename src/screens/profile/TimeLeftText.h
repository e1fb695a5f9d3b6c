#pragma once

#include "domain/utils/VipUtil.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Profile {

/// What follows the largest unit: "1 year" or "1 year and 5 days" when there are no months between them.
enum class SecondUnit { NextOnly, NextThatIsThere };

/// A long time in words, by its two largest units: "2 months and 3 days". Less than an hour is one.
QString TimeLeftText(const Domain::Utils::VipTimeSpanDeconstruct& span,
                     const Domain::Localization::ILocalizationService& localization,
                     SecondUnit second = SecondUnit::NextOnly);

}  // namespace Norvane::UI::Profile
