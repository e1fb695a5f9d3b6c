#pragma once

namespace Norvane::Domain::Ads {

/// Whether an advertisement lies at the foot of a table, and how high it is in canvas units.
struct BannerAdInfo {
    bool shouldShow = false;
    double height = 0;
};

}  // namespace Norvane::Domain::Ads
