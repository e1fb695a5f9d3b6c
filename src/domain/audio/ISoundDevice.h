#pragma once

#include <QString>

#include <memory>

namespace Norvane::Domain::Audio {

/// One voice of the device: holds a clip and plays it, once or for ever. Ends with its handle.
class ISoundSource {
public:
    virtual ~ISoundSource() = default;
    virtual void Play(const QString& clip, bool loop) = 0;
    virtual void Stop() = 0;
    virtual double Volume() const = 0;
    virtual void SetVolume(double volume) = 0;
};

/// The loudspeaker, and the clips that lie beside the game.
class ISoundDevice {
public:
    virtual ~ISoundDevice() = default;
    virtual bool HasClip(const QString& clip) const = 0;
    virtual double LengthInSeconds(const QString& clip) const = 0;
    virtual std::unique_ptr<ISoundSource> NewSource() = 0;
    /// Plays once, beside whatever plays already.
    virtual void PlayOnce(const QString& clip, double volume) = 0;
    /// Silences all that plays once.
    virtual void StopPlayedOnce() = 0;
};

}  // namespace Norvane::Domain::Audio
