/*
 * Shows rewards on their way to a balance, either as flying particles or as a plain amount pad.
 * For a flight, the service picks the sounds, finds a missing target where it can, and wraps the
 * caller's callbacks so that the pad and the audio follow each landing. It remembers its flights
 * through guarded pointers, so that they can all be hidden together, although they may end by
 * themselves earlier. The count of landings, which chooses the hit sound, is shared and starts
 * again with each new flight.
 */
#include "ui/widgets/rewards/RewardAnimationService.h"

#include "ui/audio/AudioService.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Widgets {

struct RewardAnimationService::Sounds {
    QString start;
    QString firstHit;
    QStringList hits;
    QString last;
};

namespace {

constexpr double positivePadInterval = 4;  // seconds
constexpr double negativePadInterval = 2;

QStringList Numbered(const QString& name)
{
    QStringList clips;
    for (int i = 1; i <= 6; ++i)
        clips << name + QString::number(i);
    return clips;
}

/// One step after the other, whichever are there.
std::function<void()> Chain(std::function<void()> first, std::function<void()> second)
{
    // The first may be empty and is then skipped; the second is called unchecked and must be set.
    return [first = std::move(first), second = std::move(second)] {
        if (first)
            first();
        second();
    };
}

}  // namespace

RewardAnimationService::RewardAnimationService(Base::Scope& scope, std::shared_ptr<QmlHost> host,
                                               std::shared_ptr<Audio::AudioService> audioService,
                                               std::shared_ptr<Base::Random> random)
    : scope_(scope), host_(std::move(host)), audioService_(std::move(audioService)), random_(std::move(random))
{
}

QQuickItem* RewardAnimationService::FindBalance(const char* tag) const
{
    QQuickItem* found = nullptr;
    // With several visible items of that name the last one found wins; with none the answer is
    // null, which callers must expect.
    for (auto* item : host_->Root().findChildren<QQuickItem*>(QString::fromLatin1(tag))) {
        if (item->isVisible())
            found = item;
    }
    return found;
}

CurrencyPad* RewardAnimationService::CreatePad(QQuickItem& target) const
{
    return host_->Create<CurrencyPad>(QStringLiteral("AmountPad"), scope_, &target);
}

ParticlesWithMagnet* RewardAnimationService::ShowWithAnimation(RewardAnimationSettings settings)
{
    // Static because the callbacks made in AddPad keep a reference to these sounds and run long
    // after this call has returned.
    static const Sounds coins{QStringLiteral("coinCollection_start"), QStringLiteral("coinCollection_first_coin"),
                              Numbered(QStringLiteral("coinCollection_coins_")),
                              QStringLiteral("coinCollection_last_coin")};
    static const Sounds skippies{
        QStringLiteral("skippieCollection_start"), QStringLiteral("skippiesCollection_first_skippie"),
        Numbered(QStringLiteral("skippiesCollection_skippies_")), QStringLiteral("skippieCollection_last_skippie")};
    const Sounds* sounds = settings.type == ParticlesType::Coin       ? &coins
                           : settings.type == ParticlesType::Skippies ? &skippies
                                                                      : nullptr;
    if (settings.type == ParticlesType::Skippies && !settings.endTransform)
        settings.endTransform = FindBalance(skippiesTag);

    auto* flight = host_->Create<ParticlesWithMagnet>(QStringLiteral("RewardFlight"), scope_,
                                                      host_->Root().LayerItem(settings.renderLayer));
    if (sounds && settings.hasPad && settings.endTransform) {
        // AddPad runs here, while connecting, and rewrites the callbacks in the settings. It
        // therefore has to come before Init, which takes its own copy of them.
        QObject::connect(flight, &ParticlesWithMagnet::particleHidden, flight, [pad = AddPad(settings, *sounds)] {
            if (pad)
                pad->Hide(0);
        });
    }
    particlesCollided_ = 0;
    // Flights that ended by themselves are still listed, so each new one clears them out and the
    // list does not grow for ever.
    std::erase_if(activeParticles_, [](const auto& old) { return !old || !old->IsAlive(); });
    activeParticles_.emplace_back(flight);
    try {
        flight->Init(settings);
    } catch (...) {
        // Init throws when the start or the target is not set. Hiding retires the half-made flight
        // and also sends its signal, which takes away a pad that was already added.
        flight->Hide();
        throw;
    }
    if (sounds)
        audioService_->PlayEffect(sounds->start);
    return flight;
}

void RewardAnimationService::FlyToBalance(ParticlesType type, QQuickItem& from, int amount)
{
    QQuickItem* balance = FindBalance(coinsTag);
    if (!balance)
        return;
    RewardAnimationSettings flight;
    flight.type = type;
    flight.startTransform = &from;
    flight.endTransform = balance;
    flight.renderLayer = Layer::HigherModals;
    // An amount of 0 or less flies without a pad, and so also without the landing and completion
    // sounds that AddPad would chain in.
    flight.hasPad = amount > 0;
    flight.rewardAmount = amount;
    ShowWithAnimation(flight);
}

QPointer<CurrencyPad> RewardAnimationService::AddPad(RewardAnimationSettings& settings, const Sounds& sounds)
{
    // Guarded, because the callbacks and the hiding signal may come when the pad is already gone;
    // each of them checks it first.
    const QPointer<CurrencyPad> pad = CreatePad(*settings.endTransform);
    pad->ShowPositive(settings.rewardAmount);
    // The caller's own callback runs first, then the sound; a caller that gave none still gets the
    // sound.
    settings.onCompleteCallback =
        Chain(settings.onCompleteCallback, [this, &sounds] { audioService_->PlayEffect(sounds.last); });
    settings.onCollisionCallback = Chain(settings.onCollisionCallback, [this, &sounds, pad] {
        if (pad)
            pad->OnCollision();
        PlayHit(sounds);
    });
    return pad;
}

void RewardAnimationService::PlayHit(const Sounds& sounds)
{
    // The list's last clip is never drawn.
    audioService_->PlayEffect(particlesCollided_ < 1
                                  ? sounds.firstHit
                                  : sounds.hits[random_->Next(static_cast<int>(sounds.hits.size()) - 1)]);
    // Only the first landing since the latest ShowWithAnimation finds 0 here and gets the
    // first-hit sound. Flights that overlap share the count, so a new one sets it back for the
    // older too.
    ++particlesCollided_;
}

void RewardAnimationService::ShowWithoutAnimation(int rewardAmount, ParticlesType type, QQuickItem* endTransform,
                                                  bool isNegative)
{
    // Only coins and skippies have a pad here; other types are dropped without a sign, as is a
    // reward whose balance cannot be found.
    if (type != ParticlesType::Coin && type != ParticlesType::Skippies)
        return;
    if (!endTransform)
        endTransform = FindBalance(type == ParticlesType::Coin ? coinsTag : skippiesTag);
    if (!endTransform)
        return;
    CurrencyPad* pad = CreatePad(*endTransform);
    if (isNegative)
        pad->ShowNegative(rewardAmount);
    else
        pad->ShowPositive(rewardAmount);
    // A loss is shown for 2 seconds, a gain for 4.
    pad->Hide(isNegative ? negativePadInterval : positivePadInterval);
}

void RewardAnimationService::HideAllParticles()
{
    // The list is emptied before the loop, so whatever reacts to a flight's hiding cannot change
    // the list that is being walked.
    for (const auto& flight : std::exchange(activeParticles_, {})) {
        if (flight)
            flight->Hide();
    }
}

}  // namespace Norvane::UI::Widgets
