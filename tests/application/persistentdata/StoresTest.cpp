/*
 * Tests the stores that keep settings and player data as JSON files, using a real save system in a
 * temporary folder. A store reads its file when it is made, follows the signed-in user and saves
 * when a value changes. Most tests therefore change a value, flush, and look at the file or open a
 * second store on it. Others put a prepared or damaged file in place first. The session store also
 * goes through a secret store with a key file, and the last test tries the saving rule on a record
 * alone.
 */
#include "application/utils/SaveSystem.h"
#include "base/log/Log.h"
#include "base/random/Random.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/persistentdata/NotificationsPersistentRepository.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/persistentdata/SessionPersistentRepository.h"
#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "domain/users/FakeCurrentUserDataRepository.h"
#include "infrastructure/secrets/KeyFileSecretStore.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

namespace Norvane::Domain::PersistentData {
namespace {

using Users::FakeCurrentUserDataRepository;

class StoresTest : public testing::Test {
protected:
    QString Path(const QString& name) const { return folder_.filePath(QStringLiteral("data/") + name); }
    // Flushes first, so that a save still on its way is on disk before the file is read. A file
    // that cannot be opened reads as empty.
    QByteArray Read(const QString& name) const
    {
        files_->Flush();
        QFile file(Path(name));
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    }
    // Goes past the save system to place a file as an earlier run might have left it, so the
    // folder may have to be made first. A failed ASSERT leaves this method, not the calling test.
    void Write(const QString& name, const QByteArray& text) const
    {
        QDir().mkpath(folder_.filePath(QStringLiteral("data")));
        QFile file(Path(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
    }
    QStringList Files() const
    {
        files_->Flush();
        return QDir(folder_.filePath(QStringLiteral("data"))).entryList(QDir::Files);
    }

    // Declared first because the paths below need it. It is also destroyed last, after the save
    // system that writes into it.
    QTemporaryDir folder_;
    std::shared_ptr<Application::Utils::SaveSystem> files_ =
        std::make_shared<Application::Utils::SaveSystem>(folder_.filePath(QStringLiteral("data")));
    std::shared_ptr<FakeCurrentUserDataRepository> user_ = std::make_shared<FakeCurrentUserDataRepository>();
    // Lies beside the data folder and not in it, so Files() does not list it.
    QString keyFile_ = folder_.filePath(QStringLiteral("key"));
    std::shared_ptr<ISecretStore> secrets_ = std::make_shared<Infrastructure::Secrets::KeyFileSecretStore>(keyFile_);
};

TEST_F(StoresTest, AStoreWritesItsDefaultsAndEveryChange)
{
    const NotificationsPersistentRepository store(files_, user_);
    // Nothing has been set yet: making the store is enough to write the defaults.
    EXPECT_EQ(Read(QStringLiteral("player-NotificationsData.json")),
              R"({"Version":1,"IsVipExpireNotificationSeen":{"Value":false,"HasValue":true},)"
              R"("IsStampCardExpireNotificationSeen":{"Value":false,"HasValue":true}})");
    store.Data().IsStampCardExpireNotificationSeen = true;
    // A second store on the same files sees the change, so assigning the value was enough to save
    // it.
    EXPECT_TRUE(NotificationsPersistentRepository(files_, user_).Data().IsStampCardExpireNotificationSeen.Value());
}

TEST_F(StoresTest, WhatAFileLacksKeepsItsDefaultAndABadFileIsKeptBeside)
{
    struct Case {
        const char* text;
        bool vibrations;
        bool damaged;
    };
    const QString name = QStringLiteral("device-MainSettingsData.json");
    // In turn: a missing version is accepted; an unknown version gives defaults without counting
    // as damage; one unusable value discards the whole file, so Vibrations falls back to true as
    // well; a text cut off and an empty file are damaged too.
    for (const Case& item : {Case{R"({"Vibrations":{"Value":false}})", false, false},
                             Case{R"({"Version":2,"Vibrations":{"Value":false}})", true, false},
                             Case{R"({"Vibrations":{"Value":false},"Bonuses":{"Value":"often"}})", true, true},
                             Case{R"({"Version":1,"Vibrations":{"Val)", true, true}, Case{"", true, true}}) {
        Write(name, item.text);
        const Base::LogCapture log;
        const MainSettingsPersistentRepository store(files_);
        EXPECT_EQ(store.Data().Vibrations.Value(), item.vibrations) << item.text;
        EXPECT_EQ(store.Data().QualityLevel.Value(), 3);
        // Whatever was found, the file is written anew in the current version with all values,
        // including the default quality of 3.
        EXPECT_TRUE(Read(name).startsWith(R"({"Version":1,"QualityLevel":{"Value":3)")) << item.text;
        EXPECT_EQ(log.Count(Base::LogLevel::Exception), item.damaged ? 1 : 0) << item.text;
        if (item.damaged) {
            // The damaged text is kept unchanged. The copy has one name, so each later case
            // replaces the copy from the case before.
            EXPECT_EQ(Read(name + QStringLiteral(".damaged")), item.text);
        }
    }
}

TEST_F(StoresTest, AFileThatCannotBeOpenedIsLeftAloneAndSaidOnce)
{
    const QString name = QStringLiteral("player-NotificationsData.json");
    ASSERT_TRUE(QDir().mkpath(Path(name)));  // a folder in its place
    const Base::LogCapture log;
    const NotificationsPersistentRepository store(files_, user_);
    // Starts from false, so all three are real changes that want to be saved. The failure is
    // logged once and the value in memory stays usable.
    for (const bool isSeen : {true, false, true})
        store.Data().IsStampCardExpireNotificationSeen = isSeen;
    EXPECT_TRUE(store.Data().IsStampCardExpireNotificationSeen.Value());
    EXPECT_EQ(log.Count(Base::LogLevel::Exception), 1);
}

TEST_F(StoresTest, ClearReturnsToDefaultsThatWaitForASave)
{
    const QString name = QStringLiteral("device-LanguageData.json");
    LanguagePersistentRepository store(files_);
    store.Data().Language = QStringLiteral("es");
    // Clearing removes the file and also stops saving on change: "fr" is in memory but reaches the
    // disk with Save().
    store.Clear();
    EXPECT_TRUE(store.Data().Language.Value().isNull());
    store.Data().Language = QStringLiteral("fr");
    EXPECT_FALSE(QFile::exists(Path(name)));
    store.Save();
    EXPECT_TRUE(Read(name).contains("fr"));
}

TEST_F(StoresTest, PlayersOfOneRunKeepTheirOwnFiles)
{
    ChatsPersistentRepository store(files_, user_);
    store.LikeConversation(QStringLiteral("a"));
    store.LikeConversation(QStringLiteral("a"));
    // Likes are not merged: two likes and one unlike leave a single "a", which is what the player
    // finds on coming back.
    store.UnlikeConversation(QStringLiteral("a"));

    user_->SignOut();
    EXPECT_TRUE(store.Data().LikedConversations.Value().empty());
    // Liked while signed out: it must neither pass to the next player nor get a file of its own.
    store.LikeConversation(QStringLiteral("nobody's"));
    user_->SignIn(QStringLiteral("other"));
    EXPECT_TRUE(store.Data().LikedConversations.Value().empty());
    store.LikeConversation(QStringLiteral("b"));

    // The same store object is used throughout, so it has to change its data with the user.
    user_->SignIn(QStringLiteral("player"));
    EXPECT_EQ(store.Data().LikedConversations.Value(), std::vector{QStringLiteral("a")});
    EXPECT_EQ(Files(), QStringList({QStringLiteral("other-ChatsData.json"), QStringLiteral("player-ChatsData.json")}));
}

TEST_F(StoresTest, NoUserIdLeavesTheDataFolder)
{
    for (const char* id : {"../../up", "/root", "..", "a\0b", "\xc3\xa9.~%2f"})
        const NotificationsPersistentRepository store(
            files_, std::make_shared<FakeCurrentUserDataRepository>(QString::fromUtf8(id)));
    // Making a store writes its file at once, so five files mean that no two ids ended up sharing
    // a name or outside the folder.
    EXPECT_EQ(Files().size(), 5);
    // Dots and slashes are percent-encoded, which turns "../../up" into a plain file name.
    EXPECT_TRUE(QFile::exists(Path(QStringLiteral("%2E%2E%2F%2E%2E%2Fup-NotificationsData.json"))));
}

TEST_F(StoresTest, APlayerWhoComesWithExperienceNeedsNoCarouselTutorial)
{
    const OnboardingPersistentRepository store(files_, user_);
    // The same player reaches 3 after the store was made, so the tutorial is still open there. A
    // store made afterwards starts with 3 and counts it as done. For a new player the value at
    // sign-in decides: 2 is too little, 9 is enough.
    user_->SignIn(QStringLiteral("player"), 3);  // rises during the run
    EXPECT_FALSE(store.AreOnBoardingsTutorialsDone());
    EXPECT_TRUE(OnboardingPersistentRepository(files_, user_).AreOnBoardingsTutorialsDone());
    user_->SignIn(QStringLiteral("other"), 2);
    EXPECT_FALSE(store.AreOnBoardingsTutorialsDone());
    user_->SignIn(QStringLiteral("third"), 9);
    EXPECT_TRUE(store.AreOnBoardingsTutorialsDone());
}

TEST_F(StoresTest, TheOnlineGameIsOfferedAfterFiveToElevenGames)
{
    // The fixed seed makes the draws the same in each run.
    SinglePlayerStatisticsPersistantRepository store(files_, user_, std::make_shared<Base::Random>(1));
    EXPECT_TRUE(store.IsPromptTargetReached());
    std::set<int> targets;
    // With seven possible targets, 200 draws practically cannot miss one, so the set shows the
    // exact range, both ends included.
    for (int i = 0; i < 200; ++i) {
        store.ResetPromptTargetGames();
        targets.insert(store.Data().promptTargetGames.Value());
    }
    EXPECT_EQ(targets, std::set({5, 6, 7, 8, 9, 10, 11}));
    EXPECT_FALSE(store.IsPromptTargetReached());
    // No game has been counted yet and the smallest target is 5, so it was not reached above.
    // Eleven games meet even the largest one.
    for (int i = 0; i < 11; ++i)
        store.IncrementStreakSingleplayerGames();
    EXPECT_TRUE(store.IsPromptTargetReached());
}

TEST_F(StoresTest, TheSessionTokenIsNeverPlainOnDisk)
{
    const QString name = QStringLiteral("device-SessionData.json");
    // Makes a new store on each call, so the token has to come from the file and the key, not from
    // memory.
    const auto token = [this] {
        const auto session = SessionPersistentRepository(files_, secrets_).Data().Session.Value();
        return session ? session->token.value : QString();
    };
    // An earlier version wrote it plain.
    Write(name, R"({"Version":1,"Session":{"Value":{"token":{"value":"s3cret"},"userId":null},"HasValue":true}})");
    EXPECT_EQ(token(), u"s3cret");
    // Reading was enough to replace the plain text with the sealed one. The token is then read
    // once more, this time from the sealed form.
    EXPECT_TRUE(Read(name).contains("aes256gcm:"));
    EXPECT_FALSE(Read(name).contains("s3cret"));
    EXPECT_EQ(token(), u"s3cret");
    EXPECT_EQ(QFile::permissions(keyFile_) & (QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther), 0);

    // With another key, it is a sign-out.
    const QByteArray sealed = Read(name);
    // The secret store object stays the same, so the lost token also shows that the key is not
    // kept in memory.
    QFile::remove(keyFile_);
    EXPECT_TRUE(token().isNull());
    // Puts back the text sealed with the lost key. The next store opens with something it cannot
    // read and must still be able to save a new session.
    Write(name, sealed);
    SessionPersistentRepository store(files_, secrets_);
    store.Data().Session = Authentication::Sessions::Session{{QStringLiteral("next")}, {}};
    EXPECT_EQ(token(), u"next");
    QByteArray changed = Read(name);
    // The prefix has 10 characters, so this is the eleventh of the sealed text. Swapping it for A,
    // or for B if it is an A, surely changes it, and the authenticated encryption must then refuse
    // the whole.
    const auto place = changed.indexOf("aes256gcm:") + 20;
    changed[place] = changed[place] == 'A' ? 'B' : 'A';
    Write(name, changed);
    EXPECT_TRUE(token().isNull());

    // Without a place for the key, the sign-in lasts as long as the run.
    const auto keyless =
        std::make_shared<Infrastructure::Secrets::KeyFileSecretStore>(Path(name) + QStringLiteral("/key"));
    // The key's path runs through a regular file, so no key can be written there. The session must
    // then stay off the disk altogether instead of being saved plain.
    SessionPersistentRepository unsafe(files_, keyless);
    unsafe.Data().Session = Authentication::Sessions::Session{{QStringLiteral("s3cret")}, {}};
    EXPECT_FALSE(Read(name).contains("s3cret"));
    EXPECT_TRUE(token().isNull());

    // Half a file from an earlier version is not kept.
    Write(name, R"({"Version":1,"Session":{"Value":{"token":{"value":"s3cret"},"us)");
    EXPECT_TRUE(token().isNull());
    // No .damaged copy may appear here, unlike with other stores, because it would hold the token
    // in plain text.
    EXPECT_EQ(Files(), QStringList(name));
}

/// A record of which one value waits for the next save.
struct HalfSaved : IPersistentData<HalfSaved> {
    Base::ReactiveProperty<int> Saved;
    Base::ReactiveProperty<int> Waiting;
    // Asked with the member's name: Waiting never saves by itself, Saved does.
    static constexpr bool IsAutoSaved(std::string_view value) { return value != "Waiting"; }
    NORVANE_RECORD_OF(IPersistentData, HalfSaved, Saved, Waiting)
};

TEST(PersistentDataTest, OnlyAutoSavedValuesSave)
{
    HalfSaved data;
    int saves = 0;
    // Setting the callback does not call it; the count is still 0 after Waiting has changed.
    data.SetAutoSave([&saves] { ++saves; });
    data.Waiting = 1;
    EXPECT_EQ(saves, 0);
    data.Saved = 1;
    // An equal value is no change and does not save, so the count stays at 1. Forcing the
    // notification saves even an equal value and makes it 2.
    data.Saved = 1;
    EXPECT_EQ(saves, 1);
    data.Saved.SetValueAndForceNotify(1);
    EXPECT_EQ(saves, 2);
    // Clearing ends saving on change, so even a forced notification leaves the count at 2.
    data.Clear();
    data.Saved.SetValueAndForceNotify(2);
    EXPECT_EQ(saves, 2);
}

}  // namespace
}  // namespace Norvane::Domain::PersistentData
