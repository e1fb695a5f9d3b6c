/*
 * Stands in for a sound device where no noise is wanted: clips played once are listed by name,
 * while a source keeps nothing but its volume.
 */
#pragma once

#include "domain/audio/ISoundDevice.h"

#include <QStringList>

namespace Norvane::UI {

/// Plays nothing, and remembers what it would have played.
struct SilentDevice : Domain::Audio::ISoundDevice {
    struct Source : Domain::Audio::ISoundSource {
        void Play(const QString&, bool) override {}
        void Stop() override {}
        double Volume() const override { return volume; }
        void SetVolume(double value) override { volume = value; }
        double volume = 0;
    };
    bool HasClip(const QString&) const override { return true; }
    // Every clip exists and lasts one second, whatever its name, so code that waits for a clip's
    // end gets a length above zero.
    double LengthInSeconds(const QString&) const override { return 1; }
    std::unique_ptr<Domain::Audio::ISoundSource> NewSource() override { return std::make_unique<Source>(); }
    // The volume is dropped, and clips played through a Source do not get into this list.
    void PlayOnce(const QString& clip, double) override { played << clip; }
    void StopPlayedOnce() override {}
    QStringList played;
};

}  // namespace Norvane::UI
