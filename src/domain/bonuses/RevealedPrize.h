#pragma once

#include "base/task/Owner.h"
#include "domain/services/AppLifecycleService.h"

#include <functional>

namespace Norvane::Domain::Bonuses {

/// A prize that the player sees before it is claimed. It is claimed once: when he has seen it, or when he turns away
/// from it or from the game before.
class RevealedPrize : public Base::Owner {
public:
    explicit RevealedPrize(const std::shared_ptr<Services::AppLifecycleService>& lifecycle)
    {
        Own(lifecycle->OnPause().SafeSubscribe([this](bool isPaused) {
            if (isPaused)
                ClaimUnseen();
        }));
    }
    ~RevealedPrize() { EndLife(); }

    /// Ends with the claim's answer, whoever has begun it.
    Base::Task<> Claim()
    {
        if (const auto claim = std::exchange(claim_, {}))
            claiming_ = claim();
        return claiming_;
    }
    /// For a player who has turned away.
    void ClaimUnseen()
    {
        if (claim_)
            Claim().Forget();
    }

protected:
    void SetClaim(std::function<Base::Task<>()> claim) { claim_ = std::move(claim); }

private:
    std::function<Base::Task<>()> claim_;
    Base::Task<> claiming_ = Base::CompletedTask();
};

}  // namespace Norvane::Domain::Bonuses
