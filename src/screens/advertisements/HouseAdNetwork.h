#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdNetwork.h"

#include <QPointer>

namespace Norvane::Base {
class Scope;
}
namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Advertisements {

class HouseFilmView;

/// No advertiser knows this platform. So the house shows a little film of its own where a film earns something, and
/// nothing anywhere else.
class HouseAdNetwork : public Domain::Ads::IAdNetwork {
public:
    HouseAdNetwork(Base::Scope& scope, std::shared_ptr<QmlHost> host, std::shared_ptr<Base::Clock> clock);

    const Domain::Ads::AdUnits& Units() const override { return units_; }
    Base::Observable<Domain::Ads::AdEvent> Events() const override { return events_; }
    void Initialize(const QString& userId, const std::vector<QString>& units) override;
    /// The projectionist needs a moment between two films.
    void Load(const QString& unit) override;
    bool IsReady(const QString& unit) const override;
    void Show(const QString& unit, const QString& placementId) override;
    bool IsOnScreen() const override { return !film_.isNull(); }
    void LoadBanner(const QString&) override {}
    void ShowBanner(const QString&) override {}
    void DestroyBanner(const QString&) override {}
    double BannerHeight() const override { return 0; }

private:
    void End(bool isSeen);
    void Tell(Domain::Ads::AdEvent::Kind kind) const;

    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Base::Clock> clock_;
    Domain::Ads::AdUnits units_;
    Base::Subject<Domain::Ads::AdEvent> events_;
    bool isFilmReady_ = true;
    Base::Disposable rewinding_;
    QPointer<HouseFilmView> film_;
    Base::Disposable filmEnd_;
};

}  // namespace Norvane::UI::Advertisements
