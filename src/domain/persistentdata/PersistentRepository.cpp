/*
 * Keeps a record in memory in step with a JSON file whose owner is named by a path prefix. Open
 * drops the old owner's record and hands over to Load, which reads the file, migrates another
 * version, hooks up auto-save and writes the result back; later changes go through Save. A null
 * prefix stands for nobody signed in, and isClosed_ for a file that failed: in both cases the
 * values live in memory only. The user variant calls Open again when the player changes.
 */
#include "domain/persistentdata/PersistentRepository.h"

#include "base/json/Serialization.h"
#include "domain/persistentdata/BonusesPermissionPopUpPersistentRepository.h"
#include "domain/persistentdata/ChallengesPersistentRepository.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"
#include "domain/persistentdata/DuelPersistentRepository.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/persistentdata/ISaveSystem.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/persistentdata/NotificationsPersistentRepository.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/persistentdata/PurchasesPersistentRepository.h"
#include "domain/persistentdata/RateUsPersistentRepository.h"
#include "domain/persistentdata/ScheduledNotificationsPersistentRepository.h"
#include "domain/persistentdata/SessionPersistentRepository.h"
#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "domain/persistentdata/TooltipNotificationsPersistentRepository.h"
#include "domain/persistentdata/TutorialPersistentRepository.h"
#include "domain/persistentdata/WatchedFilmsPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <QUrl>

namespace Norvane::Domain::PersistentData {

namespace {

/// Ids come from the server: none may lead out of the data folder.
QString UserPrefix(const QString& userId)
{
    // The extra ".~" has dots encoded too, which percent encoding leaves alone by default: "../a"
    // becomes "%2E%2E%2Fa". An empty id must give a null string, since Load and Save test for
    // isNull.
    return userId.isEmpty() ? QString() : QString::fromLatin1(QUrl::toPercentEncoding(userId, {}, ".~"));
}

}  // namespace

template <class Record>
PersistentRepository<Record>::PersistentRepository(std::shared_ptr<ISaveSystem> saveSystem, QString filePathPrefix)
    : saveSystem_(std::move(saveSystem)), data_(std::make_shared<Record>())
{
    Open(std::move(filePathPrefix));
}

template <class Record>
QString PersistentRepository<Record>::FileName() const
{
    return QString::fromLatin1(Record::FileName);
}

template <class Record>
QString PersistentRepository<Record>::FilePath() const
{
    // For the language store this gives "/device-LanguageData.json".
    return QLatin1Char('/') + filePathPrefix_ + QLatin1Char('-') + FileName();
}

template <class Record>
void PersistentRepository<Record>::Open(QString filePathPrefix)
{
    Replace(std::make_shared<Record>());  // should the file not open, the old owner's values are gone all the same
    // Changed only after the old record is gone, so its values cannot be saved under the new
    // owner's name.
    filePathPrefix_ = std::move(filePathPrefix);
    Load();
}

template <class Record>
void PersistentRepository<Record>::Load()
{
    if (filePathPrefix_.isNull())
        return;
    auto data = std::make_shared<Record>();
    const auto read = [&data](const Base::JsonValue& json) { Base::ReadJson(json.Get(), *data); };
    bool isLoaded = false;
    isClosed_ = false;
    try {
        isLoaded = saveSystem_->LoadFromPDP(FilePath(), read);
    } catch (const Base::ApplicationException& error) {
        GoOnWithoutFile(error);
    }
    // A reader that failed half way may have filled in some values, so start again from the
    // defaults.
    if (!isLoaded)
        data = std::make_shared<Record>();
    // The record read carries the file's version, a fresh one the current version. Unless the
    // record has its own Migrate, nothing is carried over and the defaults stay.
    if (auto current = std::make_shared<Record>(); current->Version != data->Version) {
        current->Migrate(*data);
        data = std::move(current);
    }
    Replace(std::move(data));
    // Hooked up after the values are in, so that reading the file does not set off a save for each
    // of them.
    data_->SetAutoSave([this] { Save(); });
    Save();  // the file now exists and has the current form
}

template <class Record>
void PersistentRepository<Record>::GoOnWithoutFile(const Base::ApplicationException& error)
{
    // From here until the next Load, Save writes nothing, so a file that could not be opened is
    // not overwritten with defaults.
    isClosed_ = true;
    Base::Log::Exception(error);
}

template <class Record>
void PersistentRepository<Record>::Save()
{
    if (filePathPrefix_.isNull())
        Base::Log::Warning(FileName() + QStringLiteral(" is not saved: nobody is signed in"));
    if (filePathPrefix_.isNull() || isClosed_)
        return;
    try {
        saveSystem_->SaveLater(Base::ToJson(*data_), FilePath());
    } catch (const Base::ApplicationException& error) {
        GoOnWithoutFile(error);
    }
}

template <class Record>
void PersistentRepository<Record>::Clear()
{
    if (!filePathPrefix_.isNull())
        saveSystem_->DeletePDP(FilePath());
    Replace(std::make_shared<Record>());
}

template <class Record>
void PersistentRepository<Record>::Replace(std::shared_ptr<Record> data)
{
    // data_ holds the new record before the old one ends its subscriptions, so whoever reads the
    // store meanwhile finds the new values.
    const auto old = std::exchange(data_, std::move(data));
    old->Clear();
}

template <class Record>
UserPersistentRepository<Record>::UserPersistentRepository(
    std::shared_ptr<ISaveSystem> saveSystem, std::shared_ptr<Users::ICurrentUserDataRepository> currentUser)
    : PersistentRepository<Record>(std::move(saveSystem), UserPrefix(currentUser->UserId()))
{
    // The base constructor has already opened the file for the current id. A profile that comes
    // again for the same player must not reopen it, as that would end every subscription to the
    // values.
    Own(currentUser->Profile().SafeSubscribe([this](const Profile::ProfileModel& profile) {
        if (const QString prefix = UserPrefix(profile.id); prefix != this->FilePathPrefix())
            this->Open(prefix);
    }));
}

// The template bodies are in this .cpp, so a record needs its instantiation here, or its store
// does not link.
template class PersistentRepository<DeveloperSettingsData>;
template class PersistentRepository<LanguagePersistentData>;
template class PersistentRepository<MainSettingsData>;
template class PersistentRepository<ScheduledNotificationsData>;
template class PersistentRepository<SessionPersistentData>;

#define NORVANE_USER_STORE(Record)               \
    template class PersistentRepository<Record>; \
    template class UserPersistentRepository<Record>;

NORVANE_USER_STORE(BonusesPermissionPopUpPersistentData)
NORVANE_USER_STORE(ChallengesData)
NORVANE_USER_STORE(ChatsPersistentData)
NORVANE_USER_STORE(DuelPersistentData)
NORVANE_USER_STORE(HomePersistentData)
NORVANE_USER_STORE(NotificationsPersistentData)
NORVANE_USER_STORE(OnboardingPersistentData)
NORVANE_USER_STORE(PurchasesPersistentData)
NORVANE_USER_STORE(RateUsPersistentData)
NORVANE_USER_STORE(SinglePlayerGamePersistentData)
NORVANE_USER_STORE(SinglePlayerStatisticsPersistentData)
NORVANE_USER_STORE(TooltipNotificationsPersistentData)
NORVANE_USER_STORE(TutorialPersistentData)
NORVANE_USER_STORE(WatchedFilmsData)

}  // namespace Norvane::Domain::PersistentData
