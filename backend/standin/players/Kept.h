#pragma once

// Heavy: include it in source files only.

#include "base/json/Serialization.h"
#include "standin/players/Accounts.h"

namespace Norvane::Standin {

/// What a feature keeps under a name of its own: a record for each player, and one for itself. They outlive the program
/// like the accounts.
///
///     const Kept<Album> albums_{backend_.accounts, QStringLiteral("album")};
///     Album album = albums_.Of(account);
///     albums_.Keep(account, album);
template <class T>
class Kept {
public:
    Kept(Accounts& accounts, QString name) : accounts_(accounts), name_(std::move(name)) {}

    /// A new record when none is kept.
    T Of(const Account& account) const { return Read(account.notes); }
    void Keep(Account& account, const T& record) const { Write(account.notes, record); }

    /// The feature's own record.
    T Own() const { return Read(accounts_.notes); }
    void KeepOwn(const T& record) const { Write(accounts_.notes, record); }

private:
    T Read(const Notes& notes) const
    {
        const Base::JsonValue* note = notes.Find(name_);
        return note ? Base::FromJson<T>(*note) : T();
    }
    void Write(Notes& notes, const T& record) const
    {
        notes[name_] = Base::ToJson(record);
        accounts_.SaveSoon();
    }

    Accounts& accounts_;
    QString name_;
};

}  // namespace Norvane::Standin
