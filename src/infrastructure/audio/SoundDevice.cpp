#include "infrastructure/audio/SoundDevice.h"

#include <QAudioDevice>
#include <QFile>
#include <QMediaDevices>
#include <QSoundEffect>
#include <QUrl>
#include <QtEndian>

#include <map>

namespace Norvane::Infrastructure::Audio {

namespace {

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

/// A clip that has been played stays loaded, so that it sounds at once the next time.
struct SoundDevice::Voices {
    std::map<QString, std::unique_ptr<QSoundEffect>> clips;
};

SoundDevice::SoundDevice(QString folder) : folder_(std::move(folder))
{
    if (!QMediaDevices::defaultAudioOutput().isNull())
        voices_ = std::make_unique<Voices>();
}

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
    if (header.size() < 44)
        return 0;
    const auto bytesPerSecond = qFromLittleEndian<quint32>(header.constData() + 28);
    return bytesPerSecond ? static_cast<double>(qFromLittleEndian<quint32>(header.constData() + 40)) / bytesPerSecond
                          : 0;
}

std::unique_ptr<Domain::Audio::ISoundSource> SoundDevice::NewSource()
{
    if (!voices_)
        return std::make_unique<SilentSource>();
    return std::make_unique<Source>([this](const QString& clip) { return FileOf(clip); });
}

void SoundDevice::PlayOnce(const QString& clip, double volume)
{
    if (!voices_)
        return;
    std::unique_ptr<QSoundEffect>& effect = voices_->clips[clip];
    if (!effect) {
        effect = std::make_unique<QSoundEffect>();
        effect->setSource(QUrl::fromLocalFile(FileOf(clip)));
    }
    effect->setVolume(static_cast<float>(volume));
    effect->play();
}

}  // namespace Norvane::Infrastructure::Audio
