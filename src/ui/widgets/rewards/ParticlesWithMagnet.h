#pragma once

#include "base/random/Random.h"
#include "base/time/Clock.h"
#include "ui/core/Widget.h"
#include "ui/widgets/rewards/RewardAnimationSettings.h"

#include <QVariant>

namespace Norvane::UI::Widgets {

/// One reward in flight: coins, stars, cups or shells leave one by one, scatter, and are pulled to their balance.
/// `RewardFlight` draws it.
class ParticlesWithMagnet : public Widget {
    Q_OBJECT
    /// {x, y, size, angle} for each of them; size is 0 for those that are not on their way.
    NORVANE_VALUE(QVariantList, particles, SetParticles)
    /// The name of their picture.
    NORVANE_VALUE(QString, picture, SetPicture)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// Fails without a start or a target.
    void Init(const RewardAnimationSettings& settings);
    /// Ends it at once, without its completion.
    void Hide();
    /// Once, when it is gone.
    Q_SIGNAL void particleHidden();

private:
    struct Particle {
        QPointF burst;    ///< how far it would scatter without the magnet
        double spin = 0;  ///< degrees in a second
        double age = 0;   ///< seconds
        bool isFlying = true;
    };

    void Emit();
    void Move(double seconds);
    void Publish();

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
    RewardAnimationSettings settings_;
    QPointF start_, magnet_;
    double flightTime_ = 1;
    std::vector<Particle> emitted_;
    std::ptrdiff_t particleCount_ = 0;  ///< in the air, a frame ago
    Base::Disposable timer_, frames_;
};

}  // namespace Norvane::UI::Widgets
