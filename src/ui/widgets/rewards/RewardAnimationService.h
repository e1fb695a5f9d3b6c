#pragma once

#include "base/random/Random.h"
#include "ui/widgets/balance/CurrencyPad.h"
#include "ui/widgets/rewards/ParticlesWithMagnet.h"

namespace Norvane::UI {
class QmlHost;
}
namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Widgets {

/// Shows that a reward lands in a balance: a flight with its sounds, and the amount on a pad.
class RewardAnimationService {
public:
    /// The object names by which the amounts on the screen are found.
    static constexpr auto coinsTag = "Coins";
    static constexpr auto skippiesTag = "SkippiesBalance";

    RewardAnimationService(Base::Scope& scope, std::shared_ptr<QmlHost> host,
                           std::shared_ptr<Audio::AudioService> audioService, std::shared_ptr<Base::Random> random);

    /// The flight ends by itself.
    ParticlesWithMagnet* ShowWithAnimation(RewardAnimationSettings settings);
    /// From a popup to the balance of coins, if one can be seen; with its amount on a pad unless that is 0.
    void FlyToBalance(ParticlesType type, QQuickItem& from, int amount);
    /// The pad alone. Without a target it looks for the balance; when there is none, nothing is shown.
    void ShowWithoutAnimation(int rewardAmount, ParticlesType type, QQuickItem* endTransform, bool isNegative);
    /// For screens that close.
    void HideAllParticles();

private:
    struct Sounds;

    QQuickItem* FindBalance(const char* tag) const;
    CurrencyPad* CreatePad(QQuickItem& target) const;
    QPointer<CurrencyPad> AddPad(RewardAnimationSettings& settings, const Sounds& sounds);
    void PlayHit(const Sounds& sounds);

    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Audio::AudioService> audioService_;
    std::shared_ptr<Base::Random> random_;
    std::vector<QPointer<ParticlesWithMagnet>> activeParticles_;
    int particlesCollided_ = 0;  ///< since the last flight left
};

}  // namespace Norvane::UI::Widgets
