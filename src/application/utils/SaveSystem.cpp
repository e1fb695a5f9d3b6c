#include "application/utils/SaveSystem.h"

#include "base/log/Log.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QSaveFile>

namespace Norvane::Application::Utils {

using Domain::PersistentData::FileException;

namespace {

QString DamagedName(const QString& pathFileName) { return pathFileName + QStringLiteral(".damaged"); }

QString Problem(const QFileDevice& file) { return file.fileName() + QStringLiteral(": ") + file.errorString(); }

bool Remove(const QString& pathFileName)
{
    QFile file(pathFileName);
    if (!file.exists())
        return false;
    if (file.remove())
        return true;
    Base::Log::Exception(FileException(Problem(file)));
    return false;
}

}  // namespace

bool SaveSystem::SaveToPDP(const Base::JsonValue& data, const QString& fileName)
{
    return Save(data, dataFolder_ + fileName);
}

bool SaveSystem::LoadFromPDP(const QString& fileName, const Reader& read) { return Load(dataFolder_ + fileName, read); }

bool SaveSystem::DeletePDP(const QString& fileName) { return Delete(dataFolder_ + fileName); }

bool SaveSystem::Save(const Base::JsonValue& data, const QString& pathFileName)
{
    const QByteArray text = Base::JsonText(data);
    QDir().mkpath(QFileInfo(pathFileName).path());
    QSaveFile file(pathFileName);  // written beside the old file and put in its place at the end
    if (!file.open(QIODevice::WriteOnly))
        throw FileException(Problem(file));
    if (file.write(text) != text.size() || !file.flush())
        file.cancelWriting();  // a full disk takes a part of the text, and commit alone does not mind
    if (file.commit())
        return true;
    Base::Log::Exception(FileException(Problem(file)));
    return false;
}

bool SaveSystem::Load(const QString& pathFileName, const Reader& read)
{
    QFile file(pathFileName);
    if (!file.exists())
        return false;
    if (!file.open(QIODevice::ReadOnly))
        throw FileException(Problem(file));
    const QByteArray text = file.readAll();
    if (file.error() != QFileDevice::NoError)
        throw FileException(Problem(file));
    file.close();
    try {
        read(Base::ParseJson(text));
        return true;
    } catch (const std::exception& error) {
        const QString damaged = DamagedName(pathFileName);
        QFile::remove(damaged);
        QFile::rename(pathFileName, damaged);
        Base::Log::Exception(FileException(pathFileName + QStringLiteral(" is damaged and kept beside: ") +
                                           QString::fromUtf8(error.what())));
        return false;
    }
}

bool SaveSystem::Delete(const QString& pathFileName)
{
    Remove(DamagedName(pathFileName));
    return Remove(pathFileName);
}

}  // namespace Norvane::Application::Utils
