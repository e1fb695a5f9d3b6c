/*
 * Animates a swarm of particles from one item to another. Init measures both places, sends off the
 * first particle and starts two clocks: a timer that emits the others and a frame callback that
 * moves them. Each frame ages the particles, publishes their places, and then reports landings,
 * changes of number and completion through the callbacks in the settings. Everything ends in Hide,
 * which stops both clocks.
 */
#include "ui/widgets/rewards/ParticlesWithMagnet.h"

#include "base/injection/Scope.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Norvane::UI::Widgets {

namespace {

QString PictureOf(ParticlesType type)
{
    switch (type) {
    case ParticlesType::Coin: return QStringLiteral("ui/coin");
    case ParticlesType::XP: return QStringLiteral("ui/xp-star");
    case ParticlesType::Cup: return QStringLiteral("icons/trophy");
    case ParticlesType::Skippies: return QStringLiteral("ui/skippy");
    }
    return {};
}

}  // namespace

void ParticlesWithMagnet::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    random_ = scope.Resolve<Base::Random>();
}

void ParticlesWithMagnet::Init(const RewardAnimationSettings& settings)
{
    if (!settings.startTransform || !settings.endTransform)
        throw Base::ArgumentException(QStringLiteral("a reward needs a place to leave from and one to fly to"));
    settings_ = settings;
    const auto middle = [this](const QQuickItem& item) { return mapFromItem(&item, item.boundingRect().center()); };
    start_ = middle(*settings.startTransform);
    magnet_ = middle(*settings.endTransform);
    // Stronger gravity shortens the flight by its square root: strength 1 takes 1.3 seconds, 4
    // takes 0.65. The floor of 0.1 prevents a division by zero and limits a flight to about 4.1
    // seconds.
    flightTime_ = 1.3 / std::sqrt(std::max(settings.gravityStrength, 0.1));
    SetPicture(PictureOf(settings.type));
    Emit();
    timer_ = clock_->Every(Base::Milliseconds(std::lround(settings.delayBetweenEachParticlesMs)), [this] { Emit(); });
    frames_ = clock_->EachFrame([this](double seconds) { Move(seconds); });
}

void ParticlesWithMagnet::Emit()
{
    // Landed particles stay in the list, so its size counts all that were ever sent, not those in
    // the air.
    if (static_cast<int>(emitted_.size()) >= settings_.maxPaticles) {
        timer_.Dispose();
        return;
    }
    const double direction = random_->NextDouble() * 2 * std::numbers::pi;
    // A burst reaches from 90 up to 200 in a random direction, and the spin lies between -300 and
    // 300.
    const double distance = 90 + 110 * random_->NextDouble();
    emitted_.push_back(
        {distance * QPointF(std::cos(direction), std::sin(direction)), 300 - 600 * random_->NextDouble()});
}

void ParticlesWithMagnet::Move(double seconds)
{
    int collisions = 0;
    for (Particle& particle : emitted_) {
        particle.age += seconds;
        if (particle.isFlying && particle.age >= flightTime_) {
            particle.isFlying = false;
            ++collisions;
        }
    }
    Publish();
    // A callback may hide the flight, so IsAlive is asked before each call and again before the
    // later steps.
    for (; collisions > 0 && IsAlive(); --collisions) {
        if (settings_.onCollisionCallback)
            settings_.onCollisionCallback();
    }
    // Told of every change of their number, so of each that lands too.
    const auto count =
        std::count_if(emitted_.begin(), emitted_.end(), [](const Particle& one) { return one.isFlying; });
    if (IsAlive() && std::exchange(particleCount_, count) != count && settings_.onEmitCallback)
        settings_.onEmitCallback();
    // Complete means that none is in the air and none is still to be sent; a pause between two
    // particles is not the end.
    if (!IsAlive() || count > 0 || static_cast<int>(emitted_.size()) < settings_.maxPaticles)
        return;
    if (settings_.onCompleteCallback)
        settings_.onCompleteCallback();
    Hide();
}

void ParticlesWithMagnet::Publish()
{
    QVariantList places;
    for (const Particle& particle : emitted_) {
        const double share = std::min(1.0, particle.age / flightTime_);
        const double scatter = 1 - std::pow(1 - std::min(1.0, share * 1.6), 2);
        const double pull = share * share * share;
        // The scatter is done at share 0.625, while the cubic pull starts slowly. At share 0.5
        // they are 0.96 and 0.125, so the particle has 0.84 of its burst and an eighth of the way
        // to the magnet. At share 1 the burst cancels out and it sits exactly on the magnet.
        const QPointF at = start_ + particle.burst * scatter * (1 - pull) + (magnet_ - start_) * pull;
        places << QVariantMap{{QStringLiteral("x"), at.x()},
                              {QStringLiteral("y"), at.y()},
                              {QStringLiteral("size"), particle.isFlying ? std::min(1.0, 0.4 + share * 3) : 0.0},
                              {QStringLiteral("angle"), particle.spin * particle.age}};
    }
    SetParticles(places);
}

void ParticlesWithMagnet::Hide()
{
    // Makes a second call harmless, such as Move's own after a completion callback that has
    // already hidden the flight, so the signal goes out once.
    if (!IsAlive())
        return;
    timer_.Dispose();
    frames_.Dispose();
    Retire();
    Q_EMIT particleHidden();
}

}  // namespace Norvane::UI::Widgets

#include "moc_ParticlesWithMagnet.cpp"
