/*
 * Checks that saved data survives a full disk, a process killed while writing and the end of the
 * game, and that the device identifier built on it stays the same. Real files in a temporary
 * folder are used, and a limit on file size makes writes fail at a chosen byte. That limit and the
 * handler of SIGXFSZ belong to the whole process, so each test that changes them must put them
 * back before it goes on.
 */
#include "application/deviceinfoservice/DeviceInfoService.h"
#include "application/utils/SaveSystem.h"
#include "base/json/Serialization.h"

#include "infrastructure/secrets/KeyFileSecretStore.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QLocalServer>
#include <QTemporaryDir>

#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

namespace Norvane::Application::Utils {
namespace {

const QString fileName = QStringLiteral("/device-Test.json");

// Returns an empty value if the callback is not called. The callback writes to a local variable,
// so it has to run before LoadFromPDP returns.
Base::JsonValue Load(SaveSystem& files)
{
    Base::JsonValue loaded;
    files.LoadFromPDP(fileName, [&loaded](const Base::JsonValue& data) { loaded = data; });
    return loaded;
}

/// Files cannot grow beyond the size, as on a full disk.
void LimitFiles(rlim_t size)
{
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    // Only the soft limit moves, so it can be raised again later. RLIM_INFINITY is cut to the hard
    // limit, which an ordinary process may not exceed.
    limit.rlim_cur = std::min(size, limit.rlim_max);
    setrlimit(RLIMIT_FSIZE, &limit);
}

TEST(SaveSystemTest, WritesWhatStillWaitsWhenTheGameEndsWhoeverHoldsIt)
{
    const QTemporaryDir folder;
    // This pointer outlives the scope below, so it must be the end of the scope that writes the
    // waiting files, not the destructor of the SaveSystem.
    const auto files = std::make_shared<SaveSystem>(folder.path());
    {
        Base::Scope game;
        game.BindInstance(files).As<Domain::PersistentData::ISaveSystem>();
        const auto held = game.Resolve<Domain::PersistentData::ISaveSystem>();
        for (int i = 0; i < 100; ++i)
            held->SaveLater(Base::ToJson(QStringLiteral("x").repeated(10000)), QStringLiteral("/%1.json").arg(i));
    }
    EXPECT_EQ(QDir(folder.path()).entryList({QStringLiteral("*.json")}).size(), 100);
}

TEST(SaveSystemTest, AFailedOrInterruptedSaveLeavesTheLastGoodFile)
{
    const QTemporaryDir folder;
    SaveSystem files(folder.path());
    const Base::JsonValue old = Base::ToJson(QStringLiteral("old"));
    ASSERT_TRUE(files.SaveToPDP(old, fileName));
    const auto expectOldFileOnly = [&] {
        EXPECT_EQ(Load(files), old);
        // Hidden files are counted too, so that a temporary file left behind would be noticed.
        EXPECT_EQ(QDir(folder.path()).entryList(QDir::Files | QDir::Hidden).size(), 1);
    };

    struct Case {
        int length;
        rlim_t limit;
    };
    // The write fails at the first byte, part of the way through, or at the very end: 40000
    // letters and two quotes make 40002 bytes, one more than the limit of 40001.
    for (const auto& [length, limit] :
         {Case{100, 0}, Case{100, 50}, Case{40000, 0}, Case{40000, 16384}, Case{40000, 40001}}) {
        SCOPED_TRACE(limit);
        const Base::JsonValue next = Base::ToJson(QString(length, QLatin1Char('x')));

        // By default the signal would end the process; when it is ignored, the write fails with an
        // error that SaveToPDP can report.
        const auto handler = std::signal(SIGXFSZ, SIG_IGN);
        LimitFiles(limit);
        EXPECT_FALSE(files.SaveToPDP(next, fileName));
        LimitFiles(RLIM_INFINITY);
        std::signal(SIGXFSZ, handler);
        expectOldFileOnly();

        // The same, with the process ended at that point.
        const pid_t child = fork();
        if (child == 0) {
            // Ends the child inside the failing write. _exit skips the exit handlers and buffers
            // that the child has copied from the test process.
            std::signal(SIGXFSZ, [](int) { _exit(1); });
            LimitFiles(limit);
            files.SaveToPDP(next, fileName);
            _exit(0);
        }
        int status = 0;
        waitpid(child, &status, 0);
        // 1 comes from the signal handler and proves that the write was cut short; a save that ran
        // to its end would give 0.
        EXPECT_EQ(WEXITSTATUS(status), 1);
        expectOldFileOnly();
    }
}

TEST(SaveSystemTest, AFileThatCannotBeCreatedIsAnError)
{
    const QTemporaryDir folder;
    SaveSystem files(folder.path());
    ASSERT_TRUE(files.SaveToPDP({}, fileName));
    // Takes an existing file for its folder, so nothing can be created below it. That throws,
    // unlike a full disk, where SaveToPDP returns false.
    SaveSystem below(folder.path() + fileName);
    EXPECT_THROW(below.SaveToPDP({}, fileName), Domain::PersistentData::FileException);
    EXPECT_FALSE(below.DeletePDP(fileName));
    EXPECT_TRUE(files.DeletePDP(fileName));
}

TEST(DeviceInfoServiceTest, TheIdentifierStays)
{
    const QTemporaryDir folder;
    const auto files = std::make_shared<SaveSystem>(folder.path());
    const auto secrets =
        std::make_shared<Infrastructure::Secrets::KeyFileSecretStore>(folder.filePath(QStringLiteral("key")));
    // A new service each time, so the identifier can only come from the files and not from memory.
    const auto identifierNow = [&] {
        return DeviceInfoService::DeviceInfoService(files, secrets).GetDeviceIdentifier();
    };
    const QString identifier = identifierNow();
    EXPECT_EQ(identifier.size(), 32);
    EXPECT_EQ(identifierNow(), identifier);
    QFile file(folder.filePath(QStringLiteral("device-Identifier.json")));
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    EXPECT_FALSE(file.readAll().contains(identifier.toUtf8())) << "a guest has no other credential";

    // A key that cannot be opened for once: here, since there is a socket in its place.
    const QString key = folder.filePath(QStringLiteral("key"));
    ASSERT_TRUE(QFile::rename(key, key + QStringLiteral(".away")));
    QLocalServer inItsPlace;
    // Listening on a full path creates a socket file there, which cannot be opened like an
    // ordinary file.
    ASSERT_TRUE(inItsPlace.listen(key));
    // A temporary identifier is given out, but it must not replace the stored one, which is back
    // as soon as the key can be read.
    EXPECT_NE(identifierNow(), identifier);
    // Closing removes the socket file; QFile::rename does not overwrite, so the key could not
    // return otherwise.
    inItsPlace.close();
    ASSERT_TRUE(QFile::rename(key + QStringLiteral(".away"), key));
    EXPECT_EQ(identifierNow(), identifier);
}

TEST(DeviceInfoServiceTest, TheIdentifierIsKeptAsSoonAsThereIsRoom)
{
    const QTemporaryDir folder;
    const auto files = std::make_shared<SaveSystem>(folder.path());
    const auto secrets =
        std::make_shared<Infrastructure::Secrets::KeyFileSecretStore>(folder.filePath(QStringLiteral("key")));
    DeviceInfoService::DeviceInfoService device(files, secrets);
    const auto handler = std::signal(SIGXFSZ, SIG_IGN);
    LimitFiles(0);
    const QString identifier = device.GetDeviceIdentifier();
    // Nothing can be written yet. The attempt must leave the identifier in memory, so that the
    // same one is stored by the next call.
    device.KeepIdentifier();
    LimitFiles(RLIM_INFINITY);
    std::signal(SIGXFSZ, handler);
    device.KeepIdentifier();
    EXPECT_EQ(DeviceInfoService::DeviceInfoService(files, secrets).GetDeviceIdentifier(), identifier);
}

}  // namespace
}  // namespace Norvane::Application::Utils
