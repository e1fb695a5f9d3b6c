#include "standin/players/WholeFile.h"

#include <QDir>
#include <QFileInfo>
#include <QSaveFile>

namespace Norvane::Standin {

QString WriteWholeFile(const QString& path, const QByteArray& data)
{
    QDir().mkpath(QFileInfo(path).path());
    QSaveFile file(path);
    if (!file.open(QIODevice::WriteOnly))
        return file.errorString();
    if (file.write(data) != data.size() || !file.flush())
        file.cancelWriting();  // a full disk takes a part of it, and commit alone does not mind
    return file.commit() ? QString() : file.errorString();
}

}  // namespace Norvane::Standin
