#pragma once

#include "base/tween/Tweens.h"
#include "domain/audio/ISoundDevice.h"

#include <array>
#include <map>

namespace Norvane::UI::Audio {

/// The one player of the game's sounds: music that cross-fades from room to room, short effects, and long ones that can
/// be stopped. Clips go by their names; one that is missing is a line in the log.
class AudioService : public Base::Owner {
public:
    AudioService(std::shared_ptr<Domain::Audio::ISoundDevice> device, std::shared_ptr<Base::Tweens> tweens);
    ~AudioService() { EndLife(); }

    void PlayAmbient(const QString& clip);
    void StopAmbient();

    void PlayEffect(const QString& clip);
    /// A sound of its own that goes on until it is stopped, or to its end.
    void PlayCachedEffect(const QString& clip, bool loop);
    void StopCachedEffect(const QString& clip, double fade);

    void MuteAmbient(bool isInstant);
    void UnmuteAmbient(bool isInstant);
    void MuteEffects(bool isInstant);
    void UnmuteEffects(bool isInstant);
    /// Nothing of the game is heard while anybody holds it.
    Base::Disposable Hush();
    /// While the game lies behind others; the music begins again when it returns. At once: no fade would end there.
    void SetPaused(bool isPaused);

private:
    using SourcePtr = std::shared_ptr<Domain::Audio::ISoundSource>;

    struct Music {
        SourcePtr source;
        QString clip;
        bool isStopping = false;
    };

    struct LongEffect {
        SourcePtr source;
        bool loops = false;
    };

    bool Has(const QString& clip) const;
    Base::Tween Fade(const SourcePtr& source, double volume, double seconds);
    void SetVolume(const SourcePtr& source, double volume, bool isInstant);
    void EndMusic(Music& music);
    double MusicVolume() const;
    bool HasEffects() const { return !muteEffects_ && hushes_ == 0 && !isPaused_; }
    void AdjustMusic(bool isInstant);
    void AdjustEffects(bool isInstant);

    std::shared_ptr<Domain::Audio::ISoundDevice> device_;
    std::shared_ptr<Base::Tweens> tweens_;
    std::array<Music, 2> music_;
    std::size_t current_ = 0;
    std::map<QString, LongEffect> cachedEffects_;
    std::map<QString, Base::Disposable> ends_;
    bool muteEffects_ = false;
    bool muteAmbient_ = false;
    int hushes_ = 0;
    bool isPaused_ = false;
};

}  // namespace Norvane::UI::Audio
