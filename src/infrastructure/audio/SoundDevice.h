#pragma once

#include "domain/audio/ISoundDevice.h"

namespace Norvane::Infrastructure::Audio {

/// Plays the WAV files of a folder on the machine's loudspeaker; on a machine without one it is silent.
class SoundDevice : public Domain::Audio::ISoundDevice {
public:
    explicit SoundDevice(QString folder);
    ~SoundDevice() override;

    bool HasClip(const QString& clip) const override;
    double LengthInSeconds(const QString& clip) const override;
    std::unique_ptr<Domain::Audio::ISoundSource> NewSource() override;
    void PlayOnce(const QString& clip, double volume) override;
    void StopPlayedOnce() override;

private:
    struct Voices;

    QString FileOf(const QString& clip) const;

    QString folder_;
    std::unique_ptr<Voices> voices_;  ///< none on a silent machine
};

}  // namespace Norvane::Infrastructure::Audio
