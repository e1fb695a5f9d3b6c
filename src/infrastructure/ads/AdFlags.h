#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/firebase/IRemoteConfigRepository.h"

namespace Norvane::Domain::PerformanceAnalyzer {
class IHardware;
}

namespace Norvane::Infrastructure::Ads {

/// What the flags from afar allow on this device: weak and listed ones have no advertisements. Until the flags have
/// come, none has.
class AdFlags : public Base::Owner {
public:
    AdFlags(std::shared_ptr<Domain::Firebase::IRemoteConfigRepository> remoteConfig,
            std::shared_ptr<Domain::PerformanceAnalyzer::IHardware> hardware, std::shared_ptr<Base::Clock> clock);

    /// Ends when they are known; where they cannot be had, it asks again after growing pauses.
    Base::Task<> Fetch();
    /// The line is whole again: whoever waits need not wait longer.
    void TryNow() { tryNow_.OnNext(); }

    bool AreAdsAllowed() const;
    bool AreBannersAllowed() const { return AreAdsAllowed() && flags_->bannerEnabled; }

private:
    Base::Task<> Pause(Base::Milliseconds length);

    std::shared_ptr<Domain::Firebase::IRemoteConfigRepository> remoteConfig_;
    std::shared_ptr<Domain::PerformanceAnalyzer::IHardware> hardware_;
    std::shared_ptr<Base::Clock> clock_;
    std::optional<Domain::Firebase::FirebaseRemoteConfigResponse> flags_;
    Base::Subject<> tryNow_;
};

}  // namespace Norvane::Infrastructure::Ads
