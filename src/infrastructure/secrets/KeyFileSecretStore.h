#pragma once

#include "domain/persistentdata/ISecretStore.h"

#include <QByteArray>

namespace Norvane::Infrastructure::Secrets {

/// Encrypts with a key of its own, in a file that only its owner can read. Keep that file outside the data folder.
class KeyFileSecretStore : public Domain::PersistentData::ISecretStore {
public:
    explicit KeyFileSecretStore(QString keyFilePath) : keyFilePath_(std::move(keyFilePath)) {}

    QString Protect(const QString& secret) override;
    bool IsProtected(const QString& text) const override;
    std::optional<QString> Reveal(const QString& protectedText) override;

private:
    /// Empty when there is no key file. One that cannot be read is a FileException: what it protects is not lost.
    QByteArray ReadKey() const;
    QByteArray ReadOrCreateKey() const;

    QString keyFilePath_;
};

}  // namespace Norvane::Infrastructure::Secrets
