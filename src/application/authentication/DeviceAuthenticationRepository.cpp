#include "application/authentication/DeviceAuthenticationRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/config/ApplicationConfigService.h"
#include "base/log/Log.h"
#include "domain/config/IConfigRepository.h"

#include <QDir>
#include <QMessageAuthenticationCode>

#include <algorithm>

namespace Norvane::Application::Authentication {

namespace {

const QString signatureDelimiter = QStringLiteral("::");

/// 7-bit ASCII, with "?" for everything else.
QByteArray StringEncode(const QString& text)
{
    QByteArray bytes;
    for (const QChar character : text)
        bytes += character.unicode() < 128 ? static_cast<char>(character.unicode()) : '?';
    return bytes;
}

}  // namespace

DeviceAuthenticationRepository::DeviceAuthenticationRepository(
    std::shared_ptr<BestHttp::BestHttpRepository> repository,
    std::shared_ptr<Config::ApplicationConfigService> configService,
    std::shared_ptr<Domain::Config::IConfigRepository> configRepository, std::shared_ptr<Base::Random> random)
    : repository_(std::move(repository)),
      configService_(std::move(configService)),
      configRepository_(std::move(configRepository)),
      random_(std::move(random))
{
}

Base::Task<DeviceAuthenticationRepository::LoginResponse> DeviceAuthenticationRepository::Login(LoginRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to log in (mobile)"));
    BestHttp::BestHttpRepository::Fields fields{{QStringLiteral("mobileId"), request.mobileId},
                                                {QStringLiteral("affiliateId"), request.affiliateId},
                                                {QStringLiteral("referralId"), request.referralId},
                                                {QStringLiteral("lang"), request.lang}};
    return repository_->Post<LoginResponse>(QStringLiteral("/auth/login/mobile"), {}, fields);
}

Base::Task<DeviceAuthenticationRepository::RegistrationResponse> DeviceAuthenticationRepository::Register(
    RegistrationRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to register (mobile)"));
    BestHttp::BestHttpRepository::Fields fields{{QStringLiteral("mobileId"), request.mobileId},
                                                {QStringLiteral("avatar"), GetRandomDefaultAvatar()},
                                                {QStringLiteral("lang"), request.lang},
                                                {QStringLiteral("affiliateId"), request.affiliateId},
                                                {QStringLiteral("referralId"), request.referralId},
                                                {QStringLiteral("ctoken"), QStringLiteral("")}};
    BestHttp::BestHttpRepository::Fields headers{
        {QStringLiteral("vnk-sig"),
         GenerateSignature(fields, signatureDelimiter, configService_->Config().VNK_API_SECRET)}};
    return repository_->Post<RegistrationResponse>(QStringLiteral("/auth/register/mobile"), headers, fields);
}

QString DeviceAuthenticationRepository::GenerateSignature(const Base::OrderedMap<QString, QString>& fields,
                                                          const QString& delimiter, const QString& secret)
{
    auto sorted = fields;
    std::sort(sorted.begin(), sorted.end());
    QString text;
    int index = 0;
    for (const auto& [name, value] : sorted)
        text += QString::number(index++) + delimiter + name + delimiter + value + delimiter;
    const QByteArray digest =
        QMessageAuthenticationCode::hash(StringEncode(text + secret), StringEncode(secret), QCryptographicHash::Sha256);
    return QString::fromLatin1(digest.toHex());
}

QString DeviceAuthenticationRepository::GetRandomDefaultAvatar() const
{
    std::vector<QString> avatars = configRepository_->Platform().defaultAvatarsList;
    if (avatars.empty()) {
        for (const QFileInfo& file : QDir(QStringLiteral(":/assets/pictures/avatars")).entryInfoList()) {
            if (!file.baseName().contains(u"bot"))
                avatars.push_back(file.baseName() + QStringLiteral(".png"));
        }
    }
    if (avatars.empty())
        throw Base::ApplicationException(QStringLiteral("there is no picture for a new player"));
    return avatars[static_cast<std::size_t>(random_->Next(static_cast<int>(avatars.size())))];
}

}  // namespace Norvane::Application::Authentication
