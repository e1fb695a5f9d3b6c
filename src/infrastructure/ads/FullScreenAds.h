#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdNetwork.h"

#include <set>

namespace Norvane::Infrastructure::Ads {

/// Advertisements of one kind, each of which fills the screen. Both units are kept loaded, and the old one goes first.
class FullScreenAds {
public:
    struct End {
        bool isShown = false;
        bool isRewarded = false;
        QString error = {};
    };

    FullScreenAds(std::shared_ptr<Domain::Ads::IAdNetwork> network, std::shared_ptr<Base::Clock> clock,
                  const Domain::Ads::AdUnits::Pair& units);

    /// Makes sure that one is ready or on its way. After a failure it tries again by itself, after growing pauses.
    void Load();
    /// The line is whole again: after a failure, the next attempt need not wait longer.
    void TryNow();
    bool IsReady() const { return !ReadyUnit().isNull(); }
    Base::Observable<bool> Availability() const { return isAvailable_; }

    /// One at a time: while an advertisement is shown, another is refused at once.
    Base::Task<End> Show(const QString& placementId);
    bool IsShowing() const { return showing_.has_value(); }

    /// What the network tells of one of its units; of others nothing is heard.
    void On(const Domain::Ads::AdEvent& event);
    /// The player is back, and there is no advertisement on the screen: its end was never told.
    void EndWhatIsLost();
    void Stop();

private:
    struct Showing {
        QString unit;
        bool isRewarded = false;
        Base::TaskCompletionSource<End> end = {};
    };

    QString ReadyUnit() const;
    void LoadLater();
    void OnLoadFailed(const QString& unit);
    void Close();
    void Finish(const End& end);

    std::shared_ptr<Domain::Ads::IAdNetwork> network_;
    std::shared_ptr<Base::Clock> clock_;
    std::vector<QString> units_;
    std::set<QString> failed_;  ///< since the last attempt began
    std::optional<Showing> showing_;
    Base::ReactiveProperty<bool> isAvailable_{false};
    Base::Milliseconds pause_;
    Base::Disposable nextAttempt_;
};

}  // namespace Norvane::Infrastructure::Ads
