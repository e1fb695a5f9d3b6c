#pragma once

#include "base/random/Random.h"
#include "base/time/Clock.h"
#include "standin/players/Account.h"

#include <map>

namespace Norvane::Standin {

/// The players and their sessions, kept in a file when there is a folder for it.
class Accounts {
public:
    Accounts(const QString& folder, std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random);
    ~Accounts();

    /// A new player with the chips and the name that everybody begins with.
    Account& Create();
    /// Somebody who lives here. When players have begun something with him before, he is still as they know him.
    void Settle(Account neighbour);
    /// He is gone for good; only his id stays, for whoever still asks for it.
    void Empty(Account& account);
    Account* Find(const QString& id);
    const std::map<QString, Account>& All() const { return accounts_; }

    /// Ties what only the player knows to his account.
    void AddCredential(Account& account, const QString& provider, const QString& secret);
    Account* FindByCredential(const QString& provider, const QString& secret);

    /// Begins a session and gives its token.
    QString SignIn(const Account& account);
    void SignOut(const QString& token);
    Account* FindByToken(const QString& token);

    /// Call it after every change; the file is written a little later.
    void SaveSoon();

    Notes notes;  ///< of no single player

private:
    void Load();
    void Save();

    QString file_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
    std::map<QString, Account> accounts_;
    std::map<QString, QString> sessions_;  ///< player ids by the tokens' digests
    Base::Disposable save_;
};

}  // namespace Norvane::Standin
