/*
 * Holds players and sessions in memory and mirrors them to accounts.json. The constructor loads
 * the file, changes ask for a delayed Save through SaveSoon, and the destructor writes what is
 * still pending. Tokens and credentials are stored as SHA-256 digests, so a lookup digests what
 * the client sends and compares that. Without a folder file_ is empty, and nothing is read or
 * written.
 */
#include "standin/players/Accounts.h"

#include "base/json/Serialization.h"
#include "standin/players/Levels.h"
#include "standin/players/WholeFile.h"

#include <QCryptographicHash>
#include <QDir>
#include <QFile>
#include <QRandomGenerator>
#include <QUuid>

#include <algorithm>
#include <array>

namespace Norvane::Standin {

namespace {

constexpr Base::Milliseconds saveDelay{500};
constexpr int startChips = 5000;
constexpr int startSkippies = 20;

struct Stored {
    std::vector<Account> accounts;
    std::map<QString, QString> sessions;
    Notes notes;
    NORVANE_RECORD(Stored, accounts, sessions, notes)
};

QString Digest(const QString& secret)
{
    return QString::fromLatin1(QCryptographicHash::hash(secret.toUtf8(), QCryptographicHash::Sha256).toHex());
}

QString MakeName(Base::Random& random)
{
    static constexpr std::array firsts{"Lucky",  "Salty", "Swift", "Merry", "Brave",
                                       "Clever", "Sunny", "Jolly", "Quiet", "Golden"};
    static constexpr std::array seconds{"Parrot",  "Sailor",  "Turtle",  "Captain", "Pelican",
                                        "Compass", "Dolphin", "Lantern", "Anchor",  "Heron"};
    const auto pick = [&random](const auto& words) {
        return QString::fromLatin1(words[static_cast<std::size_t>(random.Next(static_cast<int>(words.size())))]);
    };
    return pick(firsts) + pick(seconds) + QString::number(random.Next(10, 100));
}

}  // namespace

Accounts::Accounts(const QString& folder, std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : file_(folder.isEmpty() ? QString() : QDir(folder).filePath(QStringLiteral("accounts.json"))),
      clock_(std::move(clock)),
      random_(std::move(random))
{
    Load();
}

Accounts::~Accounts()
{
    // A pending save means changes of the last half second that the file does not have yet.
    if (save_)
        Save();
}

Account& Accounts::Create()
{
    const QString id = QUuid::createUuid().toString(QUuid::WithoutBraces);
    // Entries of a std::map do not move, so this reference stays good while other players are
    // added.
    Account& account = accounts_[id];
    account.id = id;
    account.profile.id = id;
    account.profile.username.currentUsername = MakeName(*random_);
    account.wallet = {startChips, startSkippies};
    account.xp = Levels::At(0);
    // The level is held twice, in xp and in the profile, and both must agree.
    account.profile.level = account.xp.level;
    account.stats.createdAt = static_cast<int>(clock_->DeviceTimeMs() / 1000);
    account.settings.privacy.emplace().termsPrivacy = true;  // as the sign-in says
    account.settings.pushNotificationsSettings.emplace();
    SaveSoon();
    return account;
}

void Accounts::Settle(Account neighbour)
{
    const QString id = neighbour.id;
    // try_emplace leaves an account that came from the file as it is. The flag is set either way,
    // for it is not among the recorded fields and is lost on loading.
    accounts_.try_emplace(id, std::move(neighbour)).first->second.isNeighbour = true;
}

void Accounts::Empty(Account& account)
{
    // Copied first, because the reset below clears the account's own id.
    const QString id = account.id;
    // His tokens must stop working, while the entry itself stays in the map, so Find still returns
    // a blank account. His credentials go with the reset.
    std::erase_if(sessions_, [&id](const auto& session) { return session.second == id; });
    account = {};
    account.id = account.profile.id = id;
    SaveSoon();
}

Account* Accounts::Find(const QString& id)
{
    const auto found = accounts_.find(id);
    return found == accounts_.end() ? nullptr : &found->second;
}

void Accounts::AddCredential(Account& account, const QString& provider, const QString& secret)
{
    // The provider in front keeps equal secrets of two providers apart.
    account.credentials.push_back(provider + u':' + Digest(secret));
    SaveSoon();
}

Account* Accounts::FindByCredential(const QString& provider, const QString& secret)
{
    const QString credential = provider + u':' + Digest(secret);
    const auto found = std::find_if(accounts_.begin(), accounts_.end(), [&credential](const auto& entry) {
        const auto& credentials = entry.second.credentials;
        return std::find(credentials.begin(), credentials.end(), credential) != credentials.end();
    });
    return found == accounts_.end() ? nullptr : &found->second;
}

QString Accounts::SignIn(const Account& account)
{
    // Eight numbers of 32 bits make 256 random bits, or 64 hex digits. Only the digest is kept, so
    // the token cannot be read back later.
    std::array<quint32, 8> chance{};
    QRandomGenerator::system()->fillRange(chance.data(), chance.size());
    const QString token =
        QString::fromLatin1(QByteArray(reinterpret_cast<const char*>(chance.data()), sizeof(chance)).toHex());
    sessions_[Digest(token)] = account.id;
    SaveSoon();
    return token;
}

void Accounts::SignOut(const QString& token)
{
    sessions_.erase(Digest(token));
    SaveSoon();
}

Account* Accounts::FindByToken(const QString& token)
{
    const auto session = sessions_.find(Digest(token));
    return session == sessions_.end() ? nullptr : Find(session->second);
}

void Accounts::SaveSoon()
{
    // While a save is pending further calls do nothing, so a steady row of changes cannot put it
    // off. Save takes the state at the time of writing and so includes them all.
    if (!file_.isEmpty() && !save_)
        save_ = clock_->After(saveDelay, [this] { Save(); });
}

void Accounts::Load()
{
    QFile file(file_);
    if (file_.isEmpty() || !file.exists())
        return;
    // Starting empty here would let the next Save replace a file that merely could not be opened.
    if (!file.open(QIODevice::ReadOnly))
        throw Base::ApplicationException(QStringLiteral("%1 cannot be read: %2").arg(file_, file.errorString()));
    Stored stored;
    try {
        stored = Base::FromJsonText<Stored>(file.readAll());
    } catch (const Base::JsonException& error) {
        const QString damaged = file_ + QStringLiteral(".damaged");
        // QFile::rename does not overwrite, so an earlier damaged copy has to go first. The
        // backend then starts without accounts.
        QFile::remove(damaged);
        file.rename(damaged);
        Base::Log::Error(QStringLiteral("%1 is damaged and kept as %2: %3").arg(file_, damaged, error.Message()));
        return;
    }
    for (Account& account : stored.accounts) {
        const QString id = account.id;
        accounts_[id] = std::move(account);
    }
    sessions_ = std::move(stored.sessions);
    notes = std::move(stored.notes);
}

void Accounts::Save()
{
    // Clears the pending mark, so that the next change can schedule a save again.
    save_.Dispose();
    Stored stored{{}, sessions_, notes};
    for (const auto& [id, account] : accounts_) {
        // A neighbour is written only when he has notes; the others are left out.
        if (!account.isNeighbour || !account.notes.empty())
            stored.accounts.push_back(account);
    }
    // A failed write is logged and not tried again until another change asks for a save.
    if (const QString problem = WriteWholeFile(file_, Base::ToJsonText(stored)); !problem.isEmpty())
        Base::Log::Error(QStringLiteral("the accounts cannot be saved: ") + problem);
}

}  // namespace Norvane::Standin
