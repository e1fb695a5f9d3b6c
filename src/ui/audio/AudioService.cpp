/*
 * Plays looping music, short effects and longer cached effects on one sound device, and adjusts
 * them to muting, hushing and pausing. Music moves through the slots of `music_`: a new clip fades
 * in on the next slot while the old one fades out on its own. Volume changes go through `Fade` or
 * `SetVolume`, which first end a running fade of the same source. Muting and hushes are kept apart
 * and only combined when a volume is worked out, so they may overlap in any order.
 */
#include "ui/audio/AudioService.h"

#include "base/log/Log.h"

namespace Norvane::UI::Audio {

namespace {
constexpr double maxVolumeAmbient = 0.15;
constexpr double maxVolumeEffect = 0.42;
constexpr double fadeDuration = 0.8;
}  // namespace

AudioService::AudioService(std::shared_ptr<Domain::Audio::ISoundDevice> device, std::shared_ptr<Base::Tweens> tweens)
    : device_(std::move(device)), tweens_(std::move(tweens))
{
    for (Music& music : music_)
        music.source = device_->NewSource();
}

bool AudioService::Has(const QString& clip) const
{
    if (device_->HasClip(clip))
        return true;
    Base::Log::Warning(QStringLiteral("Audio clip refernece is missing for %1 not found").arg(clip));
    return false;
}

Base::Tween AudioService::Fade(const SourcePtr& source, double volume, double seconds)
{
    // Two fades on one source would both set its volume at every step, so the older one has to go.
    tweens_->KillByTarget(source.get());
    return tweens_
        ->To([source] { return source->Volume(); }, [source](double next) { source->SetVolume(next); }, volume, seconds)
        .SetTarget(source.get());
}

void AudioService::SetVolume(const SourcePtr& source, double volume, bool isInstant)
{
    if (isInstant) {
        tweens_->KillByTarget(source.get());
        source->SetVolume(volume);
    } else {
        Fade(source, volume, fadeDuration);
    }
}

Base::Disposable AudioService::Hush()
{
    const auto adjust = [this] {
        AdjustMusic(false);
        AdjustEffects(true);
    };
    // Hushes are counted, as they may overlap: with two, the first to end leaves 1 and changes
    // nothing, the second reaches 0 and brings the sound back. The life is checked first because
    // the handle may outlast the service.
    ++hushes_;
    adjust();
    return Base::Disposable([this, adjust, life = GetLife()] {
        if (!life.expired() && --hushes_ == 0)
            adjust();
    });
}

void AudioService::SetPaused(bool isPaused)
{
    // A repeated call must not start the clips again.
    if (std::exchange(isPaused_, isPaused) == isPaused)
        return;
    for (const Music& music : music_) {
        if (isPaused)
            music.source->Stop();
        else if (!music.clip.isEmpty())
            music.source->Play(music.clip, true);
    }
    if (isPaused)
        device_->StopPlayedOnce();
    for (const auto& [clip, effect] : cachedEffects_) {
        // Effects that do not loop are not taken up again after a pause.
        if (isPaused)
            effect.source->Stop();
        else if (effect.loops)
            effect.source->Play(clip, true);
    }
}

// ---- music

double AudioService::MusicVolume() const { return muteAmbient_ || hushes_ > 0 ? 0 : maxVolumeAmbient; }

void AudioService::AdjustMusic(bool isInstant)
{
    // Music on its way out is left alone, otherwise unmuting would replace its fade and bring it
    // back.
    if (!music_[current_].isStopping)
        SetVolume(music_[current_].source, MusicVolume(), isInstant);
}

void AudioService::EndMusic(Music& music)
{
    // The clip's name stays until the fade is over, so that `PlayAmbient` can recognise it and
    // take it up again.
    music.isStopping = true;
    Fade(music.source, 0, fadeDuration).BindTo(*this).OnComplete([&music] {
        music.source->Stop();
        music.clip.clear();
        music.isStopping = false;
    });
}

void AudioService::PlayAmbient(const QString& clip)
{
    Music& previous = music_[current_];
    if (previous.clip == clip) {
        if (previous.isStopping) {
            previous.isStopping = false;
            Fade(previous.source, MusicVolume(), fadeDuration);
        }
        return;
    }
    // The old music ends even if the new clip turns out to be missing, and silence follows.
    current_ = (current_ + 1) % music_.size();
    EndMusic(previous);
    if (!Has(clip))
        return;
    Music& next = music_[current_];
    // This slot may still be fading out from earlier. Left running, that fade would stop the new
    // clip and clear its name at its end.
    tweens_->KillByTarget(next.source.get());
    next.clip = clip;
    next.isStopping = false;
    next.source->SetVolume(0);
    // During a pause the clip is just noted; `SetPaused` starts it later.
    if (!isPaused_)
        next.source->Play(clip, true);
    Fade(next.source, MusicVolume(), fadeDuration);
}

void AudioService::StopAmbient() { EndMusic(music_[current_]); }

void AudioService::MuteAmbient(bool isInstant)
{
    muteAmbient_ = true;
    AdjustMusic(isInstant);
}

void AudioService::UnmuteAmbient(bool isInstant)
{
    muteAmbient_ = false;
    AdjustMusic(isInstant);
}

// ---- effects

void AudioService::AdjustEffects(bool isInstant)
{
    // Sounds played once have no source here that could be faded, so they are cut off.
    if (!HasEffects())
        device_->StopPlayedOnce();
    for (const auto& [clip, effect] : cachedEffects_)
        SetVolume(effect.source, HasEffects() ? maxVolumeEffect : 0, isInstant);
}

void AudioService::PlayEffect(const QString& clip)
{
    if (HasEffects() && Has(clip))
        device_->PlayOnce(clip, maxVolumeEffect);
}

void AudioService::PlayCachedEffect(const QString& clip, bool loop)
{
    // A clip that is already running is not started a second time, and one asked for while effects
    // are off is not made up for later.
    if (!HasEffects() || cachedEffects_.contains(clip) || !Has(clip))
        return;
    const SourcePtr source = device_->NewSource();
    source->SetVolume(1);
    source->Play(clip, loop);
    cachedEffects_.emplace(clip, LongEffect{source, loop});
    if (!loop) {
        // Once its length has passed, 1250 milliseconds for 1.25 seconds, the clip leaves the map
        // and may be played again. A looping one stays until it is stopped.
        const Base::Milliseconds length(qRound64(device_->LengthInSeconds(clip) * 1000));
        ends_[clip] = tweens_->GetClock()->After(length, [this, clip] { cachedEffects_.erase(clip); });
    }
}

// Without a fade the service lets go of the source at once; a clip that is not running changes
// nothing.
void AudioService::StopCachedEffect(const QString& clip, double fade)
{
    ends_.erase(clip);
    // The fade keeps the source until it is silent; meanwhile the clip may begin anew on another one.
    if (const auto effect = cachedEffects_.extract(clip); effect && fade > 0)
        Fade(effect.mapped().source, 0, fade).BindTo(*this);
}

void AudioService::MuteEffects(bool isInstant)
{
    muteEffects_ = true;
    AdjustEffects(isInstant);
}

void AudioService::UnmuteEffects(bool isInstant)
{
    muteEffects_ = false;
    AdjustEffects(isInstant);
}

}  // namespace Norvane::UI::Audio
