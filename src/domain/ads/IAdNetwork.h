#pragma once

#include "base/reactive/Observable.h"

#include <QString>

#include <array>

namespace Norvane::Domain::Ads {

/// What the network sells of each kind: an old unit and a new one. Null where it has none.
struct AdUnits {
    using Pair = std::array<QString, 2>;
    Pair interstitial;
    Pair rewardedVideo;
    Pair banner;
};

/// Somebody has seen an advertisement, and an advertiser pays for it.
struct AdImpression {
    QString network;
    QString format;
    QString placement;  ///< null for a banner
    QString unit;
    QString country;
    double revenue = -1;  ///< in US dollars; negative when it is not known
};

struct AdEvent {
    enum class Kind { Initialized, Loaded, LoadFailed, DisplayFailed, Rewarded, Hidden, RevenuePaid };

    Kind kind = Kind::Initialized;
    QString unit;
    QString error;
    AdImpression impression;
};

/// Whoever brings the advertisements. What it tells may come late, twice, in any order or never.
class IAdNetwork {
public:
    virtual ~IAdNetwork() = default;
    virtual const AdUnits& Units() const = 0;
    virtual Base::Observable<AdEvent> Events() const = 0;

    virtual void Initialize(const QString& userId, const std::vector<QString>& units) = 0;
    virtual void Load(const QString& unit) = 0;
    virtual bool IsReady(const QString& unit) const = 0;
    virtual void Show(const QString& unit, const QString& placementId) = 0;
    /// Whether an advertisement fills the screen.
    virtual bool IsOnScreen() const = 0;

    // Banners lie at the foot of the screen.
    virtual void LoadBanner(const QString& unit) = 0;
    virtual void ShowBanner(const QString& unit) = 0;
    virtual void DestroyBanner(const QString& unit) = 0;
    /// In canvas units.
    virtual double BannerHeight() const = 0;
};

}  // namespace Norvane::Domain::Ads
