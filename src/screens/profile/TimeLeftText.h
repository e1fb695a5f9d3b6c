#pragma once

#include "domain/utils/VipUtil.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Profile {

/// A long time in words, by its two largest units: "2 months and 3 days". Less than an hour is one.
QString TimeLeftText(const Domain::Utils::VipTimeSpanDeconstruct& span,
                     const Domain::Localization::ILocalizationService& localization);

}  // namespace Norvane::UI::Profile
