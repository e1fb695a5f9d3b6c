#include "standin/players/Password.h"

#include <QPasswordDigestor>
#include <QUuid>

namespace Norvane::Standin::Password {

namespace {

QString Derive(const QString& password, const QByteArray& salt)
{
    constexpr int iterations = 50000;
    constexpr int length = 32;
    const QByteArray key =
        QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha256, password.toUtf8(), salt, iterations, length);
    return QString::fromLatin1(salt + ':' + key.toHex());
}

}  // namespace

QString Hash(const QString& password) { return Derive(password, QUuid::createUuid().toByteArray(QUuid::Id128)); }

bool Matches(const QString& hash, const QString& password)
{
    return !hash.isEmpty() && hash == Derive(password, hash.section(u':', 0, 0).toLatin1());
}

}  // namespace Norvane::Standin::Password
