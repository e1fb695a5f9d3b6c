/*
 * Keeps JSON values in files and reads them back. SaveLater makes the text on the calling thread
 * and leaves the writing to the pool's single thread; mutex_ guards the two sets that both sides
 * use. SaveToPDP and DeletePDP first drain that queue, so that no older save lands after them,
 * while LoadFromPDP drains it only when its own file is queued. A file that cannot be opened
 * throws; a write that fails later is logged and answered with false.
 */
#include "application/utils/SaveSystem.h"

#include "base/json/JsonException.h"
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

/// An exception that nobody throws: it is logged with its kind, so that error reports can tell it apart.
void LogProblem(const QFileDevice& file)
{
    Base::Log::Exception(std::make_exception_ptr(FileException(Problem(file))));
}

bool Write(const QByteArray& text, const QString& pathFileName)
{
    QDir().mkpath(QFileInfo(pathFileName).path());
    QSaveFile file(pathFileName);  // written beside the old file and put in its place at the end
    if (!file.open(QIODevice::WriteOnly))
        throw FileException(Problem(file));
    if (file.write(text) != text.size() || !file.flush())
        file.cancelWriting();  // a full disk takes a part of the text, and commit alone does not mind
    // After cancelWriting, commit drops the new text and gives false, so the old file stays as it
    // was.
    if (file.commit())
        return true;
    LogProblem(file);
    return false;
}

bool Remove(const QString& pathFileName)
{
    QFile file(pathFileName);
    // A missing file gives false as a failed removal does, but is not logged.
    if (!file.exists())
        return false;
    if (file.remove())
        return true;
    LogProblem(file);
    return false;
}

}  // namespace

// With one thread the writes run in the order they were queued: of two saves of a file, the later
// one stays.
SaveSystem::SaveSystem(QString dataFolder) : dataFolder_(std::move(dataFolder)) { writer_.setMaxThreadCount(1); }

// Queued tasks use mutex_ and the sets, which are destroyed before writer_ is, so they must be
// done by now.
SaveSystem::~SaveSystem() { Flush(); }

void SaveSystem::Flush() { writer_.waitForDone(); }

bool SaveSystem::SaveToPDP(const Base::JsonValue& data, const QString& fileName)
{
    Flush();
    return Save(data, dataFolder_ + fileName);
}

void SaveSystem::SaveLater(const Base::JsonValue& data, const QString& fileName)
{
    const QString path = dataFolder_ + fileName;
    {
        // Entered before the task starts, or the task could look for an entry that is not there
        // yet.
        const QMutexLocker lock(&mutex_);
        waiting_.insert(path);
    }
    writer_.start([this, text = Base::JsonText(data), path] {
        WriteUnlessClosed(text, path);
        const QMutexLocker lock(&mutex_);
        // Erases one entry, not all equal ones: with two saves of a file queued, the file still
        // counts as waiting after the first.
        waiting_.erase(waiting_.find(path));
    });
}

bool SaveSystem::IsWaiting(const QString& pathFileName)
{
    const QMutexLocker lock(&mutex_);
    return waiting_.contains(pathFileName);
}

void SaveSystem::WriteUnlessClosed(const QByteArray& text, const QString& pathFileName)
{
    {
        // The lock is released before the write, so that callers do not wait for the disk. Once a
        // path is closed, its later saves are dropped here until LoadFromPDP opens it again.
        const QMutexLocker lock(&mutex_);
        if (closed_.contains(pathFileName))
            return;
    }
    try {
        Write(text, pathFileName);
    } catch (const FileException& error) {
        const QMutexLocker lock(&mutex_);
        closed_.insert(pathFileName);
        Base::Log::Exception(error);
    }
}

bool SaveSystem::LoadFromPDP(const QString& fileName, const Reader& read)
{
    const QString path = dataFolder_ + fileName;
    if (IsWaiting(path))
        Flush();
    {
        const QMutexLocker lock(&mutex_);
        closed_.erase(path);
    }
    return Load(path, read);
}

bool SaveSystem::DeletePDP(const QString& fileName)
{
    Flush();
    return Delete(dataFolder_ + fileName);
}

bool SaveSystem::Save(const Base::JsonValue& data, const QString& pathFileName)
{
    return Write(Base::JsonText(data), pathFileName);
}

bool SaveSystem::Load(const QString& pathFileName, const Reader& read)
{
    QFile file(pathFileName);
    if (!file.exists())
        return false;
    if (!file.open(QIODevice::ReadOnly))
        throw FileException(Problem(file));
    const QByteArray text = file.readAll();
    // readAll gives what it got even when reading fails. Without this check, half a text would
    // pass for a damaged file and be moved away.
    if (file.error() != QFileDevice::NoError)
        throw FileException(Problem(file));
    file.close();
    try {
        read(Base::ParseJson(text));
        return true;
    } catch (const FileException&) {
        // Trouble with a file, raised by the reader, does not prove this text bad, so the file
        // stays in place.
        throw;
    } catch (const std::exception& error) {
        const QString damaged = DamagedName(pathFileName);
        // rename does not overwrite, so an earlier damaged copy has to go first; only the latest
        // is kept.
        QFile::remove(damaged);
        QFile::rename(pathFileName, damaged);
        Base::Log::Exception(std::make_exception_ptr(Base::JsonException(
            pathFileName + QStringLiteral(" is damaged and kept beside: ") + QString::fromUtf8(error.what()))));
        return false;
    }
}

bool SaveSystem::Delete(const QString& pathFileName)
{
    Remove(DamagedName(pathFileName));
    return Remove(pathFileName);
}

}  // namespace Norvane::Application::Utils
