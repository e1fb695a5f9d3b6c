/*
 * Carries painted pictures from one start to the next in a single file. `Open` maps the file,
 * `Find` and `Add` gather what this start shows, and `Save` writes that set on a pool thread if
 * something new was painted. The mutex guards the members, while `Read` and `Write` are static and
 * work on what they are given. Pixels with alpha are read back as premultiplied, so pictures have
 * to be added in that format.
 */
#include "ui/art/KeptPictures.h"

#include "base/log/Log.h"

#include <QDataStream>
#include <QDir>
#include <QFileInfo>
#include <QSaveFile>
#include <QThreadPool>

#include <utility>

namespace Norvane::UI::Art {

namespace {

/// The list of the pictures stands at the end of the file, and its place behind it.
constexpr qint64 sizeOfPlace = sizeof(qint64);

/// What covers all behind it is shown as it lies in the file when it says so.
QImage WithoutNeedlessAlpha(const QImage& image)
{
    // Reads the bytes as whole pixels, so the image must have 32 bits for each.
    const auto end = reinterpret_cast<const QRgb*>(image.constBits() + image.sizeInBytes());
    const bool isOpaque = std::all_of(reinterpret_cast<const QRgb*>(image.constBits()), end,
                                      [](QRgb pixel) { return qAlpha(pixel) == 255; });
    return isOpaque ? image.convertToFormat(QImage::Format_RGB32) : image;
}

}  // namespace

void KeptPictures::Open(const QString& fileName)
{
    const QMutexLocker lock(&mutex_);
    fileName_ = fileName;
    // A missing or damaged file gives an empty map, and the pictures are then painted and added
    // anew.
    kept_ = Read(fileName);
}

QImage KeptPictures::Find(const QString& name)
{
    const QMutexLocker lock(&mutex_);
    const auto found = kept_.find(name);
    if (found == kept_.end())
        return {};
    // What was found counts as shown too, otherwise the next file would hold just the newly
    // painted pictures. Those that nobody asked for are left out when it is written.
    shown_.insert(*found);
    return found->second;
}

void KeptPictures::Add(const QString& name, const QImage& image)
{
    const QMutexLocker lock(&mutex_);
    // The name is empty before `Open` and after `Save`, so pictures painted outside the start are
    // not gathered.
    if (fileName_.isEmpty())
        return;
    isComplete_ = false;
    shown_.emplace(name, image);
}

void KeptPictures::Save()
{
    const QMutexLocker lock(&mutex_);
    // Nothing is written if every picture was found. The task takes its own copies of the name and
    // the map, so clearing the members below does not touch it; the images share their pixels.
    if (!std::exchange(isComplete_, true))
        QThreadPool::globalInstance()->start([file = fileName_, pictures = shown_] { Write(file, pictures); });
    fileName_.clear();
    shown_.clear();
    kept_.clear();
}

/// The pictures are not copied: they stay in the file, which the system holds in memory.
KeptPictures::Pictures KeptPictures::Read(const QString& fileName)
{
    const auto file = std::make_shared<QFile>(fileName);
    if (!file->open(QIODevice::ReadOnly) || file->size() < sizeOfPlace)
        return {};
    const qint64 size = file->size();
    const uchar* data = file->map(0, size);
    if (!data)
        return {};
    qint64 place = 0;
    QDataStream(QByteArray::fromRawData(reinterpret_cast<const char*>(data) + size - sizeOfPlace, sizeOfPlace)) >>
        place;
    // Guards against a cut or foreign file: the list must begin before the last eight bytes.
    if (place < 0 || place > size - sizeOfPlace)
        return {};
    QDataStream list(QByteArray::fromRawData(reinterpret_cast<const char*>(data) + place, size - sizeOfPlace - place));
    Pictures pictures;
    while (!list.atEnd()) {
        QString name;
        QSize form;
        bool isOpaque = false;
        qint64 begin = 0;
        list >> name >> form >> isOpaque >> begin;
        // The pixels must end before the list: with the list at 20000, a picture of 100 by 50 fits
        // only at 0. One bad entry discards the whole file.
        const bool isWhole = list.status() == QDataStream::Ok && !form.isEmpty() && begin >= 0 && begin % 4 == 0 &&
                             begin <= place - 4LL * form.width() * form.height();
        if (!isWhole)
            return {};
        // Each image owns a share of the file, so the mapping lasts until the last of them is
        // gone, even after `kept_` is cleared.
        pictures.emplace(name, QImage(
                                   data + begin, form.width(), form.height(), 4 * form.width(),
                                   isOpaque ? QImage::Format_RGB32 : QImage::Format_ARGB32_Premultiplied,
                                   [](void* held) { delete static_cast<std::shared_ptr<QFile>*>(held); },
                                   new std::shared_ptr<QFile>(file)));
    }
    return pictures;
}

void KeptPictures::Write(const QString& fileName, const Pictures& pictures)
{
    QDir().mkpath(QFileInfo(fileName).path());
    // The old file stays in place until `commit`, so pictures still mapped from it can be copied,
    // and a failed write leaves it as it was.
    QSaveFile file(fileName);
    if (!file.open(QIODevice::WriteOnly)) {
        Base::Log::Warning(QStringLiteral("pictures cannot be kept: ") + file.errorString());
        return;
    }
    QByteArray list;
    QDataStream entries(&list, QIODevice::WriteOnly);
    for (const auto& [name, painted] : pictures) {
        const QImage image = WithoutNeedlessAlpha(painted);
        // The position is taken before the pixels are written, so it is where they begin. `Read`
        // takes the four values in this same order.
        entries << name << image.size() << !image.hasAlphaChannel() << file.pos();
        file.write(reinterpret_cast<const char*>(image.constBits()), image.sizeInBytes());
    }
    const qint64 place = file.pos();
    file.write(list);
    QDataStream(&file) << place;
    file.commit();
}

}  // namespace Norvane::UI::Art
