#pragma once

#include <QString>

#include <optional>

namespace Norvane::Domain::PersistentData {

/// Keeps secrets unreadable at rest. The key stays with the store and is in none of the files that hold the secrets.
class ISecretStore {
public:
    virtual ~ISecretStore() = default;

    /// The secret in a form that only this device can read. Fails with an ApplicationException when there is no key.
    virtual QString Protect(const QString& secret) = 0;

    /// Tells a protected text from a plain one.
    virtual bool IsProtected(const QString& text) const = 0;

    /// The secret; nothing when the text was changed or protected with another key. Fails with an ApplicationException
    /// when the key cannot be read now: the text may be readable later, so keep it.
    virtual std::optional<QString> Reveal(const QString& protectedText) = 0;
};

}  // namespace Norvane::Domain::PersistentData
