/*
 * Plays WAV clips from one folder by way of QSoundEffect. PlayOnce draws on a pool of loaded
 * voices per clip, while NewSource gives the caller a source with an effect of its own, outside
 * that pool. Whether the machine can sound is found out once, in the constructor, and a missing
 * pool means silence everywhere else.
 */
#include "infrastructure/audio/SoundDevice.h"

#include <QAudioDevice>
#include <QFile>
#include <QMediaDevices>
#include <QSoundEffect>
#include <QUrl>
#include <QtEndian>

#include <algorithm>
#include <map>
#include <vector>

namespace Norvane::Infrastructure::Audio {

namespace {

// Limits how many copies of one clip can overlap; beyond that PlayOnce takes over the oldest.
constexpr std::size_t mostVoicesOfAClip = 8;

class Source : public Domain::Audio::ISoundSource {
public:
    explicit Source(std::function<QString(const QString&)> fileOf) : fileOf_(std::move(fileOf)) {}

    void Play(const QString& clip, bool loop) override
    {
        effect_.setSource(QUrl::fromLocalFile(fileOf_(clip)));
        effect_.setLoopCount(loop ? QSoundEffect::Infinite : 1);
        effect_.play();
    }
    void Stop() override { effect_.stop(); }
    double Volume() const override { return effect_.volume(); }
    void SetVolume(double volume) override { effect_.setVolume(static_cast<float>(volume)); }

private:
    std::function<QString(const QString&)> fileOf_;
    QSoundEffect effect_;
};

// Remembers the volume, so that a caller who reads it back gets what was set.
class SilentSource : public Domain::Audio::ISoundSource {
public:
    void Play(const QString&, bool) override {}
    void Stop() override {}
    double Volume() const override { return volume_; }
    void SetVolume(double volume) override { volume_ = volume; }

private:
    double volume_ = 0;
};

}  // namespace

/// A clip that has been played stays loaded, so that it sounds at once the next time. It has as many voices as have
/// sounded together; the last one is the one that began last.
struct SoundDevice::Voices {
    // Held by pointer, because a QSoundEffect can be neither copied nor moved, and PlayOnce
    // reorders the list.
    std::map<QString, std::vector<std::unique_ptr<QSoundEffect>>> clips;
};

SoundDevice::SoundDevice(QString folder) : folder_(std::move(folder))
{
    if (!QMediaDevices::defaultAudioOutput().isNull())
        voices_ = std::make_unique<Voices>();
}

// Defined here, where Voices is complete; the unique_ptr could not delete it from the header.
SoundDevice::~SoundDevice() = default;

QString SoundDevice::FileOf(const QString& clip) const
{
    return folder_ + QLatin1Char('/') + clip + QStringLiteral(".wav");
}

bool SoundDevice::HasClip(const QString& clip) const { return QFile::exists(FileOf(clip)); }

double SoundDevice::LengthInSeconds(const QString& clip) const
{
    // The header of a plain WAV file: the bytes of a second at 28, those of the sound at 40.
    QFile file(FileOf(clip));
    const QByteArray header = file.open(QIODevice::ReadOnly) ? file.read(44) : QByteArray();
    // A file that is missing or too short for the header has length 0.
    if (header.size() < 44)
        return 0;
    // For 44100 Hz, 16 bits and stereo this is 44100 * 2 * 2 = 176400, so 352800 bytes of sound
    // last 2 seconds. A rate of 0 gives length 0 instead of a division by zero.
    const auto bytesPerSecond = qFromLittleEndian<quint32>(header.constData() + 28);
    return bytesPerSecond ? static_cast<double>(qFromLittleEndian<quint32>(header.constData() + 40)) / bytesPerSecond
                          : 0;
}

std::unique_ptr<Domain::Audio::ISoundSource> SoundDevice::NewSource()
{
    if (!voices_)
        return std::make_unique<SilentSource>();
    // The source calls back into this device at each Play, so the device must outlive it.
    return std::make_unique<Source>([this](const QString& clip) { return FileOf(clip); });
}

void SoundDevice::PlayOnce(const QString& clip, double volume)
{
    if (!voices_)
        return;
    std::vector<std::unique_ptr<QSoundEffect>>& voices = voices_->clips[clip];
    auto free = std::find_if(voices.begin(), voices.end(), [](const auto& voice) { return !voice->isPlaying(); });
    if (free == voices.end() && voices.size() < mostVoicesOfAClip) {
        voices.push_back(std::make_unique<QSoundEffect>());
        voices.back()->setSource(QUrl::fromLocalFile(FileOf(clip)));
    } else {
        // All eight are busy. The first is the one that began longest ago, since each voice moves
        // to the end when it is played.
        if (free == voices.end())
            free = voices.begin();
        // Moves the chosen voice to the end and keeps the order of the others: from A, B, C with B
        // free comes A, C, B.
        std::rotate(free, free + 1, voices.end());
    }
    voices.back()->setVolume(static_cast<float>(volume));
    voices.back()->play();
}

void SoundDevice::StopPlayedOnce()
{
    if (!voices_)
        return;
    // Voices are stopped but stay loaded. Sources from NewSource are not reached from here.
    for (const auto& [clip, voices] : voices_->clips)
        for (const auto& voice : voices)
            voice->stop();
}

}  // namespace Norvane::Infrastructure::Audio
