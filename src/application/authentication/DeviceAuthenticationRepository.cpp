/*
 * Logs in and registers guests by the identifier of their device. Login posts plain form fields.
 * Register also needs the secret from the build's configuration: it fills the fields first,
 * computes a signature over them with GenerateSignature and sends it as a header next to the same
 * fields.
 */
#include "application/authentication/DeviceAuthenticationRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/config/ApplicationConfigService.h"
#include "base/log/Log.h"

#include <QMessageAuthenticationCode>

#include <algorithm>

namespace Norvane::Application::Authentication {

namespace {

const QString signatureDelimiter = QStringLiteral("::");

/// 7-bit ASCII, with "?" for everything else.
QByteArray StringEncode(const QString& text)
{
    QByteArray bytes;
    // Works on UTF-16 units, one byte for each: an accented letter becomes one "?", and a
    // character outside the basic plane, such as an emoji, becomes two.
    for (const QChar character : text)
        bytes += character.unicode() < 128 ? static_cast<char>(character.unicode()) : '?';
    return bytes;
}

}  // namespace

Base::Task<DeviceAuthenticationRepository::LoginResponse> DeviceAuthenticationRepository::Login(LoginRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to log in (mobile)"));
    BestHttp::BestHttpRepository::Fields fields{{QStringLiteral("mobileId"), request.mobileId},
                                                {QStringLiteral("affiliateId"), request.affiliateId},
                                                {QStringLiteral("referralId"), request.referralId},
                                                {QStringLiteral("lang"), request.lang}};
    return repository_->Post<LoginResponse>(QStringLiteral("/auth/login/mobile"), {}, fields);
}

Base::Task<> DeviceAuthenticationRepository::Register(RegistrationRequest request)
{
    const QString& secret = configService_->Config().VNK_API_SECRET;
    // Register is not a coroutine, so this exception leaves the call itself and not the returned
    // task. Nothing has been sent by then.
    if (secret.isEmpty())
        throw Base::ApplicationException(
            QStringLiteral("guests cannot register: this build's configuration has no VNK_API_SECRET"));
    Base::Log::Info(QStringLiteral("Trying to register (mobile)"));
    // The signature below covers all of these fields with the values that are sent, including the
    // avatar picked here. A field added or changed after signing would no longer match the header.
    BestHttp::BestHttpRepository::Fields fields{{QStringLiteral("mobileId"), request.mobileId},
                                                {QStringLiteral("avatar"), avatars_->PickOne()},
                                                {QStringLiteral("lang"), request.lang},
                                                {QStringLiteral("affiliateId"), request.affiliateId},
                                                {QStringLiteral("referralId"), request.referralId},
                                                {QStringLiteral("ctoken"), QStringLiteral("")}};
    BestHttp::BestHttpRepository::Fields headers{
        {QStringLiteral("vnk-sig"), GenerateSignature(fields, signatureDelimiter, secret)}};
    return repository_->Post(QStringLiteral("/auth/register/mobile"), headers, fields);
}

QString DeviceAuthenticationRepository::GenerateSignature(const Base::OrderedMap<QString, QString>& fields,
                                                          const QString& delimiter, const QString& secret)
{
    // Sorts a copy, so the signature does not depend on the order of the fields and the form keeps
    // its own. With the delimiter "::", the fields b=2 and a=1 become "0::a::1::1::b::2::":
    // position, name and value, each followed by the delimiter.
    auto sorted = fields;
    std::sort(sorted.begin(), sorted.end());
    QString text;
    int index = 0;
    for (const auto& [name, value] : sorted)
        text += QString::number(index++) + delimiter + name + delimiter + value + delimiter;
    // The secret is used twice, at the end of the text and as the key of the HMAC. The result is
    // 64 lowercase hexadecimal digits.
    const QByteArray digest =
        QMessageAuthenticationCode::hash(StringEncode(text + secret), StringEncode(secret), QCryptographicHash::Sha256);
    return QString::fromLatin1(digest.toHex());
}

}  // namespace Norvane::Application::Authentication
