/*
 * Encrypts texts under a key kept in a file, and opens them again. Protect makes the key file when
 * there is no whole key, whereas Reveal only reads it, so a missing key yields no secret instead
 * of a new key. The key is read from the file at each call and not kept in memory between calls. A
 * text that does not fit the key gives an empty optional, but a key file that exists and cannot be
 * read throws.
 */
#include "infrastructure/secrets/KeyFileSecretStore.h"

#include "domain/persistentdata/ISaveSystem.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <memory>

namespace Norvane::Infrastructure::Secrets {

namespace {

// AES-256-GCM. A protected text is the prefix and, in base 64, nonce, ciphertext and tag.
constexpr QLatin1StringView prefix("aes256gcm:");
constexpr int keySize = 32;
constexpr int nonceSize = 12;
constexpr int tagSize = 16;

using Cipher = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

Cipher NewCipher() { return {EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free}; }

unsigned char* Bytes(QByteArray& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }
const unsigned char* Bytes(const QByteArray& bytes)
{
    return reinterpret_cast<const unsigned char*>(bytes.constData());
}

QByteArray RandomBytes(int count)
{
    QByteArray bytes(count, '\0');
    // Only 1 means success. The buffer is still all zeros on failure, and must not pass for a key
    // or a nonce.
    if (RAND_bytes(Bytes(bytes), count) != 1)
        throw Base::ApplicationException(QStringLiteral("the system gives no random bytes"));
    return bytes;
}

// Takes a new nonce for each text, since GCM loses its protection when a nonce is used twice with
// one key. The ciphertext is as long as the plain text: 5 bytes become 12 + 5 + 16 = 33, which are
// 44 characters in base 64.
QByteArray Encrypt(const QByteArray& key, const QByteArray& plain)
{
    const QByteArray nonce = RandomBytes(nonceSize);
    QByteArray secret(plain.size(), '\0');
    QByteArray tag(tagSize, '\0');
    const Cipher cipher = NewCipher();
    int length = 0;
    // The order matters: the tag can be fetched only after the final step has completed it.
    if (EVP_EncryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, Bytes(key), Bytes(nonce)) != 1 ||
        EVP_EncryptUpdate(cipher.get(), Bytes(secret), &length, Bytes(plain), static_cast<int>(plain.size())) != 1 ||
        EVP_EncryptFinal_ex(cipher.get(), Bytes(secret) + length, &length) != 1 ||
        EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_GET_TAG, tagSize, tag.data()) != 1)
        throw Base::ApplicationException(QStringLiteral("the secret cannot be encrypted"));
    return nonce + secret + tag;
}

std::optional<QByteArray> Decrypt(const QByteArray& key, const QByteArray& sealed)
{
    // An empty key, which is what ReadKey gives without a file, ends here too. Exactly 28 bytes
    // are valid and hold an empty secret.
    if (key.size() != keySize || sealed.size() < nonceSize + tagSize)
        return std::nullopt;
    const QByteArray nonce = sealed.first(nonceSize);
    const QByteArray secret = sealed.sliced(nonceSize, sealed.size() - nonceSize - tagSize);
    QByteArray tag = sealed.last(tagSize);
    QByteArray plain(secret.size(), '\0');
    const Cipher cipher = NewCipher();
    int length = 0;
    // The final step compares the tag, so it has to be set before. Until that step succeeds the
    // bytes in plain are unverified, and they are dropped if it fails.
    if (EVP_DecryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, Bytes(key), Bytes(nonce)) != 1 ||
        EVP_DecryptUpdate(cipher.get(), Bytes(plain), &length, Bytes(secret), static_cast<int>(secret.size())) != 1 ||
        EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, tagSize, tag.data()) != 1 ||
        EVP_DecryptFinal_ex(cipher.get(), Bytes(plain) + length, &length) != 1)
        return std::nullopt;
    return plain;
}

}  // namespace

QString KeyFileSecretStore::Protect(const QString& secret)
{
    return prefix + QString::fromLatin1(Encrypt(ReadOrCreateKey(), secret.toUtf8()).toBase64());
}

bool KeyFileSecretStore::IsProtected(const QString& text) const { return text.startsWith(prefix); }

// The text must start with the prefix, which is cut off here without a look; IsProtected tells
// whether it does.
std::optional<QString> KeyFileSecretStore::Reveal(const QString& protectedText)
{
    const QByteArray sealed = QByteArray::fromBase64(protectedText.sliced(prefix.size()).toLatin1());
    const std::optional<QByteArray> plain = Decrypt(ReadKey(), sealed);
    return plain ? std::optional(QString::fromUtf8(*plain)) : std::nullopt;
}

QByteArray KeyFileSecretStore::ReadKey() const
{
    QFile file(keyFilePath_);
    if (!file.exists())
        return {};
    QByteArray key;
    if (file.open(QIODevice::ReadOnly))
        key = file.readAll();
    // Checked after both steps, because readAll cannot report an error itself. A failed open also
    // lands here and is thus not mistaken for a missing key.
    if (file.error() != QFileDevice::NoError)
        throw Domain::PersistentData::FileException(keyFilePath_ + QStringLiteral(": ") + file.errorString());
    return key;
}

QByteArray KeyFileSecretStore::ReadOrCreateKey() const
{
    // A read error leaves by exception at this point, before the old file could be removed.
    if (const QByteArray key = ReadKey(); key.size() == keySize)
        return key;
    const QByteArray key = RandomBytes(keySize);
    QDir().mkpath(QFileInfo(keyFilePath_).path());
    QFile file(keyFilePath_);
    file.remove();  // half a key, from a start that was cut short
    // The permissions are given at creation, so the key is at no time in a file with wider ones.
    // NewOnly refuses a file that has appeared since the removal.
    if (!file.open(QIODevice::WriteOnly | QIODevice::NewOnly, QFile::ReadOwner | QFile::WriteOwner) ||
        file.write(key) != keySize || !file.flush())
        throw Base::ApplicationException(QStringLiteral("no key file: ") + file.errorString());
    return key;
}

}  // namespace Norvane::Infrastructure::Secrets
