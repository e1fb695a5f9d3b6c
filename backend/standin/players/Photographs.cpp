#include "standin/players/Photographs.h"

#include "standin/http/HttpMessages.h"
#include "standin/players/WholeFile.h"

#include <QDir>
#include <QImage>

#include <algorithm>

namespace Norvane::Standin {

namespace {

constexpr int mostStretched = 8;  ///< times as long as wide

}  // namespace

void Photographs::Take(const QString& name, const QString& text)
{
    const QString start = QStringLiteral("data:image/jpeg;base64,");
    const QByteArray photograph = QByteArray::fromBase64(text.sliced(std::min(text.size(), start.size())).toLatin1());
    const QImage image = QImage::fromData(photograph, "JPEG");
    const auto [shorter, longer] = std::minmax({image.width(), image.height()});
    if (!text.startsWith(start) || image.isNull() || longer > shorter * mostStretched)
        throw Refusal(QStringLiteral("uploadFailed"));
    const QString problem = folder_.isEmpty() ? QString() : WriteWholeFile(FileOf(name), photograph);
    if (!problem.isEmpty())
        throw Base::ApplicationException(QStringLiteral("the photograph cannot be saved: ") + problem);
    photographs_[name] = photograph;
}

QByteArray Photographs::Find(const QString& name)
{
    if (const auto known = photographs_.find(name); known != photographs_.end())
        return known->second;
    if (folder_.isEmpty() || name.contains(u'/') || name.startsWith(u'.'))
        return {};
    QFile file(FileOf(name));
    return file.open(QIODevice::ReadOnly) ? photographs_[name] = file.readAll() : QByteArray();
}

void Photographs::Remove(const QString& name)
{
    photographs_.erase(name);
    if (!folder_.isEmpty())
        QFile::remove(FileOf(name));
}

QString Photographs::FileOf(const QString& name) const
{
    return QDir(folder_).filePath(QStringLiteral("photographs/") + name);
}

}  // namespace Norvane::Standin
