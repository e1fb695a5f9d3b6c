#include "standin/players/Photographs.h"

#include "standin/http/HttpMessages.h"

#include <QDir>
#include <QImage>
#include <QSaveFile>

namespace Norvane::Standin {

void Photographs::Take(const QString& name, const QString& text)
{
    const QString start = QStringLiteral("data:image/jpeg;base64,");
    const QByteArray photograph = QByteArray::fromBase64(text.sliced(std::min(text.size(), start.size())).toLatin1());
    if (!text.startsWith(start) || QImage::fromData(photograph, "JPEG").isNull())
        throw Refusal(QStringLiteral("uploadFailed"));
    photographs_[name] = photograph;
    if (folder_.isEmpty())
        return;
    QDir(folder_).mkpath(QStringLiteral("photographs"));
    QSaveFile file(FileOf(name));
    if (!file.open(QIODevice::WriteOnly) || file.write(photograph) < 0 || !file.commit())
        throw Base::ApplicationException(QStringLiteral("the photograph cannot be saved: ") + file.errorString());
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
