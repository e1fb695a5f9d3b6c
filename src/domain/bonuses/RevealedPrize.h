#pragma once

#include "base/task/Owner.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/utils/ServerAlarm.h"

#include <functional>

namespace Norvane::Domain::Bonuses {

/// A prize that the player sees before it is claimed. It is claimed once: when he has seen it, or when he turns away
/// from it or from the game before, or when it is about to run out.
class RevealedPrize : public Base::Owner {
public:
    RevealedPrize(const std::shared_ptr<Services::AppLifecycleService>& lifecycle,
                  std::shared_ptr<Utils::TimeService> time)
        : time_(std::move(time)), lastCall_(time_)
    {
        Own(lifecycle->OnPause().SafeSubscribe([this](bool isPaused) {
            if (isPaused)
                ClaimUnseen();
        }));
    }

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
    /// From `end` on, in Unix seconds of the server, something else would be paid; 0 for never.
    void SetClaim(std::function<Base::Task<>()> claim, qint64 end)
    {
        claim_ = std::move(claim);
        const qint64 lastMoment = end - timeOfClaim;
        if (end == 0)
            lastCall_.Stop();
        else if (time_->GetServerTimeS() < lastMoment)
            lastCall_.Set(lastMoment, [this] { ClaimUnseen(); });
        else
            ClaimUnseen();
    }

private:
    static constexpr qint64 timeOfClaim = 10;  ///< seconds

    std::shared_ptr<Utils::TimeService> time_;
    Utils::ServerAlarm lastCall_;
    std::function<Base::Task<>()> claim_;
    Base::Task<> claiming_ = Base::CompletedTask();
};

}  // namespace Norvane::Domain::Bonuses
