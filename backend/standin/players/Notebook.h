#pragma once

#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

/// What a feature remembers of each player: one record, kept under its name.
template <class Note>
class Notebook {
public:
    Notebook(Backend& backend, const QString& name) : backend_(backend), name_(name) {}

    Note Read(const Account& account) const { return Base::FromJson<Note>(account.notes.Get(name_)); }
    bool Has(const Account& account) const { return account.notes.Contains(name_); }
    void Write(Account& account, const Note& note) const
    {
        account.notes[name_] = Base::ToJson(note);
        backend_.accounts.SaveSoon();
    }

private:
    Backend& backend_;
    QString name_;
};

}  // namespace Norvane::Standin
